import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import { _q4Now } from '../www/core/calendar'
import { html, lettersOf } from '../www/core/markup'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport } from '../www/core/report'
import { soundState } from '../www/core/saves/check'
import { type GameState, installState, S } from '../www/core/state'
import { FRONTIER_TOWNS } from '../www/officials/register/frontier'
import { someone } from './someone'

// Rebels who are left alone dig in, hide and crown new chiefs until their fate has run out; the enemy beyond the wall reads weakness.

function begin(changes: Partial<GameState> = {}): void {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  ops._seedProvGarrisons()
  Object.assign(S, { year: 1631, treasury: 300, grain: 300, energy: 90, intel: 70 }, changes)
  S.forces.rebels = {}
  for (const province of Object.values(S.provinces)) Object.assign(province, { unrest: 20, morale: 60, disaster: undefined })
  for (const unit of S.forces.ming) if (unit.prov === '陕西') unit.prov = '京师(北直隶)'
}
function band(province: string, men: number, leader = S.zeiMind?.chief.name ?? '马守应') {
  S.forces.rebels[province] = { name: '流寇', leader, men, supply: 40, support: 50 }
  return S.forces.rebels[province]!
}
/** The settlement's step, and the next quarter. */
function think(): string {
  const report = newReport()
  ops.zeiTick(report)
  S.quarter = (S.quarter % 4) + 1
  if (S.quarter === 1) S.year++
  return report.lines.map(({ text }) => text).join('\n')
}
function station(men: number, province = '陕西') {
  const unit = S.forces.ming.find(({ id }) => id === 'sanbian')!
  return Object.assign(unit, { prov: province, men, cap: Math.max(men, unit.cap ?? 0), morale: 50 })
}
const mind = () => S.zeiMind!
const camp = (str = 1, prov = '陕西') => {
  think()
  mind().camps = [{ prov, since: newReport().quarter, str }]
  return mind().camps[0]!
}
const panel = (province: string): string => {
  const row = ops.zeiFenRow(province)
  return row ? lettersOf(html`${row.text}${row.hint}`.text) : ''
}
const asked = (): string => JSON.stringify([S.asked, S.waiting])
const notice = (): string => document.getElementById('notice')?.textContent ?? ''

beforeEach(() => {
  seedWith(1)
  begin()
})
afterEach(() => seedWith(1))

describe('a camp', () => {
  test('rises where a band has held its ground for three quarters, and the panel says so', () => {
    const own = band('陕西', 2)
    think()
    own.men = 1.4
    think() // begins again
    own.men = 2
    think()
    own.men = 2
    expect([think().includes('老营'), panel('陕西').includes('贼结老营')]).toEqual([false, false])
    own.men = 2
    expect(think()).toContain('陕西贼盘踞既久')
    expect(own.men).toBeGreaterThan(2.5)
    expect(Object.values(S.fuOwn)).toContain('lost')
    expect(panel('陕西')).toContain('贼结老营于此（盘踞 1 季 · 寨势 小）')
  })

  test('is stormed from the window of 平叛 until it falls, which costs the rebels their fate', () => {
    const own = camp(2)
    const troops = station(9)
    const storm = (): void => {
      const { choices = [] } = ops.eventScene('suppression', '陕西')!
      const at = choices.findIndex(({ t }) => t === '攻毁老营')
      expect(choices[at]!.dis).toBeFalsy()
      ops.answerScene(at, 'suppression', '陕西')
    }
    for (let tries = 0; tries < 20 && !own.dead; tries++) {
      Object.assign(S, { treasury: 300, grain: 300, energy: 90 })
      storm()
      expect([S.treasury, S.grain, S.energy]).toEqual([280, 286, 86])
    }
    expect([own.dead, mind().qi, ops._provHasRebelThreat('陕西')]).toEqual([1, 8, false])
    expect(troops.men).toBeLessThan(9)
    expect(asked()).toContain('camp-razed')
    for (let quarter = 0; quarter < 5; quarter++) {
      band('陕西', 2)
      think()
    }
    expect(mind().camps).toHaveLength(1) // no second one in its province
  })

  test.each([
    ['此省已无老营。', () => Object.assign(mind(), { camps: [] })],
    ['国库不足二十万', () => Object.assign(S, { treasury: 19 })],
    ['漕粮不足十四万石。', () => Object.assign(S, { grain: 13 })],
    ['精力不济。', () => Object.assign(S, { energy: 3 })],
    ['（现仅 1.5 万）', () => station(1.5)],
  ])('cannot be stormed: %s', (why, lacking) => {
    camp()
    station(5)
    lacking()
    const before = JSON.stringify(S)
    ops.zeiCampAssault('陕西')
    expect(notice()).toContain(why)
    expect(JSON.stringify(S)).toBe(before)
  })

  test('sends out bands without making its own smaller one grow', () => {
    let branches = 0
    for (let seed = 1; seed < 20; seed++) {
      begin()
      seedWith(seed)
      camp().since = newReport().quarter
      S.year += 1
      const home = band('陕西', 0.3)
      if (!think().includes('老营分出贼股')) continue
      branches++
      expect(home.men).toBe(0.3)
    }
    expect(branches).toBeGreaterThan(3)
  })
})

test('the camps crown somebody who rides with them', () => {
  think()
  mind().camps = [{ prov: '陕西', since: newReport().quarter, str: 4 }]
  band('陕西', 4, '王左挂')
  expect(think()).toContain('诸营共推王左挂')
  Object.assign(mind(), { dynasty: 0 })
  band('河南', 1, '李自成')
  expect(think()).toContain('诸营共推李自成')
})

describe('a fallen chief', () => {
  const fall = (): string => {
    const { name } = mind().chief
    S.flags.deadRebels = { ...S.flags.deadRebels, [name]: S.year }
    ops.zeiOnRout('陕西', 1.2, name)
    return name
  }
  test('is followed by another, and a prisoner is not called dead', () => {
    think()
    const first = fall()
    expect([mind().qi, mind().chief.name === first, S.flags.slainChief?.name]).toEqual([9, false, first])
    expect(ops.eventScene('new-chief', first, 'slain', '闯将李自成', 1)?.body).toContain(`${first}虽诛`)
    S.officials.push(someone({ name: mind().chief.name, jailed: true }))
    const second = fall()
    expect(S.log).toContain(`贼气数损至 8（渠魁${second}成擒）`)
  })

  test('is the last one when their fate has run out: nobody is crowned, nothing founded', () => {
    think()
    Object.assign(mind(), { qi: 1, dynasty: 1 })
    const { authority } = S
    const last = fall()
    expect([mind().qi, mind().dynasty, mind().chief.name, S.authority]).toEqual([0, 0, last, Math.min(100, authority + 5)])
    expect(S.log.filter((line) => line.includes('气数已尽'))).toHaveLength(1)
    for (let quarter = 0; quarter < 8; quarter++) {
      for (const province of ['陕西', '河南']) band(province, 4)
      S.fuOwn = Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`府${n}`, 'lost']))
      think()
    }
    expect([mind().camps, mind().dynasty, mind().chief.name]).toEqual([[], 0, last])
    expect(Object.values(S.forces.rebels).some(({ note }) => !!note && S.forces.rebels.陕西?.leader === last)).toBe(false)
    expect(panel('陕西')).toContain('气数已尽')
  })

  test('had a band: the first that gathered anew, and no other', () => {
    think()
    for (const unit of S.forces.ming) if (unit.prov === '河南') unit.prov = '京师(北直隶)'
    const { name } = mind().chief
    const led = ['陕西', '河南'].map((prov) => {
      mind().dormant = [{ prov, men: 1.2 }]
      think()
      return S.forces.rebels[prov]!.leader === name
    })
    expect(led).toEqual([true, false])
  })

  test('leaves no two of one nickname', () => {
    const names = Array.from({ length: 300 }, () => ops.rebAliasName())
    expect(new Set(names).size).toBe(300)
  })
})

describe('who hides in the hills', () => {
  test.each([
    [4, 0.9, 0.9, false],
    [2, 0.9, 1.14, false],
    [1, 0.9, undefined, true],
    [1, 0.5, 0.74, false],
  ])('with %s0,000 soldiers about, %s becomes %s', (soldiers, men, later, risen) => {
    think()
    mind().dormant = [{ prov: '陕西', men }]
    station(soldiers)
    think()
    expect([mind().dormant[0]?.men, !!S.forces.rebels.陕西]).toEqual([later, risen])
  })
  test('comes down as long as the land feeds them, and as many as come are told of', () => {
    think()
    const found = [14, 20].map((men) => {
      mind().dormant = [{ prov: '陕西', men: 9 }]
      const roaming = band('陕西', men)
      station(0)
      return [/蛰伏残部 (.+?) 万/.exec(think())?.[1], roaming.men, mind().dormant.length]
    })
    expect(found).toEqual([
      ['6.0', 20, 0],
      [undefined, 20, 1],
    ])
  })
  test('or flees from the troops is told of where there have been no rebels', () => {
    let fled = 0
    for (let seed = 1; seed < 20; seed++) {
      begin()
      seedWith(seed)
      station(5)
      band('陕西', 3)
      const told = think()
      for (const province of Object.keys(S.forces.rebels).slice(1)) {
        fled++
        expect(told).toContain(`窜入【${province}】`)
      }
    }
    expect(fled).toBeGreaterThan(3)
  })

  test('joins his comrades once they have taken the province: nobody there was beaten', () => {
    think()
    mind().dormant = [{ prov: '陕西', men: 30 }]
    band('陕西', 5)
    S.provinces.陕西!.lostTo = 'rebels'
    expect([think().includes('溃贼'), mind().dormant, S.forces.rebels.陕西!.men]).toEqual([false, [], 10])
  })

  test('is hunted down, or is found next door', () => {
    const ends = new Set<string>()
    for (let seed = 1; seed < 30; seed++) {
      begin()
      seedWith(seed)
      think()
      mind().dormant = [{ prov: '陕西', men: 0.8 }]
      const unit = station(2.2)
      ops.zeiPursue('陕西')
      const [left] = mind().dormant
      ends.add(left ? 'fled' : 'slain')
      expect(left?.prov).not.toBe('陕西')
      expect([0.8, undefined]).toContain(left?.men)
      expect([S.grain, S.energy, unit.men]).toEqual([294, 87, left ? 1.9 : 2])
    }
    expect(ends.size).toBe(2)
  })

  test('is seen by scouts for a year', () => {
    begin({ intel: 10, year: 1630, quarter: 2 })
    think()
    Object.assign(S, { year: 1630, quarter: 2 })
    band('陕西', 1.2)
    expect(panel('陕西')).toContain('虚实未探')
    ops.zeiScout('陕西')
    expect(panel('陕西')).toContain('在册贼众 1.2万')
    Object.assign(S, { year: 1631, quarter: 1 })
    ops.zeiScout('陕西')
    expect([S.treasury, notice().includes('贼情尽在掌握')]).toEqual([296, true])
    S.quarter = 2
    expect(panel('陕西')).toContain('虚实未探')
  })
})

test('peace is celebrated once, after six calm quarters, and ends the unrest it promises to end', () => {
  for (const unit of S.forces.ming) unit.prov ??= '京师(北直隶)'
  for (let quarter = 0; quarter < 5; quarter++) think()
  band('福建', 0.5)
  think()
  S.forces.rebels = {}
  for (let quarter = 0; quarter < 5; quarter++) think()
  expect(mind().pacified).toBe(0)
  think()
  think()
  expect([mind().pacified, S.stats.zeiPacified, S.log.filter((line) => line.includes('流寇弭平')).length]).toEqual([1, 1, 1])
  S.provinces.山东!.unrest = 5
  S.provinces.河南!.unrest = 30
  ops.answerScene(0, 'rebels-pacified', 5)
  expect([S.provinces.山东!.unrest, S.provinces.河南!.unrest]).toEqual([5, 20])
})

describe('the enemy beyond the wall', () => {
  beforeEach(() => {
    S.garrisons = {}
    for (const { id } of FRONTIER_TOWNS) {
      const commander = someone()
      S.officials.push(commander)
      S.garrisons[id] = { zb: commander.id }
    }
    Object.assign(S, { enemyRate: 0.5, year: 1629 })
    Object.assign(S.forces.qing, { men: 8 })
    S.forces.ming.find(({ id }) => id === 'jingying')!.men = 5
  })
  test.each([
    ['nothing is open', () => {}, 0.41],
    ['a town has no commander', () => delete S.garrisons.datong, 0.429],
    ['nor the town that is not ours yet', () => delete S.garrisons.jiliao_zhen, 0.41],
    ['the treasury is empty', () => Object.assign(S, { treasury: 10 }), 0.448],
  ])('dares as much as he sees: %s', (_, open, dares) => {
    open()
    think()
    expect(S.enemyRate).toBe(dares)
  })

  test('keeps the peace that he is granted for two quarters', () => {
    think()
    ops.answerScene(0, 'jin-peace', 0)
    expect([S.qingMind, S.log[S.log.length - 1]]).toEqual([{ stance: '和', peaceTill: _q4Now() + 2 }, '许后金之和'])
    expect([think(), think(), think()].map((told) => told.includes('焚毁和市'))).toEqual([false, false, true])
  })
})

test('a save with nonsense in it is brought to sense, and a camp that no map knows is dropped', () => {
  const hostile = {
    camps: [{ prov: '桃花源', str: 'x' }, 3, { prov: '陕西' }],
    dormant: 'x',
    chief: 7,
    mocked: { __proto__: 1 },
    scouted: { 陕西: 'x' },
  }
  installState(soundState({ ...S, zeiMind: hostile, qingMind: { stance: '?' } } as never)!)
  think()
  expect([mind().camps.map(({ prov }) => prov), mind().dormant, mind().chief.name !== '']).toEqual([['陕西'], [], true])
  expect(soundState(JSON.parse(JSON.stringify(S)))).toEqual(JSON.parse(JSON.stringify(S)))
})

test('a beaten land that is not taken writes bitter letters, and none while its fate waits for the emperor', () => {
  const writes = (flags: GameState['flags']): boolean => {
    begin({ wars: { annamw: { stage: 2 } } })
    Object.assign(S.flags, flags)
    return Array.from({ length: 40 }, think).join().includes('国书至')
  }
  expect([writes({}), writes({ _afterPend_annamw: newReport().quarter })]).toEqual([true, false])
})
