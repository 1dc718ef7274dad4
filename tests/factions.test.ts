import { beforeEach, expect, test } from 'vitest'
import type { Effect } from '../www/core/effects'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The parties: how they are counted, what the emperor does to them, and what they do to the realm.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})
const party = (faction: string, n: number, more: Partial<OfficialRecord> = {}): OfficialRecord[] =>
  [...Array(n)].map((_, i) => someone({ faction, ability: 50 + i, loyalty: 55, graft: 10, ...more }))
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}): Promise<void> {
  await rule({ year: 1630, quarter: 2, energy: 60, authority: 60, treasury: 100, partyHeat: 40, ...changes })
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [] })
}
async function settle(...steps: ('settleParty' | 'settleDominance' | 'settleGuoben' | 'factionSeason')[]): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  for (const step of steps) ops()[step](report)
  return report.lines.map((line) => line.text).join('\n')
}

test.each([
  ['one of four tenths heats the court', 38, 44],
  ['one of a third calms it', 33, 38],
  ['between them nothing moves', 35, 40],
])('%s', async (_, largest, heat) => {
  await court([...party('东林', largest), ...party('浙党', 20), ...party('中立', 80 - largest)])
  await settle('settleParty')
  expect(reign().partyHeat).toBe(heat)
})

test('two men clipped from an overgrown party leave their seats and are gone for good; its head stays', async () => {
  const donglin = party('东林', 6)
  await court([...donglin, ...party('浙党', 3), ...party('中立', 6)])
  const [weakest, next] = donglin
  reign().neigeId = weakest!.id
  reign().neigeYuan = [donglin[3]!.id]
  reign().liubu.礼 = next!.id
  const share = () => ops().partyStat().东林!.n
  ops().showParty()
  press('剪其羽翼')
  press('东林')
  expect([share(), reign().neigeId, reign().liubu.礼]).toEqual([4, donglin[3]!.id, undefined])
  expect(notice()).toContain('勒令致仕')
  expect(text()).toContain('本季已行御党之事')
  const { soundState } = await import('../www/core/saves/check')
  const stored = soundState(JSON.parse(JSON.stringify(reign())))!
  expect(stored.officials!.filter(({ id }) => id === weakest!.id || id === next!.id)).toEqual([])
  ops().partyAct('tiaohe')
  expect(reign().partyHeat).toBe(47) // once a quarter
})

test('whoever has gone home is neither clipped nor raised', async () => {
  const home = party('东林', 2, { pos: '革职闲住', ability: 20 })
  const [weakest] = party('东林', 5)
  await court([...home, weakest!, ...party('东林', 4, { merit: 9 }), ...party('浙党', 3), ...party('阉余', 1, { pos: '逆案·闲住' })])
  ops().partyActDo('jian', '东林')
  const left = reign().officials
  expect([left.includes(weakest!), home.every((official) => left.includes(official))]).toEqual([false, true])
  reign().quarter = 3
  ops().partyActDo('fu', '阉余')
  expect(ops().partyStat().阉余?.n).toBe(1) // a new one
})

test('a party without anybody at court gets a new head; one with members a second', async () => {
  const zhe = party('浙党', 2)
  await court([...party('东林', 3), ...zhe])
  ops().partyActDo('fu', '浙党')
  expect([zhe[0]!.merit, zhe[0]!.loyalty]).toEqual([6, 67])
  reign().quarter = 3
  ops().partyActDo('fu', '阉余')
  expect(reign().officials.filter(({ faction }) => faction === '阉余')).toHaveLength(1)
})

test('a ruling party harms the realm and falls apart every second quarter, but takes no last strength', async () => {
  await court([...party('东林', 8), ...party('浙党', 2)], { energy: 6, partyHeat: 0 })
  expect(await settle('settleDominance')).toContain('清议盈朝')
  expect([reign().energy, ops().partyStat().东林!.n]).toEqual([5, 8])
  expect(await settle('settleDominance')).toContain('门户内生')
  expect([reign().energy, ops().partyStat().东林!.n]).toEqual([5, 6])
})

test.each(['军门', '勋贵', '宦官'])('where %s rules, nobody joins it and nobody renounces it', async (calling) => {
  const men = [...party(calling, 8, { loyalty: 80 }), ...party('中立', 2, { loyalty: 20 })]
  const before = men.map(({ faction }) => faction)
  await court(men, { partyHeat: 90 })
  for (let quarter = 0; quarter < 12; quarter++) await settle('settleParty', 'settleDominance')
  expect(men.map(({ faction }) => faction)).toEqual(before)
})

test('the foundation of the state falls with the heat and warns once at each step', async () => {
  await court(party('中立', 10), { partyHeat: 80, guoben: 61, army: 50 })
  expect(await settle('settleGuoben')).toContain('国本渐伤')
  expect(await settle('settleGuoben')).toBe('')
  reign().partyHeat = 20
  reign().guoben = 59
  await settle('settleGuoben')
  reign().partyHeat = 80
  expect(await settle('settleGuoben')).toContain('国本渐伤')
  reign().guoben = 21
  expect(await settle('settleGuoben')).toContain('国本将倾')
  expect(await settle('settleGuoben')).toBe('军中党争：诸将各顾门户，军心-1。')
  expect(reign().army).toBe(48)
})

test('two parties lay two proposals before him, if both are at court', async () => {
  await court(party('东林', 3))
  expect(ops().buildLiangyi()).toBeNull()
  reign().officials.push(...party('浙党', 1))
  const memorial = ops().buildLiangyi()!
  expect([memorial.title, memorial.choices.length, memorial.choices[2]!._qiqin]).toEqual([expect.stringContaining('两议之折 · '), 3, 1])
  const { fxText } = await import('../www/core/effects')
  const figures = ({ effect }: { effect?: Effect }): string[] => fxText(effect).match(/[^ ·]+?[+-]\d+/g) ?? []
  const twice = memorial.choices.filter((answer) => figures(answer).some((figure) => answer.hint!.includes(figure)))
  expect(twice).toEqual([]) // the button writes them itself
  reign().quarter = 2
  expect(ops().buildLiangyi()!.title).not.toBe(memorial.title)
})

test('the two parties whose offices weigh most grow bitter in a heated court, and heat it further; soldiers are no party', async () => {
  const men = [...party('东林', 12), ...party('浙党·楚', 3), ...party('军门', 30, { pin: 1 }), ...party('齐党', 1)]
  await court(men, { partyHeat: 60, factionBook: { cohesion: { 浙党: 10 }, hostility: { '东林|浙党': 62 } } })
  expect(await settle('factionSeason')).toBe('')
  expect(await settle('factionSeason')).toBe('东林、浙党门户相持：枢职权重入争，党争烈度+1。')
  expect([reign().partyHeat, reign().factionBook]).toEqual([
    61,
    { cohesion: { 东林: 47, 浙党: 10, 军门: 47, 齐党: 43 }, hostility: { '东林|浙党': 66 } },
  ])
  ops().showParty()
  expect(text()).toContain('权重之首：东林（凝聚 47）与浙党（凝聚 10），积怨 66')
  reign().partyHeat = 92
  await settle('factionSeason')
  expect(reign().partyHeat).toBe(92)
})
