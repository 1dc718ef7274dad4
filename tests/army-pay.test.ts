import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import { campaign } from './campaign'
import { answers, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// How the emperor feeds, pays, arms, counts and names his armies between battles.

beforeEach(() => newDevice({ seed: 3 }))

const army = (id = 'jingying'): ArmyUnit => reign().forces.ming.find((unit) => unit.id === id)!
async function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ treasury: 300, grain: 300, energy: 80, ...changes }, flags)
  ops()._seedProvGarrisons()
}
const nextQuarter = (): void => void reign().quarter++

// ---- grain and pay

test.each([
  [0, 12, 8, 7, '截流约 0%'],
  [100, 8, 5, 4, '截流约 30%'],
])('graft of %i: less arrives in the camps', async (graft, fed, supplied, cheered, told) => {
  await begin({ officials: [someone({ graft, pos: '督师', loyalty: 50 })] })
  Object.assign(army(), { supply: 40, morale: 40 })
  ops().showForceFeed!()
  press('照准发运')
  expect([army().supply, reign().grain, reign().energy]).toEqual([40 + fed, 282, 77])
  ops().showForcePay!()
  press('开库发饷')
  expect([army().supply, army().morale, reign().treasury]).toEqual([40 + fed + supplied, 40 + cheered, 272])
  expect([reign().officials[0]!.loyalty, notice(), logged]).toEqual([51, expect.stringContaining(told), []])
})

test('all armies are paid once a quarter, in one form or the other', async () => {
  await begin()
  ops().forcePayPlus()
  const { treasury, energy } = reign()
  ops().forcePayAll()
  ops().showForcePay!()
  expect([reign().treasury, reign().energy, notice()]).toEqual([treasury, energy, '本季已发过全军饷银。'])
  nextQuarter()
  ops().forcePayAll()
  expect(reign().treasury).toBe(treasury - 28)
})

test('what cannot be paid is refused with its reason, and costs nothing', async () => {
  await begin({ treasury: 30, grain: 7, neichu: 5, gold: 3.9 })
  const before = JSON.stringify([reign().forces.ming, reign().treasury, reign().grain, reign().energy])
  for (const [order, why] of [
    [() => ops().showForceFeed!(), '漕粮不足十八万石。'],
    [() => ops().forceFeedOne!('jingying'), '漕粮不足八万石。'],
    [() => ops().forcePayPlus(), '国库不足三十六万两。'],
    [() => ops().equipGrant!('jingying'), '内帑不足六万。'],
    [() => ops().goldFeastArmy!(), '宝源局黄金不足四万两。'],
    [() => ops().garBatchFill!(), '通饬补戍共需银'],
  ] as const) {
    order()
    expect(notice()).toContain(why)
  }
  expect(JSON.stringify([reign().forces.ming, reign().treasury, reign().grain, reign().energy])).toBe(before)
  ops().showForcePay!()
  expect(answers().map((answer) => answer.querySelector('b')!.textContent)).toContain('开库发饷')
  press('加额厚发')
  expect([notice(), reign().treasury]).toEqual(['国库不足三十六万两。', 30])
})

// ---- musters

test('a muster finds the ghosts of 五军营; struck off, they are paid no more and their places stay open', async () => {
  await begin()
  const { payTroops } = ops()._seasonPay()
  ops().dianyanAct!('jingying')
  expect([heading(), text()]).toEqual(['点验清饷 · 五军营', expect.stringContaining('册载 5 万，实到 3.75 万')])
  press('罚俸补足')
  const { men, cap, ghost } = army()
  expect([men, cap, ghost, ops()._forceLack(army()), reign().treasury]).toEqual([3.75, 5, 0, 1.3, 301])
  expect(ops()._seasonPay().payTroops).toBeLessThan(payTroops)
  expect(reign().troops).toBe(ops()._mingMenByKind().all)
  ops().dianyanAct!('jingying')
  expect([notice(), reign().energy]).toEqual(['五军营今岁已点验过——册实相符，无烦再点。', 77])
})

test('who leaves a muster undecided has spent the energy, and may come again', async () => {
  await begin()
  ops().dianyanAct!('jingying')
  press('且退')
  ops().dianyanAct!('jingying')
  press('姑容不问')
  expect([army().men, army().ghost, reign().energy, logged]).toEqual([5, 0.2, 74, []])
})

test('one order musters them all, and only those found short are punished', async () => {
  await begin()
  const [first, second] = reign().forces.ming as [ArmyUnit, ArmyUnit]
  reign().forces.ming = [first, second]
  Object.assign(first, { men: 4, ghost: 0.1, morale: 50 })
  Object.assign(second, { men: 2, ghost: 0, morale: 50 })
  ops().dianyanAll!()
  expect(text()).toContain('空额合计 0.4 万')
  press('一体治罪追赃')
  expect([first.men, first.morale, second.men, second.morale, reign().treasury]).toEqual([3.6, 40, 2, 52, 301])
  expect([first._verY, second._verY, logged]).toEqual([reign().year, reign().year, []])
})

test('padded rolls of a great share may end in a riot, which never empties a camp', async () => {
  await begin()
  const riots = []
  reign().forces.ming = [army()]
  for (let i = 0; i < 40; i++) {
    Object.assign(army(), { men: 0.5, ghost: i % 2 ? 0.3 : 0.17, _verY: undefined })
    ops().dianyanDo('jingying', 'zui')
    if (notice().includes('鼓噪')) riots.push([i % 2, army().men])
  }
  expect(riots.length).toBeGreaterThan(0)
  expect(riots.every(([great, men]) => great && men === 0.1)).toBe(true)
})

test('garrisons are filled up to twenty thousand, and whoever is in the field still finds his place', async () => {
  await begin()
  const garrisons = reign().forces.ming.filter(({ _garrison }) => _garrison)
  reign().forces.ming = garrisons.slice(0, 3)
  const [slight, less, away] = garrisons as [ArmyUnit, ArmyUnit, ArmyUnit]
  Object.assign(slight, { men: 1.85, cap: 2 })
  Object.assign(less, { men: 1.8, cap: 2 })
  Object.assign(away, { men: 0, cap: 1 })
  reign().expedition = campaign({ drawn: { [away.id]: 0.5 } })
  ops().garBatchFill!()
  expect([slight.men, less.men, away.men, away.cap]).toEqual([1.85, 2, 2, 2.5])
  expect([reign().treasury, reign().grain]).toEqual([300 - 2 - 12, 300 - 3 - 24])
})

// ---- arms

test('the arsenal arms the field units in turn, and loses exactly what they carry', async () => {
  await begin({ arms: { jia: 6.5, huo: 0, ma: 9 } })
  const [first, second, third] = ['jingying', 'sanbian', 'guanning'].map(army) as [ArmyUnit, ArmyUnit, ArmyUnit]
  reign().forces.ming = [first, second, third]
  Object.assign(first, { men: 5, equip: { jia: 0.123, huo: 1.75, ma: 0.75 } })
  Object.assign(second, { men: 2, equip: undefined })
  Object.assign(third, { men: 1, equip: undefined })
  ops().equipAutoFill!()
  const carried = reign().forces.ming.reduce((sum, unit) => sum + unit.equip!.jia, 0)
  expect([carried + reign().arms.jia, reign().arms.jia]).toEqual([expect.closeTo(6.623, 6), 0])
  expect([first.equip!.jia, second.equip!.jia, third.equip!.jia]).toEqual([expect.closeTo(5, 1), expect.closeTo(1.6, 1), 0])
  expect(notice()).toContain('武库见底，三边秦军、关宁军之缺未足')
})

test('arms go to a unit and back; a navy takes no horses, and can send back what it has', async () => {
  await begin({ arms: { jia: 0.7, huo: 0, ma: 0 } })
  ops().showEquipAdj!('jingying')
  press('+0.5')
  press('+0.1')
  press('−0.5')
  expect([army().equip, reign().arms.jia]).toEqual([{ jia: 0.1, huo: 0, ma: 0 }, 0.6])
  const navy = reign().forces.ming.find(({ kind }) => kind === 'shui')!
  navy.equip = { jia: 0, huo: 0, ma: 0.125 }
  ops().equipAdj(navy.id, 'ma', 1)
  expect(notice()).toContain('战马难施')
  ops().showEquipAdj!(navy.id)
  press('尽数遣回武库')
  expect([navy.equip, reign().arms.ma, logged]).toEqual([undefined, 0.125, []]) // the arsenal arms it again
})

test.each([
  ['armour alone', { kind: 'bu', men: 2 }, { jia: 2, huo: 0, ma: 0 }, 0.5],
  ['a navy needs no horses', { kind: 'shui', men: 1 }, { jia: 0.6, huo: 0, ma: 0 }, 0.75],
  ['a handful counts as five thousand', { kind: 'bu', men: 0.1 }, { jia: 0.25, huo: 0, ma: 0 }, 0.25],
] as const)('how well a unit is armed: %s', async (_, unit, equip, fill) => {
  await begin()
  expect(ops()._armyEquipFill({ ...army(), ...unit, equip })).toBe(fill)
})

// ---- names

test('a unit takes the name that it is given, but none of another age or of another unit', async () => {
  await begin()
  const name = (typed: string): string => {
    ops().forceRename!('jingying')
    document.querySelector<HTMLInputElement>('#army-name')!.value = typed
    press('钦定此名')
    return army().name
  }
  for (const refused of ['', '虎', '红 · 军', '<虎>', '虎\u200b', 'valueOf', army('guanning').name]) expect(name(refused)).toBe('五军营')
  expect(name('  <b>\u202e虎贲 ')).toBe('b虎贲')
  expect([name('白杆兵'), army()._origName]).toEqual(['白杆兵', '五军营'])
  ops().forceRename!('jingying')
  press('复其旧号')
  expect([army().name, logged]).toEqual(['五军营', []])
})

// ---- pay grades

test('the camps follow their pay, up to a band in which victories carry them', async () => {
  await begin()
  const { newReport } = await import('../www/core/report')
  const after = (quarters: number, morale: number, men = 2): number => {
    Object.assign(army(), { morale, men })
    for (let i = 0; i < quarters; i++) ops()._payMoraleTick(newReport())
    return army().morale
  }
  expect([after(20, 80), after(20, 81), after(6, 40), after(9, 40), after(9, 40, 0.2)]).toEqual([70, 69, 52, 52, 40])
  army().men = 5
  const usual = ops()._seasonPay().payTroops
  ops().showPayGrade!()
  press('厚 饷')
  expect(ops()._seasonPay().payTroops / usual).toBeCloseTo(1.35, 1)
  expect([after(20, 30), after(21, 30)]).toEqual([70, 72])
  ops().setPayGrade(0)
  expect([after(20, 60), after(20, 20)]).toEqual([50, 32])
})

// ---- rewards

test('gold and honours: no reward lowers anybody, and none is given twice', async () => {
  await begin({ gold: 9, officials: [someone({ pos: '督师', loyalty: 50 }), someone({ pos: '宣府总兵', loyalty: 50 })] })
  army().morale = 98
  army('guanning').morale = 94
  ops().goldFeastArmy!()
  ops().goldFeastArmy!()
  expect([army().morale, army('guanning').morale, reign().gold]).toEqual([98, 95, 5])
  ops().xiaochangXugong!()
  nextQuarter()
  ops().xiaochangXugong!()
  expect([reign().officials.map(({ loyalty }) => loyalty), reign().treasury]).toEqual([[51, 55], 292])
  ops().goldBestow()
  ops().goldBestow()
  expect([reign().officials.map(({ loyalty }) => loyalty), reign().gold, logged]).toEqual([[55, 59], 0, []])
})
