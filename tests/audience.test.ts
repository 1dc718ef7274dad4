import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { calmReign, dismiss, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { someone } from './someone'

// The emperor and one man in private, and what the court says to his face.

const man = (id: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id, name: `某${id}`, ability: 62, loyalty: 60, pin: 5, born: 1590, ...changes })
const his = (id = '甲'): OfficialRecord => reign().officials.find((official) => official.id === id)!

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/audience')
})
function open(changes: Partial<OfficialRecord> = {}, state: Partial<GameState> = {}): void {
  calmReign({ officials: [man('甲', changes)], energy: 20, treasury: 100, neichu: 50, ...state })
  ops().openOfficial('甲')
}
async function settle(quarters: number): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  for (let i = 0; i < quarters; i++) {
    ops().zdTick(report)
    reign().quarter = (reign().quarter % 4) + 1
    if (reign().quarter === 1) reign().year++
  }
  return report.lines.map((line) => line.text)
}

test('promised promotion and promoted within the year: he says so', async () => {
  open({ ability: 75 })
  press('召对奏事')
  const opened = text()
  press('许之以诺')
  press('收回成命')
  expect([text(), reign().energy]).toEqual([opened, 18])
  press('许之以诺')
  const { installState } = await import('../www/core/state')
  const { goOn } = await import('../www/core/shell/questions')
  installState(JSON.parse(JSON.stringify(reign()))) // the app was killed at the choice of a promise
  goOn()
  expect(heading()).toBe('许 某甲 何诺？')
  press('许以超擢进品')
  expect(text()).toContain('诺曰「许以超擢进品」')
  press('知道了')
  expect([heading(), reign().asked, his().loyalty]).toEqual(['某甲 · 候任京师', [], 62])

  expect(await settle(4)).toEqual([]) // it still counts in the quarter in which it falls due
  press('特擢进品')
  expect(notice()).toMatch(/践约之信——某甲忠心\+10/)
  expect([his().loyalty, his()._promise, await settle(2)]).toEqual([82, undefined, []])
  expect(logged).toEqual([])
})

test.each<[string, Partial<OfficialRecord>, () => unknown]>([
  ['the customs', {}, () => ops().shiboAppoint('甲')],
  ['the first empty seat of the inner court', { faction: '宦官', persona: 'eunuch', pos: '随堂太监·候用' }, () => ops().neitingAutoFill()],
  ['the capital army', { faction: '勋贵', pos: '成国公' }, () => press('令其挂帅京营')],
  ['an army', { faction: '军门' }, () => ops().shoujunDo('甲', '营')],
  ['his first office', { pos: '戊辰科进士·观政' }, () => press('留京授职')],
])('promised a post and given %s: he says so', async (_, who, give) => {
  await import('../www/officials/inner-court')
  await import('../www/realm/foreign/sea')
  open(
    { ...who, _promise: { type: 'ren', txt: '许以重任实缺', exp: 6530 as never } },
    { neiting: {}, forces: { ming: [{ id: '营', name: '新营', men: 1 }], rebels: {} } as never },
  )
  give()
  expect([notice(), his()._promise, reign().stats.appoint]).toEqual([expect.stringContaining('践约之信'), undefined, 1])
})

test('promised a post and made a clerk by the regular court: the word is kept', async () => {
  const { makeClerks } = await import('../www/court/debate/effects')
  open({ pin: 7, _promise: { type: 'ren', txt: '许以重任实缺', exp: 6530 as never } })
  makeClerks()
  expect([his().pos, his()._promise, his().loyalty]).toEqual(['主事（特科简拔）', undefined, 70])
})

test('nobody is promised a rank above the first', () => {
  open({ pin: 1 })
  press('召对奏事')
  press('许之以诺')
  ops().zdPromise('甲', 'sheng')
  expect([text(), his()._promise]).toEqual([expect.stringContaining('其人已位极人臣'), undefined])
})

test('a forgotten promise is told, and his next audience is colder', async () => {
  open()
  press('召对奏事')
  press('许之以诺')
  press('许以重任实缺')
  press('知道了')
  expect(await settle(5)).toEqual([expect.stringMatching(/某甲 寒心：忠心-12/)])
  expect([his().loyalty, his()._promise]).toEqual([50, undefined])
  ops().openOfficial('甲')
  press('召对奏事')
  expect(text()).toContain('他绷着脸上来')
  dismiss()
  expect([heading(), reign().asked]).toEqual(['某甲 · 候任京师', []])
})

test.each<[string, number, () => void, RegExp?]>([
  ['kept', 68, () => {}, /某甲 忠心\+8/],
  ['warned', 42, () => press('敲打申饬')],
  ['demoted', 45, () => press('左迁示惩')],
  ['dismissed by whatever road', 50, () => Object.assign(his(), { pos: '革职闲住' }), /某甲 寒心：忠心-10/],
  [
    'jailed and pardoned',
    50,
    () => {
      ops().jail(his(), '贪墨')
      const { _loyBeforeJail } = his()
      ops().release(his())
      his().loyalty = _loyBeforeJail!
    },
  ],
])('promised safety, then %s', async (_, loyalty, happens, told) => {
  open({ _promise: { type: 'bao', txt: '许以保全宽待', exp: (1630 * 4 + 2) as never } })
  happens()
  expect(await settle(3)).toEqual(told ? [expect.stringMatching(told)] : [])
  expect(his().loyalty).toBe(loyalty)
})

test.each<[string, Partial<OfficialRecord>, Partial<GameState>, string, string]>([
  ['a minister expects five', { pos: '户部尚书' }, { treasury: 4 }, '厚赏（国库-5万）', '国库不足。'],
  ['an empty purse', {}, { neichu: 1 }, '赐物', '内帑不足。'],
  ['the highest ranks', { pin: 3 }, {}, '升官进品', '三品以上，非特旨不进'],
  ['one command', { faction: '勋贵', jingShuai: true }, {}, '令其挂帅京营', '其人已挂帅京营。'],
  ['no strength left', {}, { energy: 1 }, '召对奏事', '精力不济'],
])('barred with its reason: %s', (_, changes, state, deed, reason) => {
  open(changes, state)
  const before = JSON.stringify(reign())
  press(deed)
  expect(notice()).toContain(reason)
  expect(JSON.stringify(reign())).toBe(before)
})

test('kind words once a quarter; a step up gives back first what a demotion took', () => {
  open({ pin: 4, _pinPenalty: 1 })
  press('温言慰勉')
  const { loyalty } = his()
  press('温言慰勉')
  expect([his().loyalty, notice()]).toEqual([loyalty, '本季已召见过——恩宠太频则贱，明季再叙'])
  press('升官进品')
  expect([his().pin, his()._pinPenalty, text().includes('品级：四品')]).toEqual([4, 0, true])
})

test.each([
  ['has gone home', { pos: '致仕归田', retired: true as const }, '已解任家居'],
  ['is ill and at rest', { _illRest: 1630 }, '奉旨养病'],
])('a eunuch who %s gets no duty', (_, changes, reason) => {
  calmReign({ officials: [man('甲', { persona: 'eunuch', faction: '宦官', pos: '候任京师', ...changes })], energy: 20, neiting: {} })
  for (const duty of ['sili', 'dongchang', 'jiankuang', 'zhenshou'] as const) {
    ops().interact('甲', duty)
    expect([notice(), reign().neiting]).toEqual([expect.stringContaining(reason), {}])
  }
})

test('the Eastern Depot has one head; the third brush is a title; poison empties the seat', () => {
  const eunuch = (id: string): OfficialRecord => man(id, { persona: 'eunuch', faction: '宦官', pos: '御前小太监' })
  calmReign({ officials: ['甲', '乙', '丙'].map(eunuch), energy: 20, neiting: {} })
  for (const id of ['甲', '乙', '丙']) ops().interact(id, 'sili')
  expect([reign().neiting, his('丙').pos]).toEqual([{ bb1: '甲', bb2: '乙' }, '司礼监秉笔太监'])
  ops().interact('甲', 'dongchang')
  ops().interact('乙', 'dongchang')
  expect([reign().neiting, his('甲').pos]).toEqual([{ dongchang: '乙' }, '司礼监太监'])
  press('赐死 · 除珰患')
  press('赐死')
  expect([reign().neiting, his('乙').deathCause]).toEqual([{}, '赐死'])
})

test('at sea no edict reaches him, and a present is an offer', () => {
  const offers: string[] = []
  Object.assign(ops(), { zhengZhaoan: (kind: string) => offers.push(kind) })
  calmReign({ officials: [man('zheng', { pos: '逋逃入海' })], energy: 9, treasury: 100, flags: { zhengOutlaw: 1 } })
  ops().openOfficial('zheng')
  press('厚赐招安')
  press('敲打申饬')
  expect([offers, notice(), his('zheng').loyalty]).toEqual([['gift'], expect.stringContaining('逋逃入海'), 60])
})

// ---- the court

const party = (faction: string, ...ids: string[]): OfficialRecord[] => ids.map((id) => man(id, { faction }))
function quarrel(partyHeat: number): boolean {
  const far = ['戊', '己', '庚'].map((id) => man(id, { faction: '楚党', post: '陕西', postRole: '知县' }))
  const nobody = [...party('中立', '丁', '辛', '壬'), ...party('勋贵', '癸', '子', '丑')]
  calmReign({ officials: [...far, ...party('浙党', '甲'), ...party('东林·复社', '乙', '丙'), ...nobody], partyHeat })
  for (let i = 0; i < 30; i++) if (ops().tryTingbian()) return true
  return false
}

test('the two largest parties at court fall out; who serves far away takes no part, nor do the dukes', () => {
  expect(quarrel(54.9)).toBe(false)
  expect(quarrel(55)).toBe(true)
  expect([heading(), ops().tryTingbian()]).toEqual(['东林 与 浙党 当廷撕破了脸', false])
  const asked = text()
  ops().showMain()
  expect(text()).toBe(asked)
  press('左袒浙党')
  expect([his('甲').loyalty, his('乙').loyalty, his('丙').loyalty, his('戊').loyalty, reign().partyHeat]).toEqual([63, 55, 55, 60, 59])
})

test('who steps out of the ranks stands in them', () => {
  calmReign({ officials: [man('甲', { post: '陕西', postRole: '知县' }), man('乙', { pos: '革职闲住' }), man('丁', { pos: '逃归候勘' })] })
  expect(ops().dlgCourtMemoItem()).toBeNull()
  reign().officials.push(man('丙', { _grudge: 2 }))
  expect(ops().dlgCourtMemoItem()).toMatchObject({ title: '某丙 出班有本', spoken: true, choices: [{}, {}] })
})
