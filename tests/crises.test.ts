import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import { _q4Now, type QuarterNumber } from '../www/core/calendar'
import { clamp } from '../www/core/keepers'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport, type Report } from '../www/core/report'
import type { Choice, MemorialRequest } from '../www/core/shell/decision'
import { type GameState, installState, S } from '../www/core/state'
import { proclaimThrone, throneOf } from '../www/military/rebels/throne'
import type { EnemyArmy } from '../www/military/register/army'
import { campaign } from './campaign'
import * as player from './player'
import { closeApp, dismiss, heading, logged, newDevice, openApp, press, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The troubles of the late reign: what they cost each quarter, and what they ask of the emperor.

let report: Report
function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): void {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  S.forces.rebels = {}
  for (const province of Object.values(S.provinces)) Object.assign(province, { unrest: 20, morale: 60, refugees: 0 })
  for (const unit of S.forces.ming) unit.supply = 60
  Object.assign(S, { year: 1636, quarter: 1, treasury: 200, grain: 200, authority: 60, army: 60, people: 50, officials: [] }, changes)
  Object.assign(S.flags, flags)
  clamp()
  report = newReport()
}
function band(province: string, men: number, leader = '李自成'): EnemyArmy {
  S.forces.rebels[province] = { name: '流寇', leader, men, supply: 40, support: 50 }
  return S.forces.rebels[province]!
}
const told = (): string => report.lines.map(({ text }) => text).join('\n')
const notice = (): string => document.getElementById('notice')?.textContent ?? ''

/** the question that was raised, as its window shows it */
const asked = () => {
  const request = [...S.asked, ...S.waiting].pop()?.args?.[0] as MemorialRequest | undefined
  const [name, ...about] = (request?.fill?.args ?? []) as [string, ...(string | number)[]]
  return { title: request?.title ?? '', name, about, ...(name ? ops.eventScene(name, ...about) : {}) }
}
function answer(t: string): void {
  const { choices = [], name, about } = asked()
  const i = choices.findIndex((choice: Choice) => choice.t.startsWith(t))
  expect(choices[i]?.dis || '').toBe('')
  ops.answerScene(i, name!, ...about)
  S.asked = []
  S.waiting = []
}
/** the seed with which chance decides so */
function untilSo(prepare: () => void, act: () => void, isSo: () => boolean): void {
  for (let seed = 1; seed < 200; seed++) {
    seedWith(seed)
    prepare()
    act()
    if (isSo()) return
  }
  throw new Error('it never comes so')
}

beforeEach(() => {
  seedWith(1)
  begin()
})
afterEach(() => seedWith(1))

describe('the extra levies', () => {
  test.each([
    [1634, 200, 200, ''],
    [1635, 200, 199.5, '逋欠折耗合 0.5 万'],
    [1637, 3.5, 0, '剿饷、逋欠折耗合 3.5 万'],
    [1637, 2, 0, '短 1.5 万'],
    [1637, -5, -5, '短 3.5 万'],
    [1642, 200, 192.5, '剿饷、练饷、逋欠折耗合 7.5 万'],
  ])('in %i, of %d in the treasury %d remain', (year, treasury, left, line) => {
    begin({ year, treasury })
    ops.crisisTick(report)
    expect(S.treasury).toBeCloseTo(left)
    expect(told()).toContain(line)
  })

  test('stopped in winter they rest until the end of the coming year', () => {
    begin({ year: 1638, quarter: 4 })
    expect(ops.tryCrisisEvent()).toBe(true)
    answer('暂停剿饷一年')
    const paid = [4, 1, 2, 3, 4, 1].map((quarter, i) => {
      Object.assign(S, { quarter, year: i === 0 ? 1638 : i < 5 ? 1639 : 1640, treasury: 100 })
      ops.crisisTick(newReport())
      return 100 - S.treasury
    })
    expect(paid.map((silver) => silver > 0)).toEqual([false, false, false, false, false, true])
  })
})

describe('people on the road', () => {
  test.each([
    [10, 1, 8.7],
    [10, 4, 8.1],
    [0.8, 1, 0.7],
    [0.7, 1, 0],
  ])('of %d in quarter %i, %d are left', (refugees, quarter, left) => {
    begin({ quarter })
    S.provinces.河南!.refugees = refugees
    ops.refugeeTick(report)
    expect(S.provinces.河南!.refugees).toBe(left)
    expect(told().includes('河南流民渐清')).toBe(!left)
  })

  test('a good governor feeds them unasked; without one they feed the rebels', () => {
    const rebels = band('陕西', 1)
    S.officials = [someone({ name: '孙传庭', post: '河南', postRole: '巡抚', pos: '河南巡抚', ability: 60 })]
    Object.assign(S.provinces.河南!, { refugees: 2 })
    Object.assign(S.provinces.山东!, { refugees: 10 })
    ops.refugeeTick(report)
    expect([S.provinces.河南!.refugees, S.treasury, rebels.men]).toEqual([0, 198, 1.6])
    expect(told()).toContain('孙传庭（河南，活流民 2 万）')
  })

  test('their number ends at sixty, and a larger one stays', () => {
    const province = S.provinces.河南!
    province.refugees = 58
    ops._refugeeAdd(province, 5)
    expect(province.refugees).toBe(60)
    province.refugees = 64
    ops._refugeeAdd(province, 5)
    expect(province.refugees).toBe(64)
  })
})

test('a drought that leaves the granary empty feeds a band; plague strikes in autumn and is remembered', () => {
  let rebels = band('陕西', 1)
  const drought = (): void => {
    begin({ year: 1637, quarter: 2, grain: 20 })
    rebels = band('陕西', 1)
  }
  untilSo(
    drought,
    () => ops.crisisTick(report),
    () => told().includes('【大旱蝗】'),
  )
  expect([S.grain, rebels.men, told().includes('仓廪将竭')]).toEqual([14, 1.4, true])
  untilSo(
    () => begin({ year: 1643, quarter: 3, grain: 10 }),
    () => ops.crisisTick(report),
    () => told().includes('【北地大疫】'),
  )
  expect([S.flags._plagueY, Object.values(S.provinces).filter(({ _plagueY }) => _plagueY === 1643).length, S.people]).toEqual([1643, 1, 47])
})

describe('the rebels become a state', () => {
  test('organised they grow, but a larger band is not cut down; destroyed, they leave embers', () => {
    const rebels = band('河南', 8)
    expect(ops.tryCrisisEvent()).toBe(true)
    expect(asked().title).toBe('李自成建制设官 · 流贼立官府')
    answer('着督师臣工议剿')
    ops.crisisTick(report)
    expect(rebels.men).toBe(8.12)
    rebels.men = 40
    ops.crisisTick(report)
    expect(rebels.men).toBe(40)
    rebels.men = 0
    band('陕西', 2)
    ops.crisisTick(report)
    expect([S.flags._czZuzhi, S.flags._czZuzhiKey, S.flags._czEmber]).toEqual([undefined, undefined, 1])
  })

  test.each([
    [1641, 14, '李自成', ''],
    [1640, 15, '李自成', ''],
    [1641, 15, '李自成', '李自成僭号河南营中 · 国号大顺'],
    [1641, 15, '马守应', '李自成僭号西安 · 国号大顺', '陕西'],
    [1641, 15, '张献忠', '张献忠僭号成都 · 国号大西', '四川'],
  ])('in %i with %i under %s: %s', (year, men, leader, title, lost = '') => {
    begin({ year, quarter: 2 }, { _czZuzhi: 1, _czZuzhiKey: '河南', _czSishou: 1, _czQ_shenru: 99999 as QuarterNumber })
    band('河南', men, leader)
    if (lost) S.provinces[lost]!.lostTo = 'rebels'
    expect([ops.tryCrisisEvent(), asked().title]).toEqual([!!title, title])
  })
  test('whoever founds a state without a name makes way for one who has a name', () => {
    begin({}, { deadRebels: { 李自成: 1635 } })
    const hungry = band('河南', 15, '饥民渠帅')
    proclaimThrone(hungry)
    expect([hungry, band('陕西', 20, '罗汝才')].map((of) => throneOf(of).emperor)).toEqual(['贼首', '罗汝才'])
  })
})

describe('men who are not paid', () => {
  const starve = (): void => {
    begin({ year: 1630, treasury: 100 })
    S.forces.ming[0]!.supply = 10
  }
  test('ask after three quarters, and silver quiets them', () => {
    starve()
    const unit = S.forces.ming[0]!
    expect([ops.tryCrisisEvent(), ops.tryCrisisEvent(), ops.tryCrisisEvent()]).toEqual([false, false, true])
    expect(asked().title).toBe(`欠饷 3 季 · ${unit.name}噪饷`)
    answer('太仓发饷抚军')
    expect([S.treasury, unit.supply, S.flags._czOwe]).toEqual([85, 30, {}])
  })

  test('who joins the rebels has left his unit', () => {
    let rebels: EnemyArmy
    let before = 0
    untilSo(
      () => {
        starve()
        rebels = band('陕西', 1)
        before = S.forces.ming[0]!.men
        S.flags._czOwe = { [S.forces.ming[0]!.id]: 4 }
        ops.tryCrisisEvent()
      },
      () => answer('姑忍不问'),
      () => rebels.men > 1,
    )
    expect(S.forces.ming[0]!.men).toBeCloseTo(before * 0.4)
    expect(rebels!.men - 1).toBeLessThanOrEqual(before * 0.6)
  })
})

test.each([
  [0, ''],
  [1, '左良玉拥兵跋扈 · 索饷不逊'],
])('a general is insolent %i quarters after he was posted: %s', (quarters, title) => {
  const _sinceQ = (_q4Now() - quarters) as QuarterNumber
  S.officials = [someone({ name: '左良玉', post: '河南', postRole: '总兵', pos: '河南总兵', merit: 60, loyalty: 36, _sinceQ })]
  ops.tryCrisisEvent()
  expect(asked().title).toBe(title)
})

test('a rebuked general who turns takes his men out of his unit, and leaves his seat', () => {
  const proud = () => S.officials[0]!
  let men = 0
  untilSo(
    () => {
      begin({ year: 1635 })
      band('河南', 5)
      const unit = S.forces.ming.find((one) => one.men > 3)!
      S.officials = [someone({ name: '左良玉', post: '河南', postRole: '总兵', pos: '河南总兵', merit: 60, loyalty: 36, ledArmy: unit.id })]
      men = unit.men
      ops.tryCrisisEvent()
    },
    () => answer('峻词斥之'),
    () => !!proud().dead,
  )
  const unit = S.forces.ming.find((one) => one.men > 1 && Math.abs(one.men - (men - 1.2)) < 0.01)
  expect([!!unit, S.forces.rebels.河南!.men, proud().post ?? null, proud().deathCause]).toEqual([true, 6.2, null, '叛去'])
  expect(notice()).toContain('投李自成')
})

test('when a general is beheaded, it is his own men who go home', () => {
  let before: Record<string, number> = {}
  let land = ''
  untilSo(
    () => {
      begin({ year: 1635, quarter: 2, eunuch: 60 })
      land = S.forces.ming.at(-1)!.prov!
      S.officials = [someone({ name: '贺人龙', post: land, postRole: '总兵', pos: `${land}·总兵`, merit: 60, loyalty: 40 })]
      before = Object.fromEntries(S.forces.ming.map(({ id, men }) => [id, men]))
      ops.tryCrisisEvent()
    },
    () => answer('密旨厂卫'),
    () => S.officials[0]!.deathCause === '伏诛',
  )
  expect(S.forces.ming.filter(({ id, men }) => men < before[id]!).map(({ prov }) => prov)).toEqual([land])
  expect(notice()).toContain('部下 0.5 万人')
})

test('the lord of the coast turns pirate instead of joining a band inland', () => {
  untilSo(
    () => {
      begin({ year: 1635, quarter: 2 })
      band('河南', 5)
      S.officials = [someone({ id: 'zheng', name: '郑芝龙', post: '福建', postRole: '总兵', pos: '福建总兵', merit: 60, loyalty: 30 })]
      ops.tryCrisisEvent()
    },
    () => answer('峻词斥之'),
    () => !!S.flags.zhengOutlaw,
  )
  expect([S.officials[0]!.dead, S.forces.rebels.河南!.men, S.authority]).toEqual([undefined, 5, 55])
})

test('a general on campaign wants to be paid where his men come from', () => {
  begin({ year: 1635, quarter: 2 })
  const leader = someone({ name: '左良玉', campaign: 1, merit: 60, loyalty: 40 })
  const unit = S.forces.ming.find(({ prov }) => prov && prov !== '陕西')!
  Object.assign(S, { officials: [leader], expedition: campaign({ official: true, genId: leader.id, drawn: { [unit.id]: 2 }, men: 2 }) })
  ops.tryCrisisEvent()
  expect(asked().body).toContain(`左良玉在${unit.prov}索饷`)
})

test('raiders strike only what is still ours, and the window waits for an answer', () => {
  const raid = (): void => {
    begin({ year: 1639, quarter: 2, treasury: -5 }, { _czSishou: 1 })
    S.provinces['京师(北直隶)']!.lostTo = '后金'
  }
  untilSo(
    raid,
    () => ops.tryCrisisEvent(),
    () => !!S.flags._czQ_shenru,
  )
  expect([asked().title, asked().must, S.provinces.山东!.unrest, S.treasury]).toEqual(['北骑深入 · 直逼山东', true, 28, -5])
  const none = (): void => {
    raid()
    S.provinces.山东!.lostTo = '后金'
  }
  expect(() =>
    untilSo(
      none,
      () => ops.tryCrisisEvent(),
      () => !!S.flags._czQ_shenru,
    ),
  ).toThrow()
})

test('the battle at Songshan is lost by a weak army, and its commander with it', () => {
  begin({ year: 1641, army: 50 })
  S.officials = [someone({ id: 'hong', name: '洪承畴', pos: '蓟辽总督' })]
  expect(ops.askForBattle()).toBe(true)
  answer('严旨催战')
  expect([S.army, S.officials[0]!.deathCause, S.flags._czSongjin]).toEqual([35, '降敌', 'cui'])
  const left = Object.fromEntries(S.forces.ming.map(({ id, men }) => [id, men]))
  expect([left.guanning, left.jingying]).toEqual([2.4, 5]) // of six and five
})

test('nobody is sent to relieve Jinzhou when it was won and has fallen again', () => {
  begin({ year: 1641, wars: { liao: { stage: 2 } } })
  S.fuOwn.锦州 = 'ming'
  expect(ops.askForBattle()).toBe(true)
  delete S.flags._czSongjin
  S.fuOwn.锦州 = 'qing'
  expect(ops.askForBattle()).toBe(false)
})

test('a new land that is given up is no longer ours', () => {
  begin({ year: 1640 }, { _czSishou: 1, _czQ_shenru: 99999 as QuarterNumber })
  S.dominions.朝鲜 = { status: 'vassal', morale: 30, unrest: 64 }
  expect(ops.tryCrisisEvent()).toBe(false)
  S.dominions.朝鲜.unrest = 65
  expect(ops.tryCrisisEvent()).toBe(true)
  answer('弃之不问')
  expect([S.dominions.朝鲜, S.flags._hate_朝鲜]).toEqual([undefined, 1])
})

test('in peace the able are impeached, never the dead or retired; dismissed, he holds nothing', () => {
  const peace = (): void => {
    begin({ year: 1637, treasury: 900, authority: 80 }, { jianzhouFallen: 1 })
    const able = (name: string, changes: object) => someone({ name, ability: 90, loyalty: 80, ...changes })
    S.officials = [able('甲', { dead: true }), able('乙', { pos: '致仕归田' }), able('丙', { post: '山东', postRole: '巡抚', pos: '山东巡抚' })]
  }
  untilSo(
    peace,
    () => ops.tryCrisisEvent(),
    () => !!asked().title,
  )
  expect(asked().title).toBe('太平弹章 · 言官劾丙')
  answer('姑罢其官')
  expect([S.officials[2]!.pos, S.officials[2]!.post]).toEqual(['革职闲住', null])
  const heat = S.partyHeat
  ops.crisisTick(report)
  expect(S.partyHeat).toBeCloseTo(heat + 3.2)
})

test('the winter debate waits for an answer, also through a restart', async () => {
  await newDevice()
  press('已阅读并同意')
  await rule({ year: 1638, quarter: 4 }, { _czFromQ: 0 as QuarterNumber })
  player.ops().tryCrisisEvent()
  const debate = '两饷之议 · 加派与节饷'
  dismiss()
  expect(heading()).toBe(debate)
  player.ops().save()
  wait(2000)
  closeApp()
  await openApp()
  press('继位·继续')
  expect(heading()).toBe(debate)
  press('暂停剿饷一年')
  expect([player.reign().flags._czStopXiang, heading() === debate, logged]).toEqual([1639, false, []])
})

test.each<[title: string, Partial<GameState>]>([
  ['松锦之役 · 廷议催战', { year: 1641, quarter: 1, flow: { phase: 'event' } }],
  ['言官交章催战 · 督师请持重', { year: 1636, quarter: 2, authority: 30, expedition: campaign({ tid: 'chahar' }), flow: { phase: 'story' } }],
])('%s is heard whatever came last winter, and while an army reports', async (title, changes) => {
  await newDevice()
  press('已阅读并同意')
  const lately = (changes.year! * 4 + changes.quarter! - 1) as QuarterNumber
  await rule(changes, { _czFromQ: 0 as QuarterNumber, _czQ_sanxiang: lately, _eventQ: { tryCrisisEvent: lately } })
  const { goOn } = await import('../www/core/shell/questions')
  goOn()
  expect([heading(), logged]).toEqual([title, []])
})
