import { beforeEach, expect, test } from 'vitest'
import '../www/game'
import { applyEffect } from '../www/core/effects'
import { clamp } from '../www/core/keepers'
import { offer, ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { repairSave } from '../www/core/reign/repairs'
import { soundState } from '../www/core/saves/check'
import { installState, S } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import { cut, enlarge, enlist, lose, unitOf } from '../www/military/register/doors'
import { strengthen, weaken } from '../www/military/register/enemy'
import { comeHome, drawOut } from '../www/military/register/field'
import { foundUnit, giveId } from '../www/military/register/founding'
import { detach, fillGap, moveMen } from '../www/military/register/moving'
import { strikeOff } from '../www/military/register/striking'
import { campaign } from './campaign'

// Who is under arms, and the doors through which men change units.

/** what entered the reserve camp */
let camp: [kind: string, men: number, cavType?: string][]

beforeEach(() => {
  seedWith(1)
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  ops._seedProvGarrisons()
  clamp()
  camp = []
  offer({ reserveAdd: (...men: (typeof camp)[number]) => camp.push(men) && men[1] })
})
const army = (id: string): ArmyUnit => unitOf(id)!
const unit = (changes: Partial<ArmyUnit> = {}): ArmyUnit => foundUnit({ id: 'ying', name: '营兵', kind: 'bu', men: 4, ...changes })
const strength = ({ men, cap }: ArmyUnit): number[] => [men, cap!]
/** a campaign whose men are drawn from these units */
function march(units: ArmyUnit[], men: number): Record<string, number> {
  const drawn = {}
  S.expedition = campaign({ drawn })
  drawOut(units, men, drawn)
  return drawn
}
function reload(): void {
  installState(soundState(JSON.parse(JSON.stringify(S)))!)
  repairSave()
}

test('a new reign: 58万 under arms, of whom the army is 23.5', () => {
  const men = { bu: 0, qi: 0, shui: 0, pao: 0 }
  for (const { kind, men: number } of S.forces.ming) men[kind as 'bu'] += number
  expect([men, S.troops, ops._mingMenByKind()]).toEqual([
    { bu: 32, qi: 18.5, shui: 5, pao: 2.5 },
    23.5,
    { bu: 5, qi: 13.5, shui: 2.5, pao: 2.5, all: 23.5 },
  ])
  expect(S.forces.ming.filter(({ name }) => ops._forceNameBanned(name))).toEqual([])
  const { name, men: garrison, vet, ghost, cap } = army('wei_四川')
  expect([name, garrison, vet, ghost, cap]).toEqual(['四川石砫白杆兵', 3.5, 0, 0.3, 3.5])
})

test('a garrison that is gone stays gone, and an army in the field leaves no room for a new one', () => {
  strikeOff(army('wei_四川'))
  march([army('jingying')], 5)
  ops._seedProvGarrisons()
  reload()
  delete S.flags._garFounded
  ops._seedProvGarrisons()
  expect([unitOf('wei_四川'), unitOf('wei_京师(北直隶)'), S.provinces.四川!._garGone]).toEqual([undefined, undefined, { bu: 1 }])
})

test.each([
  ['登莱水师 2万·卫所军 3万', ['shui 2 登莱水师', 'bu 3 卫所军']],
  ['川军 3万／石砫白杆兵 5千', ['bu 3 川军', 'bu 0.5 石砫白杆兵']],
  ['水师 1.5万·郑氏海船数百', ['shui 1.5 水师']],
  ['京营三大营 10万（缺额过半）', ['bu 10 京营三大营']],
  ['大同镇边军 5 万', ['qi 5 大同镇边军']],
  ['6千', ['bu 0.6 卫所']],
  ['海南卫所 数千', []],
  ['无驻军', []],
  ['—', []],
])('a province writes of its garrison: %s', (troops, pieces) => {
  expect(ops._parseProvTroopChunks(troops).map(({ kind, men, name }) => `${kind} ${men} ${name}`)).toEqual(pieces)
})

// ---- the doors

test('each door leaves men, establishment and total right', () => {
  const ying = unit({ men: 4, cap: 5, zhanli: 60 })
  for (const [what, through, deed, left] of [
    ['recruits fill the gap, and thin the old ones', 0.5, () => enlist(ying, 0.5), [4.5, 5]],
    ['who comes beyond it enlarges it', 1.004, () => enlist(ying, 1.004), [5.5, 5.5]],
    ['a unit that grows', 0.5, () => enlarge(ying, 0.5), [6, 6]],
    ['the dead leave their places', 2, () => lose(ying, 2), [4, 6]],
    ['a loss that ends at the least', 0.5, () => lose(ying, 9, 3.5), [3.5, 6]],
    ['a loss below the least', 0, () => lose(ying, 1, 5), [3.5, 6]],
    ['the disbanded take theirs along, others stay open', 0.5, () => cut(ying, 0.5, 'stay'), [3, 5.5]],
    ['or all go', 1, () => cut(ying, 1), [2, 2]],
  ] as const) {
    expect([Math.round(deed() * 100) / 100, strength(ying)], what).toEqual([Math.round(through * 100) / 100, left])
    expect(S.troops, what).toBe(Math.round((23.5 + ying.men) * 10) / 10)
  }
  expect(ying.zhanli).toBe(43.6) // 60, thinned by 0.5 to 4 and by 1 to 4.5
})

test('men who move take their share of arms and places; a hundred moves lose nothing', () => {
  const [from, to] = [unit({ cap: 5, equip: { jia: 2, huo: 1, ma: 0 }, morale: 80 }), unit({ id: 'other', men: 3, cap: 3, morale: 40 })]
  expect([moveMen(from, to, 1), strength(from), strength(to), to.equip, to.morale]).toEqual([
    1,
    [3, 3.75],
    [4, 4.25],
    { jia: 0.5, huo: 0.25, ma: 0 },
    50,
  ])
  for (let i = 0; i < 50; i++) {
    moveMen(from, to, 0.33)
    moveMen(to, from, 0.33)
  }
  expect([from.men + to.men, from.cap! + to.cap!]).toEqual([7, 8].map((sum) => expect.closeTo(sum, 5)))
  expect(from.equip!.jia + to.equip!.jia).toBeCloseTo(2, 5)
  expect([fillGap(from, to, 1, 0.1), S.troops]).toEqual([0.9, 30.4])
})

test('aces who join aces stay what they are', () => {
  const aces = unit({ men: 2.9, vet: 3 })
  moveMen(unit({ id: 'other', men: 3, vet: 3 }), aces, 2)
  expect(aces.vet).toBe(3)
})

test('under an id that exists, men join that unit', () => {
  unit({ men: 2 })
  unit({ men: 1, cap: 3 })
  expect([S.forces.ming.filter(({ id }) => id === 'ying').length, strength(army('ying'))]).toEqual([1, [3, 5]])
})

test('half an army is in the field while it is cut, merged and loaded again: nobody is missing', () => {
  const [one, other] = [unit({ men: 6 }), unit({ id: 'other', men: 2 })]
  const drawn = march([one], 3)
  expect([strength(one), drawn, S.troops]).toEqual([[3, 6], { ying: 3 }, 31.5])
  cut(one, 1)
  expect([strength(one), ops._forceLack(one)]).toEqual([[2, 5], 0])
  strikeOff(one, other)
  expect([unitOf('ying'), strength(other), drawn]).toEqual([undefined, [4, 7], { other: 3 }])
  reload()
  expect([comeHome(S.expedition!.drawn!), strength(army('other')), S.expedition!.drawn, camp]).toEqual([0, [7, 7], {}, []])
  expect(S.troops).toBe(30.5)
})

test('new men leave those in the field their places; who finds his unit gone enters the reserve camp; a unit that becomes another keeps everybody', () => {
  const [one, horse, guns] = [
    unit({ men: 6.1 }),
    unit({ id: 'horse', kind: 'qi', cavType: 'zhong', men: 4.1 }),
    unit({ id: 'guns', kind: 'pao', men: 4.1 }),
  ]
  const [general] = S.officials
  general!.ledArmy = 'guns'
  S.armyMonitors = { guns: { id: 'a' }, horse: { id: 'b' } }
  const drawn = march([one, horse, guns], 7)
  expect([drawn, S.troops]).toEqual([{ ying: 3, horse: 2, guns: 2 }, 37.8])
  enlist(one, 1)
  strikeOff(horse)
  giveId(guns, 'xinjun')
  expect([drawn, S.troops]).toEqual([{ ying: 3, zhong: 2, xinjun: 2 }, 36.7])
  expect([general!.ledArmy, S.armyMonitors]).toEqual(['xinjun', { xinjun: { id: 'a' } }])
  expect([comeHome(drawn), one.men, guns.men]).toEqual([2, 7.1, 4.1])
  expect(camp).toEqual([['qi', 2, 'zhong']])
})

test('a unit on the road is counted once, and nobody cuts it, merges it or draws from it', () => {
  const [one, other] = [unit(), unit({ id: 'other' })]
  S.marchQueue = [{ men: 4, kind: 'bu', unit: 'ying' }]
  const refused = [cut(one, 1), moveMen(one, other, 1), strikeOff(one, other), strikeOff(one), drawOut([one], 1, {}), detach(one, 1)]
  expect([refused, one.men, ops._mingMenByKind().all]).toEqual([[0, 0, false, false, 0, undefined], 4, 31.5])
  S.marchQueue = [{ men: 4, kind: 'hun' }]
  expect(ops._mingMenByKind().bu).toBe(17)
})

test('a disbanded unit gives back its arms, its commander his seal', () => {
  const { jia } = S.arms
  const one = unit({ equip: { jia: 1.234, huo: 0, ma: 0 } })
  S.officials[0]!.ledArmy = 'ying'
  strikeOff(one)
  expect([S.arms.jia, S.officials[0]!.ledArmy, S.troops]).toEqual([jia + 1.234, undefined, 23.5])
  expect(S.officials[0]!.cv!.pop()).toContain('缴还兵符')
})

test('what an answer says of 兵力 falls on all armies by their share, and comes to the capital or the new army', () => {
  const garrisons = S.forces.ming.filter(({ _garrison }) => _garrison).map(({ men }) => men)
  applyEffect({ troops: -4.7 })
  expect([army('guanning').men, army('jingying').men, army('shenjiying').men, S.troops]).toEqual([4.8, 4, 2, 18.8])
  expect(S.forces.ming.filter(({ _garrison }) => _garrison).map(({ men }) => men)).toEqual(garrisons)
  applyEffect({ troops: 2 })
  unit({ id: 'xinjun', men: 1 })
  applyEffect({ troops: 3 })
  expect([army('jingying').men, army('xinjun').men, S.troops]).toEqual([6, 4, 24.8])
  applyEffect({ troops: -99 })
  expect(S.troops).toBe(0)
})

test('enemies rise and fall within their bounds, and never against the sense of the word', () => {
  const band = { name: '', men: 5, supply: 50, support: 50 }
  const steps = [
    strengthen(band, 1.005),
    strengthen(band, 9, 8),
    strengthen(band, 1, 3),
    weaken(band, 2.5, 1),
    weaken(band, 9, 1),
    weaken(band, 1, 4),
  ]
  expect([steps, band.men]).toEqual([[1, 2, 0, 2.5, 4.5, 0], 1])
})

// ---- what a save brings

test('a damaged or older register is mended when it is loaded', () => {
  const { ming } = S.forces
  const [guanning] = ming
  ming.push({ ...guanning!, men: 1, cap: undefined })
  ming.push({ name: '红 军', kind: 'ghost', men: -3, cap: -2, supply: 'x', equip: { jia: 'x' } } as never)
  ming.push({ ...army('sanbian'), id: 'old', name: '解·放·军', _origName: '旧营', cavType: undefined, men: 2, cap: undefined })
  Object.assign(S, { _forceAway: { old: 1.5, gone: 0.5 }, expedition: { tid: 'liao', drawn: { old: 'x', guanning: 1 } } })
  const { prov: _, ...carried } = army('qi_山西')
  S.marchQueue = [{ men: 5, kind: 'qi', entire: 1, unit: carried } as never, { men: 1, unit: 'gone' }]
  S.forces.ming = ming.filter(({ id }) => id !== 'qi_山西')
  delete (army('dongjiang') as Partial<ArmyUnit>).kind
  reload()
  expect(army('dongjiang').kind).toBe('shui')
  expect([strength(army('guanning')), S.forces.ming.filter(({ id }) => id === 'guanning').length]).toEqual([[7, 7], 1])
  expect(S.forces.ming.find(({ name }) => name === '营兵')).toMatchObject({
    id: expect.stringMatching(/^fz_3_\d{5}$/),
    kind: 'bu',
    men: 0,
    cap: 0,
    supply: 50,
  })
  expect([army('old'), camp, S._forceAway]).toMatchObject([{ name: '旧营', men: 3.5, cap: 3.5, cavType: 'qing' }, [['bu', 0.5]], undefined])
  expect([S.marchQueue.map(({ unit }) => unit), army('qi_山西').prov, army('qi_山西').men]).toEqual([['qi_山西', undefined], undefined, 5])
  const mended = JSON.stringify(S)
  reload()
  expect(JSON.parse(JSON.stringify(S))).toEqual(JSON.parse(mended))
})

test('修葺兵册 brings a broken register back in the middle of play', () => {
  S.forces.ming.push(null as never, { id: 'x' } as never, { id: 'y', name: '残营', kind: 'weisuo', men: 'x', vet: 5 } as never)
  ops.forceSanitize()
  expect([unitOf('x'), army('y')]).toMatchObject([undefined, { kind: 'bu', men: 0, vet: 3, supply: 50, morale: 50 }])
  expect(S.troops).toBe(23.5)
})

// ---- what a unit is worth

test('grades: aces are few, and old battles hold a unit together', () => {
  const [one, two] = [unit({ vet: 2, men: 6 }), unit({ id: 'two', vet: 3, men: 8 })]
  expect([ops._vetPromote(one), ops._vetPromote(one, 1)]).toEqual([false, false])
  lose(two, 0.1)
  expect([ops._vetPromote(one), ops._wangpaiMen()]).toEqual([true, 13.9])
  for (const [vet, grade] of [
    [2.6, 3],
    [7, 3],
    [-1, 0],
    ['x', 1],
  ] as const)
    expect(ops._vetOf({ ...one, vet: vet as number })).toBe(grade)
  const falls = (zhanli: number): number => Array.from({ length: 200 }, () => ops._vetDemote({ ...one, zhanli })).filter(Boolean).length
  expect([falls(44.4), falls(44.5) > 60 && falls(44.5) < 140]).toEqual([200, true])
})

test('the combat record: gains are told by the tier, new men thin it to a quarter at most', () => {
  const one = unit({ zhanli: 15 })
  ops._zhanliAdd(one, 5)
  ops._zhanliAdd(one, -30)
  expect([one.zhanli, S.flags.risen]).toEqual([0, ['营兵【堪战】']])
  for (const [had, added, left] of [
    [2, 2, 30],
    [1, 10, 15],
    [0, 1, 15],
  ] as const) {
    const fighter = { ...one, zhanli: 60 }
    ops._zhanliDilute(fighter, had, added)
    expect(fighter.zhanli).toBe(left)
  }
  const away = unit({ id: 'away', men: 6, zhanli: 60 })
  march([away], 5.9)
  enlist(away, 2)
  expect(away.zhanli).toBe(45) // by everyone in its book, not by the watch in its camp
})

test.each([
  [90, 90, 3, 'wang'],
  [90, 90, 2, 'jing'],
  [90, 90, 1, 'kan'],
  [40, 40, 3, 'tian'],
])('morale %i, supply %i, grade %i: %s', (morale, supply, vet, tier) => {
  expect(ops._armyTier(unit({ morale, supply, vet })).k).toBe(tier)
})

test('ghosts grow by the quarter, not in a year of a muster, and are told once a year', async () => {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  const share = (id: string): number => army(id).ghost!
  expect([ops.realMen(army('jingying')), share('guanning'), share('wei_四川')]).toEqual([3.75, 0.12, 0.3])
  for (const official of S.officials) official.graft = 60
  Object.assign(S, { intel: 45 })
  army('guanning')._verY = S.year
  ops.ghostQuarter(report)
  expect([share('jingying'), share('guanning'), share('wei_四川')]).toEqual([0.258, 0.12, 0.312])
  expect(report.lines.map(({ text }) => text)).toEqual([expect.stringMatching(/^厂卫岁报：南直隶南京守备军.*册载 4 万/)])
  Object.assign(S, { intel: 50, quarter: 2 })
  ops.ghostQuarter(report)
  expect([share('wei_四川'), report.lines.length]).toEqual([0.3, 1])
})

test('commanders of no family: 67 names, 83 from 1640, and nobody who serves the enemy', () => {
  const known = ops._genPool()
  S.year = 1640
  const late = ops._genPool()
  expect([known.length, late.length, new Set(late).size]).toEqual([67, 83, 83])
  expect(late.filter((name) => S.officials.some((official) => official.name === name))).toEqual([])
})

// ---- where they are raised

test('what a province can raise, and what the closed sea forbids', () => {
  expect([ops._provKinds('辽东'), ops._provKinds('山东'), ops._provKinds('河南')]).toEqual([['bu', 'qi', 'shui'], ['bu', 'shui'], ['bu']])
  expect([ops._haijinShuiMsg(0.4, 'shui'), ops._haijinShuiMsg(0.5, 'bu'), ops._haijinShuiMsg(0.5, 'shui').slice(0, 4)]).toEqual(['', '', '海禁未开'])
  S.seaOpen = 2
  expect(ops._haijinShuiMsg(5, 'shui')).toBe('')
  expect([ops._provGarrisonNeed('某地'), ops._provGarrisonNeed('南直隶')]).toEqual([1, 2.5])
})

test.each([
  [60, 1, '1万'],
  [45, 0.1, '约 0.1~0.1 万'],
  [39, 3, '滔天（实数不明）'],
  [39, 1.1, '蜂起（实数不明）'],
])('with eyes for %i, a band of %f is seen as %s', (intel, men, seen) => {
  S.intel = intel
  expect(ops._rebFog({ men }).txt).toBe(seen)
})
