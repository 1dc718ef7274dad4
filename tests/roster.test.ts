import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { calmReign, dismiss, heading, lettersOf, logged, newDevice, notice, ops, press, reign, tap, text, type } from './player'
import { someone } from './someone'

// The roster of officials: whom it lists, how one finds a man in it, and what its buttons do to the men that it shows.

const person = (name: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id: name, name, ability: 60, loyalty: 60, pin: 5, born: 1590, ...changes })
const field = (): HTMLInputElement => document.querySelector<HTMLInputElement>('#window .field')!
const names = (): string[] =>
  [...document.querySelectorAll<HTMLElement>('#window .person')]
    .filter((card) => !card.hidden)
    .map((card) => card.querySelector('strong')!.textContent!)
const tabs = (): string => [...document.querySelectorAll('#window .tabs button')].map((tab) => tab.textContent).join(' ')

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/roster')
})
function open(officials: OfficialRecord[], record: Partial<GameState> = {}): void {
  calmReign({ officials, ...record })
  ops().openOfficials?.()
}

const COURT = [
  person('甲', { pos: '户部尚书', pin: 2, faction: '东林', ability: 91 }),
  person('乙', { post: '陕西', postRole: '知县', pos: '陕西·知县', pin: 7 }),
  person('丙', { faction: '军门', ability: 75, loyalty: 30 }),
  person('丁', { pos: '革职闲住' }),
  person('戊', { dead: 1, deathCause: '病故', ability: 20 }),
  person('己', { jailed: 1, pos: '诏狱' }),
  person('庚', { faction: '宦官', persona: 'eunuch', pos: '司礼监随堂' }),
  person('辛', { post: '四川', postRole: '总兵', faction: '中立', pin: 4 }),
]

test('everyone stands under the tabs where he belongs', () => {
  open(COURT)
  expect(tabs()).toBe('在朝5 候任1 闲住1 外任2 文臣2 武将2 内廷1 勋贵0 诏狱1 已故1')
  press('外任')
  expect(text()).toMatch(/四川 · 1 员.*辛.*陕西 · 1 员.*乙/)
  press('才≥70')
  expect(tabs()).toBe('在朝2 候任1 闲住0 外任0 文臣1 武将1 内廷0 勋贵0 诏狱0 已故1')
  press('武将')
  expect(names()).toEqual(['丙'])
  press('勋贵')
  expect(text()).toContain('此签暂无官员。')
  expect(logged).toEqual([])
})

test('the first time it begins with a lesson, until it is closed', () => {
  const lesson = () => document.querySelector('#window .body')!.firstElementChild!.textContent!.startsWith('【官员】')
  open(COURT)
  expect([lesson(), notice()]).toEqual([true, ''])
  press('才≥70')
  expect(lesson()).toBe(true)
  dismiss()
  ops().openOfficials()
  expect(lesson()).toBe(false)
})

test('on a phone the filters lie over the list until one is chosen', () => {
  open(COURT)
  const over = () => !!document.querySelector('#window .browsing')
  for (const choice of ['才≥70', '忠高']) {
    press('筛：')
    expect(over()).toBe(true)
    press(choice)
    expect(over()).toBe(false)
  }
})

test('by rank, then the younger, then the abler; or as the player wants it', () => {
  open([person('甲', { born: 1580 }), person('乙', { ability: 70 }), person('丙', { ability: 80 }), person('丁', { pin: 3, ability: 10 })])
  expect(names()).toEqual(['丁', '丙', '乙', '甲'])
  press('才高')
  expect(names()).toEqual(['丙', '乙', '甲', '丁'])
})

test('what is found is counted for the ear and follows its field; whoever comes back from a man stands on him', () => {
  open(COURT.filter(({ jailed }) => !jailed))
  field().focus()
  type('.field', '陕西')
  const stops = [...document.querySelectorAll<HTMLElement>('#window :is(button, input)')]
  const found = stops[stops.indexOf(field()) + 1]!
  expect([lettersOf(document.querySelector('#said')), found.textContent]).toEqual(['得 1 员', expect.stringContaining('乙')])
  found.focus()
  tap(found)
  expect(heading()).toContain('乙')
  press('‹')
  expect(document.activeElement!.textContent).toContain('乙')
})

test('a name typed on any tab finds its man, and the caret stays in the box', () => {
  open([...COURT, person('赵率教', { pos: '革职闲住' }), person('赵南星', { dead: 1 })])
  press('文臣')
  field().focus()
  type('.field', '赵')
  expect([names(), document.activeElement, field().value]).toEqual([['赵率教', '赵南星'], field(), '赵'])
  const box = field()
  type('.field', '赵率')
  expect([names(), field()]).toEqual([['赵率教'], box])
  type('.field', '赵率x')
  expect([names(), text().includes('此签暂无官员。')]).toEqual([[], true])
  type('.field', '赵')
  expect(names()).toHaveLength(2)
  type('.field', '军门')
  expect(names()).toEqual(['丙'])
  press('忠高')
  expect([names(), field().value]).toEqual([['丙'], '军门'])
  type('.field', '')
  expect(names()).toHaveLength(5)
})

test('the locks take the whole list, but during a search only those whom it found', () => {
  open(COURT)
  type('.field', '军门')
  press('本册留京锁')
  expect(
    reign()
      .officials.filter((o) => o.keepJing)
      .map((o) => o.name),
  ).toEqual(['丙'])
  expect(notice()).toBe('本册 1 员一体圈定留京——通铨、行取、考成皆不动此辈。')
  press('本册留京锁')
  expect(reign().officials.some((o) => o.keepJing)).toBe(false)
  type('.field', '')
  press('已故')
  press('本册留任锁')
  expect(notice()).toBe('本册无人可锁。')
})

test('a long list is folded, and stays as it was left', () => {
  open(Array.from({ length: 37 }, (_, i) => person(`某${i}`)))
  press('候任')
  expect(names()).toHaveLength(36)
  press('本册共 37 员')
  expect(names()).toHaveLength(37)
  press('某0')
  press('返回')
  expect([names().length, text().includes('收拢本册')]).toEqual([37, true])
})

test.each([
  [1628, 1, {}, '今春正逢大比'],
  [1628, 2, {}, '崇祯5年（1631）（三年一开，文武两榜）'],
  [1643, 2, {}, '崇祯20年（1646）（恩科广取遗贤）'],
  [1632, 1, { _kejuPend: 1631 }, '今科大比未竟'],
] as const)('the next examination, seen from %i/%i', (year, quarter, flags, said) => {
  open(COURT, { year, quarter, flags })
  expect(text()).toContain(said)
})

test('whom history will soon take', () => {
  const general = person('孙承宗', { born: 1563, ability: 90 })
  open([general, person('毕自严', { born: 1569, ability: 86 }), person('某', { born: 1561 })], { year: 1636 })
  expect(text()).toMatch(/桑榆暮景（3）.*孙承宗 疆场之厄·在京则安.*毕自严 大限约1638年.*某 年75/)
  reign().flags._diming = { 毕自严: 1 }
  general.pos = '督师蓟辽'
  ops().openOfficials?.()
  expect(text()).toMatch(/孙承宗 大限约1638年.*某 年75/)
  reign().year = 1640
  ops().openOfficials?.()
  expect(text()).toContain('孙承宗 疆场之厄·遇敌方验') // in arms, whatever the year
  reign().year = 1636
  Object.assign(general, { pos: '' })
  reign().flags._chimu = { 孙承宗: 1638 } // he has missed his battle
  ops().openOfficials?.()
  expect(text()).toMatch(/孙承宗 年73/)
})

test('records with gaps and names with signs stop nobody', () => {
  const bare = { id: 'x', name: '<b>&某' } as OfficialRecord
  open([bare, { id: 'y' } as OfficialRecord, person('丁', { retired: 1, pos: '尚书' })], { liubu: { 吏: 'nobody' } })
  expect([names(), reign().officials.length, reign().officials[1]!.pos]).toEqual([['<b>&某'], 2, '致仕归田'])
  type('.field', '<b>&')
  expect([names(), logged]).toEqual([['<b>&某'], []])
})
