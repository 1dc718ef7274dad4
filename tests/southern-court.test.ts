import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import { stampNow } from '../www/core/calendar'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { type GameState, installState, S } from '../www/core/state'
import { bodyOf } from '../www/court/memorials/topics'
import { dianshiBegin } from '../www/officials/examinations/candidates'
import type { Examination } from '../www/officials/examinations/examination'
import { NM_PARTY_LIST } from '../www/officials/offices/parties'
import { newNanmingState } from '../www/southern/beginning/new-state'
import type { Regime } from '../www/southern/record'
import { answers, heading, newDevice, openApp, press, reign, text, ops as there, wait } from './player'

// What a southern court hears, and what its answers do there.

const begin = (regime: Regime, changes: Partial<GameState> = {}): void => {
  installState({ ...newNanmingState(regime, false), firstCourt: false, ...changes })
}
const dispatch = (from: string, words = '') => ops.NM_URGENTS.find((row) => row.from.includes(from) && row.title.includes(words))!
const titles = () => ops.nmCourtStart().map(({ title }) => title)
/** the quarter after this one */
function next(): void {
  S.quarter = (S.quarter % 4) + 1
  if (S.quarter === 1) S.year++
}
beforeEach(() => seedWith(1))

describe('what is heard', () => {
  test.each(['longwu', 'luwang', 'yongli'] as const)('%s: ten years of courts speak of no land that the court does not hold', (regime) => {
    begin(regime)
    const dispatches = new Set(ops.NM_URGENTS)
    const strange = /辽东|蓟镇|宣府|大同|榆林|北直隶|京营|漕河/
    for (let quarter = 0; quarter < 40; quarter++, next()) {
      const queue = ops.nmCourtStart()
      expect(queue.length).toBeGreaterThanOrEqual(5)
      expect(new Set(queue.map(({ title }) => title)).size).toBe(queue.length)
      for (const memorial of queue) {
        if (dispatches.has(memorial as never)) continue
        const words = `${memorial.title}|${memorial.from}|${bodyOf(memorial)}`
        expect(words).not.toMatch(strange)
        for (const name of Object.keys(S.provinces)) if (memorial.title.includes(name)) expect([name, ops.nmProvBlock(name)]).toEqual([name, ''])
      }
    }
  })

  test('while he rests, the court hears less', () => {
    begin('longwu', { year: 1646, quarter: 1 })
    S.flags.jingyangQ = stampNow()
    expect(titles().length).toBeLessThan(5)
  })

  test('once the sea lord is gone, nobody speaks of him; his own letters end with him', () => {
    begin('longwu', { year: 1646 })
    const heard = () => Array.from({ length: 40 }, titles).flat()
    expect(heard().some((title) => title.includes('郑芝龙'))).toBe(true)
    S.flags.nm_zhengGone = 1
    expect(heard().filter((title) => title.includes('郑芝龙'))).toEqual([])
  })

  test.each([
    ['江阴', '', { year: 1646, quarter: 1 }, false],
    ['赣州', '', { year: 1646 }, false],
    ['赣州', '', { year: 1646 }, true, '江西'],
    ['台州', '', { year: 1646 }, false],
    ['大西使至', '', { year: 1647 }, false],
    ['南昌', '反正', { year: 1648 }, false],
    ['广州', '绍武', { year: 1647 }, false],
  ])('%s writes only while it is so', (from, words, changes, comes, raided = '') => {
    begin('longwu', changes)
    if (raided) S.provinces[raided]!.watcher = true
    const { place, if: gate = () => true } = dispatch(from, words)
    expect(gate(S) && (!place || !ops.nmProvBlock(place))).toBe(comes)
  })

  test('who was put off asks again after a year, and in the same words after two', () => {
    begin('longwu')
    const heard: { quarter: number; words: string }[] = []
    for (let quarter = 0; quarter < 60; quarter++, next()) {
      const plea = ops.nmCourtStart().find(({ title }) => title === '徽州义师绝粮！')
      if (plea) heard.push({ quarter, words: bodyOf(plea) })
    }
    expect(heard.length).toBeGreaterThan(2)
    const early = heard.filter(({ quarter, words }, i) => i && quarter - heard[i - 1]!.quarter < (words === heard[i - 1]!.words ? 8 : 4))
    expect(early).toEqual([])
  })

  test('how the reign should end is asked first, one question a court, and not while a capital is lost again', () => {
    begin('longwu')
    Object.assign(S.flags, { nm_zzOffer: 1, nm_huanduOffer: 1 })
    expect(titles()[0]).not.toMatch(/还都|犁庭/)
    for (const capital of ['南直隶', '京师(北直隶)']) S.provinces[capital]!.occupied = false
    expect([titles()[0], titles()[0], S.flags.nm_zzOffer]).toEqual([expect.stringContaining('还都'), expect.stringContaining('犁庭'), undefined])
  })
})

describe('what an answer means', () => {
  test('it moves the sea lord, the rival and the general within their bounds, and is never heard again', () => {
    begin('luwang', { nmRivalRel: 95 })
    ops.nmApplyChoice({ rival: 12, fang: -10, zheng: { loyalty: -40, ambition: 40 }, huang: 0, unknown: 5 }, { id: 'a', once: 'b' })
    const flags = S.flags as Record<string, unknown>
    expect([S.nmRivalRel, S.nmZheng, flags.nm_fang, flags.nm_huang, flags.nm_unknown, flags.done_a, flags.done_b]).toEqual([
      100,
      { loyalty: 0, ambition: 100 },
      -10,
      0,
      undefined,
      1,
      1,
    ])
    ops.nmApplyChoice({ fang: -100, rival: -7 })
    expect([flags.nm_fang, S.nmRivalRel]).toEqual([-100, 93])
  })

  /** plays the first answer under each seed until both outcomes were seen */
  function outcomes(set: () => void, row: () => ReturnType<typeof dispatch>, read: () => unknown): Set<string> {
    const seen = new Set<string>()
    for (let seed = 1; seed <= 30; seed++) {
      set()
      seedWith(seed)
      row().choices[0]!.fn!(S)
      seen.add(JSON.stringify(read()))
    }
    return seen
  }

  test('江阴 is relieved by eighty thousand men in good heart, half of the time', () => {
    const read = () => [!!S.flags.nm_jiangyinSaved, S.flags.qingDrain ?? 0, S.zhengtong, S.officials.some(({ name }) => name === '阎应元')]
    const relief = () => dispatch('江阴')
    expect(outcomes(() => begin('longwu', { army: 60 }), relief, read)).toEqual(new Set(['[true,2,61,true]', '[false,0,55,false]']))
    for (const weak of [{ army: 49 }, { army: 60, troops: 7 }]) {
      expect(outcomes(() => begin('longwu', weak), relief, read)).toEqual(new Set(['[false,0,55,false]']))
    }
  })

  test('a garrison that comes over brings its province and its men once; a betrayed plot is reported', () => {
    const set = (): void => {
      begin('longwu', { year: 1648 })
      S.provinces.江西!.occupied = true
    }
    const read = () => [ops.nmOwnerOf('江西'), S.forces.ming.find(({ id }) => id === 'fanzheng_江西')?.men ?? 0, S.flags._fzJxFailed ?? 0]
    expect(outcomes(set, () => dispatch('南昌', '反正'), read)).toEqual(new Set(['["own",2,0]', '["qing",0,1]']))
    expect(dispatch('南昌', '反正').if!(S)).toBe(false)
  })

  test('whoever marches on 广州 with too few is beaten, and the men are gone from their units', () => {
    begin('longwu', { year: 1646 })
    for (const unit of S.forces.ming) unit.prov = '湖广'
    const [guards] = S.forces.ming.filter(({ id }) => id === 'zhongwu')
    guards!.prov = '福建'
    dispatch('广州', '绍武').choices[0]!.fn!(S)
    expect([guards!.men, S.troops, S.provinces.广东!.watcher]).toEqual([1, 12.5, true])
  })

  test('former rebels who are taken in are a camp of their own, counted once', () => {
    begin('yongli')
    ops.NM_FIRST_COURT.yongli![1]!.choices[0]!.fn!(S)
    expect([S.troops, S.forces.ming.find(({ id }) => id === 'zhongzhen2')!.men]).toEqual([7.5, 3])
  })

  test('graduates belong to parties that this court knows', () => {
    begin('longwu', { year: 1646, quarter: 1 })
    const exam = { name: '丙戌', year: 1646, at: 'asked', mode: 'chang', cands: [], picked: [], others: 0, words: [], wus: [], refused: [] }
    const held = exam as unknown as Examination
    S.keju = held
    dianshiBegin(held)
    const parties = new Set(held.cands.map(({ faction }) => faction))
    expect([parties.has('清流'), [...parties].every((party) => NM_PARTY_LIST.some(([name]) => name === party))]).toEqual([true, true])
  })

  test('a grand case takes no man who has a fleet behind him', () => {
    begin('longwu', { grandCase: { cid: 'nm_case_maoshui', dl: 1645 * 4 + 6 }, intel: 70 } as Partial<GameState>)
    ops.grandCaseDo('yu')
    expect(S.officials.filter(({ jailed }) => jailed).map(({ name }) => name)).toEqual([])
    expect(S.grandCase).toBeNull()
  })
})

test('a court that was interrupted goes on where it stood', async () => {
  await newDevice()
  press('已阅读并同意')
  there().nmGo('luwang', 0)
  while (heading()) press(answers()[answers().length - 1]!.textContent!)
  press('常朝未议')
  press('照准拟票')
  expect(text()).toContain('第 2/4 疏')
  const second = heading()
  wait(3000)
  await openApp()
  press('南明残局')
  press('接着撑下去')
  press('点此临朝')
  expect(heading()).toBe(second)
  for (let left = 3; left; left--) press('照准拟票')
  expect([reign().courtDone, reign().firstCourt]).toEqual([true, false])
})
