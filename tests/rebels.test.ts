import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import '../www/game'
import '../www/military/rebels'
import { clamp } from '../www/core/keepers'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport, type Report } from '../www/core/report'
import { goOn } from '../www/core/shell/questions'
import { type GameState, installState, loss, S } from '../www/core/state'
import type { EnemyArmy } from '../www/military/register/army'
import { leaveFramesEmpty } from './in-person'
import { someone } from './someone'

vi.hoisted(() => vi.resetModules()) // the battle's messages come to the page of this file, not to that of the one before it

// Rebels are fought, hide, flee next door and settle; and a province that has fallen is won back.

let report: Report
function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): void {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds()
  ops._seedProvGarrisons()
  Object.assign(S, { treasury: 200, grain: 200, energy: 90, shaanxi: 0 }, changes)
  Object.assign(S.flags, flags)
  S.forces.rebels = {}
  for (const province of Object.values(S.provinces)) Object.assign(province, { unrest: 20, morale: 60, disaster: undefined })
  clamp()
  report = newReport()
}
function band(province: string, men: number, leader = '马守应'): EnemyArmy {
  S.forces.rebels[province] = { name: '流寇', leader, men, supply: 40, support: 50 }
  return S.forces.rebels[province]!
}
const told = (): string => report.lines.map(({ text }) => text).join('\n')
const notice = (): string => document.getElementById('notice')?.textContent ?? ''
const rebels = (): number => Math.round(Object.values(S.forces.rebels).reduce((sum, { men }) => sum + men, 0) * 100) / 100
const soldiers = (): number => Math.round(S.forces.ming.reduce((sum, { men }) => sum + men, 0) * 100) / 100
const stores = (): number[] => [S.treasury, S.grain, S.energy]
const spend = (silver: number): void => void loss(S, 'treasury', silver)
/** an answer of an open question, as the window would show it */
const answer = (scene: string, province: string, t: string) => ops.eventScene(scene, province)?.choices?.find((choice) => choice.t.startsWith(t))
const take = (scene: string, province: string, t: string): void => {
  const { choices = [] } = ops.eventScene(scene, province)!
  ops.answerScene(
    choices.findIndex((choice) => choice.t.startsWith(t)),
    scene,
    province,
  )
}

beforeEach(() => {
  seedWith(1)
  begin()
})
afterEach(() => seedWith(1))

describe('a campaign against the rebels of a province', () => {
  test('no window and no report gives away a governor who lies', () => {
    band('湖广', 2)
    Object.assign(S.provinces.湖广!, { unrest: 67, _rpt: { by: '某抚', morale: 72, unrest: 12 } })
    const shown = (): string => document.getElementById('window')!.textContent!
    ops.showPingpan('湖广')
    expect([shown().includes('动乱 12'), shown().includes('67')]).toEqual([true, false])
    ops.closeModal()
    expect(ops._pingpanCore('湖广', 'wei')).not.toContain('67')
    ops.showHuishi?.()
    expect(shown()).toContain('湖广动乱 12')
    ops.closeModal()
  })
  test.each([
    ['卫所弹压', [188, 192, 87]],
    ['调军进剿', [172, 180, 85]],
    ['剿抚并用', [178, 184, 86]],
  ])('%s costs what its button says, and cannot be ordered without', (name, left) => {
    band('湖广', 2)
    take('suppression', '湖广', name)
    expect(stores()).toEqual(left)
    expect(rebels()).toBeLessThan(2)
    S.treasury = 11
    expect(answer('suppression', '湖广', name)?.dis).toBe(`国库不足 ${200 - left[0]!} 万两。`)
  })

  test('whoever flees is found next door, where the notice says, and nobody is lost or made on the way', () => {
    let flights = 0
    for (let seed = 1; seed < 60; seed++) {
      begin()
      seedWith(seed)
      band('湖广', 5)
      const text = ops._pingpanCore('湖广', 'bian')!
      const others = Object.keys(S.forces.rebels).filter((name) => name !== '湖广')
      expect(rebels()).toBeLessThan(5)
      expect(S.forces.ming.every(({ men, cap = 0 }) => men >= 0 && men <= cap)).toBe(true)
      if (others.length) flights++
      for (const name of others) expect(text).toContain(`余贼约 ${S.forces.rebels[name]!.men} 万窜入${name}`)
    }
    expect(flights).toBeGreaterThan(5)
  })

  test('a chief who is slain or taken leads no band anywhere; taken, he sits in the imperial prison', () => {
    const fates = new Set<string>()
    for (let seed = 1; seed < 60; seed++) {
      begin({ year: 1637 })
      seedWith(seed * 7919)
      for (const unit of S.forces.ming) Object.assign(unit, { supply: 80, morale: 80 })
      band('湖广', 0.6, '李自成')
      const elsewhere = band('河南', 3, '李自成')
      const text = ops._pingpanCore('湖广', 'bian')!
      const captive = S.officials.find(({ name }) => name === '李自成')
      const fate = captive ? 'taken' : text.includes('授首') ? 'slain' : 'escaped'
      fates.add(fate)
      const gone = fate !== 'escaped'
      expect([elsewhere.leader !== '李自成', !!S.flags.personaDead?.liZicheng, !!S.flags.deadRebels?.李自成, !!captive?.jailed]).toEqual([
        gone,
        gone,
        gone,
        fate === 'taken',
      ])
    }
    expect([...fates].sort()).toEqual(['escaped', 'slain', 'taken'])
  })

  test('it needs men who can march, and beats no more than their like in number', () => {
    const cutTo = (men: number): void => {
      for (const unit of S.forces.ming) unit.men = Math.min(unit.men, men)
    }
    const struck = (men: number): number => {
      begin()
      cutTo(men)
      band('河南', 5, '李自成')
      ops._pingpanCore('河南', 'bian')
      return 5 - rebels()
    }
    expect([struck(0.1), stores(), notice().includes('无兵可调')]).toEqual([0, [200, 200, 90], true])
    expect(answer('suppression', '河南', '调军进剿')?.dis).toContain('无兵可调')
    expect(struck(0.6)).toBeLessThan(struck(6) / 2)

    S.intel = 80
    cutTo(0.6)
    expect(answer('suppression', '河南', '调军进剿')?.hint).toContain('寡不敌众')
    S.forces.ming = S.forces.ming.filter(({ kind }) => kind === 'shui')
    for (const fleet of S.forces.ming) Object.assign(fleet, { men: 2, prov: '福建' })
    expect(answer('suppression', '河南', '调军进剿')?.dis).toContain('无兵可调')
  })

  test('a calm province is left alone', () => {
    ops.showPingpan('湖广')
    expect([notice().includes('地方尚称粗安'), S.asked]).toEqual([true, []])
    S.provinces.湖广!.unrest = 30
    ops.showPingpan('湖广')
    expect(S.asked).toHaveLength(1)
  })
})

describe('a standing order', () => {
  const order = { _autoJiao: { 湖广: 'bian' } } as const
  test.each<[string, () => void, number, string, boolean]>([
    ['marches while there are rebels', () => band('湖广', 3), 172, '督剿 · 湖广', true],
    ['marches while the province is in uproar', () => Object.assign(S.provinces.湖广!, { unrest: 70 }), 172, '督剿 · 湖广', true],
    [
      'waits without cost for those who hide',
      () => Object.assign(S, { zeiMind: { dormant: [{ prov: '湖广', men: 1 }] } }),
      200,
      '本季不费钱粮',
      true,
    ],
    ['ends in a quiet province', () => {}, 200, '寇氛既清', false],
    ['ends where the Later Jin have come', () => Object.assign(S.provinces.湖广!, { unrest: 70, lostTo: 'qing' }), 200, '湖广既陷', false],
    [
      'ends in what the court has given up',
      () => {
        band('湖广', 3)
        S.nanming = true
        S.provinces.湖广!.occupied = true
      },
      200,
      '湖广既陷',
      false,
    ],
    ['ends when it cannot be paid', () => spend(band('湖广', 3) && 173), 27, '督剿中辍', false],
  ])('%s', (_, given, treasury, says, stands) => {
    begin({}, order)
    given()
    ops._autoJiaoTick(report)
    expect([S.treasury, told().includes(says), !!S.flags._autoJiao]).toEqual([treasury, true, stands])
  })

  test('what the first has spent, the second lacks', () => {
    begin({ treasury: 40 }, { _autoJiao: { 湖广: 'bian', 河南: 'bian' } })
    band('湖广', 3)
    band('河南', 3)
    ops._autoJiaoTick(report)
    expect([S.treasury, S.flags._autoJiao]).toEqual([12, { 湖广: 'bian' }])
  })
})

describe('a base of the rebels', () => {
  const settle = (men: number): EnemyArmy => {
    Object.assign(S.provinces.河南!, { base: 'dashun', baseAge: 30, unrest: 80 })
    return band('河南', men)
  }

  test('grows to eighteen and no further, raids others, and once has an emperor', () => {
    const own = settle(17.4)
    for (let quarter = 0; quarter < 6; quarter++) ops._dashunTick(report)
    expect([own.men, S.provinces.河南!.baseAge]).toEqual([18, 36])
    expect(Object.keys(S.forces.rebels).length).toBeGreaterThan(3)
    const asked = [...S.asked, ...S.waiting].filter((question) => JSON.stringify(question).includes('僭号'))
    expect(asked).toHaveLength(1)
  })

  test('falls to soldiers, never to an army of nobody', () => {
    settle(5)
    for (const unit of S.forces.ming) if (unit.prov === '河南') unit.prov = '山西'
    ops.doJiaomie('河南')
    expect([S.provinces.河南!.base, S.treasury, notice().includes('无一兵一卒')]).toEqual(['dashun', 200, true])

    S.forces.ming.find(({ id }) => id === 'sanbian')!.prov = '河南'
    const before = soldiers()
    ops.doJiaomie('河南')
    expect([S.provinces.河南!.base, S.treasury, S.provinces.河南!.unrest]).toEqual([undefined, 185, 58])
    expect([S.forces.rebels.河南!.men, Math.round((before - soldiers()) * 100) / 100]).toEqual([1, 1.25])
  })
})

describe('a lost province', () => {
  const fall = (lostTo: string): void => {
    S.provinces.山东!.lostTo = lostTo
    band('山东', 4)
  }

  /** What the battle page says. */
  const says = (data: object): void => {
    Object.defineProperty(document.querySelector('iframe'), 'contentWindow', { value: window })
    window.dispatchEvent(Object.assign(new Event('message'), { data, source: window }))
  }

  beforeEach(leaveFramesEmpty)
  test.each([
    ['won', { how: 'win', myLossPct: 20, foeLossPct: 60 }, undefined, 0.8, 1.6, '王师入城'],
    ['given up', { how: 'retreat', myLossPct: 0, foeLossPct: 0 }, 'rebels', 0, 4, '来季再举。（未折一卒）'],
    ['hardly begun', { how: 'draw', myLossPct: 1, foeLossPct: 0 }, 'rebels', 0.04, 4, '折兵不足千人'],
    ['lost', { how: 'lose', myLossPct: 50, foeLossPct: 25 }, 'rebels', 2, 3, '徐图再举'],
  ])('can be %s in battle, and men fall only with its result', (_, result, lostTo, fallen, left, said) => {
    fall('rebels')
    const before = soldiers()
    take('recovery', '山东', '遣师 4 万')
    expect([...stores(), soldiers()]).toEqual([182, 200, 85, before])
    expect(document.querySelector('iframe')!.src).toContain('ff=rebel_kou')
    says({ type: 'mzczBattle', ...result })
    expect([S.provinces.山东!.lostTo, rebels(), notice().includes(said)]).toEqual([lostTo, left, true])
    expect(S.asked.some(({ op }) => op === 'bookRecovery')).toBe(false)
    expect(before - soldiers()).toBeCloseTo(fallen, 2)
  })

  test('whoever closes the page before the battle has lost nobody', () => {
    fall('rebels')
    const before = soldiers()
    take('recovery', '山东', '遣师 4 万')
    ops.leaveBattle()
    ops.leaveBattle()
    expect([soldiers(), notice().includes('未折一卒')]).toEqual([before, true])
  })

  test('is ours on the open panel as soon as the battle is won', () => {
    fall('rebels')
    ops.showMain()
    ops.selectProvince('山东')
    expect(document.body.textContent).toContain('流寇窃据')
    take('recovery', '山东', '遣师 4 万')
    says({ type: 'mzczBattle', how: 'win', myLossPct: 20, foeLossPct: 60 })
    expect(document.body.textContent).not.toContain('流寇窃据')
  })

  test.each([
    ['the page fails', () => says({ type: 'mzczBattleFail' })],
    [
      'the game is closed in the middle',
      () => {
        ops.closeStage()
        goOn()
      },
    ],
  ])('is won back by the odds where %s; its band is beaten too', (_, interrupt) => {
    let won = 0
    for (let seed = 1; seed <= 60; seed++) {
      begin()
      fall('rebels')
      const before = soldiers()
      take('recovery', '山东', '遣师 4 万')
      seedWith(seed * 7919)
      interrupt()
      const { lostTo, unrest } = S.provinces.山东!
      const fallen = before - soldiers()
      expect([fallen > 0.3 && fallen < 1.5, S.troops]).toEqual([true, ops._mingMenByKind().all])
      if (lostTo) expect(rebels()).toBeGreaterThan(3)
      else expect([unrest, rebels() < 1.7]).toEqual([50, true])
      if (!lostTo) won++
    }
    expect(won).toBeGreaterThan(32)
    expect(won).toBeLessThan(53)
  })

  test.each<[string, Partial<GameState>, string]>([
    ['silver', { treasury: 17 }, '银不足'],
    ['energy', { energy: 4 }, '精力不济'],
    ['men', { troops: 3 }, '兵不足'],
  ])('waits for %s', (_, changes, why) => {
    fall('qing')
    Object.assign(S, changes)
    expect(answer('recovery', '山东', '遣师 4 万')?.dis).toContain(why)
  })
})

test('the four cities of Yongping are retaken, or not; the report books it once', () => {
  const ends = new Set<string>()
  for (let seed = 1; seed < 20; seed++) {
    begin({ authority: 60 }, { yongping: 1, _ypQ: 2 })
    seedWith(seed)
    const before = soldiers()
    ops.yongpingRecover()
    ops.answerScene(0, 'yongping')
    const won = !S.flags.yongping
    ends.add(String(won))
    expect(stores()).toEqual([190, 185, 86])
    const question = [...S.asked, ...S.waiting].pop()
    expect(JSON.stringify(question)).toContain(won ? '遵永大捷' : '攻永平不克')
    expect(won ? before === soldiers() : before - soldiers() >= 0.25 && before - soldiers() <= 0.75).toBe(true)
  }
  expect(ends.size).toBe(2)
})

test('who serves at court leads no rebels, and where people live well a band withers away', () => {
  S.officials.push(someone({ name: '罗汝才' }))
  const own = band('湖广', 0.6, '罗汝才')
  ops.renameRebelChiefs(report)
  expect([own.leader !== '罗汝才', told().includes('渠魁 罗汝才 已受朝廷招安')]).toEqual([true, true])
  Object.assign(S.provinces.湖广!, { unrest: 20, morale: 80 })
  for (let quarter = 0; quarter < 20; quarter++) ops.fadeRebels(report)
  expect([own.men, told().split('其势渐息').length]).toEqual([0, 2])
})

test('a save with nonsense in the rebels’ records is brought to sense', async () => {
  const { soundState } = await import('../www/core/saves/check')
  const hostile = { ...S, zeiMind: { camps: 3, dormant: [{ prov: '湖广', men: 'x' }, 7] }, flags: { _autoJiao: { 湖广: 'nuke', 河南: 'bian' } } }
  installState(soundState(JSON.parse(JSON.stringify(hostile)))!)
  expect([S.flags._autoJiao, ops._provHasRebelThreat('湖广')]).toEqual([{ 河南: 'bian' }, false])
})
