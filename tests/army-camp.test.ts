import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import { campaign } from './campaign'
import { heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'

// Men between the reserve camp, the armies and their homes.

beforeEach(() => newDevice({ seed: 3 }))

const army = (id = 'jingying'): ArmyUnit => reign().forces.ming.find((unit) => unit.id === id)!
async function begin(changes: Partial<GameState> = {}): Promise<void> {
  await rule({ treasury: 300, grain: 300, energy: 80, ...changes })
  ops()._seedProvGarrisons()
}
async function found(unit: Partial<ArmyUnit> & { id: string }): Promise<ArmyUnit> {
  const { foundUnit } = await import('../www/military/register/founding')
  return foundUnit({ name: unit.id, kind: 'bu', men: 2, ...unit })
}
const camp = () => reign().reserve.kinds
const strength = (id: string): unknown[] => [army(id).men, army(id).cap]
const province = (name: string) => reign().provinces[name]!
const nextQuarter = (): void => void reign().quarter++
/** everyone who serves: in camp, in the field, in reserve */
function all(): number {
  const { forces, expedition } = reign()
  const drawn = Object.values(expedition?.drawn ?? {}).reduce((sum, men) => sum + men, 0)
  return Math.round((forces.ming.reduce((sum, { men }) => sum + men, 0) + drawn + ops()._reserveTotal()) * 100) / 100
}
async function reload(): Promise<void> {
  const { soundState } = await import('../www/core/saves/check')
  const { installState } = await import('../www/core/state')
  const { repairSave } = await import('../www/core/reign/repairs')
  installState(soundState(JSON.parse(JSON.stringify(reign())))!)
  repairSave()
}

// ---- the reserve camp

test('the camp takes eighty thousand and not one more; who has no pool there is foot', async () => {
  await begin()
  const { reserveAdd } = ops()
  expect([reserveAdd('qi', 1, 'zhong'), reserveAdd('qi', 1), reserveAdd('hun', 1), reserveAdd('pao', 4.5)]).toEqual([1, 1, 1, 4.5])
  expect([reserveAdd('bu', 1), notice()]).toEqual([0.5, expect.stringContaining('余丁 +0.50 万不得入营')])
  expect([reserveAdd('bu', 1), ops()._reserveTotal()]).toEqual([0, 8])
  expect(camp()).toEqual({
    bu: { raw: 1.5, ok: 0 },
    qi: { raw: 1, ok: 0, rawZ: 1, okZ: 0 },
    shui: { raw: 0, ok: 0 },
    pao: { raw: 4.5, ok: 0 },
  })
})

test('a damaged save holds no army in its camp', async () => {
  await begin()
  Object.assign(reign(), { reserve: { cap: 900, kinds: { bu: { raw: -5, ok: 'many' }, qi: null, pao: { raw: '1.5', ok: 1e9 } } } })
  await reload()
  expect([camp().bu, camp().pao, ops()._reserveCap(), ops().reserveAdd('bu', 1)]).toEqual([{ raw: 0, ok: 0 }, { raw: 1.5, ok: 8 }, 8, 0])
})

test.each([
  [0.1, 1, false],
  [1.9, 1, false],
  [2, 1, true],
  [8, 4, true],
])('a quarter with %f in camp costs %i', async (men, silver, told) => {
  const { newReport } = await import('../www/core/report')
  await begin({ treasury: 0 })
  ops().reserveAdd('bu', men)
  const report = newReport()
  ops().reserveTick(report)
  expect([reign().treasury, report.lines.length > 0, camp().bu.ok]).toEqual([-silver, told, Math.min(men, 0.8)])
})

test('drilled in their order, thinned from the untrained', async () => {
  await begin()
  ops().reserveTrain!()
  expect(notice()).toBe('营中无待训之卒。')
  Object.assign(camp().bu, { raw: 1.5 })
  Object.assign(camp().qi, { raw: 1 })
  ops().reserveTrain!()
  expect([camp().bu, camp().qi, reign().treasury, reign().energy]).toEqual([{ raw: 0, ok: 1.5 }, { raw: 0.5, ok: 0.5, rawZ: 0, okZ: 0 }, 296, 78])
  Object.assign(camp().qi, { raw: 0.3 })
  ops().reserveCullAsk!()
  press('裁汰 0.5 万归农')
  expect([camp().qi.raw, camp().bu.ok]).toEqual([0, 1.3])
  ops().reserveCullAsk!()
  expect([notice(), camp().bu.ok]).toEqual([expect.stringContaining('本季已行裁汰'), 1.3])
})

test('trained men fill the gaps of their own sort', async () => {
  await begin()
  Object.assign(army('guanning'), { cap: army('guanning').men + 3 })
  Object.assign(camp().qi, { ok: 3 })
  ops().reserveAssignPick!()
  expect(notice()).toContain('诸军有缺而营中无对应训成之卒：关宁军缺 3 万')
  Object.assign(camp().qi, { okZ: 2.5 })
  const { men } = army('guanning')
  ops().reserveAssignPick!()
  press('关宁军')
  expect([army('guanning').men - men, camp().qi.okZ, camp().qi.ok, reign().treasury]).toEqual([2, 0.5, 3, 295])
})

// ---- refugees

test('of three refugees one enters the camp, and nobody is called for whom it has no room', async () => {
  await begin()
  Object.assign(province('河南'), { refugees: 5, unrest: 40 })
  ops().reserveAdd('pao', 7.5)
  ops().showRefugeeOps('河南')
  expect(text()).toContain('1.5万流民换预备营0.5万')
  press('编为义兵')
  expect([province('河南').refugees, province('河南').unrest, ops()._reserveTotal(), notice()]).toEqual([
    3.5,
    36,
    8,
    expect.stringContaining('1.5万流民中，得精壮 0.5 万'),
  ])
  ops().showRefugeeOps('河南')
  press('编为义兵')
  expect([province('河南').refugees, notice()]).toEqual([3.5, expect.stringContaining('预备营已满')])
  const { popN = 0 } = province('河南')
  press('屯田安置')
  expect([province('河南').refugees, reign().grain, Math.round((province('河南').popN! - popN) * 10)]).toEqual([1.5, 290, 20])
})

// ---- new men for old units

test('a unit is filled once a quarter: an army with recruits, a garrison from its households', async () => {
  await begin()
  const field = await found({ id: '标营', men: 2, cap: 3, prov: '河南' })
  ops().forceReinOne!('标营')
  expect([field.men, reign().treasury, reign().grain, reign().energy]).toEqual([3, 296, 298, 78])
  field.cap = 4
  ops().forceReinOne!('标营')
  expect([field.men, notice()]).toEqual([3, expect.stringContaining('该军本季已补员')])
  const garrison = army('wei_河南')
  garrison.cap = garrison.men + 1
  ops().forceReinOne!('wei_河南')
  expect([garrison.men, reign().treasury]).toEqual([garrison.cap, 294])
})

test('one order fills whom it can, and names the others', async () => {
  await begin({ energy: 4 })
  for (const id of ['甲营', '乙营', '丙营']) await found({ id, men: 1, cap: 2 })
  ops().forceReinAll!()
  expect([army('甲营').men, army('乙营').men, army('丙营').men, reign().energy]).toEqual([2, 2, 1, 0])
  expect(notice()).toContain('未补：丙营（精力不济）')
})

test('no army grows beyond what the realm can keep', async () => {
  await begin()
  const field = await found({ id: '标营', men: 2, cap: 3, prov: '河南' })
  province('河南').unrest = 30
  ops().forceGrowOne!('标营')
  expect([strength('标营'), province('河南').unrest, reign().treasury, reign().grain]).toEqual([[2.5, 3.5], 33, 297, 298])
  await found({ id: '巨营', men: 200 })
  nextQuarter()
  ops().forceGrowOne!('标营')
  ops().forceReinOne!('标营')
  expect([field.men, notice()]).toEqual([2.5, expect.stringContaining('营伍已达兵力上限')])
})

test('a mixed corps takes whom the camp has trained, and raises the rest', async () => {
  await begin({ arms: { jia: 1, huo: 1, ma: 1 } })
  Object.assign(camp().bu, { ok: 2 })
  ops().formHunjunAsk!()
  press('编练成军')
  expect(notice()).toBe('混成军合计至少一万。')
  for (const kind of ['bu', 'bu', 'qi', 'qi'] as const) ops()._hunAdj(kind, 0.5)
  press('编练成军')
  const corps = reign().forces.ming[reign().forces.ming.length - 1]!
  expect([corps.name, corps.men, corps.mix, corps.morale]).toEqual(['御营混成军', 2, { bu: 1, qi: 1, pao: 0 }, 48])
  expect([reign().treasury, reign().arms.ma, camp().bu.ok, ops()._forceNameBanned(corps.name)]).toEqual([292, 0.1, 1, false])
})

// ---- from one unit to another

test('men take their arms and places along, and nobody is lost', async () => {
  await begin()
  await found({ id: '甲营', men: 4, cap: 5, prov: '河南', equip: { jia: 2, huo: 0, ma: 0 } })
  await found({ id: '乙营', men: 3, prov: '山东' })
  const before = all()
  ops().forceMergeAsk!('乙营')
  expect(heading()).toContain('入 乙营')
  ops().forceMergeDo('乙营', '甲营', 1)
  expect([strength('甲营'), strength('乙营'), army('乙营').equip!.jia]).toEqual([[3, 3.75], [4, 4.25], 0.5])
  ops().forceMergeAllGo('乙营', '甲营')
  press('尽并')
  expect([strength('乙营'), army('甲营'), army('乙营').equip!.jia, all(), reign().energy]).toEqual([[7, 8], undefined, 2, before, 76])
})

test('a garrison keeps its watch', async () => {
  await begin()
  await found({ id: '甲营', men: 4 })
  const garrison = army('wei_河南')
  const { men } = garrison
  ops().forceGarTransferDo('甲营', 'wei_河南', 0.5)
  expect([garrison.men, army('甲营').men, reign().treasury, reign().grain, reign().energy]).toEqual([men - 0.5, 4.5, 290, 290, 79])
  ops().forceGarTransferDo('甲营', 'wei_河南', 99)
  expect([garrison.men >= 0.3, logged]).toEqual([true, []])
})

test('a tenth of those who march to another province is lost, and only a gap can be filled', async () => {
  await begin()
  const equip = { jia: 2, huo: 1, ma: 0 }
  await found({ id: '甲营', kind: 'pao', men: 2, prov: '河南', equip })
  await found({ id: '乙营', kind: 'pao', men: 2, cap: 3, prov: '山东', vet: 3, zhanli: 80, supply: 90, morale: 90 })
  ops().troopDispatchAsk!()
  press('甲营')
  press('乙营')
  press('拨 1 万')
  expect([army('甲营').men, strength('乙营')]).toEqual([1, [2.9, 3]])
  expect(army('乙营')).toMatchObject({ vet: 3, zhanli: 80, supply: 90, morale: 91 })
  expect([army('甲营').equip, army('乙营').equip]).toEqual([{ jia: 2, huo: 1, ma: 0 }, undefined]) // the arms stay
})

// ---- home

test('all are cut once a quarter: the favour that it wins is the provinces’ own', async () => {
  await begin({ people: 50, army: 50 })
  await found({ id: '小营', men: 1.6 })
  const { men } = army()
  province('陕西').unrest = 30
  province('京师(北直隶)').unrest = 70
  ops().showForceDisbandPick()
  press('诸军各裁约一成五')
  expect([reign().people, reign().army, army('小营').men]).toEqual([48, 49, 1.6])
  expect([army().men, army().cap]).toEqual([Math.round((men - 0.8) * 100) / 100, army().men])
  expect(notice()).toContain('北直隶裁卒无所归，啸聚为盗')
  const before = JSON.stringify(reign().forces)
  ops().forceDisbandOne!('guanning')
  ops().forceDisbandAll()
  ops().showForceDisbandPick('河南')
  expect(JSON.stringify(reign().forces)).toBe(before)
})

test('the arms of whoever goes enter the arsenal, and a seed stays', async () => {
  await begin({ arms: { jia: 0, huo: 0, ma: 0 } })
  await found({ id: '甲营', men: 3, prov: '河南', equip: { jia: 3, huo: 0, ma: 0 } })
  ops().forceDisbandOne!('甲营')
  expect([strength('甲营'), army('甲营').equip!.jia, reign().arms.jia]).toEqual([[2.1, 2.1], 2.1, 0.9])
  nextQuarter()
  Object.assign(army(), { men: 0.9, cap: 0.9 })
  ops().forceDisbandOne!('jingying')
  expect([army().men, notice()]).toEqual([0.9, expect.stringContaining('留 0.5 万为看营种子')])
})

test('a garrison is trimmed, bared or struck off; of the last two one a quarter', async () => {
  await begin()
  const garrison = army('wei_河南')
  const { men } = garrison
  ops().forceDisbandGar!('wei_河南')
  press('裁汰')
  expect(garrison.men).toBe(Math.round((men - 0.2) * 100) / 100)
  province('河南').unrest = 30
  ops().forceDisbandGarFull!('wei_河南')
  press('尽裁')
  expect([strength('wei_河南'), province('河南').unrest]).toEqual([[0.3, 0.3], 38])
  ops().forceDisbandUnit!('wei_河南')
  expect(notice()).toContain('本季已行裁撤')
  nextQuarter()
  province('河南').unrest = 50
  ops().forceDisbandUnit!('wei_河南')
  press('撤编')
  expect([province('河南').unrest, notice()]).toEqual([63, expect.stringMatching(/动乱\+10.*啸聚为盗——河南动乱\+3/)])
  ops()._seedProvGarrisons()
  expect([army('wei_河南'), province('河南')._garGone]).toEqual([undefined, { bu: 1 }])
})

test('a core army is struck off only from the window, and that costs authority', async () => {
  await begin({ authority: 60 })
  ops().forceDisbandFull!('jingying')
  ops().forceDisbandFullGo('jingying')
  expect([!!army(), notice()]).toEqual([true, expect.stringContaining('不可撤编')])
  ops().forceDisbandUnit!('jingying')
  press('撤编')
  expect([army(), reign().authority]).toEqual([undefined, 57])
})

// ---- while half of them are in the field

test('cut, merged, reloaded, or struck off: when the rest comes home, nobody is missing', async () => {
  const { drawOut, comeHome } = await import('../www/military/register/field')
  await begin()
  await found({ id: '甲营', men: 4 })
  await found({ id: '乙营', men: 3 })
  await found({ id: '丙营', men: 2 })
  const drawn = {}
  reign().expedition = campaign({ drawn })
  drawOut([army('甲营')], 2, drawn)
  drawOut([army('丙营')], 1, drawn)
  const before = all()
  ops().forceDisbandOne!('甲营')
  expect(strength('甲营')).toEqual([1.4, 3.4])
  ops().forceMergeAllGo('乙营', '甲营')
  expect(text()).toContain('随征在野之 2 万，班师后亦归 乙营')
  press('尽并')
  ops().forceDisbandFull!('丙营')
  press('准奏')
  await reload()
  comeHome(reign().expedition!.drawn!)
  reign().expedition = null
  expect([strength('乙营'), camp().bu.raw, all()]).toEqual([[6.4, 6.4], 1, Math.round((before - 0.6 - 1) * 100) / 100])
})
