import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { campaign } from './campaign'
import { buttons, calmReign, dismiss, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Officials grow old, fall ill and die, and the emperor can put it off, honour them, or send them home in time.

const man = (id: string, changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ id, name: id, pin: 5, born: 1595, ...changes })
const misplaced = async (): Promise<string[]> => (await import('./seats')).misplaced()
const his = (id: string): OfficialRecord => reign().officials.find((official) => official.id === id)!

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/death')
})
function reignOf(officials: OfficialRecord[], changes: Partial<GameState> = {}): void {
  calmReign({ officials, energy: 20, treasury: 100, neichu: 50, ...changes })
}
type Step = 'warnOfDeaths' | 'dieAsInHistory' | 'dieOfAge'
async function newYear(year: number, ...steps: Step[]): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const { lettersOf } = await import('../www/core/markup')
  const report = newReport()
  reign().year = year
  for (const step of steps.length ? steps : (['warnOfDeaths', 'dieAsInHistory', 'dieOfAge'] as const)) ops()[step](report)
  return report.lines.map((line) => lettersOf(line.text)).join('\n')
}

test('at new year an old minister dies and is honoured; another falls ill, rests and recovers a year later', async () => {
  const ministers = Array.from({ length: 60 }, (_, i) => man(`老臣${i}`, { born: 1570, pin: 3 }))
  const officials = [man('周老', { born: 1535, pin: 2, pos: '内阁首辅' }), man('次辅', { exp: 90 }), ...ministers]
  await rule({ year: 1630, quarter: 4, courtDone: true, officials, neigeId: '周老', neigeYuan: ['次辅'], treasury: 500, grain: 900, neichu: 90 })
  press('季末结算')
  const cause = his('周老').deathCause // a plague may be quicker than old age
  expect([['寿终', '疫殁'].includes(cause!), reign().neigeId, await misplaced()]).toEqual([true, '次辅', []])
  const waiting = JSON.stringify([reign().waiting, reign().asked])
  expect(waiting).toMatch(new RegExp(`讣闻【${cause}】：周老（内阁首辅`))
  expect(waiting).toMatch(/【遗言】【/)

  ops().openOfficial('周老')
  expect(heading()).toBe('周老 · 身故')
  press('追赠哀荣')
  expect([his('周老').posthum, notice()]).toEqual(['太子少保', '诏赠 周老 太子少保，赙葬如礼——存殁均感，清议称美（文官+1）。'])

  const fallenIll = (): OfficialRecord | undefined => reign().officials.find((official) => official._ill && !official.dead)
  while (!fallenIll()) await newYear(1631, 'dieOfAge')
  const sick = fallenIll()!
  ops().openOfficial(sick.id)
  const { ability } = sick
  press('令其养病')
  expect([sick._illRest, notice()]).toEqual([1631, expect.stringContaining('期年可望渐愈')])
  expect(await newYear(1632, 'dieOfAge')).toContain(`${sick.name} 养病期年，沉疴渐愈`)
  expect([sick._ill, sick._illRest, sick.ability]).toEqual([undefined, undefined, ability + 3])
  Object.assign(sick, { _ill: 1, _illRest: 1632, pos: '致仕归田', retired: true, born: 1600 }) // he has gone home meanwhile
  expect(await newYear(1633, 'dieOfAge')).toMatch(new RegExp(`${sick.name}\\S* 养病期年，沉疴渐愈——才具稍复（才\\+3）。`))
  expect(logged).toEqual([])
})

test('the physicians ask for a successor to whoever grows old in office, not to whom the court has left at home', async () => {
  reignOf(Array.from({ length: 60 }, (_, i) => man(`甲${i}`, { born: 1555, pos: i % 2 ? '原内阁首辅（在籍）' : '礼部侍郎' })))
  const warned = [...(await newYear(1630, 'dieOfAge')).matchAll(/老臣 甲(\d+) .*宜早备替手/g)].map(([, i]) => +i! % 2)
  expect([warned.includes(0), warned.includes(1)]).toEqual([true, false])
})

test('who dies in a winter is told of once, and who was condemned gets no honours', async () => {
  reignOf(Array.from({ length: 400 }, (_, i) => man(`甲${i}氏`, { born: 1545 + (i % 12), pin: 2, pos: i % 2 ? '闲住（逆案）' : '礼部侍郎' })))
  for (let year = 1631; year < 1640; year++) {
    const told = await newYear(year, 'dieOfAge')
    for (const { name } of reign().officials.filter(({ dead }) => dead))
      expect(told.split(`${name}（`).length + told.split(`${name} `).length).toBeLessThan(4)
    for (const line of told.split('\n')) if (line.includes('逆案')) expect(line).not.toContain('赐祭')
  }
})

test('nobody lives past 95, in no seat sits a dead man, and prisoners wait', async () => {
  const officials = Array.from({ length: 500 }, (_, i) => man(`甲${i}`, { born: 1535 + (i % 60) }))
  reignOf([...officials, man('囚', { born: 1530, jailed: true })], { neigeId: '甲0', neigeYuan: ['甲1', '甲50'], liubu: { 兵: '甲0' } })
  for (let year = 1631; year < 1660; year++) {
    await newYear(year, 'dieOfAge')
    expect(reign().officials.filter(({ dead, jailed, born }) => !dead && !jailed && year - born! >= 95)).toEqual([])
  }
  expect([await misplaced(), his('囚').dead]).toEqual([[], undefined])
})

const general: Partial<OfficialRecord> = { pos: '蓟辽督师', born: undefined }
const NEAR_PEKING = { pos: '京师(北直隶)·参将', post: '京师(北直隶)', postRole: '参将' }
const RISEN = { forces: { ming: [], rebels: { 陕西: { name: '流民军', men: 9 } }, qing: { men: 9 } } } as unknown as Partial<GameState>
test.each<[string, Partial<OfficialRecord>, number, Partial<GameState>, string | undefined, RegExp]>([
  ['in his year', { name: '毕自严' }, 1638, {}, '病故', /讣闻【病故】：毕自严（候任京师）卒于寝/],
  ['in prison', { name: '毕自严', jailed: true }, 1638, {}, '病故', /讣闻【病故】：毕自严（.*病殁狱中/],
  ['in prison since long after it', { name: '毕自严', jailed: true }, 1640, {}, undefined, /^$/],
  ['a year before it', { name: '毕自严' }, 1637, {}, undefined, /太医密奏：毕自严 精力衰颓/],
  ['prolonged', { name: '毕自严' }, 1638, { flags: { _diming: { 毕自严: 1 } } }, undefined, /^太医密奏：毕自严 精力衰颓/],
  ['come to court after it', { name: '毕自严' }, 1640, {}, undefined, /精神尚矍铄/],
  ['not yet fifty then', { name: '万元吉' }, 1648, {}, undefined, /年力方强/],
  ['in the field', { name: '孙承宗', ...general }, 1638, { flags: { _raidedY: 1637 } }, '殉国', /讣闻【殉国】：孙承宗（蓟辽督师）城陷被执/],
  ['in the field, where no enemy came', { name: '孙承宗', ...general }, 1638, { flags: { _raidedY: 1635 } }, undefined, /是年未与北骑遇/],
  ['at the wall in the winter of the crisis', { name: '赵率教', pos: '蓟镇总兵' }, 1629, { flags: { jisi: 'done' } }, '殉国', /中矢坠马/],
  ['in the field, far from the rebels', { name: '孙传庭', pos: '广东·总兵', post: '广东', postRole: '总兵' }, 1643, RISEN, undefined, /是年未与贼遇/],
  ['among the rebels', { name: '孙传庭', pos: '陕西·总兵', post: '陕西', postRole: '总兵' }, 1643, RISEN, '殉国', /跃马陷阵/],
  ['before the siege of the capital', { name: '周遇吉', ...NEAR_PEKING }, 1644, RISEN, undefined, /^$/],
  ['who held the capital', { name: '周遇吉', ...NEAR_PEKING }, 1645, { ...RISEN, flags: { jiashen: 'held' } }, '殉国', /马蹶/],
  ['young, his enemy gone', { name: '曹变蛟', ...general }, 1642, { flags: { jianzhouFallen: 1 } }, undefined, /^$/],
  ['who dies with the capital', { name: '倪元璐', pos: '户部尚书' }, 1644, {}, undefined, /^$/],
  ['in the capital', { name: '孙承宗' }, 1638, {}, undefined, /在京养望/],
  ['a captain at the wall', { name: '曹变蛟', pos: '宁远千总' }, 1642, {}, undefined, /在任理事/],
  ['in the capital, his grace over', { name: '孙承宗' }, 1642, { flags: { _chimu: { 孙承宗: 1642 } } }, '寿终', /未遇兵锋，得以善终/],
  ['his enemy gone', { name: '孙承宗', ...general }, 1638, { flags: { jianzhouFallen: 1 } }, '寿终', /辽左既平/],
])('a historical figure %s', async (_, changes, year, state, cause, told) => {
  reignOf([man('公', { born: undefined, ...changes })], state)
  expect([await newYear(year), his('公').deathCause]).toEqual([expect.stringMatching(told), cause])
  expect(reign().fuMartyrs?.map(({ name }) => name)).toEqual(cause === '殉国' ? [his('公').name] : undefined)
})

test.each([
  ['殉国', {}, '殉国', '忠魂不返'],
  ['病故', {}, '身故', '史馆自有公论'],
  ['瘐死', {}, '身故', '史馆自有公论'],
  ['殉国', { faction: '阉余' }, '身故', '史馆自有公论'],
  ['弃市', {}, '伏法', '国法所在'],
])('who died of %s is remembered so', (deathCause, changes, fate, told) => {
  reignOf([man('某', { dead: true, deathCause, ...changes })])
  ops().openOfficial('某')
  expect([heading(), text()]).toEqual([`某 · ${fate}`, expect.stringContaining(told)])
})

test('a dead man is honoured once, then stripped, and nothing can follow', () => {
  reignOf([man('某', { dead: true, deathCause: '病故', pin: 4, bio: '某人。' })], { treasury: 3, wenguan: 50, authority: 50, people: 0 })
  ops().openOfficial('某')
  press('追赠哀荣')
  ops().posthumAct('某', 'zeng')
  expect([reign().treasury, reign().wenguan, his('某').bio, notice()]).toEqual([1, 51, '某人。 卒赠资政大夫，赙葬如礼。', '已赠哀荣，不可再赠。'])
  press('追夺官诰')
  expect([his('某').posthum, his('某').stripped, reign().wenguan, reign().authority, reign().people]).toEqual([undefined, 1, 49, 51, 0])
  ops().posthumAct('某', 'zeng')
  expect(notice()).toContain('罪籍未洗')
})

// ---- putting it off

test.each([
  ['no physician', {}, 3, 50 - 3 * 6],
  ['a physician', { taiyi: { medics: [{ name: '某医士', skill: 70 }] } }, 5, 50 - 5 * 4],
])('with %s at court his life is prolonged so often', (_, flags, times, neichu) => {
  reignOf([man('公', { name: '毕自严', born: undefined })], { year: 1638, flags })
  for (let i = 0; i < times + 1; i++) ops().dimingAct('公', 'yi')
  expect([reign().flags._diming, reign().neichu, notice()]).toEqual([{ 毕自严: times }, neichu, expect.stringContaining(`${times}延已满`)])
})

test('who came late has four clear years first; who was kept alive has not', () => {
  reignOf([man('公', { name: '毕自严', born: undefined })], { year: 1640 })
  ops().dimingAct('公', 'yi')
  expect(reign().flags).toMatchObject({ _chimu: { 毕自严: 1644 }, _diming: { 毕自严: 1 } })
  reignOf([man('公', { name: '毕自严', born: undefined })], { year: 1640, flags: { _diming: { 毕自严: 2 } } })
  ops().dimingAct('公', 'yi')
  expect([reign().flags._chimu, reign().flags._diming]).toEqual([undefined, { 毕自严: 3 }])
})

test('the healer comes once, for a video, and never beyond the limit', () => {
  ops()._adChanLive = () => true
  reignOf([man('公', { name: '毕自严', born: undefined })], { year: 1640, flags: { _diming: { 毕自严: 2 } } })
  ops().openOfficial('公')
  press('看广告 · 杏林国手')
  expect(reign().flags._diming).toEqual({ 毕自严: 2 })
  seeVideo()
  expect([reign().flags._diming, notice()]).toEqual([{ 毕自严: 3 }, expect.stringContaining('大限顺延一年')])
  ops().openOfficial('公')
  expect(buttons().some((button) => button.textContent?.includes('国手'))).toBe(false)
})

// ---- the sick and the old

test('when many die in one winter, no two say the same', async () => {
  reignOf(Array.from({ length: 40 }, (_, i) => man(`甲${i}`, { born: 1530, graft: 5, faction: i % 2 ? '东林' : '浙党' })))
  const said = (await newYear(1631))
    .split('【遗言】')
    .slice(1)
    .map((words) => words.slice(0, 8))
  expect([said.length > 2, new Set(said).size]).toEqual([true, said.length])
})

test('whoever is in disgrace cannot be retired back into favour', () => {
  reignOf([man('逆', { pin: 2, born: 1560, pos: '原大学士（逆案）' })])
  ops().yourongRetire('逆')
  ops().showSangyuBatch()
  expect([his('逆').retired, heading()]).toEqual([undefined, ''])
})

test.each([
  ['a prefect', { post: '山东', postRole: '知府', pos: '济南府知府' }, '候任京师'],
  ['a dismissed man', { pos: '革职闲住' }, '革职闲住'],
  ['a duke', { pos: '成国公' }, '成国公'],
])('%s is sent to rest', (_, changes, pos) => {
  reignOf([man('病', { _ill: 1, ...changes })])
  ops().illRest('病')
  expect([his('病').pos, his('病').post ?? null, his('病')._illRest, reign().energy]).toEqual([pos, null, 1630, 19])
})

test.each([
  ['minister', () => ops().liubuPick('礼', 'shang')],
  ['viceroy', () => ops().dufuPick('liangjiang')],
  ['head of the guards', () => ops().neitingPick('jinyi')],
])('whoever is at rest is not proposed as %s', async (_, propose) => {
  await rule({ year: 1630, energy: 50, authority: 60 })
  const able = { pin: 2, ability: 90, exp: 90, faction: '中立', pos: '候任京师', born: 1590 }
  reign().officials = [man('康健', able), man('病休', { ...able, _ill: 1, _illRest: 1630 })]
  propose()
  expect([text().includes('康健'), text().includes('病休')]).toEqual([true, false])
})

test('together: the money cures the first of two, and the second hears why not', () => {
  reignOf([man('甲', { _ill: 1, born: 1560, loyalty: 0 }), man('乙', { _ill: 1, born: 1570 })], { neichu: 5, flags: { yaoCai: 2 } })
  ops().showSangyuBatch()
  press('遣医诊治')
  expect(notice()).toBe('未圈一人——先圈选要处置之臣。')
  for (const box of document.querySelectorAll<HTMLInputElement>('#window input')) box.click()
  press('遣医诊治')
  expect([his('甲')._ill, his('乙')._ill, his('甲').loyalty, reign().neichu, reign().flags.yaoCai]).toEqual([undefined, 1, 4, 2, 1])
  expect(notice()).toBe('一体遣医诊治 1 员。内帑不足，余者留俟。沉疴立愈，诸臣感念天恩。')
})

test.each([
  ['58', 1572, 100, '太仓−4万', 96],
  ['57', 1573, 100, '太仓−2万', 98],
  ['58 and the treasury poor', 1572, 3, '此典需 4 万', 3],
])('a minister of %s goes home with what the button says', (_, born, treasury, said, left) => {
  reignOf([man('尚书', { born, pin: 2, pos: '兵部尚书' })], { treasury, liubu: { 兵: '尚书' } })
  ops().openOfficial('尚书')
  const button = [...document.querySelectorAll('#window .acts button')].find((found) => found.textContent?.startsWith('优容致仕'))!
  expect(button.textContent).toContain(said)
  ops().yourongRetire('尚书')
  expect([reign().treasury, !!his('尚书').retired, reign().liubu.兵 ?? '']).toEqual([left, left !== treasury, left === treasury ? '尚书' : ''])
  dismiss()
})

test('who is sent home from an army leaves no vacancy: his deputy leads it', () => {
  const expedition = campaign({ tid: 'chahar', official: 1, genId: '主帅', fuIds: ['副将'], men0: 2, men: 2, drawn: { bu: 2 } })
  reignOf([man('主帅', { pin: 2, pos: '候任京师', campaign: 1 }), man('副将', { campaign: 1 })], { expedition })
  ops().yourongRetire('主帅')
  expect([reign().expedition!.genId, notice()]).toEqual(['副将', expect.stringMatching(/致仕归田。$/)])
})

test('the sea lord is not sent home like a clerk', () => {
  reignOf([man('zheng', { name: '郑芝龙', pin: 2, pos: '福建总兵', post: '福建', postRole: '总兵' })])
  ops().yourongRetire('zheng')
  expect([heading(), his('zheng').retired]).toEqual(['致仕 · 急递军报', undefined])
})

test('a dull old man who falls ill has nothing to lose, and no loss is told', async () => {
  reignOf(Array.from({ length: 60 }, (_, i) => man(`庸${i}`, { born: 1571, ability: 25 })))
  let told = ''
  while (!told.includes('染沉疴')) told = await newYear(1630, 'dieOfAge')
  expect(told).toMatch(/太医密奏：庸\d+（[^，]+）/)
  expect(told).not.toContain('才-0')
})
