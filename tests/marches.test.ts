import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import '../www/military/marches'
import { clamp } from '../www/core/keepers'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { repairSave } from '../www/core/reign/repairs'
import { newReport } from '../www/core/report'
import { soundState } from '../www/core/saves/check'
import { type GameState, installState, S } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import { lose, unitOf } from '../www/military/register/doors'
import { foundUnit } from '../www/military/register/founding'
import { mapCampaigns } from '../www/realm/map/campaigns'
import { someone } from './someone'

// Troops march from one land to another, and every man of them arrives somewhere.

const CAPITAL = '京师(北直隶)'
function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): void {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  ops._seedProvGarrisons()
  Object.assign(S, { treasury: 500, grain: 500, energy: 90, shaanxi: 0 }, changes)
  Object.assign(S.flags, flags)
  S.forces.rebels = {}
  for (const province of Object.values(S.provinces)) province.unrest = 30
  clamp()
}
beforeEach(() => {
  seedWith(1)
  begin()
})

const army = (id: string): ArmyUnit => unitOf(id)!
const men = (): number => Math.round(100 * S.forces.ming.reduce((sum, unit) => sum + unit.men, 0)) / 100
const unit = (changes: Partial<ArmyUnit> = {}): ArmyUnit => foundUnit({ id: 'ying', name: '忠勇营', kind: 'bu', men: 2, prov: '河南', ...changes })
/** Orders a march as the window does. */
function send(id: string, to: string, number = 2, whole = false): void {
  ops.showMarchDest(army(id).prov!, id)
  ops.marchTo(to)
  ops.sizeMarch(String(number * 2))
  if (whole) ops.marchWhole()
  ops.doMarch()
}
/** The quarter ends: what its report says of the marches. */
function endQuarter(): string {
  const report = newReport()
  ops.resolveMarchQueue(report)
  S.quarter = (S.quarter % 4) + 1
  if (S.quarter === 1) S.year++
  return report.lines.map(({ text }) => text).join('\n')
}
const notice = (): string => document.getElementById('notice')?.textContent ?? ''
const shown = (): Element => document.getElementById('window')!
const button = (words: string): Element =>
  [...shown().querySelectorAll('button')].find(({ textContent }) => textContent!.replace(/\s/g, '').includes(words))!

describe('roads', () => {
  test.each([
    ['河南', CAPITAL, 2, 'bu', undefined, [1, 17, 8, 3, 1]],
    ['山西', CAPITAL, 1, 'qi', 'qing', [1, 10, 4, 3, 1]],
    ['云南', CAPITAL, 1, 'bu', undefined, [4, 19, 9, 6, 2]],
    ['山东', '福建', 1, 'shui', undefined, [2, 11, 6, 4, 1]],
    ['山东', '河南', 1, 'shui', undefined, undefined],
    ['河南', '朝鲜', 1, 'bu', undefined, undefined],
  ] as const)('from %s to %s, %s of %s', (from, to, number, kind, cavType, expected) => {
    const cost = ops._marchCost(from, to, number, kind, cavType)
    expect(cost ? [cost.hops, cost.grain, cost.treasury, cost.energy, cost.seasons] : undefined).toEqual(expected)
  })

  test('each land is a destination once and by one name, and only while it is ours', () => {
    const beyond = (): string[] => ops._marchDestList().filter((land) => /台湾|金|建州|辽东/.test(land))
    expect(beyond()).toEqual([])
    S.flags.taiwanRetaken = 1
    Object.assign(S.flags, { liaoRetaken: 1, jianzhouFallen: 1 })
    ops.establishDominion('台湾府', {})
    ops.establishDominion('建州', {})
    expect(beyond()).toEqual(['辽东', '台湾', '后金'])
    expect([ops._provDist('台湾府', '福建'), ops._provDist('福建', '台湾'), ops._provDist('辽东', '建州')]).toEqual([1, 1, 1])
  })

  test('unrest on the way costs men; Liaodong never does', () => {
    const lost = (): number => ops._marchCost('河南', '山东', 1)!.attrition
    Object.assign(S.provinces.陕西!, { unrest: 90 })
    expect(lost()).toBe(0.06)
    Object.assign(S.provinces.山东!, { unrest: 71 })
    expect(lost()).toBe(0.12)
    begin()
    Object.assign(S.provinces.辽东!, { unrest: 100 })
    expect(ops._marchCost('山东', CAPITAL, 1)!.attrition).toBe(0.02)
  })
})

describe('a march', () => {
  test('20,000 men leave Sichuan at once, show on the map, and stand in the capital after the next quarter', () => {
    const [garrison, guards] = [army('wei_四川'), army('jingying')]
    const [troops, all] = [S.troops, men()]
    send('wei_四川', CAPITAL)
    expect([garrison.men, garrison.cap, S.troops, men()]).toEqual([1.5, 1.5, troops + 2, all - 2])
    expect([S.treasury, S.grain, S.energy]).toEqual([486, 469, 85])
    expect(mapCampaigns().arrows).toHaveLength(1)
    expect(endQuarter()).toBe('')
    expect(endQuarter()).toContain('四川→京师(北直隶)：步军 2 万抵达，编入五军营')
    expect([guards.men, guards.cap, S.marchQueue, S.troops]).toEqual([6.96, 6.96, [], 25.5])
  })

  test.each([
    ['an army', {}],
    ['a garrison', { _garrison: true as const, _local: true as const }],
  ])('%s that goes whole stays itself, and is counted and paid once', (_, marks) => {
    const marching = unit({ vet: 2, zhanli: 50, morale: 70, equip: { jia: 1, huo: 0, ma: 0 }, ...marks })
    const [general, monitor] = [someone({ id: 'zuo', ledArmy: 'ying' }), { id: 'cao' }]
    S.officials.push(general)
    S.armyMonitors = { ying: monitor as never }
    const paid = ops._seasonPay().men.all
    send('ying', '山东', 2, true)
    expect([marching.prov, ops._seasonPay().men.all, S.troops]).toEqual([undefined, paid, 25.5])
    expect(S.grain).toBe(500 - 17 * 1.3)
    endQuarter()
    expect(endQuarter()).toContain('忠勇营 整建制抵达')
    const { id, name, prov, vet, zhanli, equip, men: number, morale } = marching
    expect([name, prov, vet, zhanli, equip!.jia, number, morale]).toEqual(['忠勇营', '山东', 2, 50, 1, 1.96, 68])
    expect([general.ledArmy, S.armyMonitors[id], marching._garrison]).toEqual([id, monitor, undefined])
  })

  test('recruits for a garrison that has marched away found a new one at home', () => {
    send('wei_四川', CAPITAL, 3.5, true)
    expect([ops._toGarUnit('四川', 'bu'), S.provinces.四川!._garGone]).toEqual([undefined, { bu: 1 }])
  })

  test('a save on the road keeps what marches', () => {
    unit({ zhanli: 50, equip: { jia: 1, huo: 0, ma: 0 } })
    unit({ id: 'qiying', name: '选锋', kind: 'qi', prov: '山西' })
    send('ying', '山东', 1)
    send('qiying', '山东', 2, true)
    const before = JSON.stringify(S.marchQueue)
    installState(soundState(JSON.parse(JSON.stringify(S)))!)
    repairSave()
    expect(JSON.stringify(S.marchQueue)).toBe(before)
    endQuarter()
    endQuarter()
    expect([army('qiying').prov, army('fld_山东_bu').equip!.jia]).toEqual(['山东', 0.5])
  })

  test('what cannot be paid or spared is barred, and nothing changes', () => {
    const before = JSON.stringify(S.forces)
    ops.showMarchDest(CAPITAL, 'jingying')
    expect(button('传令开拔').getAttribute('aria-disabled')).toBe('true')
    S.grain = 5
    ops.marchTo('河南')
    expect(button('传令开拔').getAttribute('title')).toBe('漕粮不足 17 万石。')
    ops.doMarch()
    expect([notice(), S.marchQueue, JSON.stringify(S.forces)]).toEqual(['漕粮不足 17 万石。', [], before])

    S.grain = 500
    lose(army('jingying'), 4.1)
    ops.showMarchDest(CAPITAL, 'jingying')
    expect(notice()).toBe('基干须留，无可再调。')
    lose(army('jingying'), 0)
    S.marchQueue = Array.from({ length: 4 }, () => ({ men: 1, from: '河南', to: '山东' }))
    ops.showTroopMove('四川')
    expect(notice()).toBe('天下移防在途已满 4 路，俟抵达后再调。')
  })

  test('a restless province that is left empty grows worse', () => {
    S.provinces.四川!.unrest = 50
    ops.showMarchDest('四川', 'wei_四川')
    ops.marchTo('湖广')
    ops.sizeMarch('3')
    expect(shown().textContent).not.toContain('戍备一空')
    ops.sizeMarch('5')
    expect(shown().textContent).toContain('戍备一空')
    ops.doMarch()
    expect(S.provinces.四川!.unrest).toBe(56)
  })
})

describe('arrival', () => {
  test.each([
    ['guns', { kind: 'pao' }, '辽东驻防行营'],
    ['ships', { kind: 'shui', prov: '山东' }, '辽东水师'],
    ['light horse', { kind: 'qi', cavType: 'qing' }, '辽东骑兵行营'],
    ['heavy horse', { kind: 'qi', cavType: 'zhong' }, '关宁军'],
  ] as const)('%s stay what they are in Liaodong', (_, changes, host) => {
    Object.assign(S.flags, { liaoRetaken: 1 })
    for (const mark of ['lostAtStart', 'lostTo'] as const) delete S.provinces.辽东![mark]
    army('guanning').prov = '辽东'
    const { kind } = unit({ men: 3, ...changes })
    send('ying', '辽东', 1)
    endQuarter()
    expect(endQuarter()).toContain(`编入${host}`)
    const joined = S.forces.ming.find(({ name }) => name === host)!
    expect([joined.kind, joined.prov]).toEqual([kind, '辽东'])
  })

  test('a few tired men do not wear out many, and nobody else is drawn after them', () => {
    unit({ men: 1, morale: 10, supply: 10 })
    const corps = unit({ id: 'hun1', kind: 'hun', men: 5, mix: { bu: 0, qi: 0, pao: 5 }, prov: '山西' })
    unit({ id: 'hun2', kind: 'hun', men: 5, mix: { bu: 5, qi: 0, pao: 0 }, prov: '河南' })
    const { morale, supply } = army('jingying')
    send('ying', CAPITAL, 0.5)
    send('hun2', '山西', 5)
    endQuarter()
    endQuarter()
    expect([army('jingying').morale, army('jingying').supply].map((value, i) => [morale, supply][i]! - value)).toEqual([2, 3])
    expect([corps.prov, corps.men, ops._mingMenByKind().bu]).toEqual(['山西', 9.9, expect.closeTo(5 + 0.5 + 0.49 + 4.9)])
  })

  test('the men of an army join no garrison, and the name that has marched on is not taken', () => {
    unit({ men: 3 })
    send('ying', '四川', 1)
    endQuarter()
    endQuarter()
    const { men: number, supply, morale } = army('fld_四川_bu')
    expect([army('wei_四川').men, number, supply, morale]).toEqual([3.5, 0.98, 45, 48]) // worn by two stages
    send('fld_四川_bu', '贵州', 1, true)
    send('ying', '四川', 1)
    endQuarter()
    endQuarter()
    expect([army('fld_四川_bu').prov, army('fld_四川_bu_xm').prov]).toEqual(['贵州', '四川'])
  })

  test('rebels of Shaanxi are struck, and the province calms', () => {
    S.forces.rebels.陕西 = { name: '流寇', men: 1, supply: 40, support: 50 }
    Object.assign(S, { shaanxi: 2 })
    unit({ kind: 'qi', cavType: 'qing', prov: '山西', men: 4 })
    send('ying', '陕西', 2)
    endQuarter()
    expect(endQuarter()).toContain('地方动乱 −13；进剿流寇，斩获约 1 万')
    expect([S.forces.rebels.陕西.men, S.forces.rebels.陕西.support, S.shaanxi]).toEqual([0, 46, 1])
  })
  test('a province may keep a larger garrison where troops have come, two for each march at most', () => {
    const written = (): number => Number(/[\d.]+(?=\s*万)/.exec(S.provinces.河南!.troops!))
    const before = written()
    unit({ prov: '山西', men: 4 })
    send('ying', '河南', 3)
    endQuarter()
    endQuarter()
    expect(written() - before).toBe(2)
  })
})

describe('nobody is lost', () => {
  const listed = (): void => {
    for (const { id, prov, men: number } of S.forces.ming) {
      if (number >= 0.5) expect([id, prov && (prov in S.provinces || prov in S.dominions) && prov !== '台湾府']).toEqual([id, true])
    }
  }

  test('a march whose land nobody knows comes home at once and says so; so does one to a land that has broken away', () => {
    unit({ men: 3 })
    S.marchQueue = [{ men: 2, kind: 'bu', from: '山东', to: '香巴拉', arriveIn: 9 }]
    ops.establishDominion('朝鲜', {})
    send('ying', '朝鲜', 3, true)
    delete S.dominions.朝鲜
    const all = men()
    const report = endQuarter()
    expect(report).toContain('山东→香巴拉：其地不在版图')
    expect([men() - all, army('ying').men, army('ying').prov, S.marchQueue]).toEqual([expect.closeTo(2), 3, '河南', []])
    listed()
  })

  test('a land that falls meanwhile turns them aside, ships to a port', () => {
    unit({ men: 2 })
    unit({ id: 'chuan', name: '舟师', kind: 'shui', prov: '福建' })
    send('ying', '陕西', 2, true)
    send('chuan', '山东', 2)
    S.provinces.陕西!.lostTo = 'zei'
    S.provinces.山东!.lostTo = 'qing'
    endQuarter()
    expect(endQuarter()).toMatch(/陕西已陷于敌——大军中途改道，退赴.+就食/)
    expect([army('ying').men, ops._provLost(army('ying').prov!)]).toEqual([1.76, false])
    listed()
    const ships = S.forces.ming.filter(({ kind, men: number }) => kind === 'shui' && number > 0)
    expect(ships.every(({ prov }) => ops._isCoastLand(prov!))).toBe(true)
  })

  test('whoever stands nowhere, or under an old name of a land, is found again', () => {
    S.flags.taiwanRetaken = 1
    ops.establishDominion('台湾', {})
    const [nowhere, island] = [unit({ prov: undefined }), unit({ id: 'dao', prov: '台湾府' })]
    expect(endQuarter()).toContain('忠勇营散在版图之外')
    expect([nowhere.prov, island.prov]).toEqual([CAPITAL, '台湾'])
  })

  test('the guard of a prefecture beyond the provinces stays there until that is lost', () => {
    const guard = unit({ id: 'fugar_抚顺', prov: '后金' })
    S.fuOwn.抚顺 = 'ming'
    endQuarter()
    expect(guard.prov).toBe('后金')
    delete S.fuOwn.抚顺
    endQuarter()
    expect([guard.prov, unitOf('fugar_抚顺')]).toEqual([CAPITAL, undefined])
  })
})

describe('several gather at one call', () => {
  const call = (to: string, ...ids: string[]): void => {
    ops.showHuishi!()
    ops.gatherAt(to)
    for (const id of ids) ops.answerCall(id)
  }

  test('a whole unit comes as it stands, a large one sends three, and one decree is enough', () => {
    unit({ vet: 2 })
    call('山西', 'ying', 'guanning')
    expect(ops._huishiPlan()).toMatchObject({ men: 5, energy: 7 })
    ops.doHuishi()
    expect([S.energy, army('guanning').men, S.marchQueue.map(({ unit }) => unit)]).toEqual([83, 3, [undefined, 'ying']])
    endQuarter()
    endQuarter()
    expect([army('ying').prov, army('ying').name, army('ying').vet]).toEqual(['山西', '忠勇营', 2])
  })

  test('no more than six marches at once, and none into a fallen province', () => {
    S.provinces.湖广!.lostTo = 'zei'
    S.marchQueue = Array.from({ length: 4 }, () => ({ men: 1, from: '河南', to: '山东' }))
    ops.showHuishi!()
    expect(button('湖广').getAttribute('aria-disabled')).toBe('true')
    call('山西', 'wei_四川', 'jingying', 'guanning')
    ops.doHuishi()
    expect([notice(), S.marchQueue.length]).toEqual([expect.stringContaining('请减 1 部'), 4])
    ops.answerCall('guanning')
    ops.doHuishi()
    expect(S.marchQueue).toHaveLength(6)
  })
})
