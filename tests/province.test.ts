import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { ProvinceRecord } from '../www/realm/provinces/province'
import { dismiss, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

beforeEach(() => newDevice())

const province = (name: string): ProvinceRecord => reign().provinces[name]!
const panel = (): HTMLElement | null => document.querySelector('.land-panel > .sheet')
const stricken = (disasterLv: string, disaster = '旱灾'): Partial<ProvinceRecord> => ({ disaster, disasterLv, disasterYrs: 2 })

/** The next chance is taken if it is as good as 0.4, or is missed. */
async function fate(lucky: boolean): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  for (let seed = 1; ; seed++) {
    seedWith(seed)
    if (random() < 0.4 !== lucky) continue
    return seedWith(seed)
  }
}

describe('the panel beside the map', () => {
  test('the first errand of the game: Shaanxi is relieved, and the report says so', async () => {
    await rule({ courtDone: true })
    ops().tapLand('陕西')
    expect(text()).toContain('旱灾（严重）')
    press('赈灾')
    press('边军押赈')
    press('发赈')
    expect([heading(), panel()?.dataset.lit]).toEqual(['', '陕西'])
    press('收起')
    press('季末结算')
    expect(text()).toContain('陕西赈济已施')
    expect(text()).not.toMatch(/帑粟未至|大灾未赈/)
  })

  test('stays while other things are done, and goes when the quarter turns', async () => {
    await rule()
    ops().tapLand('陕西')
    const frame = panel()
    province('陕西').unrest = 71
    reign().treasury = 2
    ops().showMain()
    expect([panel() === frame, frame!.textContent!.includes('71')]).toEqual([true, true])
    press('抚民')
    press('小惠恤民')
    expect([notice(), heading()]).toEqual(['国库不足 3 万两。', '陕西 · 抚民宣化'])
    dismiss()
    expect([heading(), panel()]).toEqual(['', frame])
    reign().quarter = 2
    ops().showMain()
    expect(panel()).toBeNull()
  })

  test.each<[string, () => void]>([
    ['Escape', dismiss],
    ['the title', () => ops().backToTitleGo(0)],
  ])('%s closes it', async (_, leave) => {
    await rule()
    ops().tapLand('山西')
    leave()
    expect(panel()).toBeNull()
  })

  test('where others rule, only armies can be sent; what is not built yet does nothing and says so', async () => {
    await rule()
    Object.assign(province('山西'), { lostTo: 'qing', disaster: '旱灾' })
    ops().selectProvince('山西')
    const offered = [...panel()!.querySelectorAll('.deeds button')].map((button) => button.textContent)
    expect(offered).toEqual(['移防', '平叛', '兴师收复'])
    ops().provOp('山西', '赈')
    expect([notice(), heading()]).toEqual(['此地陷于建州，政令不行——先【兴师收复】，再言施治。', ''])
    Reflect.deleteProperty(ops(), 'showMinzheng')
    ops().provOp('河南', '政')
    expect(notice()).toContain('今尚不能行')
  })
})

describe('relief', () => {
  /** A reign with one official, who goes there himself. */
  async function relieve(size: number, changes: Partial<ProvinceRecord>, graft = 0, more: Partial<GameState> = {}): Promise<void> {
    const envoy = someone({ ability: 100, loyalty: 80, graft })
    await rule({ officials: [envoy], treasury: 400, grain: 400, authority: 100, partyHeat: 0, energy: 90, people: 50, ...more })
    const { disaster: _, disasterLv: __, ...calm } = province('陕西')
    reign().provinces.陕西 = { ...calm, unrest: 60, morale: 40, ...changes }
    ops().showRelief('陕西')
    if (!graft) ops().sendEnvoy(envoy.id)
    ops().sizeRelief(String(size * 10))
  }

  test.each<[size: number, from: string, to: string | undefined, silver: number]>([
    [0.5, '较轻', '较轻', 11],
    [1, '严重', '中等', 36],
    [1, '中等', '较轻', 22],
    [1, '较轻', undefined, 22],
    [2, '严重', '较轻', 72],
    [2, '中等', undefined, 44],
  ])('%d times the silver: %s becomes %s', async (size, from, to, silver) => {
    await relieve(size, stricken(from))
    await fate(false)
    ops().doRelief()
    const { disaster, disasterLv, disasterYrs } = province('陕西')
    expect([disasterLv, 400 - reign().treasury, reign().stats.relief]).toEqual([to, silver, 1])
    expect([disaster, disasterYrs]).toEqual(to ? ['旱灾', 2] : [undefined, undefined])
  })

  test('what thieves leave of it enrages the hungry', async () => {
    await relieve(1, stricken('严重'), 95)
    await fate(true)
    ops().doRelief()
    expect([province('陕西').disasterLv, province('陕西').unrest, province('陕西').morale, reign().people]).toEqual(['严重', 66, 36, 48])
    expect(reign().flags.relieved_16271).toEqual(['陕西'])
  })

  test('what cannot be paid is refused and costs nothing; a calm province needs none', async () => {
    await relieve(4, stricken('严重'), 0, { treasury: 100 })
    ops().doRelief()
    expect([notice(), reign().treasury, reign().stats.relief ?? 0]).toEqual(['国库不足。', 100, 0])
    dismiss()
    Object.assign(province('浙江'), { unrest: 10 })
    ops().showRelief('浙江')
    expect([heading(), notice().includes('此地粗安')]).toEqual(['', true])
  })

  test('people on the roads are saved where there is no disaster too', async () => {
    await relieve(1, { refugees: 2 })
    ops().doRelief()
    expect([province('陕西').refugees, notice().includes('流民得活')]).toEqual([0, true])
  })

  test('a disaster that a memorial ends leaves nothing of its age behind, and counts as relieved', async () => {
    const { run } = await import('../www/core/ops')
    await rule()
    Object.assign(province('陕西'), stricken('中等'))
    run({ op: 'relieveAtLast', args: ['陕西'] })
    await fate(true)
    Object.assign(province('河南'), stricken('严重'))
    run({ op: 'calmProvince', args: ['河南', 14] })
    for (const name of ['陕西', '河南']) expect([name, province(name).disaster, province(name).disasterYrs]).toEqual([name, undefined, undefined])
    expect([reign().stats.relief, reign().flags.relieved_16271]).toEqual([2, ['陕西', '河南']])
  })

  test('what calms a province stirs up none that is calm already', async () => {
    const { run } = await import('../www/core/ops')
    await rule()
    province('浙江').unrest = 1
    run({ op: 'relieveAtLast', args: ['浙江'] })
    run({ op: 'calmProvince', args: ['浙江', 5] })
    expect(province('浙江').unrest).toBe(1)
  })
})

test('a province is soothed once a quarter, by itself or with all the others', async () => {
  await rule({ treasury: 200 })
  const { 河南: henan, 浙江: zhejiang } = reign().provinces
  const before = [henan!.morale, zhejiang!.morale]
  ops().doFumin('河南', 15)
  const soothed = henan!.morale
  ops().doFumin('河南', 3)
  ops().doFuminAll()
  press('抚民')
  expect(henan!.morale).toBe(soothed)
  expect([soothed > before[0]! + 3, zhejiang!.morale > before[1]!]).toEqual([true, true])
  const { treasury } = reign()
  ops().doFuminAll()
  expect([notice().includes('天下无待抚之省'), reign().treasury]).toEqual([true, treasury])
  reign().quarter = 2
  ops().doFumin('河南', 3)
  expect(henan!.morale).toBeGreaterThan(soothed)
})

test('a sacked province pays half for two quarters, whenever in the settlement it was sacked', async () => {
  const { newReport } = await import('../www/core/report')
  const { plunder } = await import('../www/military/raids/damage')
  const { provinceYield } = await import('../www/realm/treasury/yield')
  await rule()
  const paid = [0, 1, 2, 3].map((quarter) => {
    const report = newReport()
    const share = ['山西', '山东'].map((name) => provinceYield(name)!.factors.raid)
    ops().assessQuarter(report)
    if (!quarter) plunder('山西', { unrest: 0, people: 0 })
    ops().passProvinces(report)
    if (!quarter) plunder('山东', { unrest: 0, people: 0 })
    return share
  })
  expect(paid).toEqual([
    [1, 1],
    [0.5, 0.5],
    [0.5, 0.5],
    [1, 1],
  ])
})
