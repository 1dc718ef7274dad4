import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, calmReign, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'
import { someone } from './someone'

// The emperor gives offices: in the six ministries, and out in the provinces.

const person = (id: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id, name: `某${id}`, ability: 80, loyalty: 60, pin: 2, born: 1590, ...changes })
const his = (id: string): OfficialRecord => reign().officials.find((o) => o.id === id)!

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/appointing')
})
function rule(officials: OfficialRecord[], changes: Partial<GameState> = {}): void {
  calmReign({ officials, energy: 9, authority: 65, wenguan: 50, ...changes })
}
/** the button of a seat is known by what a screen reader calls it */
const seatButton = (label: string): void => tap(buttons().find((button) => button.getAttribute('aria-label') === label)!)

test('a governor becomes minister: the old one waits, his province falls vacant, the parties take notice', () => {
  rule(
    [
      person('新', { faction: '东林', pos: '陕西·布政使', post: '陕西', postRole: '布政使' }),
      person('旧', { pos: '户部尚书' }),
      person('友', { faction: '东林·外围' }),
      person('敌', { faction: '浙党' }),
    ],
    { liubu: { 户: '旧' } },
  )
  ops().showLiubu()
  seatButton('简任户部尚书')
  expect(heading()).toBe('简任 · 户部尚书')
  press('某新')
  expect(text()).toContain('六部 · 任免与部务')
  expect(notice()).toBe('某新拜户部尚书。')
  expect([reign().liubu.户, reign().energy, reign().wenguan]).toEqual(['新', 4, 52])
  expect([his('新').pos, his('新').post, his('新').loyalty]).toEqual(['户部尚书', null, 68])
  expect([his('旧').pos, his('旧')._formerPos, his('旧').loyalty]).toEqual(['候任京师', '户部尚书', 54])
  expect([his('友').loyalty, his('敌').loyalty]).toEqual([62, 58])
  expect(reign().log).toContain('行取 某新 入京——解陕西布政使任，原职出缺')
  seatButton('解户部尚书某新之职')
  expect(reign().liubu.户).toBe('新') // he asks first
  press('解职')
  expect([reign().liubu, his('新').pos, notice().startsWith('户部尚书阙员。某新 回京候旨')]).toEqual([{}, '候任京师', true])
  expect(logged).toEqual([])
})

test('whoever looks at a candidate comes back to the others, without those who have gone to prison or home since', () => {
  rule([person('甲'), person('乙', { ability: 70 }), person('丙', { ability: 60 })], { treasury: 9 })
  ops().liubuPick('户', 'shang')
  press('看其人')
  his('甲').jailed = true
  press('‹')
  press('看其人')
  press('优容致仕')
  press('‹')
  expect([heading(), text().match(/某[甲乙丙]/g)]).toEqual(['简任 · 户部尚书', ['某丙']])
})

test('a minister dismissed on the first day keeps his rank, and can be appointed again on the second', async () => {
  const { beginReign } = await import('../www/core/reign/beginning/making')
  beginReign('normal', 'pledged')
  const { 户: minister } = reign().liubu
  const before = ops().pinOf(his(minister!))
  ops().liubuClear('户', 'shang')
  expect([ops().pinOf(his(minister!)), ops().pinGateTip(his(minister!), 'shang')]).toEqual([before, ''])
  ops().liubuAppoint('户', minister!, 'shang')
  expect(reign().liubu.户).toBe(minister)
})

test('a grand secretary who loses his ministry is called by the seat that he still has', () => {
  rule([person('阁', { pos: '礼部尚书' })], { liubu: { 礼: '阁' }, neigeId: '阁' })
  ops().liubuClear('礼', 'shang')
  expect([his('阁').pos, ops().effPos(his('阁'))]).toEqual(['内阁首辅·大学士', '内阁首辅·大学士'])
  expect(notice()).toContain('某阁但解部衔，仍任内阁首辅·大学士。')
})

test('the ministry’s own vice minister moves up, a grand secretary leaves the cabinet', () => {
  rule([person('副', { pos: '工部侍郎' }), person('阁', { pos: '大学士' })], { liubuShi: { 工: '副' }, neigeYuan: ['阁'] })
  ops().liubuAppoint('工', '副', 'shang')
  ops().liubuAppoint('工', '阁', 'shi')
  expect([reign().liubu, reign().liubuShi, reign().neigeYuan]).toEqual([{ 工: '副' }, { 工: '阁' }, []])
})

test('a viceroy who loses a ministry that he held from afar stays viceroy', () => {
  rule([person('督', { pos: '湖广总督', heldAfar: ['兵部尚书'], jiaxian: '兵部尚书' }), person('新')], {
    liubu: { 兵: '督' },
    govGen: { huguang: '督' },
  })
  ops().liubuAppoint('兵', '新', 'shang')
  ops().liubuClear('兵', 'shang')
  ops().showLiubu()
  expect([reign().liubu, reign().govGen, his('督').pos, his('督').heldAfar]).toEqual([{}, { huguang: '督' }, '湖广总督', undefined])
})

test.each([
  ['户', 'shang', { pin: 3 }, /资序未及——三品，尚书须二品以上/],
  ['户', 'shi', { pin: 3 }, null],
  ['户', 'shi', { pin: 5 }, /资序未及——五品，侍郎须四品以上/],
  ['户', 'shang', { campaign: 1 }, /出征/],
  ['兵', 'shi', { faction: '军门', merit: 35, ability: 60 }, null],
  ['户', 'shi', { faction: '军门', merit: 35, ability: 60 }, /行伍预文铨须特典/],
] as const)('%s %s for %j: %s', (board, seat, changes, reason) => {
  rule([person('甲', changes), person('乙')], { authority: 45 })
  ops().showLiubu()
  press('兼示不合例')
  ops().liubuPick(board, seat)
  const row = buttons().find((button) => button.textContent!.includes('某甲'))!
  expect(row.getAttribute('aria-disabled')).toBe(reason && 'true')
  if (reason) expect(row.title).toMatch(reason)
})

test('a general in a ministry costs goodwill and authority', () => {
  rule([person('将', { faction: '军门', merit: 35, ability: 60 })])
  ops().liubuAppoint('兵', '将', 'shi')
  expect([reign().wenguan, reign().authority, reign().energy]).toEqual([46, 63, 6])
  expect(notice()).toContain('弃武就文，特典也')
})

test.each([
  [{ authority: 27 }, '皇威不足（须≥28），部臣不服简任。'],
  [{ energy: 4 }, '精力不济。'],
  [{ officials: [] }, /^无可任之臣/],
] as const)('nobody is asked with %j', (changes, refusal) => {
  rule([person('甲')], changes as Partial<GameState>)
  ops().liubuPick('吏', 'shang')
  expect(notice()).toMatch(refusal)
  expect(text()).not.toContain('简任 · ')
})

// ---- out in the provinces

const land = (unrest = 30) => ({ morale: 50, unrest, fort: 3 })
const out = (changes: Partial<OfficialRecord>, others: OfficialRecord[] = [], state: Partial<GameState> = {}): void =>
  rule([person('甲', { ability: 75, pin: 4, ...changes }), ...others], { provinces: { 陕西: land(12), 四川: land() }, ...state })

test('from his dossier a governor is moved on to another province', () => {
  out({ pin: 5, pos: '四川·知府', post: '四川', postRole: '知府', postFu: '成都府' })
  ops().openOfficial('甲')
  press('调任他省')
  press('陕西')
  expect(text()).toContain('文武分途——总兵典兵')
  press('知府')
  expect([his('甲').pos, his('甲').post, his('甲')._quanshe]).toEqual(['陕西·知府', '陕西', undefined])
  expect([reign().provinces.陕西!.unrest, reign().energy]).toEqual([7, 7])
  expect(reign().log).toEqual(['某甲自四川调任陕西', '某甲外放陕西·知府'])
  expect(notice()).toMatch(/^某甲赴陕西任知府——新官到任，地方为之一振。（精力−2）/)
  expect(logged).toEqual([])
})

test('a province with a post of his rank comes before a more troubled one without', () => {
  const heads = ['布政使', '巡抚', '按察使'].map((postRole) => person(postRole, { post: '四川', postRole }))
  const order = () => [...document.querySelectorAll('#window .posts .deed > b')].map((name) => name.textContent)
  for (const [pin, expected] of [
    [2, ['陕西', '四川']],
    [5, ['四川', '陕西']],
  ] as const) {
    out({ pin }, heads)
    ops().appointPick('甲')
    expect(order()).toEqual(expected)
  }
})

test.each([
  [{ pin: 4 }, { pin: 4, _quanshe: '布政使', _quanshePin: 3 }, 65],
  [{ pin: 6 }, { pin: 5, _quanshe: '布政使', exp: 0 }, 65],
  [{ pin: 7 }, { pin: 7, _quanshe: '布政使', loyalty: 64 }, 63],
] as const)('sent to a post above his rank: %j', (changes, standing, authority) => {
  out(changes)
  ops().appointDo('甲', '陕西', '布政使')
  if (changes.pin === 7) press('乾纲独断')
  expect(his('甲')).toMatchObject({ ...standing, post: '陕西' })
  expect(reign().authority).toBe(authority)
})

test('a pillar of the court: two questions, and whoever thinks better of it changes nothing', () => {
  out({ ability: 90, pin: 7 })
  const before = reign().officials.map((official) => ({ ...official }))
  ops().appointDo('甲', '陕西', '巡抚')
  press('留京再议')
  ops().appointDo('甲', '陕西', '巡抚')
  press('仍放外任')
  press('收回成命')
  expect(reign()).toMatchObject({ officials: before, energy: 9 })
  ops().appointDo('甲', '陕西', '巡抚')
  press('仍放外任')
  press('乾纲独断')
  expect(his('甲').pos).toBe('陕西·巡抚')
})

const prefects = Array.from({ length: 8 }, (_, i) => person(`守${i}`, { pos: '陕西·知府', post: '陕西', postRole: '知府' }))
test.each([
  ['知县', {}, {}, /大员不辞/],
  ['知府', { pin: 5 }, {}, /额 8 员已满——在任：某守0、/],
  ['布政使', { jiguan: '陕西' }, {}, /不回本籍/],
  ['布政使', { pin: 7 }, { authority: 29 }, /皇威陵夷/],
  ['布政使', {}, { energy: 1 }, /精力不济/],
  ['总兵', {}, {}, /武职非行伍不授/],
  ['布政使', { keepJing: true }, {}, /已圈定留京/],
] as const)('not sent out as %s: %j %j', (role, changes, state, refusal) => {
  const changed: Partial<GameState> = state
  out(changes, prefects, changed)
  ops().appointDo('甲', '陕西', role)
  expect(notice()).toMatch(refusal)
  expect([his('甲').post, reign().energy]).toEqual([undefined, changed.energy ?? 9])
})

test('raised and sent at once; the favour is not spent where the post is out of reach', () => {
  out({ pin: 5, jiguan: '陕西' })
  ops().appointRole('甲', '陕西')
  press('特擢赴任 · 布政使')
  expect([notice().includes('不回本籍'), his('甲').pin, reign().energy]).toEqual([true, 5, 9])
  ops().appointDoP('甲', '四川', '布政使')
  press('仍放外任')
  expect(his('甲')).toMatchObject({ pos: '四川·布政使', pin: 2, loyalty: 66 })
  expect([reign().energy, reign().authority, his('甲')._quanshe]).toEqual([5, 64, undefined])
})

test.each([
  ['kept in the capital', { pin: 4, keepJing: true }, '知府', '某甲：已圈定留京'],
  ['from the province', { pin: 3, jiguan: '陕西' }, '布政使', '不回本籍'],
  ['more than two ranks short', { pin: 6 }, '特擢赴任 · 布政使', '躐等逾二级'],
] as const)('the button of a post says why not: %s', (_, changes, post, reason) => {
  out(changes)
  ops().appointRole('甲', '陕西')
  const button = buttons().find(({ textContent }) => textContent!.startsWith(post))!
  expect([button.getAttribute('aria-disabled'), button.textContent]).toEqual(['true', expect.stringContaining(reason)])
})

test('one general a province: the old one comes home', () => {
  const general = { faction: '军门', pin: 5 }
  out(general, [person('乙', { ...general, pos: '陕西·总兵', post: '四川', postRole: '总兵', genProv: '陕西' })])
  ops().appointDo('甲', '陕西', '总兵')
  expect([his('乙').pos, his('乙').genProv, reign().provinces.陕西!.general?.name]).toEqual(['候任京师', undefined, '某甲'])
})

test.each([
  [78, /^翰林院编修$/],
  [77, /^.部主事$/],
] as const)('a graduate of ability %d stays in the capital', (ability, office) => {
  out({ ability, pos: '观政进士' }, [person('吏', { pos: '吏部尚书' })])
  ops().openOfficial('甲')
  press('留京授职')
  expect(his('甲').pos).toMatch(office)
  expect([his('甲').ability, reign().energy]).toEqual([ability + 2, 8])
  expect(notice()).toContain('（吏部某吏铨叙，精力−1）')
})

test('a graduate who learns first cannot be sent out meanwhile', () => {
  out({ pos: '观政进士' })
  ops().appoint('甲', 'study')
  ops().appointDo('甲', '陕西', '知府')
  expect([his('甲').study, his('甲').post]).toEqual([2, undefined])
  expect(notice()).toContain('部院学习未满')
})

test('whoever was sent to learn and was jailed meanwhile finds his office when he is free', async () => {
  const { teachTrainees } = await import('../www/court/season/own/officials')
  out({ pos: '观政进士' })
  ops().appoint('甲', 'study')
  ops().jail(his('甲'), '莫须有')
  for (let quarter = 0; quarter < 2; quarter++) teachTrainees()
  expect(his('甲').pos).toBe('诏狱·待罪')
  ops().release(his('甲'))
  expect(his('甲').pos).toMatch(/^.部主事$/)
})
