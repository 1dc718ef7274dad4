import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { WorkKey } from '../www/realm/works/table'
import { buttons, dismiss, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Grand works: what a stage costs and how it comes to its end, what the finished work gives, and what neglect takes away.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/realm/works')
})
const start = (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> =>
  rule({ year: 1630, quarter: 2, treasury: 500, grain: 500, energy: 60, authority: 50, people: 50, liubu: {}, ...changes }, flags)

async function settle(...steps: ('advanceWorks' | 'worksTick' | 'lingTick')[]): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  for (const step of steps) ops()[step](report)
  return report.lines.map((line) => line.text).join('\n')
}
function standing(...keys: WorkKey[]): GameState['flags'] {
  return Object.fromEntries(keys.map((key) => [`work_${key}`, 1])) as unknown as GameState['flags']
}
const table = async () => (await import('../www/realm/works/table')).GRAND_WORKS

test('every work brings what its text promises, and nothing else', async () => {
  const works = await table()
  const { _workFinish } = await import('../www/realm/works/completion')
  const meters = { 皇威: 'authority', 民心: 'people', 文官: 'wenguan', 勋贵: 'xungui', 外夷: 'foreign', 国库: 'treasury', 漕粮: 'grain' } as const
  for (const key of Object.keys(works) as WorkKey[]) {
    const { stages, desc } = works[key]
    await start({ works: { [key]: stages.length - 1 }, wenguan: 40, xungui: 40, foreign: 40 })
    const record = (): number[] => Object.values(meters).map((meter) => reign()[meter])
    const morale = (): string[] => Object.entries(reign().provinces).map(([name, { morale }]) => `${name} ${morale}`)
    const [before, hearts] = [record(), morale()]
    _workFinish(key)
    const promised = Object.keys(meters).map((word) => {
      const [, figure] = new RegExp(`${word === '民心' ? '(?:，|天下)民心另' : `${word}另?`}\\+(\\d+)`).exec(desc) ?? []
      return Number(figure ?? 0) + (word === '皇威' ? 3 : word === '民心' ? 2 : 0)
    })
    expect([key, ...record().map((now, i) => now - before[i]!)]).toEqual([key, ...promised])
    const places = /功成：([^+。]*?)民心\+/.exec(desc.replace(/皇威另\+6，/, ''))?.[1]?.split('、') ?? []
    const cheered = morale().filter((line) => !hearts.includes(line))
    expect([key, cheered.length]).toEqual([key, places.length])
    for (const place of places) expect(cheered.some((line) => line.startsWith(place))).toBe(true)
  }
})

test('黄鹤楼, granted in spring and summer, is unveiled after the second report; from then on 湖广 grows calmer', async () => {
  await start({ quarter: 1, courtDone: true })
  const readReport = (): void => {
    press('季末结算')
    expect(text()).toContain('季度简报')
  }
  const grant = (): void => {
    ops().showWorks('huanghelou')
    press('拨工营建')
    dismiss()
  }
  grant()
  readReport()
  expect(text()).toContain('第1期【伐木武昌】竣工')
  for (let i = 0; i < 40 && (heading() || !reign().courtDone); i++) {
    if (heading()) dismiss()
    else reign().courtDone = true
  }
  grant()
  readReport()
  expect(document.querySelector('.unveiled')).toBeNull()
  const seen: string[] = []
  for (let i = 0; i < 40 && heading(); i++) {
    seen.push(heading())
    if (heading().includes('黄鹤楼')) expect(document.querySelector('.unveiled')?.getAttribute('src')).toContain('wk_huanghelou')
    dismiss()
  }
  expect(seen.join()).toContain('黄鹤楼重建 · 告 竣')
  const { 湖广: province } = reign().provinces
  Object.assign(province!, { unrest: 40, morale: 50 })
  expect(await settle('worksTick')).toMatch(/诸省地标余泽所及（湖广）.*诸工岁修：诸楼殿塔——/s) // no river was ever dredged
  await settle('worksTick')
  expect([province!.unrest, province!.morale]).toEqual([38, 51])
})

test('a stage is paid once; one grant a quarter, and one rush, which ends it early', async () => {
  await start()
  ops().showWorks('baotu')
  press('拨工营建')
  expect([reign().treasury, reign().grain, reign().energy, reign().people]).toEqual([478, 494, 56, 49])
  expect(buttons().some((button) => button.textContent!.includes('拨工营建'))).toBe(false)
  ops().workAdvance('baotu') // as from an older window
  ops().workAdvance('jinci')
  expect(notice()).toContain('本季已拨工别处')
  expect(reign().treasury).toBe(478)
  press('催工')
  expect([reign().treasury, reign().grain, reign().works.baotu, reign().worksProg.baotu]).toEqual([467, 491, 1, undefined])
  reign().worksProg.jinci = 1
  ops().workRush('jinci')
  expect(notice()).toContain('本季已催工')
  await settle('advanceWorks')
  expect(reign().works).toEqual({ baotu: 1, jinci: 1 }) // the next stage of the first waits for its own grant
})

test('in a lost province nothing is begun, nothing goes on, and nothing that stands there is paid for or does any good', async () => {
  await start({ worksProg: { jinci: 1 }, works: { fanta: 2 } }, standing('fanta'))
  for (const name of ['山西', '河南']) reign().provinces[name]!.lostTo = 'qing'
  await settle('advanceWorks')
  ops().workRush('jinci')
  expect([notice().includes('山西陷于敌手'), reign().worksProg, reign().treasury]).toEqual([true, { jinci: 1 }, 500])
  expect([await settle('worksTick'), reign().treasury]).toEqual(['', 500])
  Object.assign(reign().flags, { wonderDecayed_fanta: 1, wonderHurt_fanta: 1 })
  ops().workRefurbish('fanta')
  ops().workRepair('fanta')
  expect([notice().includes('河南陷于敌手'), reign().treasury]).toEqual([true, 500])
  delete reign().provinces.山西!.lostTo
  reign().fuRaided.太原府 = 'lost'
  ops().workRush('jinci')
  expect(notice()).toContain('太原府陷于敌手')
  reign().fuRaided = { 应天府: 'lost' }
  const { whyLost } = await import('../www/realm/works/progress')
  expect([whyLost('liulita').includes('陷于敌手'), whyLost('huqiu')]).toEqual([true, '']) // one stands in Nanjing, the other in Suzhou
  reign().fuRaided = {}
  await settle('advanceWorks')
  expect(reign().works.jinci).toBe(1)
})

test('refugees find bread at the site', async () => {
  await start({ worksProg: { huanghe: 1, ghost: 2 } })
  Object.assign(reign().provinces.河南!, { refugees: 4, unrest: 50 })
  Object.assign(reign().provinces.山东!, { refugees: 1.2, unrest: 0 })
  expect(await settle('advanceWorks')).toBe('以工代赈：治黄大役开工募役——河南 1.5万、山东 1.2万流民赴工地就食，册上得销。')
  expect([reign().provinces.河南!.refugees, reign().provinces.山东!.refugees, reign().provinces.河南!.unrest]).toEqual([2.5, 0, 49])
  expect(reign().worksProg.huanghe).toBe(2)
})

test('upkeep is paid whole or not at all; after four quarters what is not paid for decays, and a repair costs what is written', async () => {
  const flags: GameState['flags'] = { ...standing('fanta', 'jinci', 'baotu'), workNoPay_baotu: 1 }
  await start({ treasury: 0.9, works: { fanta: 2, jinci: 2, baotu: 2 } }, flags)
  for (let quarter = 0; quarter < 3; quarter++) expect(await settle('worksTick')).toContain('需 1.0 万')
  expect([reign().treasury, reign().flags.workOwe_fanta, reign().flags.workOwe_baotu]).toEqual([0.9, 3, undefined])
  expect(await settle('worksTick')).toContain('开封繁塔重修岁修久阙')
  expect(['fanta', 'jinci', 'baotu'].map((key) => ops().workAlive(key))).toEqual([false, false, false])
  const minister = someone({ pos: '工部尚书', ability: 90 }) // he saves silver on a new stage alone
  reign().officials.push(minister)
  reign().liubu.工 = minister.id
  reign().treasury = 17
  ops().showWorks('fanta')
  press('拨帑大修')
  expect([reign().treasury, notice()]).toEqual([17, '国库不足 18 万两。'])
  reign().treasury = 18
  ops().showWorks('fanta')
  press('拨帑大修')
  expect([reign().treasury, ops().workAlive('fanta'), ops().workAlive('jinci')]).toEqual([0, true, false])
})

test('the line of the upkeep names what has been built', async () => {
  await start({}, standing('jiumen'))
  expect(await settle('worksTick')).toContain('诸工岁修：九门城垣——')
})

test('a wonder torn down by the enemy is rebuilt once its province is held again', async () => {
  await start({ works: { jinci: 2 } }, { ...standing('jinci'), wonderLost_jinci: 1, wonderHurt_jinci: 1 })
  ops().workRepair('jinci')
  expect(reign().treasury).toBe(500)
  delete reign().flags.wonderLost_jinci
  ops().showWorks('jinci')
  press('重修殿塔')
  expect([reign().treasury, reign().grain, ops().workAlive('jinci'), heading()]).toEqual([486, 496, true, '太原晋祠圣母殿 · 重修告竣'])
})

test('the wall keeps nobody out without silver or with a hungry watch, and can be built again when it has fallen', async () => {
  await start({ works: { bianqiang: 3 }, enemyRate: 0.5 }, standing('bianqiang'))
  ops().showWorks('bianqiang')
  expect(text()).toContain('季修缮-3万')
  expect(text()).not.toContain('停缴修缮')
  const watch = reign().forces.ming.filter(({ prov }) => prov === '陕西')
  reign().forces.ming = watch.slice(0, 1)
  Object.assign(watch[0]!, { men: 3, supply: 60 })
  await settle('worksTick')
  expect([reign().treasury, reign().enemyRate]).toEqual([497, 0.5])
  watch[0]!.supply = 20
  expect(await settle('worksTick')).toContain(`守卒枵腹——${watch[0]!.name}等部欠饷`)
  reign().treasury = 0
  await settle('worksTick')
  reign().treasury = 3
  await settle('worksTick') // a paid quarter mends nothing
  reign().treasury = 0
  expect(await settle('worksTick')).toContain('缮治之功尽弃')
  Object.assign(reign(), { treasury: 500, energy: 60 })
  ops().showWorks('bianqiang')
  press('拨工营建')
  expect(reign().worksProg.bianqiang).toBe(1)
})

test.each([
  ['a treasury just full enough builds', 50, [], '40 building', 0],
  ['an empty one lets the work rest', 49, [], '30 paused', 49],
  ['paused for two quarters it loses five', 500, ['pause', 'tick', 'tick', 'resume'], '35 building', 450],
  ['for three quarters fifteen, and ten more when it goes on', 500, ['pause', 'tick', 'tick', 'tick', 'resume'], '15 building', 450],
])('the mausoleum: %s', async (_, treasury, steps, outcome, left) => {
  await start({ treasury }, { huangLing: { state: 'building', progress: steps.length ? 40 : 30, name: '思陵', owner: 'self', pausedN: 0 } })
  for (const step of steps) {
    if (step === 'pause') ops().lingPause()
    else if (step === 'resume') ops().lingResume()
    else await settle('lingTick')
  }
  const before = reign().flags.huangLing!.progress
  await settle('lingTick')
  const { progress, state } = reign().flags.huangLing!
  expect([`${steps.length ? before : progress} ${state}`, reign().treasury]).toEqual([outcome, left])
})

test.each(['building', 'paused'] as const)('the mausoleum, %s when its hill was lost, waits as it is', async (state) => {
  await start({}, { huangLing: { state, progress: 30, name: '思陵', owner: 'self', pausedN: 0 } })
  reign().provinces['京师(北直隶)']!.occupied = 1
  ops().lingPause()
  ops().lingResume()
  expect([reign().flags.huangLing!.state, notice().includes('天寿山已陷')]).toEqual([state, true])
})

test('old decisions go on: a leak deepens no debt; a peace won early breeds bands, a late one none', async () => {
  await start({ treasury: -20 }, { weiLeak: 1 })
  await settle('worksTick')
  expect(reign().treasury).toBe(-20)
  await start({ treasury: 50 }, { weiLeak: 1, weiFx_keep3: 1 })
  await settle('worksTick')
  expect([reign().treasury, reign().flags.weiLeak], 'whose custom it was is gone').toEqual([50, undefined])
  for (const [year, quarter, men] of [
    [1636, 3, 2.22],
    [1636, 4, 2],
  ] as const) {
    await start({ year, quarter }, { jianzhouFallen: 1 })
    reign().forces.rebels = { 山西: { name: '过天星', men: 2, supply: 50, support: 42 } }
    await settle('worksTick')
    expect(Object.values(reign().forces.rebels).map((band) => band.men)).toEqual([men])
  }
})
