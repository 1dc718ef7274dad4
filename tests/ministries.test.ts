import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/ministries'
import { call, run } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import type { Bureau } from '../www/core/reign/record'
import { newReport } from '../www/core/report'
import { soundState } from '../www/core/saves/check'
import { complete, type GameState, installState, S } from '../www/core/state'
import { _topicOf } from '../www/court/memorials/topics'
import { buildMinistryMem } from '../www/officials/ministries/memorial'
import { COMPLAINTS } from '../www/officials/ministries/memorial-texts'
import { _genPolJinshi, enzhaoGuangE } from '../www/officials/ministries/newcomers'
import { LIUBU_POLICIES, policiesOf } from '../www/officials/ministries/policies'
import { settleMinistryPolicies } from '../www/officials/ministries/quarter'
import { settleLiubu } from '../www/officials/ministries/review'
import { showPolicies } from '../www/officials/ministries/screen'
import { liubuPolicy, liubuPolicyGo } from '../www/officials/ministries/starting'
import type { OfficialRecord } from '../www/officials/register/official'
import { someone } from './someone'

// What the six ministries are worth, and what they have been ordered to do.

const BOARDS = Object.keys(LIUBU_POLICIES) as Bureau[]
const land = { morale: 50, unrest: 40, fort: 4 }
const minister = (board: Bureau, changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pos: `${board}部尚书`, ability: 60, ...changes })
function rule(officials: OfficialRecord[], changes: Partial<GameState> = {}): void {
  const realm = { year: 1630, quarter: 1, treasury: 100, energy: 50, people: 50, army: 50, gentry: 50, wenguan: 50, eunuch: 50, intel: 30, log: [] }
  installState(complete({ ...realm, provinces: { 山东: { ...land } }, officials, ...changes } as Partial<GameState>))
}
const run1 = (board: Bureau, id: string, left = 8, weak = 0) => ({ minPol: { [board]: { id, left, weak } } }) as Partial<GameState>
function settle(step = settleMinistryPolicies): string[] {
  const report = newReport()
  step(report)
  return report.lines.map(({ text }) => text)
}
const running = (board: Bureau) => S.minPol?.[board] as { id: string; left: number } | undefined
beforeEach(() => {
  document.body.innerHTML = ''
  seedWith(3)
})

describe('a policy', () => {
  test('清丈田亩 under a middling minister yields in eight reports, then the ministry asks, and may go on', () => {
    rule([minister('户')])
    liubuPolicyGo('户', 'qingzhang')
    expect([S.treasury, S.energy, running('户')!.left]).toEqual([92, 47, 8])
    const reports = Array.from({ length: 8 }, () => settle().join())
    expect(reports.filter((text) => text.includes('隐田出而赋额增'))).toHaveLength(8)
    expect(running('户')).toBeUndefined()
    expect(JSON.stringify([S.asked, S.waiting])).toContain('policy-term')
    run(call('answerScene', 0, 'policy-term', '户', 'qingzhang'))
    expect(running('户')).toMatchObject({ id: 'qingzhang', left: 8 })
  })

  test('a wasted quarter uses up the term, and the last one leaves no reward', () => {
    rule([minister('礼', { ability: 49 })], run1('礼', 'shexue', 60))
    for (let i = 0; i < 40; i++) settle()
    const { left } = running('礼')!
    expect(left).toBe(20)
    S.minPol!.礼 = { id: 'shexue', left: 1, weak: 1 } as never
    let told = ''
    for (let seed = 1; !told.includes('徒糜帑项'); seed++) {
      seedWith(seed)
      S.minPol!.礼 = { id: 'shexue', left: 1, weak: 1 } as never
      delete S.flags._libuXue
      told = settle().join()
    }
    expect([running('礼'), S.flags._libuXue]).toEqual([undefined, undefined])
  })

  test('with no minister it goes on at plain strength; who cannot pay gets nothing', () => {
    rule([], { ...run1('兵', 'changkao'), treasury: 3 })
    expect(settle()).toEqual(['常犒之制无帑可发，政成空文。'])
    expect([S.treasury, S.army, running('兵')!.left]).toEqual([3, 50, 7])
  })

  test('in debt whatever costs nothing goes on', () => {
    rule([], { ...run1('户', 'juanmian'), treasury: -50 })
    expect(settle().join()).toContain('积欠一笔勾销')
    expect([S.treasury, S.people]).toEqual([-50, 51])
  })

  test.each([
    ['with twice its price the routine goes on', { treasury: 14 }, 8, '诏照旧办理'],
    ['with less it is asked about', { treasury: 13 }, undefined, '季中折候圣裁'],
    ['switched off, it ends', { treasury: 14, flags: { _polAuto: 0 } }, undefined, '着为令甲'],
  ] as const)('%s', (_, changes, left, told) => {
    rule([], { ...run1('兵', 'changkao', 1), ...changes } as Partial<GameState>)
    expect(settle().join()).toContain(told)
    expect(running('兵')?.left).toBe(left)
  })

  test('the emperor is warned a quarter ahead only of what does not go on by itself', () => {
    const warned = [30, 13].map((treasury) => {
      rule([], { ...run1('兵', 'changkao', 2), treasury })
      return settle().join().includes('下季期满')
    })
    expect(warned).toEqual([false, true])
  })

  test('the stricter rules lift nobody: no calm province, no honest man', () => {
    rule([someone({ graft: 2 })], { ...run1('刑', 'yanjun'), provinces: { 山东: { ...land, unrest: 3 }, 山西: { ...land, unrest: 6 } } })
    Object.assign(S.minPol!, { 吏: { id: 'kaocheng', left: 5 } })
    settle()
    expect([S.officials[0]!.graft, S.provinces.山东!.unrest, S.provinces.山西!.unrest]).toEqual([2, 3, 5])
  })

  test('in autumn, and only then, buildings gain a quarter', () => {
    const buildQ = [{ prov: '山东', type: 'hegong', left: 3, dom: 0 as const }]
    rule([], { ...run1('工', 'jieshen'), quarter: 2, buildQ })
    expect([settle(), S.buildQ[0]!.left]).toEqual([[], 3])
    S.quarter = 3
    expect([settle().length, S.buildQ[0]!.left]).toEqual([1, 2])
  })

  test('an evaluation dismisses a man in office, out of every seat, and nobody who has left', () => {
    const [gone, eunuch, chief] = [
      someone({ pos: '革职闲住', graft: 99 }),
      someone({ persona: 'eunuch', faction: '宦官', graft: 98 }),
      someone({ pos: '刑部尚书', graft: 90 }),
    ]
    rule([gone, eunuch, chief], { ...run1('吏', 'jingcha', 1), liubu: { 刑: chief.id }, neigeId: chief.id })
    expect(settle().join()).toContain(`巨蠹 ${chief.name} 黜落`)
    expect([chief.pos, S.liubu.刑, S.neigeId, gone.pos, gone.graft]).toEqual(['革职闲住（京察黜落）', undefined, undefined, '革职闲住', 99])
  })

  test('only the idle are sent home when offices are cut', () => {
    const [idle, able, seated] = [someone({ ability: 30 }), someone({ ability: 70 }), someone({ ability: 20 })]
    rule([idle, able, seated], { ...run1('吏', 'cairong', 1), viceroys: { jiliao: seated.id } })
    expect(settle().join()).toContain(`实汰冗员 <b>1</b> 员：${idle.name}`)
    expect([idle.retired, able.retired, seated.retired]).toEqual([1, undefined, undefined])
  })

  test('every policy works through its whole term and ends, whoever pays', () => {
    for (const treasury of [0, 500])
      for (const board of BOARDS)
        for (const { id } of policiesOf(board)) {
          rule([minister(board), someone({ graft: 80 })], { ...run1(board, id, 1), treasury, flags: { _polAuto: 0 } })
          expect([id, settle().length > 0, running(board)]).toEqual([id, true, undefined])
        }
  })

  test('a foreign save: what nobody knows is dropped, and stops nothing', () => {
    rule([])
    const hostile = { ...S, minPol: { 户: { id: 'toString', left: 'x' }, 兵: 7, 某: { id: 'qingzhang', left: 3 }, 礼: { id: 'jingbiao' } } }
    installState(complete(soundState(JSON.parse(JSON.stringify(hostile)))!))
    showPolicies('户')
    settle()
    expect(Object.keys(S.minPol!)).toEqual(['礼'])
  })
})

describe('ordering one', () => {
  const words = (): string => document.body.textContent!
  test('a second one names the first, which ends; its own button stops it at once', () => {
    rule([minister('户')], { ...run1('户', 'qingzhang', 5), partyHeat: 74 })
    liubuPolicy('户', 'junyao')
    expect(words()).toMatch(/在行之【清丈田亩】（余5季）即行停罢/)
    expect([running('户')!.id, S.treasury]).toEqual(['qingzhang', 100])
    liubuPolicyGo('户', 'junyao')
    expect(running('户')).toMatchObject({ id: 'junyao', left: 6 })
    Object.assign(S, { partyHeat: 90, treasury: 0, energy: 0 })
    liubuPolicy('户', 'junyao')
    expect(running('户')).toBeUndefined()
  })

  test.each([
    ['no minister', { officials: [] }, '户部尚书阙员', undefined],
    ['quarrelling parties', { partyHeat: 75 }, '党争正炽', 'qingzhang'], // once he has been asked to confirm, they are too late
    ['no silver', { treasury: 7 }, '国库不足 8 万两', undefined],
    ['no energy', { energy: 2 }, '精力不济', undefined],
  ])('%s: the button is dim and says why, and does nothing', (_, changes, why, confirmed) => {
    rule([minister('户')], changes)
    showPolicies('户')
    const button = [...document.querySelectorAll('.deed')].find((deed) => deed.textContent!.includes('清丈田亩'))!
    expect([button.getAttribute('aria-disabled'), button.getAttribute('title')]).toEqual(['true', expect.stringContaining(why)])
    expect(words()).toContain(why)
    liubuPolicy('户', 'qingzhang')
    expect(words()).not.toContain('确认推行')
    liubuPolicyGo('户', 'qingzhang')
    expect(running('户')?.id).toBe(confirmed)
  })

  test.each([
    [29, true, true],
    [30, false, true],
    [45, false, false],
  ])('at loyalty %i the minister may refuse: %s, or only pretend: %s', (loyalty, refuses, pretends) => {
    const seen = { refused: 0, weak: 0 }
    for (let i = 0; i < 60; i++) {
      rule([minister('户', { loyalty })], { authority: 65 })
      liubuPolicyGo('户', 'qingzhang')
      const policy = S.minPol?.户 as { weak?: number } | undefined
      if (!policy) {
        seen.refused++
        expect([S.treasury, S.energy, S.authority]).toEqual([100, 50, 64])
      } else if (policy.weak) seen.weak++
    }
    expect([seen.refused > 0, seen.weak > 0]).toEqual([refuses, pretends])
  })
})

describe('the ministries’ quarter', () => {
  test('six empty ministries: six warnings, each with its harm', () => {
    const official = someone()
    rule([official], { treasury: 2, ...run1('兵', 'yanwu') })
    const lines = settle(settleLiubu)
    expect(lines.map((line) => line[0]).join('')).toBe('吏户礼兵刑工')
    expect(lines.filter((line) => line.includes('之外'))).toEqual([expect.stringContaining('兵部堂官久阙，【演武会操】之外，部务荒废')]) // it drills its men in the same report
    expect([official.loyalty, official.graft, S.treasury, S.wenguan, S.army]).toEqual([49, 21, 0, 49, 49])
  })

  test('a deputy is worth half', () => {
    rule(BOARDS.map((board) => someone({ pos: `${board}部侍郎`, ability: 88 })))
    const told = settle(settleLiubu).join()
    expect(S.treasury).toBe(102)
    expect(told).toContain('户部侍郎')
    expect(told).not.toContain('吏部')
  })

  test('the dikes of a province that is lost are not mended before those of one that is held', () => {
    const flooded = { ...land, disaster: '水灾', disasterLv: '中等' }
    rule([minister('工', { ability: 90 })], { provinces: { 山东: { ...flooded, lostTo: 'rebels' }, 河南: { ...flooded } } })
    let told = ''
    for (let quarters = 0; quarters < 20 && !told.includes('水患得解'); quarters++) told = settle(settleLiubu).join()
    expect(told).toContain('河南水患得解')
  })

  test('only whoever the emperor seated at the seal counts, not a title somewhere in the register', () => {
    const disgraced = someone({ pos: '司礼监闲住', loyalty: 5 })
    const keeper = someone({ pos: '司礼监掌印太监', loyalty: 80 })
    const officers = BOARDS.map((board) => minister(board))
    rule([disgraced, keeper, ...officers], { neiting: { zy: keeper.id } })
    expect(settle(settleLiubu)).toEqual([])
    expect([S.eunuch, S.wenguan]).toEqual([51, 50])
    keeper.loyalty = 34
    expect(settle(settleLiubu).join()).toContain(`司礼监${keeper.name}心怀怨望`)
    expect([S.wenguan, S.intel]).toEqual([49, 29])
  })
})

test('newcomers: nobody twice, nobody whom history would kill, and none under a dead emperor', () => {
  rule([])
  S.officials.push(..._genPolJinshi(300, 75, 11, '征辟'))
  expect(new Set(S.officials.map(({ name }) => name)).size).toBe(300)
  expect(new Set(S.officials.map(({ id }) => id)).size).toBe(300)
  expect(enzhaoGuangE(3, '登基恩诏')).toHaveLength(3)
  expect(S.stats.jinshi).toBe(3)
  S.dead = true
  expect(enzhaoGuangE(3, '登基恩诏')).toBeUndefined()
  expect(S.officials).toHaveLength(303)
})

describe('the memorial of a running policy', () => {
  test('each policy has its own, from its ministry; its answers move that policy', () => {
    for (const board of BOARDS)
      for (const { id, name } of policiesOf(board)) {
        rule([minister(board)], run1(board, id))
        const memorial = buildMinistryMem()!
        expect([memorial._bu, memorial._pid, memorial.from, memorial.choices.length]).toEqual([board, id, `${board}部 · ${name}`, 2])
        if (memorial.id === 'minpol_gen') expect([memorial.text.includes(`【${name}】`), _topicOf(memorial)]).toEqual([true, []])
      }
    rule([])
    expect(buildMinistryMem()).toBeNull()
    expect(new Set(Object.values(COMPLAINTS).flat()).size).toBe(2 * Object.keys(COMPLAINTS).length)
  })

  test('an empty seat is not rebuked', () => {
    rule([], run1('刑', 'shenxing'))
    expect(JSON.stringify(buildMinistryMem()!.choices)).not.toMatch(/尚书|责堂官/)
  })

  test('the survey is resisted in a province that is still ours, and the text names it', () => {
    rule([], { ...run1('户', 'qingzhang'), provinces: { 湖广: { ...land }, 河南: { ...land, lostTo: '大顺' }, 浙江: { ...land, lostTo: '清' } } })
    for (let i = 0; i < 9; i++) {
      expect(_topicOf(buildMinistryMem()!)).toEqual([expect.stringContaining('湖广')])
      expect(buildMinistryMem(), 'once a year').toBeNull()
      S.memCool = {}
    }
  })
})
