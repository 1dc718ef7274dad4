import { beforeEach, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import { campaign } from './campaign'
import { ruleInExile } from './exile'
import { answers, dismiss, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// How the realm keeps its soldiers, the corps of firearms and the army of a new kind.

beforeEach(() => newDevice({ seed: 3 }))

const army = (id = 'jingying'): ArmyUnit => reign().forces.ming.find((unit) => unit.id === id)!
const begin = (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> =>
  rule({ treasury: 300, grain: 300, energy: 80, ...changes }, flags)
async function newReport(): Promise<Report> {
  return (await import('../www/core/report')).newReport()
}
/** the lines of one quarter, which is then over */
async function quarter(): Promise<string> {
  const report = await newReport()
  ops().milSysTick(report)
  ops().shenjiTick(report)
  const state = reign()
  state.quarter = (state.quarter % 4) + 1
  if (state.quarter === 1) state.year++
  return report.lines.map((line) => line.text).join('\n')
}
function reform(...measures: string[]): void {
  Object.assign(ops(), { TECH_INDEX: Object.fromEntries(measures.map((measure, at) => [measure, { branch: 'shenji', level: 0, at }])) })
  reign().tech = { points: 0, tree: {}, picks: { shenji: { 0: measures.map((_, at) => at) } } }
}

// ---- the four systems

test('a new system shows its price in 兵马 at once, and the next report charges the same', async () => {
  await begin()
  const before = ops()._seasonPay()
  ops().showMilSys!()
  expect(text()).toContain('今可议更')
  press('改行募兵')
  expect([notice(), reign().army]).toEqual([expect.stringContaining('诏改【募兵制】'), 50])
  press('退下')
  const { pay, payTroops } = ops()._seasonPay()
  expect(payTroops / before.payTroops).toBeCloseTo(1.3 / 0.8, 1)
  expect(text()).toContain(`兵饷${payTroops}`)
  const report = await newReport()
  ops().assessQuarter!(report)
  ops().balanceTreasury!(report)
  expect([report.books.pay, logged]).toEqual([pay, []])
})

test('a change hurts for two quarters, and bars the next until the year after next', async () => {
  await begin({ year: 1630, quarter: 4 })
  ops().milSysSwitch('juntun')
  const { morale } = army()
  const told = [await quarter(), await quarter(), await quarter()]
  expect([told.map((lines) => lines.includes('兵制初更')), army().morale]).toEqual([[true, true, false], morale - 4])
  Object.assign(reign(), { year: 1631, quarter: 4 })
  ops().milSysSwitch('weisuo')
  expect([ops().milSysOf(), notice()]).toEqual(['juntun', '兵制两年一议——前诏未久，不可朝令夕改。'])
  Object.assign(reign(), { year: 1632, quarter: 1 })
  ops().milSysSwitch('weisuo')
  expect(ops().milSysOf()).toBe('weisuo')
})

test('a southern court feels its system from its first change on', async () => {
  await ruleInExile('longwu', { quarter: 1, officials: [someone({ faction: '军门' })] })
  const before = await quarter()
  ops().milSysSwitch('juntun')
  const after = await quarter()
  expect([before, after]).toEqual(['', expect.stringMatching(/兵制初更.*军屯之粮入仓/s)])
})

test('the old guards are debated first, and whoever only closes the window has changed nothing', async () => {
  await begin({ partyHeat: 20, officials: [someone({ faction: '东林党' })] })
  ops().milSysSwitch('fubing')
  dismiss()
  expect([ops().milSysOf(), reign().army, heading()]).toEqual(['weisuo', 55, '兵制政略'])
  press('改行府兵')
  press('乾纲独断')
  expect([ops().milSysOf(), reign().partyHeat, reign().officials[0]!.loyalty, reign().army, heading()]).toEqual(['fubing', 23, 52, 50, ''])
})

test.each([
  ['little graft', 44, 6, '兵食半自给'],
  ['as much as the powerful need', 45, 3, '屯田为豪强所蚀'],
])('farming soldiers bring grain: %s', async (_, graft, grain, told) => {
  await begin({ officials: [someone({ graft })] }, { milSys: 'juntun' })
  expect([await quarter(), reign().grain]).toEqual([expect.stringContaining(told), 300 + grain])
})

test('households run away in time: the garrison loses men and keeps their places', async () => {
  await begin({ year: 1634, quarter: 2 })
  ops()._seedProvGarrisons()
  const garrisons = reign().forces.ming.filter(({ _local }) => _local)
  const all = () => garrisons.reduce((sum, { men }) => sum + men, 0)
  const before = all()
  const manned = garrisons.map(({ men }) => men)
  const places = garrisons.map(({ cap }) => cap)
  for (let i = 0; i < 30; i++) {
    Object.assign(reign(), { year: 1634, quarter: 2 })
    await quarter()
  }
  expect(all()).toBe(before)
  let told = ''
  for (let i = 0; i < 200 && !told.includes('顿减五千'); i++) {
    Object.assign(reign(), { year: 1635, quarter: 2 })
    told = await quarter()
  }
  expect([all(), garrisons.map(({ cap }) => cap)]).toEqual([expect.closeTo(before - 0.5, 5), places])
  const { name } = garrisons.find(({ men }, i) => men < manned[i]!)!
  expect(told).toContain(`${name.includes('卫所') ? '额兵' : name}顿减五千`)
})

async function generalDemands(treasury: number): Promise<void> {
  const general = someone({ id: 'zuo', name: '左某', merit: 60, loyalty: 40, ledArmy: 'sanbian' })
  await begin({ treasury, officials: [general] }, { milSys: 'mubing' })
  army('sanbian').morale = 50
  for (let i = 0; i < 200 && heading() !== '强将索饷 · 左某'; i++) await quarter()
}
const afterwards = () => [reign().treasury, reign().officials[0]!.loyalty, army('sanbian').morale]

test('a general who demands pay is not answered with silver that is not there', async () => {
  await generalDemands(14)
  press('如数给饷')
  expect([notice(), heading(), ...afterwards()]).toEqual(['国库不足十五万。', '强将索饷 · 左某', 14, 40, 50])
  dismiss() // no answer is an answer
  expect([heading(), ...afterwards()]).toEqual(['', 14, 30, 42])
  await generalDemands(15)
  press('如数给饷')
  expect([...afterwards(), logged]).toEqual([0, 48, 55, []])
})

test('garrisons of households are called by the system; nobody else changes his name', async () => {
  await begin({}, { milSys: 'mubing' })
  const unit = { id: 'wei_河南', name: '河南卫所', kind: 'bu', men: 2, supply: 50, morale: 50, _garrison: 1 } as const
  const shown = [unit, { ...unit, _recruited: 1 }, { ...unit, _fief: 1 }, { ...unit, _garrison: undefined }] as const
  expect(shown.map(ops()._garNameDisp)).toEqual(['河南营兵', '河南卫所', '河南卫所', '河南卫所'])
})

// ---- firearms alone

test('the firearm corps calls untrained foot, then trained foot, then the others as they stand in the camp', async () => {
  await begin({ arms: { jia: 0, huo: 2, ma: 0 } })
  const { kinds } = reign().reserve
  Object.assign(kinds.bu, { raw: 0.4, ok: 0.5 })
  Object.assign(kinds.qi, { raw: 0.2, ok: 0.29, okZ: 0.1 })
  Object.assign(kinds.pao, { ok: 0.6 })
  reign().treasury = 19
  ops().formShenjiAsk!()
  press('编练成军')
  expect([notice(), reign().reserve.kinds.bu.raw]).toEqual(['国库不足二十万。', 0.4])
  reign().treasury = 20
  ops().formShenjiDo()
  expect([kinds.bu.raw, kinds.bu.ok, kinds.qi.raw, kinds.qi.ok, kinds.qi.okZ, kinds.pao.ok]).toEqual([0, 0, 0, 0, 0, 0.59])
  const corps = reign().forces.ming.find(({ kind }) => kind === 'shenji')!
  expect([corps.men, corps.cap, corps.vet, reign().treasury, reign().grain, reign().arms.huo]).toEqual([1.5, 3, 2, 0, 285, 1.25])
  Object.assign(kinds.bu, { raw: 5 })
  Object.assign(reign(), { treasury: 300, arms: { jia: 0, huo: 9, ma: 0 } })
  ops().formShenjiDo()
  expect([notice(), reign().forces.ming.filter(({ kind }) => kind === 'shenji').length]).toEqual([expect.stringContaining('已有一军'), 1])

  corps.men = 2
  reign().arms.huo = 0.59
  await quarter()
  expect([reign().arms.huo, corps.morale]).toEqual([0.29, 62])
  expect([await quarter(), reign().arms.huo, corps.morale]).toEqual([expect.stringContaining('铳为烧杖'), 0.29, 56])
})

// ---- the new army

test.each([
  ['nothing but discipline', [], 4, 58],
  ['the lesser arms', ['lumi', 'zhupao'], 4.6, 66],
  ['everything', ['suifa', 'lumi', 'hongyi', 'zhupao', 'cheying', 'zhanche'], 5.2, 75],
])('the new army is as strong as its arms: %s', async (_, reforms, men, morale) => {
  await begin()
  reform('xinjun', ...reforms)
  ops().formXinjun!()
  const unit = army('xinjun')
  expect([unit.men, unit.morale, unit.prov, reign().treasury, reign().grain]).toEqual([men, morale, '京师(北直隶)', 220, 200])
  expect(reign().troops).toBe(ops()._mingMenByKind().all)
  ops().formXinjun!()
  expect([reign().treasury, logged]).toEqual([220, []])
})

test('while something is missing, the new army costs nothing and its conditions are told', async () => {
  await begin({ treasury: 39 })
  reform('xinjun', 'suifa')
  for (const [order, missing] of [
    [ops().formXinjun!, '✗ 国库八十万两'],
    [ops().formXinjunFromPao!, '✗ 国库四十万两'],
  ] as const) {
    order()
    expect([text(), answers().length]).toEqual([expect.stringContaining(missing), 1])
    press('知道了')
  }
  expect([army('xinjun'), reign().treasury, reign().grain, reign().energy]).toEqual([undefined, 39, 300, 80])
})

test('a camp of gunners becomes the new army with its men in the field, its commander and its monitor', async () => {
  await begin({ officials: [someone({ id: 'sun', ledArmy: 'shenjiying' })] })
  reform('xinjun', 'suifa')
  const { drawOut, comeHome } = await import('../www/military/register/field')
  const gunners = army('shenjiying')
  Object.assign(gunners, { zhanli: 40, morale: 50 })
  const monitor = { kind: 'eu', id: 'cao' }
  reign().armyMonitors = { shenjiying: monitor } as unknown as GameState['armyMonitors']
  ops()._seedNobles()
  ops().nbChaiDo('ying', 'jun2', 'shenjiying')
  reign().expedition = campaign()
  const drawn = reign().expedition!.drawn!
  drawOut([gunners], 0.5, drawn)
  ops().formXinjunFromPao!()
  expect([gunners.id, gunners.kind, gunners.men, gunners.morale, gunners.zhanli, drawn]).toEqual(['xinjun', 'bu', 2.5, 60, 40, { xinjun: 0.5 }])
  expect([reign().officials[0]!.ledArmy, reign().armyMonitors]).toEqual(['xinjun', { xinjun: monitor }])
  expect(reign().nobles!.find(({ id }) => id === 'ying')!.chai).toEqual({ k: 'jun', army: 'xinjun' })
  expect([comeHome(drawn), gunners.men, reign().treasury, logged]).toEqual([0, 3, 260, []])
})
