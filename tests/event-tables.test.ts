import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { choose, heading, logged, newDevice, ops, press, reign } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What comes unasked names only who is there, and the new head of the Eastern Depot really has it.

beforeEach(async () => {
  await newDevice({ seed: 7 })
  press('已阅读并同意')
  await import('../www/court/season')
})

type Gated = { title: string; text: string; if?: (s: GameState) => boolean; ok?: (s: GameState) => boolean }
const open = (rows: readonly Gated[]): Gated[] => rows.filter((row) => (row.if ?? row.ok)?.(reign()) ?? true)
const titles = (): string[] => [ops().COURT_STORMS, ops().HAREM_EVENTS, ops().TIANXIA_EVENTS].flatMap(open).map(({ title }) => title)
async function missingWithout(change: (state: GameState) => void): Promise<string[]> {
  await rule({ year: 1636, treasury: 0, army: 30, princes: [{ name: '朱慈烺', born: 1629 }] as GameState['princes'] })
  const before = titles()
  change(reign())
  const after = titles()
  return before.filter((title) => !after.includes(title))
}
const official = (state: GameState, id: string) => state.officials.find((one) => one.id === id)!
const lady = (state: GameState, id: string) => state.haremLadies.find((one) => one.id === id)!

test('who is dead, in prison, sent home, paid or not born yet is the subject of nothing', async () => {
  const cases: [string[], (state: GameState) => unknown][] = [
    [['毕自严哭穷太仓'], (state) => ops().die(official(state, 'bi'), '病故')],
    [['袁崇焕乞尚方'], (state) => ops().jail(official(state, 'yuan'), '失律')],
    [['温体仁攻钱谦益'], (state) => Object.assign(official(state, 'qian'), { pos: '革职闲住' })],
    [['边将乞饷鼓噪', '细作报敌谋入犯', '秦良玉请勤王', '袁崇焕乞尚方'], (state) => Object.assign(state, { nanming: true })],
    [['宫闱流言起于外', '中宫与贵妃失和', '帝久不御中宫', '中宫诞公主'], (state) => Object.assign(lady(state, 'hz_zhou'), { dead: true })],
    [['皇嗣不安之忧', '皇子初出阁', '皇长子坠马'], (state) => Object.assign(state.princes[0]!, { dead: true })],
    [['皇子初出阁', '皇长子坠马'], (state) => Object.assign(state.princes[0]!, { born: 1634 })],
    [['边将乞饷鼓噪', '毕自严哭穷太仓'], (state) => Object.assign(state, { treasury: 300 })],
    [['皇长子坠马'], (state) => void state.princes.unshift({ ...state.princes[0]!, name: '长兄', born: 1628, dead: true })],
  ]
  for (const [gone, change] of cases) expect(await missingWithout(change)).toEqual(gone)
})

test('no open storm, matter or piece of news speaks of a dead man', async () => {
  await rule({ year: 1630, quarter: 4 })
  const names = reign().officials.map(({ name }) => name)
  for (const one of reign().officials) one.dead = true
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().tellEuropeanNews(report)
  const told = [...open(ops().COURT_STORMS), ...open(ops().TIANXIA_EVENTS), ...open(ops().HAREM_EVENTS)].map(({ title, text }) => title + text)
  told.push(...report.lines.map(({ text }) => text))
  expect(report.lines).toHaveLength(1)
  expect(names.filter((name) => name.length > 1 && told.join().includes(name))).toEqual([])
})

test('the news of light guns bring the memorial about them back to court', async () => {
  const { title } = ops().MEMORIALS.find(({ id }) => id === 'artillery')!
  await rule({ year: 1630, quarter: 4, usedMem: [title] })
  const { newReport } = await import('../www/core/report')
  ops().tellEuropeanNews(newReport())
  expect(reign().usedMem).toEqual([])
})

test('the loyal eunuch takes the seat of the Depot, and whoever had it gives back the seal', async () => {
  const { offer } = await import('../www/core/ops')
  offer({ COURT_STORMS: ops().COURT_STORMS.filter(({ id }) => id === 'cs_eunuch') })
  const former = someone({ faction: '宦官', persona: 'eunuch', pos: '提督东厂太监', loyalty: 20 })
  const loyal = someone({ faction: '宦官', persona: 'eunuch', pos: '司礼监太监（东厂已夺）', loyalty: 99 })
  await rule({ officials: [former, loyal], neiting: { dongchang: former.id, zy: loyal.id } })
  while (!heading()) {
    reign().flags.stormAt = 0 as never
    ops().tryCourtStorm()
  }
  choose(0)
  const [before, now] = reign().officials
  expect([reign().neiting, now!.pos, before!.pos]).toEqual([{ dongchang: loyal.id }, '提督东厂太监', '司礼监太监'])
  expect(logged).toEqual([])
})

test('no matter of the inner palace comes again before the others have come', async () => {
  await rule({ year: 1630 })
  const told: string[] = []
  while (told.length < 5) {
    reign().flags.haremEvAt = 0
    if (!ops().tryHaremPulse()) continue
    told.push(heading())
    choose(0)
  }
  expect(new Set(told).size).toBe(5)
})
