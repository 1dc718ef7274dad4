import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, newDevice, notice, ops, press, reign, text, type } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The secret police: what its screen shows and bars, what its errands change, and what a quarter makes of it.

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/secret-police')
  press('已阅读并同意')
})
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const rich = { energy: 60, authority: 60, treasury: 100, neichu: 100, intel: 50, wenguan: 50, eunuch: 50, people: 50, gentry: 50 }
  await rule({ year: 1630, quarter: 2, ...rich, ...changes }, flags)
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], neiting: {} })
}
async function settle(): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().settleChangwei(report)
  return report.lines.map((line) => line.text).join('\n')
}
const pressed = (words: string) => buttons().find((button) => button.textContent!.includes(words))!

test('a secret inquiry names the three most corrupt and keeps what others have found', async () => {
  const men = [10, 60, 50, 40].map((graft) => someone({ graft }))
  await court([...men, someone({ graft: 90, dead: true })], {}, { miFangIds: [men[0]!.id], cwCd: 1 })
  ops().showChangwei()
  press('密访贪墨')
  expect(reign().flags.miFangIds).toEqual([men[0]!.id, men[1]!.id, men[2]!.id, men[3]!.id])
  expect([reign().intel, reign().energy, reign().flags.cwCd]).toEqual([46, 57, 1])
  expect(men[1]!.graft).toBeLessThan(60)
  press('密录在册')
  expect(men.every(({ name }) => text().includes(name))).toBe(true)
})

test('one of hundreds is found by name, office or party, and taken; the next leaf forgets it', async () => {
  const crowd = Array.from({ length: 40 }, (_, i) => someone({ name: `贾${i}`, graft: 40 }))
  const [he, mate] = [someone({ name: '崔呈秀', faction: '阉余', graft: 40 }), someone({ name: '吴淳夫', faction: '阉余', graft: 40 })]
  await court([...crowd, he, mate], {}, { miFang: 1 })
  const listed = () => [...document.querySelectorAll('.warrant strong')].map((name) => name.textContent)
  ops().showChangwei('arrests')
  type('.field', '阉余')
  expect(listed()).toEqual(['锁拿 崔呈秀', '锁拿 吴淳夫'])
  type('.field', '无此人')
  expect([listed(), text().includes('此册未见其人')]).toEqual([[], true])
  type('.field', '呈秀')
  press('锁拿 崔呈秀')
  press('拿问下狱')
  expect(he.jailed).toBe(true)
  type('.field', '呈秀')
  press('点名抄家')
  expect(listed().length).toBeGreaterThan(1)
})

test('a service of which nothing is left loses nothing more', async () => {
  await court([], { eunuch: 10, intel: 3 })
  const told = [await settle(), await settle()]
  expect(told.map((lines) => /耳目废弛(.*)。/.exec(lines)?.[1])).toEqual(['（厂卫−4）', ''])
})

test('while the service rests, its great errands say so before they are pressed, and change nothing', async () => {
  await court([someone()])
  ops().showChangwei()
  press('振厂卫')
  const before = JSON.stringify(reign())
  for (const errand of ['振厂卫', '侦缉边情', '缇骑缉奸', '风闻言事', '全国巡查贪腐']) {
    expect(pressed(errand).getAttribute('aria-disabled')).toBe('true')
    expect(pressed(errand).textContent).toContain('厂卫刚动过')
    press(errand)
    expect(notice()).toContain('厂卫刚动过')
  }
  expect(JSON.stringify(reign())).toBe(before)
  expect(pressed('密访贪墨').getAttribute('aria-disabled')).toBe(null)
  await settle()
  ops().showChangwei()
  expect(pressed('振厂卫').getAttribute('aria-disabled')).toBe(null)
})

test('without eunuchs the service falls asleep, but not before its door opens', async () => {
  await court([someone()], { year: 1627, quarter: 3, eunuch: 10 })
  await settle()
  expect(reign().intel).toBe(50)
  reign().quarter = 4
  await settle()
  expect(reign().intel).toBe(46)
})

test('the counties are searched once a year', async () => {
  await court([someone()])
  ops().showChangwei('prefects')
  press('彻查州县')
  expect(notice()).toContain('缇骑分道查盘天下属县')
  expect([reign().neichu, reign().flags.cwCd]).toEqual([90, undefined])
  expect(pressed('彻查州县').textContent).toContain('俟来岁再查')
  reign().year++
  ops().showChangwei()
  expect(pressed('彻查州县').getAttribute('aria-disabled')).toBe(null)
})

test('an inspection of the realm cuts everybody’s graft; an official who is also prefect is seen once', async () => {
  const [clean, corrupt, prefect] = [
    someone({ graft: 0 }),
    someone({ graft: 45 }),
    someone({ graft: 40, post: '陕西', postRole: '知府', postFu: '延安府' }),
  ]
  await court([clean, corrupt, prefect], { intel: 100 })
  const seats = ops().ensureFuOff()
  seats.延安府 = { name: prefect.name, trait: '贪', faction: '中立', ability: 50, graft: 40, oid: prefect.id }
  const { seedWith } = await import('../www/core/random')
  seedWith(1) // the riders are not fooled
  ops().changweiAct('xuncha')
  expect([clean.graft, reign().flags.cwCd]).toEqual([0, 2])
  expect(corrupt.graft).toBeLessThanOrEqual(41)
  expect(seats.延安府).toMatchObject({ graft: prefect.graft, trait: '庸' })
  expect(notice()).toContain('在朝 2 员')
})

test('the rod kills one in six: his seats fall vacant, and the court is horrified', async () => {
  const [chief, next] = [someone({ loyalty: 10, pos: '内阁首辅·大学士' }), someone({ pos: '内阁大学士' })]
  await court([chief, next])
  Object.assign(reign(), { neigeId: chief.id, neigeYuan: [next.id] })
  ops().showChangwei('rod')
  const { seedWith, chance } = await import('../www/core/random')
  const deadly = [...Array(200).keys()].find((seed) => {
    seedWith(seed)
    return chance(0.18)
  })!
  seedWith(deadly)
  press(`廷杖 ${chief.name}`)
  expect(chief).toMatchObject({ dead: true, deathCause: '杖毙' })
  expect([reign().neigeId, reign().wenguan, reign().authority]).toEqual([next.id, 36, 58])
  expect(text()).toContain('暂无怨望可杖之臣')
})

test('nobody is flogged who lives at home, is a eunuch, or is loyal', async () => {
  const grim = { loyalty: 5 }
  const men = [someone(grim), someone({ ...grim, pos: '革职闲住' }), someone({ ...grim, faction: '宦官' }), someone({ loyalty: 60 })]
  await court(men)
  ops().showChangwei('rod')
  expect(men.map(({ name }) => text().includes(`廷杖 ${name}`))).toEqual([true, false, false, false])
})

test.each([
  ['a meter that falls below a step does nothing', 31, 29, 50, 50],
  ['at 30 scholars talk', 32, 30, 49, 50],
  ['at 60 everybody fears', 86, 84, 49, 49],
  ['at 85 the people too', 87, 85, 50, 48],
])('unjust cases: %s', async (_, before, after, wenguan, loyalty) => {
  const man = someone({ loyalty: 50, graft: 20 })
  await court([man], {}, { yuanyu: before })
  await settle()
  expect([reign().flags.yuanyu, reign().wenguan, man.loyalty]).toEqual([after, wenguan, loyalty])
})

test('graft falls where the police sees, and grows where it is blind', async () => {
  const man = (graft = 40) => someone({ graft, loyalty: 60 })
  const [seen, blind, middling] = [man(), man(94), man()]
  await court([seen], { intel: 75 })
  await settle()
  expect(seen.graft).toBeLessThanOrEqual(37)
  await court([blind], { intel: 24 })
  expect(await settle()).toContain('贪墨之风日炽')
  expect(blind.graft).toBe(95)
  await court([middling], { intel: 39 })
  await settle()
  expect(middling.graft).toBe(40)
})

test('the chief whom the emperor seated drives the service, not whoever once bore the title', async () => {
  const disgraced = someone({ pos: '锦衣卫都督同知（阉党）', loyalty: 5 })
  const seated = someone({ pos: '锦衣卫指挥使', loyalty: 90 })
  await court([disgraced, seated])
  await settle()
  expect(reign().intel).toBe(50)
  reign().neiting = { jinyi: seated.id }
  await settle()
  expect(reign().intel).toBe(51)
})

test('the case against the merchants opens by hand once, and its tab goes with it', async () => {
  await court([someone()])
  ops().showChangwei('case')
  press('严查晋商通敌')
  expect(text()).toContain('晋商通敌案')
  expect(reign().energy).toBe(57)
  press('下旨严查')
  ops().showChangwei('case')
  expect(text()).not.toContain('专案')
})
