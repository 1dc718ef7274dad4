import { beforeEach, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { DirectLand } from '../www/realm/provinces/land/direct-lands'
import { newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'

// Schools, granaries, poorhouses and dispensaries: paid each quarter, or missed.

beforeEach(async () => {
  await newDevice()
})
async function quarter(changes: Partial<GameState> = {}): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report: Report = newReport()
  Object.assign(reign(), changes)
  ops().welfareTick(report)
  return report.lines.map((line) => line.text.replace(/<.*?>/g, '')).join('\n')
}
async function lands(): Promise<DirectLand[]> {
  const { directLands } = await import('../www/realm/provinces/land/direct-lands')
  return directLands()
}
const hearts = async (): Promise<number[]> => (await lands()).map(({ record }) => record.morale)

test('a poorhouse in every land: each level names its price, each report what was paid, and five quarters are felt', async () => {
  await rule({ dominions: { 缅甸: { status: 'integrated', morale: 50, unrest: 50 } } })
  ops().tapLand('山东')
  press('民政')
  expect(text()).toContain('养济 停拨 不费薄给 季银1万民心+0.2')
  press('返回')
  expect(text()).toContain('厚给 季银51万民心+0.4')
  ops().v314WelfareAllSet('yangji', 1)
  expect([text(), reign().treasury]).toEqual([expect.stringContaining('今合计每季银17万'), 400])
  const before = await hearts()
  for (let i = 0; i < 5; i++) expect(await quarter()).toBe('地方民政照拨：养济 17 处，太仓−17万。')
  expect([await hearts(), reign().treasury]).toEqual([before.map((morale) => morale + 1), 315])
})

test('with an empty treasury the first quarter only warns, the second costs hearts; paid again, it is forgotten', async () => {
  await rule({ treasury: 0 })
  ops().v314WelfareSet('陕西', 'yangji', 2)
  ops().v314WelfareSet('陕西', 'yaoju', 1)
  const { morale, unrest } = reign().provinces.陕西!
  const state = (): number[] => [reign().provinces.陕西!.morale - morale, reign().provinces.陕西!.unrest - unrest]
  expect([await quarter(), state()]).toEqual(['民政断供：陕西——先预警，下季续拨则不受罚。', [0, 0]])
  expect([await quarter(), state()]).toEqual([expect.stringContaining('连断 2 项，各损民心1、增动乱1'), [-2, 2]])
  // what is dearer goes unpaid, what comes after it is paid
  expect(await quarter({ treasury: 2 })).toMatch(/^地方民政照拨：药局 1 处，太仓−2万。\n民政断供：陕西——连断 1 项/)
  expect([reign().treasury, reign().provinces.陕西!.welfare314!.miss]).toEqual([0, { yangji: 3 }])
})

test('what a disaster asks for: the granary feeds, the dispensary shortens a plague', async () => {
  await rule()
  const [shaanxi, henan] = [reign().provinces.陕西!, reign().provinces.河南!]
  Object.assign(henan, { disaster: '疫疠', disasterLv: '中等', disasterYrs: 1 })
  for (const place of ['陕西', '河南', '山东']) for (const id of ['shechang', 'yaoju'] as const) ops().v314WelfareSet(place, id, 2)
  const before = [shaanxi, henan, reign().provinces.山东!].map(({ morale }) => morale)
  await quarter()
  await quarter()
  expect([shaanxi, henan, reign().provinces.山东!].map(({ morale }, i) => morale - before[i]!)).toEqual([1, 1, 0])
  expect(henan.disasterYrs).toBeCloseTo(0.8)
})

test('the schools lend their rent once a year, and get it back in the winter of the next', async () => {
  await rule({ grain: 100 })
  ops().showMinzheng('湖广')
  press('学租赈借')
  expect([reign().grain, notice()]).toEqual([104, '学租谷借出四万石济急，崇祯2年冬季应还五万石。'])
  press('学租赈借')
  expect(notice()).toBe('学租一年一借，旧借尚未届岁。')
  const { morale } = reign().provinces.湖广!
  expect([await quarter({ quarter: 4 }), await quarter({ year: 1628, quarter: 3 })]).toEqual(['', ''])
  expect(await quarter({ quarter: 4, grain: 4 })).toContain('湖广学田到期旧借未能归仓')
  expect([reign().grain, reign().provinces.湖广!.morale]).toEqual([4, morale - 1])
  expect(await quarter({ year: 1629, grain: 10 })).toContain('湖广学田到期旧借，如数归仓')
  expect([reign().grain, reign().provinces.湖广!.welfare314]).toMatchObject([5, { debt: 0, debtDue: [] }])
  press('督查社仓')
  press('督查社仓')
  expect(notice()).toBe('今岁已查过社仓。')
})

test('a new land that becomes a province takes its institutions and debts along, and is paid for once', async () => {
  const changes = { guihua: 100, sinceY: 1600, unrest: 5, morale: 80 }
  await rule({ dominions: { 安南: { status: 'integrated', pop: 400, ...changes } }, treasury: 100 })
  ops().v314WelfareSet('安南', 'yangji', 1)
  ops().v314Xuezu('安南', '借')
  ops().domProvAsk('安南')
  press('诏改设行省')
  expect(reign().provinces.安南!.welfare314).toMatchObject({ yangji: 1, debt: 5 })
  expect(await quarter()).toBe('地方民政照拨：养济 1 处，太仓−1万。')
})

test('a stranger’s reign brings no level and no institution that nobody knows', async () => {
  await rule()
  const { soundState } = await import('../www/core/saves/check')
  const state = JSON.parse(JSON.stringify(reign()))
  state.provinces.山东.welfare314 = { yangji: 7, xuetian: 1, shechang: { a: 1 }, debtDue: 'x', debt: 5, spa: { x: 1 } }
  expect((soundState(state) as GameState).provinces.山东!.welfare314).toEqual({ xuetian: 1, debt: 5 })
  ops().v314WelfareAllSet('constructor' as 'yangji', 1)
  ops().v314WelfareAllSet('yangji', 9 as 1)
  expect((await lands()).some(({ record }) => record.welfare314)).toBe(false)
})
