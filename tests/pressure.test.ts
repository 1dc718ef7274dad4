import { beforeEach, expect, test } from 'vitest'
import type { QuarterNumber } from '../www/core/calendar'
import type { GameState } from '../www/core/state'
import { choose, closeApp, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Famine, raids and scandals ask the emperor; what he has once let in takes its toll each quarter.

beforeEach(async () => {
  await newDevice({ seed: 3 })
  press('已阅读并同意')
})

const AWAKE = { pressAt: 0 as QuarterNumber }
const CAPITAL = '京师(北直隶)'
/** One of the two steps of a settlement, and what it told. */
async function settle(step: 'yaliTick' | 'pressureTick'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines.map(({ text }) => text).join('\n')
}
const troubled = (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}) =>
  rule({ grain: 200, treasury: 200, neichu: 200, energy: 90, authority: 60, ...changes }, { ...AWAKE, ...flags })

test('a famine that is ignored takes to the roads and then to arms, a quarter each; grain ends it', async () => {
  const crisis = { id: 'drought', prov: '陕西', step: 0 }
  await troubled({ year: 1629 }, { crisis: { ...crisis } })
  await settle('yaliTick')
  expect(heading()).toBe('陕西流民啸聚')
  choose(2)
  const before = reign().forces.rebels.陕西?.men ?? 0
  expect(await settle('yaliTick')).toContain('寇+2万')
  expect([heading(), reign().flags.crisis, reign().forces.rebels.陕西!.men]).toEqual(['', undefined, before + 2])

  await troubled({ year: 1629 }, { crisis: { ...crisis } })
  await settle('yaliTick')
  choose(0)
  expect([reign().grain, reign().flags.crisis]).toEqual([180, undefined])
  expect(await settle('yaliTick')).not.toContain('揭竿')
})

test('the great raid stays until it is answered, also when the app is killed', async () => {
  await troubled({ year: 1636, quarter: 3, treasury: 4 })
  await settle('yaliTick')
  const raid = '大入塞 · 北骑薄畿辅'
  expect(heading()).toBe(raid)
  dismiss()
  expect(heading()).toBe(raid)
  ops().save()
  wait(2000)
  closeApp()
  await openApp()
  press('继位·继续')
  expect(heading()).toBe(raid)
  press('急诏各镇入卫勤王')
  expect([heading(), notice()]).toEqual([raid, '国库不足十万。'])
  press('闭城坚守')
  expect([heading(), reign().treasury]).toEqual(['', -16])
  reign().forces.ming = [] // nobody guards the capital, but he has only just been there
  expect(Array.from({ length: 60 }).some(() => ops().tryBingboCrisis())).toBe(false)
  await settle('yaliTick')
  expect([heading(), logged]).toEqual(['', []])
})

test('nobody besieges a capital that he has already, and a debt as deep as it gets stays as it is', async () => {
  await troubled({ year: 1636, quarter: 3 })
  reign().provinces[CAPITAL]!.lostTo = 'qing'
  await settle('yaliTick')
  expect([heading(), reign().flags._drsYr]).toEqual(['', undefined])
  delete reign().provinces[CAPITAL]!.lostTo
  reign().treasury = -80
  await settle('yaliTick')
  press('闭城坚守')
  expect(heading()).toBe('')
  expect(reign().treasury).toBe(-80)
})

test('gold for the tribes makes raids rarer, and contempt more frequent', async () => {
  for (const [answer, by, lean] of [
    [0, -0.02, 0],
    [1, 0.05, -60],
  ] as const) {
    await troubled({ year: 1634, quarter: 2, enemyRate: 0.5, mgLean: -20 })
    await settle('yaliTick')
    expect(heading()).toBe('察哈尔之变 · 蒙古东附')
    choose(answer)
    expect(reign().enemyRate).toBeCloseTo(0.5 + by)
    expect(reign().mgLean).toBe(lean)
  }
})

test.each([
  ['went over to the enemy', -20, '玺已不在里头'],
  ['stayed loyal', 30, '献上一方传国旧玺'],
])('the great seal of the steppe, whose people %s', async (_, mgLean, account) => {
  await troubled({ year: 1634, quarter: 2, mgLean })
  await settle('yaliTick')
  if (heading()) choose(1)
  reign().flags.chahar = 1
  ops().askFeat()
  expect(text()).toContain(account)
})

test('the fallen first minister is followed at once, and thieves lose their seats with their freedom', async () => {
  const chief = someone({ pos: '内阁首辅·大学士', faction: '浙党', loyalty: 10 })
  const next = someone({ pos: '内阁次辅·大学士', graft: 60 })
  const other = someone({ pos: '户部郎中', graft: 50 })
  await troubled({ officials: [chief, next, other], neigeId: chief.id, neigeYuan: [next.id] })
  const { raise } = await import('../www/core/shell/scene')
  raise('press-impeachment', chief.id, 70, 50)
  choose(0)
  const [fallen, head] = reign().officials
  expect([reign().neigeId, reign().neigeYuan, fallen!.loyalty, fallen!.pos]).toEqual([next.id, [], 0, '革职闲住'])
  expect(notice()).toContain(`${head!.name}以群辅之序晋为首辅`)
  raise('press-corruption-ring', next.id, other.id)
  choose(0)
  expect([reign().neigeId || '', reign().officials.filter(({ jailed }) => jailed).length, reign().treasury]).toEqual(['', 2, 216])
})

test('every window can be answered in every way', async () => {
  const officials = ['浙党', '东林', '勋贵'].map((faction) => someone({ faction, pos: '内阁大学士', graft: 50 }))
  const ids = officials.map(({ id }) => id)
  const windows: [name: string, ...about: (string | number)[]][] = [
    ['press-famine', '陕西'],
    ['press-refugees', '陕西'],
    ['press-great-raid', 1],
    ['press-unpaid-salaries'],
    ['press-chahar'],
    ['press-impeachment', ids[0]!, 80, 10],
    ['press-palace-plot', 'pill', 60, 1],
    ['press-palace-plot', 'boat', 10, 0],
    ['press-corruption-ring', ...ids],
    ['press-customary-fees'],
    ['press-land-survey', '河南', 90],
    ['press-arrears'],
    ['press-silver-famine'],
    ['press-jurchens'],
    ['press-russians'],
    ['press-dutch-fleet', '朝鲜'],
    ['press-dutch-fleet', ''],
    ['press-opium'],
    ['press-opium-dens'],
    ['press-opium-ruin'],
  ]
  const { raise } = await import('../www/core/shell/scene')
  for (const [name, ...about] of windows) {
    for (let answer = 0, count = 1; answer < count; answer++) {
      const crisis = { id: 'drought', prov: '陕西', step: name === 'press-famine' ? 0 : 1 }
      await troubled({ officials: structuredClone(officials), neigeId: ids[0], intel: 60 }, { crisis })
      reign().dominions.朝鲜 = { status: 'vassal', morale: 50, unrest: 30 }
      expect([name, raise(name, ...about)]).toEqual([name, true])
      const sheet = document.querySelector('#window .sheet')!
      count = sheet.querySelectorAll('.acts button').length
      const asked = heading()
      const written = sheet.textContent
      dismiss()
      expect([name, heading()]).toEqual([name, asked])
      choose(answer)
      expect([name, answer, heading()]).toEqual([name, answer, ''])
      expect(written + notice() + reign().log.join()).not.toMatch(/undefined|NaN|\[object/)
    }
    expect(logged).toEqual([])
  }
})

test('gentry whom nobody loves pay their arrears; a treasury in debt gives nothing', async () => {
  await troubled({ gentry: 0, treasury: -50 }, { pres: { buffu: 3 } })
  for (let quarter = 0; quarter < 40; quarter++) await settle('pressureTick')
  expect([reign().flags.pres!.buffu, reign().treasury]).toEqual([0, -50])
})

test('a revived enemy raids the land that is ours, and falls back', async () => {
  await troubled({ year: 1650 }, { pres: { nvzhen: 11.9 } })
  const { unrest } = reign().provinces[CAPITAL]!
  expect(await settle('pressureTick')).toContain('边患大起')
  expect(reign().flags.pres!.nvzhen).toBe(7)
  expect(reign().provinces[CAPITAL]!.unrest).toBeGreaterThanOrEqual(unrest + 15)
})

test('after the war the troubles come in their years, one a quarter, and none in the south', async () => {
  const peace = { liaoRetaken: 1, pres: { liaoDoneY: 1634, yp1: 1, buffuEver: 1 } } as GameState['flags']
  const cases: [year: number, state: object, title: string][] = [
    [1641, {}, ''],
    [1642, {}, '建州余烬 · 死灰复燃'],
    [1646, { nvDone: 1 }, '罗刹东来 · 筑城雅克萨'],
    [1650, { nvDone: 1, eloDone: 1 }, '红毛巨舰 · 大兵压境'],
    [1650, { nvDone: 1, eloDone: 1, xyDone: 1, yapian: 3, yp2: 1 }, '流毒天下 · 国将不国'],
  ]
  for (const [year, state, title] of cases) {
    await troubled({ year, seaOpen: 2 }, { ...peace, pres: { ...peace.pres, baiyin: 1, ...state } })
    expect([ops().tryPressureEvent(), heading()]).toEqual([!!title, title])
    await troubled({ year, seaOpen: 2, nanming: true }, { ...peace, pres: { ...peace.pres, ...state } })
    expect(ops().tryPressureEvent()).toBe(false)
  }
})

test('a famine that no version knows is dropped and logged', async () => {
  await troubled({ year: 1629 }, { crisis: { id: 'locusts', prov: '陕西', step: 0 } })
  await settle('yaliTick')
  expect([heading(), reign().flags.crisis, logged.length]).toEqual(['', undefined, 1])
})
