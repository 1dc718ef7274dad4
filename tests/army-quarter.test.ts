import { afterEach, beforeEach, expect, test } from 'vitest'
import '../www/game'
import { clamp } from '../www/core/keepers'
import { type Known, offer, ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport, type Report } from '../www/core/report'
import { type GameState, installState, S } from '../www/core/state'
import { growShaanxiBand } from '../www/military/armies/quarter/bands'
import { recover, smuggle } from '../www/military/armies/quarter/later-jin'
import { governProvinces } from '../www/military/armies/quarter/officials'
import type { ArmyUnit } from '../www/military/register/army'
import { unitOf } from '../www/military/register/doors'
import { comeHome } from '../www/military/register/field'
import { foundUnit } from '../www/military/register/founding'
import { strikeOff } from '../www/military/register/striking'
import { campaign } from './campaign'
import { someone } from './someone'

// What a quarter brings the armies: supply, recruits, deserters; and what becomes of a province that falls.

let report: Report
function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): void {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  ops._seedProvGarrisons()
  clamp()
  Object.assign(S, changes)
  Object.assign(S.flags, flags)
  report = newReport()
}
const told = (): string => report.lines.map(({ text }) => text).join('\n')
const army = (id: string): ArmyUnit => unitOf(id)!
const men = (): number => S.forces.ming.reduce((sum, unit) => sum + unit.men, 0)

/** what neighbours offer, or not yet */
const borrowed = ['reserveAdd'] as const
const table: Partial<Known> = ops
const before = { ...table }
function giveBack(): void {
  for (const name of borrowed) delete table[name]
  for (const name of borrowed) if (name in before) offer({ [name]: before[name] })
}
beforeEach(() => {
  seedWith(1)
  for (const name of borrowed) delete table[name]
  begin()
})
afterEach(giveBack)

// ---- fed or not

test.each([
  ['an empty treasury', -10, 0, {}, -2],
  ['empty, and the levies are stopped', -10, 0, { _czStopForever: 1 }, -10],
  ['little', 59, 0, {}, 1],
  ['enough', 139, 0, {}, 5],
  ['enough, and grain', 139, 70, {}, 6],
  ['very full', 280, 0, {}, 4],
] as const)('the treasury feeds the armies: %s', (_, treasury, grain, flags, by) => {
  begin({ treasury, grain }, flags)
  const { supply } = army('guanning')
  ops.updateForces(report)
  expect(army('guanning').supply - supply).toBe(by)
})

test('two years with silver in the vaults cost no soldier; unpaid, armies shrink, and the report names them', () => {
  begin({ treasury: 60 })
  const all = men()
  for (let quarter = 0; quarter < 8; quarter++) ops.updateForces(report)
  expect([men(), told().includes('欠饷之报')]).toEqual([all, false])

  begin({ treasury: -50, army: 50 }, { _czStopForever: 1 })
  Object.assign(army('guanning'), { supply: 29 })
  Object.assign(army('sanbian'), { supply: 30 })
  ops.updateForces(report)
  expect([army('guanning').men, army('sanbian').men, S.troops, S.army]).toEqual([5.4, 5.64, 22.4, 48])
  expect(told()).toContain('关宁军逃0.6万、三边秦军逃0.4万')
  for (let quarter = 0; quarter < 8; quarter++) ops.updateForces(report)
  expect(men()).toBeLessThan(all * 0.6)
})

// ---- officials of the provinces

test('a province is calmed by the best of its officials alone, and the people are grateful once; each sends his silver', () => {
  begin({ treasury: 0, people: 50, grain: 50 })
  const post = { post: '河南', loyalty: 60, spec: 'qingzheng' } as const
  const magistrates = Array.from({ length: 40 }, () => someone({ ...post, postRole: '知县', ability: 50 }))
  const general = someone({ ...post, postRole: '总兵', ability: 80 })
  S.officials = [...magistrates, general, someone({ ...post, postRole: '布政使', ability: 75, spec: 'licai' })]
  const { 河南: henan } = S.provinces
  Object.assign(henan!, { unrest: 50, morale: 50 })
  governProvinces(report)
  expect([henan!.unrest, henan!.morale, S.people, S.treasury, S.grain]).toEqual([46, 51, 52, 23, 49])
})

test('in a ruined province full of rebels they calm nobody and send next to nothing', () => {
  begin({ treasury: 0 })
  const post = { post: '河南', postRole: '知县', ability: 100, loyalty: 60 } as const
  S.officials = Array.from({ length: 10 }, () => someone(post))
  const { 河南: henan } = S.provinces
  Object.assign(henan!, { unrest: 71, disaster: '旱灾', disasterLv: '严重', ruin: 110 })
  S.forces.rebels.河南 = { name: '流寇', men: 3, supply: 40, support: 50 }
  expect(ops.silverFromProvinces()).toBe(0.3)
  governProvinces(report)
  expect([henan!.unrest, S.treasury]).toEqual([71, 0.3])
})

// ---- rebels

test("left alone, rebels spread and take provinces, but not the court's own; no province is quiet under them", () => {
  begin({ year: 1635, shaanxi: 4, people: 20, treasury: -10 })
  for (const name of ['河南', '京师(北直隶)']) S.forces.rebels[name] = { name: '流寇', men: 5, supply: 40, support: 50 }
  for (let quarter = 0; quarter < 24; quarter++) {
    for (const province of Object.values(S.provinces)) province.unrest = 90
    ops.updateForces(report)
  }
  const fallen = Object.keys(S.provinces).filter((name) => S.provinces[name]!.lostTo === 'rebels')
  expect([Object.keys(S.forces.rebels).length > 3, fallen.includes('河南'), fallen.includes('京师(北直隶)')]).toEqual([true, true, false])

  begin({ year: 1628 })
  Object.assign(S.forces.rebels.陕西!, { men: 4 })
  S.provinces.陕西!.unrest = 5
  ops.updateForces(report)
  expect(S.provinces.陕西!.unrest).toBeGreaterThanOrEqual(40)
})

test.each(['江西巨祲连延二年——饥民揭竿', '江西贼盘踞既久，竟结老营'])('%s: that the band thrives is news of the next report', (news) => {
  S.forces.rebels.江西 = { name: '江西流寇', leader: '罗汝才', men: 2, supply: 40, support: 50 }
  S.provinces.江西!.unrest = 80
  report.line(news, 'warning', ['江西'])
  ops.updateForces(report)
  expect(told()).not.toContain('在江西坐大')
  report = newReport()
  ops.updateForces(report)
  expect(told()).toContain('罗汝才在江西坐大')
})

test('the band of Shaanxi: fed by hunger, held by its bounds; scattered, it stays away until the next famine', () => {
  begin({ year: 1628, shaanxi: 1, people: 50 })
  const { 陕西: band } = S.forces.rebels
  delete S.provinces.陕西!.disaster
  army('sanbian').supply = 40
  for (const [had, has] of [
    [1, 1.45],
    [7.9, 8],
    [9, 9],
  ] as const) {
    band!.men = had
    growShaanxiBand(report)
    expect(band!.men).toBe(has)
  }
  Object.assign(S, { shaanxi: 0, year: 1640 })
  Object.assign(army('sanbian'), { supply: 60 })
  Object.assign(band!, { men: 0.4, leader: '老营制将军' })
  S.flags._rebNeglect = 0
  growShaanxiBand(report)
  expect([band!.men, band!.latent, band!.leader]).toEqual([0, 1, '老营制将军']) // no great chief comes for the few who are about to run
  S.shaanxi = 1
  for (let quarter = 0; quarter < 20; quarter++) growShaanxiBand(report)
  expect(band!.men).toBe(0)
  Object.assign(S, { shaanxi: 2 })
  S.provinces.陕西!.disaster = '旱灾'
  for (let quarter = 0; quarter < 40 && !band!.men; quarter++) growShaanxiBand(report)
  expect([band!.men, band!.latent]).toEqual([1.5, undefined])
})

test('no chief comes back who was slain, or who serves the throne', () => {
  S.year = 1640
  S.officials.push(someone({ name: '张献忠' }))
  const names = new Set(Array.from({ length: 200 }, () => ops._nextRebLeader()))
  expect([names.size, names.has('张献忠')]).toEqual([5, false])
  S.flags.deadRebels = Object.fromEntries([...names].map((name) => [name, 1640]))
  const nicknames = Array.from({ length: 60 }, () => ops._nextRebLeader())
  expect(new Set(nicknames).size).toBe(60)
})

// ---- a province falls

test('whoever is in a fallen province gets out, dies or changes sides, and holds nothing any more', () => {
  const officials = Array.from({ length: 60 }, (_, i) =>
    someone({ post: '四川', postRole: '知府', loyalty: i < 30 ? 20 : 40, ability: i % 2 ? 80 : 50 }),
  )
  S.officials.push(...officials)
  S.provinces.四川!.lostTo = 'qing'
  for (const lost of ['湖广', '贵州', '云南']) S.provinces[lost]!.lostTo = 'rebels'
  const { men: had, morale, supply } = army('wei_四川')
  ops.routForcesFrom('四川', report)
  const { men, prov, ...left } = army('wei_四川')
  expect([had, men, prov, morale - left.morale, supply - left.supply]).toEqual([3.5, 2.1, '陕西', 15, 20])
  expect(left.note).toContain('四川失陷时')

  ops.scatterOfficialsFrom('四川', report, 'qing')
  const causes = officials.map(({ dead, deathCause, _taogui, pos }) => (dead ? deathCause : _taogui && pos))
  expect(new Set(causes)).toEqual(new Set(['降敌', '殉国', '逃归候勘']))
  expect(causes.slice(30)).not.toContain('降敌')
  expect(S.officials.filter(({ post, dead }) => post === '四川' && !dead)).toEqual([])
  expect(report.lines.length).toBe(4)
  const remembered = officials.filter(({ deathCause, ability }) => deathCause === '殉国' && ability === 80).map(({ name }) => name)
  expect(S.zhonglie!.map(({ name }) => name).filter((name) => name.startsWith('某'))).toEqual(remembered)

  for (const province of Object.values(S.provinces)) province.lostTo = 'qing'
  ops.routForcesFrom('陕西', report)
  expect([army('sanbian').prov, ops._refugeProv('陕西')]).toEqual(['京师(北直隶)', undefined])
  expect(told()).toContain('散赴京师')
})

test('who has held an office there since before the reign gets out of the fallen province too', () => {
  const judge = someone({ pos: '西安府推官' })
  const prisoner = someone({ pos: '西安府推官', jailed: true })
  S.officials.push(judge, prisoner)
  ops.scatterOfficialsFrom('河南', report, 'rebels')
  expect(judge.pos).toBe('西安府推官')
  ops.scatterOfficialsFrom('陕西', report, 'rebels')
  expect([judge.pos, prisoner.pos]).toEqual(['逃归候勘', '西安府推官'])
  expect(told()).toContain(judge.name)
})

test.each([
  ['总兵', () => ops.scatterOfficialsFrom('四川', report, 'qing')],
  ['知府', () => ops._fuOnLost('成都府', 'qing')],
])('a %s who is with an army when his city falls neither dies nor flees there: he leads on, without a post', (postRole, fall) => {
  const general = someone({ post: '四川', postRole, loyalty: 20, campaign: 1 })
  S.officials.push(general)
  S.expedition = campaign({ official: 1, genId: general.id, men: 2, drawn: { wei_四川: 2 } })
  if (postRole === '知府') S.fuOff = { 成都府: { name: general.name, oid: general.id, trait: '清', faction: '中立', ability: 50, graft: 10 } }
  fall()
  expect([general.dead, general.post, general.pos, general.campaign]).toEqual([undefined, null, '候任京师', 1])
  expect([S.expedition?.genId, told().includes(general.name)]).toEqual([general.id, false])
})

test('an army whose camp is empty while it fights does not come home to the enemy', () => {
  foundUnit({ id: 'ying', name: '忠勇营', kind: 'bu', men: 0, cap: 2, prov: '四川' })
  S.expedition = campaign({ men: 2, drawn: { ying: 2 } })
  S.provinces.四川!.lostTo = 'qing'
  ops.routForcesFrom('四川', report)
  comeHome(S.expedition.drawn)
  ops.routForcesFrom('四川', report)
  expect([army('ying').men, ops._provLost(army('ying').prov!), told().includes('忠勇营')]).toEqual([2, false, false])
})

test('the guard of a prefecture that has fled is no longer counted there', () => {
  const guard = foundUnit({ id: 'fugar_成都府', name: '成都府守备', kind: 'bu', men: 1, prov: '四川' })
  S.provinces.四川!.lostTo = 'qing'
  ops.routForcesFrom('四川', report)
  expect([unitOf('fugar_成都府'), guard.men, ops._provLost(guard.prov!)]).toEqual([undefined, 0.6, false])
})

test('whoever was sent to a quiet office in Nanjing does not go on serving there under the enemy', () => {
  const minister = someone({ nanjing: true, pos: '南京礼部尚书' })
  S.officials.push(minister)
  ops.scatterOfficialsFrom('南直隶', report, 'rebels')
  expect([minister.nanjing, minister.dead || minister.pos === '逃归候勘']).toEqual([undefined, true])
})

test('a fleet that is driven out sails to another coast', () => {
  const fleet = S.forces.ming.find(({ kind, prov }) => kind === 'shui' && prov === '福建')!
  for (let i = 0; i < 8; i++) {
    fleet.prov = '福建'
    ops.routForcesFrom('福建', report)
    expect(ops._isCoastLand(fleet.prov!), fleet.prov).toBe(true)
  }
})

test.each([
  ['held', {}, false],
  ['taken by rebels', { lostTo: 'rebels' }, true],
  ['a new land, whatever else is written', { lostTo: 'qing', _dominion: 1 }, false],
  ['lost before the reign', { lostAtStart: 1 }, true],
] as const)('a province that is %s', (_, marks, lost) => {
  Object.assign(S.provinces.江西!, marks)
  expect(ops._provLost('江西')).toBe(lost)
})

// ---- beyond the wall

test.each([
  ['a ceiling that pulls down, then the smugglers', {}, 20, 18.2],
  ['lower with every stage that is won', { wars: { liao: { stage: 2 } } }, 20, 14.2],
  ['the court has fled south', { nanming: true }, 20, 20.2],
  ['never below what an event has made of him', { nanming: true }, 40, 40],
  ['the southern scenario has an enemy of its own', { nanming: true, nmMode: true }, 40, 40],
] as const)('the Later Jin recover: %s', (_, changes, had, has) => {
  begin({ year: 1629, intel: 30, treasury: -50, ...changes })
  S.forces.qing.men = had
  recover()
  smuggle(report)
  expect([S.forces.qing.men, S.treasury]).toEqual([has, -50])
})

// ---- recruits

/** orders that were given a quarter ago */
function order(
  ...orders: Partial<Record<'prov' | 'kind' | 'method' | 'cavType' | 'men' | 'toGar' | 'toReserve' | 'orderedKey', string | number>>[]
): void {
  S.recruitQueue = orders.map((one) => ({ kind: 'bu', men: 1, orderedKey: 16274, ...one })) as never
  Object.assign(S, { year: 1628, quarter: 1 })
  ops.resolveRecruitQueue(report)
}

test('an order of spring joins its army when summer ends; the province rests in autumn and is free in winter', () => {
  const rest = (): number | undefined => S.provinces.河南!.recruitCd
  Object.assign(S, { year: 1628, quarter: 1, recruitQueue: [{ prov: '河南', kind: 'bu', men: 1, orderedKey: 16281 }] })
  const seen = []
  for (S.quarter = 1; S.quarter < 4; S.quarter++) {
    ops.resolveRecruitQueue(report)
    seen.push([unitOf('wei_r_河南')?.men, S.troops, rest()])
  }
  expect(seen).toEqual([
    [undefined, 23.5, undefined],
    [1, 24.5, 1],
    [1, 24.5, 0],
  ])
})

test('recruits find the army of their province; no army has its own men taken for new ones', () => {
  strikeOff(army('wei_四川'))
  order({ prov: '陕西', kind: 'qi' }, { prov: '山东', kind: 'shui' }, { prov: '四川' }, { prov: '河南', toGar: 1 })
  expect([army('sanbian').men, army('dongjiang').men, army('wei_r_四川').name]).toEqual([7, 3.5, '四川新募步军'])
  expect([army('wei_河南').men, S.troops]).toEqual([army('wei_河南').cap, 26.5])

  const sanbian = army('sanbian')
  S.expedition = campaign({ drawn: { sanbian: 6.9 } })
  Object.assign(sanbian, { men: 0.1, vet: 2 })
  order({ prov: '陕西', kind: 'qi' })
  expect([sanbian.vet, sanbian.cap]).toEqual([2, 8])
  expect([comeHome(S.expedition.drawn!), sanbian.men]).toEqual([0, 8]) // the recruits have not taken the places of those in the field
})

test('the garrison of a province that was lost and won back is raised there, not where the old one has fled', () => {
  const old = army('wei_四川')
  Object.assign(old, { prov: '湖广', men: 1 })
  order({ prov: '四川', toGar: 1 }, { prov: '四川', toGar: 1 })
  expect([old.men, S.forces.ming.filter(({ prov, kind }) => prov === '四川' && kind === 'bu').map(({ men }) => men)]).toEqual([1, [2]])
})

test('a prefecture’s guard, which cannot march, takes no recruits', () => {
  const guard = foundUnit({ id: 'fugar_成都府', name: '成都府守备', kind: 'bu', men: 0.2, prov: '四川' })
  order({ prov: '四川' })
  expect([guard.men, army('wei_r_四川').men]).toEqual([0.2, 1])
})

test('an army thinned by recruits is not drilled in the same report', () => {
  const sanbian = army('sanbian')
  for (let quarter = 0; quarter < 9; quarter++) {
    Object.assign(S, { treasury: 500, grain: 200 })
    Object.assign(sanbian, { men: 0.5, vet: 1, zhanli: 0, supply: 90, morale: 90 })
    report = newReport()
    order({ prov: '陕西', kind: 'qi' })
    ops.updateForces(report)
    expect([told().includes('须从头操练'), sanbian.vet]).toEqual([true, 0])
  }
})

test('what becomes of an order on its way', () => {
  offer({ reserveAdd: () => 0.4 })
  Object.assign(S, { authority: 34 })
  S.provinces.江西!.lostTo = 'rebels'
  order({ prov: '浙江', method: 'goujun' }, { prov: '江西' }, { prov: '广东', toReserve: 1 })
  expect([army('wei_r_浙江').men, unitOf('wei_r_江西'), unitOf('wei_r_广东')]).toEqual([0.6, undefined, undefined])
  for (const words of ['（贪墨/逃散蚀 <b>0.4</b> 万）', '江西已陷于敌', '0.4 万直入【京师预备营】', '余 0.4 万散归原籍'])
    expect(told()).toContain(words)
})
