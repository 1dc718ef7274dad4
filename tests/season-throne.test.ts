import { beforeEach, describe, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, dismiss, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What the quarter makes of the court: edicts, offices, hearts, the emperor's health, and the ends of a reign.

type Step = 'testEndings' | 'judgeHealth' | 'driftFavours' | 'driftAuthority' | 'factionGrudge' | 'settleGrandCase' | 'countPeace'
type Late = 'followEdicts' | '_loyPersonaSettle' | '_wuPromoteTick' | '_wuLifeTick' | 'earnSciencePoint' | 'followProvinces' | 'dampForeign'

let seedWith: (seed: number) => void
let newReport: () => Report
beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/court/season')
  seedWith = (await import('../www/core/random')).seedWith
  newReport = (await import('../www/core/report')).newReport
  await rule()
})

/** One step of the settlement by itself: its report. */
function take(step: Step | Late, report = newReport()): Report {
  const operation: (report: Report) => void = ops()[step]
  operation(report)
  return report
}
const words = ({ lines }: Report): string => lines.map((line) => line.text).join('\n')
const set = (changes: Partial<GameState>, flags: GameState['flags'] = {}): void => {
  Object.assign(reign(), changes)
  Object.assign(reign().flags, flags)
}
const official = (record: Partial<OfficialRecord>): OfficialRecord => someone({ id: 'someone', name: '某甲', pos: '御史', graft: 30, ...record })
const heavenHelps = (level: number): void => {
  const record = ops().loadMeta()
  record.tree = { ...record.tree, tian: level }
  ops().saveMeta()
}

describe('the ends of a reign', () => {
  const sound: Partial<GameState> = { people: 50, treasury: 100, guoben: 80, energy: 60, age: 20, tire: 0, eunuch: 50, xungui: 50 }
  test.each<[string, Partial<GameState>, string | undefined]>([
    ['nothing is wrong', {}, undefined],
    ['the people rise', { people: 5 }, 'minbian'],
    ['the vault is empty', { treasury: -150 }, 'guoku'],
    ['the parties have eaten the foundation', { guoben: 0 }, 'menhu'],
    ['young, he is saved from exhaustion', { energy: 0, age: 44 }, undefined],
    ['exhaustion replaces an earlier end', { people: 4, energy: 0, age: 50 }, 'jilao'],
    ['the first group that has gone ends it', { eunuch: 2, xungui: 0 }, 'eunuch0'],
    ['officials never do', { wenguan: 0 }, undefined],
  ])('%s', (_, changes, eid) => {
    set({ ...sound, ...changes })
    expect(take('testEndings').ending?.eid).toBe(eid)
  })

  test('heaven helps as often as it was earned, whatever the need', () => {
    heavenHelps(5)
    set({ ...sound, people: 3, treasury: -160 })
    expect(take('testEndings').ending).toBeUndefined()
    expect([reign().people, reign().treasury]).toEqual([18, 40])
    reign().people = 3
    expect(take('testEndings').ending?.eid).toBe('minbian')
  })

  test('a court that has lost Nanjing too is not ruined by the taxes from there', () => {
    reign().provinces.南直隶!.lostTo = 'qing'
    set({ ...sound, gentry: 1, nanming: true })
    expect(take('testEndings').ending?.why).toMatch(/^诸省缙绅/)
  })

  test('the iron tablet saves one group, and the next is examined', () => {
    set({ ...sound, eunuch: 1, xungui: 1 }, { tiequan: 1 })
    expect(take('testEndings').ending?.eid).toBe('xungui0')
    expect([reign().eunuch, reign().flags.tiequan]).toEqual([10, undefined])
  })

  test('neighbours who are driven away never weaken an enemy who is at his strongest', () => {
    set({ ...sound, foreign: 5, enemyRate: 1.85, authority: 50 })
    expect(words(take('testEndings'))).toContain('敌骑益无顾忌——皇威−8')
    expect([reign().enemyRate, reign().authority]).toEqual([1.85, 42])
    expect(words(take('testEndings'))).not.toContain('四夷绝贡')
  })
})

test('exhausted quarters add up to the great exhaustion; one good quarter clears them', () => {
  set({ energy: 20, age: 24, tire: 0 }) // too young to die of it
  const tiers = [1, 2, 3, 4, 5, 6].map(() => {
    take('judgeHealth')
    return reign().bodyTier
  })
  expect(tiers).toEqual([0, 1, 1, 2, 2, 2])
  reign().age = 25
  expect(words(take('testEndings'))).toMatch(/【大渐】.*\n.*约 18%/)
  reign().energy = 40
  take('judgeHealth')
  expect([reign().tire, reign().bodyTier, words(take('testEndings'))]).toEqual([0, 0, expect.stringContaining('已出大渐之险')])
})

test('favours: frozen after a blow, sinking from the top, rising from the bottom', () => {
  set({ wenguan: 90, eunuch: 5, xungui: 50, gentry: 72, harem: 40 }, { chill_wenguan: 3, chill_xungui: 1 })
  const course = [1, 2, 3, 4, 5].map(() => {
    take('driftFavours')
    return [reign().wenguan, reign().eunuch, reign().xungui, reign().gentry, reign().harem]
  })
  expect(course.slice(0, 3)).toEqual([
    [89, 6, 50, 71, 40],
    [88, 7, 50, 70, 40],
    [87, 8, 50, 70, 40],
  ])
  expect(course.slice(3).map(([wenguan]) => wenguan)).toEqual([85, 84])
})

describe('edicts', () => {
  const edict = (q: number, title: string) => ({ q, from: '户部·盐法道', title, t: '清积引', k: 'treasury' }) as GameState['policyTrack'][number]

  test('the last four of earlier quarters are answered; those of this quarter wait, and who let a matter rest hears no more of it', () => {
    const rested = { ...edict(16264, '庚'), t: '各营皆同，缓图之', k: 'energy' }
    const declined = { ...edict(16264, '辛'), t: '今秋且罢' }
    reign().policyTrack = [...['甲', '乙', '丙', '丁', '戊'].map((title) => edict(16264, title)), rested, declined, edict(16271, '己')]
    const told = words(take('followEdicts'))
    expect(['甲', '乙', '丙', '丁', '戊', '己', '庚', '辛'].filter((title) => told.includes(`「${title}」`))).toEqual(['乙', '丙', '丁', '戊'])
    expect(reign().policyTrack.map(({ title }) => title)).toEqual(['己'])
  })

  test('nobody reports how he mended the walls of a land or a city that is lost since, nor do its governors, nor how he dealt with a traitor', () => {
    const walls = ['请修延绥镇边墙烽火疏', '筹卫辉府治河疏', '郑芝龙索行粮二十万'].map((title) => edict(16264, title))
    reign().flags.nm_zhengGone = 1
    reign().policyTrack = [...walls, { ...edict(16264, '灾情急报'), from: '加急 · 陕西抚按' }]
    reign().fuRaided.卫辉府 = 'lost'
    reign().provinces.陕西!.lostTo = 'rebels'
    expect(words(take('followEdicts'))).toBe('')
  })

  test('the alarms of all provinces bear one title: the answer says whose it was', () => {
    const alarm = { ...edict(16264, '灾情急报'), from: '加急 · 陕西抚按' }
    expect(ops().policyFollowup(alarm)!.text).toMatch(/^回奏：「陕西灾情急报」/) // by its name the report leaves it out when the land falls
  })

  test('what he has refused does not seem granted', () => {
    const refused = { ...edict(16264, '请复重典疏'), from: '刑部', t: '法贵得中，不必过刻' }
    expect(ops().policyFollowup(refused)!.text).toContain('「法贵得中，不必过刻」')
  })

  test.each([
    ['漕运总督 · 塘报', '已着漕运总督遵办'],
    ['八百里加急·辽东', '已着各该衙门遵办'],
    ['法度奉行 · 廷臣奏报', '已着各该衙门遵办'],
  ])('a memorial from %s is carried out by an office, never by the courier', (from, office) => {
    const told = Array.from({ length: 30 }, () => ops().policyFollowup({ ...edict(16264, '甲'), from })!.text).join('\n')
    expect(told.match(/已着.*遵办/)?.[0] ?? '').toBe(office)
  })

  test.each<[string, Partial<OfficialRecord>, RegExp, string]>([
    ['able and loyal', { ability: 90, loyalty: 80 }, /户部尚书某甲承办得力，「清积引」渐见成效（国库\+2）/, '阳奉阴违'],
    ['disloyal and dull', { ability: 40, loyalty: 20 }, /户部尚书某甲阳奉阴违/, '承办得力'],
  ])('a minister who is %s', (_, minister, answer, never) => {
    set({ officials: [official({ pos: '户部尚书', ...minister })], liubu: {}, treasury: 100 })
    const told = Array.from({ length: 30 }, () => ops().policyFollowup(edict(16264, '甲'))!.text).join('\n')
    expect(told).toMatch(answer)
    expect(told).not.toContain(never)
    expect(reign().treasury).toBe(100 + 2 * (told.match(/承办得力/g) ?? []).length)
  })
})

describe('loyalty is settled by what kind of man he is', () => {
  test.each<[string, GameState['diff'], number, number, Partial<OfficialRecord>, number]>([
    ['a loyal man forgives', 'normal', 72, 52, {}, 62],
    ['but not a beating', 'normal', 72, 52, { _hardPunish: 1 }, 52],
    ['a loyal man is moved easily', 'normal', 75, 79, {}, 80],
    ['on iron less so', 'iron', 75, 79, {}, 78],
    ['a venal man halves every favour', 'normal', 50, 55, { graft: 60 }, 53],
    ['and never rises above 60', 'normal', 80, 80, { graft: 60 }, 60],
    ['on iron an insult weighs more', 'iron', 50, 45, {}, 44],
    ['an upright man is what he is', 'normal', 75, 55, { graft: 5, ability: 80 }, 55],
  ])('%s', (_, diff, start, now, kind, settled) => {
    set({ diff, officials: [official({ loyalty: now, _loySnap: start, ...kind })] })
    take('_loyPersonaSettle')
    expect(reign().officials[0]).toMatchObject({ loyalty: settled })
    expect(reign().officials[0]!._loySnap).toBeUndefined()
  })
})

test('officers rise once a year into free seats only; who falls short is drilled', () => {
  const officer = (id: string, postRole: string, ability: number) =>
    official({ id, name: id, post: '陕西', postRole, pos: `陕西·${postRole}`, ability })
  const officials = [
    officer('甲', '参将', 50),
    officer('乙', '守备', 65),
    officer('丙', '守备', 65),
    officer('丁', '守备', 59),
    { ...officer('己', '副将', 90), _liuren: true },
    officer('戊', '副将', 80),
  ]
  set({ quarter: 4, officials })
  const told = words(take('_wuPromoteTick'))
  expect(reign().officials.map(({ postRole, ability }) => [postRole, ability])).toEqual([
    ['参将', 52],
    ['参将', 65],
    ['守备', 65], // 陕西 has two seats for a 参将
    ['守备', 60],
    ['副将', 90], // the emperor keeps him where he is
    ['总兵', 80],
  ])
  expect(told).toContain('诸营讲武：甲、丁才能未足')
  expect([reign().officials[5]!.pos, reign().provinces.陕西!.general?.name]).toEqual(['陕西·总兵', '戊'])
  expect(words(take('_wuPromoteTick'))).toBe('')
})

test('an officer has a temper of his own, which the roster shows and four years in one place bring out', () => {
  const officer = (id: string) => official({ id, post: '陕西', postRole: '参将', pos: '陕西·参将', loyalty: 50, _zhenKey: '陕西|参将', _zhenY: 3 })
  set({ quarter: 4, officials: [officer('c'), officer('a'), officer('b'), official({ id: 'clerk' })] })
  reign().provinces.陕西!.unrest = 40
  take('_wuLifeTick')
  expect(reign().officials.map(({ wuTemper, loyalty }) => [wuTemper, loyalty])).toEqual([
    ['rui', 49],
    ['wen', 50],
    ['han', 48],
    [undefined, 50],
  ])
  expect(reign().provinces.陕西!.unrest).toBe(36)
})

test('two years of peace feed the parties; a victory or a war in the field ends them', () => {
  set({ partyHeat: 20 }, { _peaceQ: 6 })
  reign().forces.rebels = {}
  take('countPeace')
  expect([reign().flags._peaceQ, reign().partyHeat]).toEqual([7, 20])
  expect(words(take('countPeace'))).toContain('承平日久')
  expect(reign().partyHeat).toBe(22)
  reign().flags._peaceQ = 7
  reign().fuRaided.大同府 = 'qing' // nobody calls it peace while he sits in a city
  expect(words(take('countPeace'))).toContain('外患未去')
  reign().fuRaided = {}
  Object.assign(reign().flags, { _peaceQ: 7, _raidedY: reign().year })
  expect(words(take('countPeace'))).toContain('外患未去')
  const report = newReport()
  Object.assign(reign().flags, { _lastWarWin: report.quarter })
  take('countPeace', report)
  expect(reign().flags._peaceQ).toBe(0)
})

test('a large party whose men have turned away attacks the court', () => {
  const party = (size: number) => Array.from({ length: size }, (_, i) => official({ id: `o${i}`, faction: '浙党·旧人', loyalty: 30 }))
  set({ officials: party(5), wenguan: 50 })
  expect(words(take('factionGrudge'))).toBe('') // the disloyal weigh half
  set({ officials: party(6) })
  const first = take('factionGrudge')
  expect(words(first)).toContain('浙党诸臣怨望日深')
  expect(reign().wenguan).toBe(48)
  const others = Array.from({ length: 5 }, () => take('factionGrudge'))
  expect(new Set([first, ...others].map(({ lines }) => lines[0]!.ids![0])).size).toBe(6) // nobody is about to leave for years
  expect(take('factionGrudge').lines[0]!.ids).toBeUndefined()
})

describe('the grand case', () => {
  const raise = (): void => {
    for (let seed = 1; !reign().grandCase && seed < 100; seed++) {
      seedWith(seed)
      take('settleGrandCase')
    }
  }
  const nextQuarter = (): void => {
    const state = reign()
    state.quarter = (state.quarter % 4) + 1
    if (state.quarter === 1) state.year++
  }

  test('can be decided for four quarters, then breaks open', () => {
    set({ partyHeat: 64 })
    raise()
    expect(reign().grandCase).toBeFalsy()
    set({ partyHeat: 65, guoben: 80, wenguan: 50 })
    raise()
    const { cid } = reign().grandCase as { cid: string }
    for (const left of [3, 2, 1, 0]) {
      nextQuarter()
      ops().openGrandCase()
      expect(text()).toContain(`尚余 ${left} 季`)
      press('暂且搁置')
      expect([heading(), reign().guoben]).toEqual(['', 80])
      if (left) take('settleGrandCase')
    }
    expect(words(take('settleGrandCase'))).toContain('久拖不决，物议沸腾')
    expect([reign().guoben, reign().partyHeat, reign().wenguan]).toEqual([72, 75, 45])
    expect(reign().flags.casesSeen).toContain(cid)
  })

  test('every case comes once', () => {
    const ids = ops().GRAND_CASES.map(({ id }) => id)
    for (const _ of ids) {
      set({ partyHeat: 80, grandCase: null })
      raise()
    }
    expect([...reign().flags.casesSeen!].sort()).toEqual([...ids].sort())
    reign().grandCase = null
    raise()
    expect(reign().grandCase).toBeNull()
  })

  test('the secret police take the two first men of the party, if they have eyes enough', () => {
    const men = [
      official({ id: 'a', name: '甲', ability: 70 }),
      official({ id: 'b', name: '乙', merit: 40 }),
      official({ id: 'c', name: '丙', ability: 80 }),
    ]
    const officials = men.map((man) => ({ ...man, faction: '浙党' }))
    set({ officials, partyHeat: 90, intel: 59, authority: 60, grandCase: { cid: 'shoufu', dl: 6512 } })
    ops().openGrandCase()
    press('借厂卫兴大狱')
    expect([heading(), notice(), reign().partyHeat]).toEqual(['大 案 · 阁臣受赃案', '厂卫耳目不足六十。', 90])
    reign().intel = 60
    ops().openGrandCase()
    press('借厂卫兴大狱')
    expect(notice()).toContain('浙党 乙、丙 俱下诏狱')
    expect(reign().officials.map(({ jailed }) => !!jailed)).toEqual([false, true, true])
    expect([reign().partyHeat, reign().intel, reign().authority, reign().grandCase]).toEqual([15, 50, 65, null])
    expect(reign().flags.caseWake).toMatchObject({ fac: '浙党', way: 'yu' })
  })
})

test('the whole quarter runs with it', async () => {
  await rule({ courtDone: true })
  press('季末结算')
  expect(text()).toMatch(/格致点|阁臣阙员/)
  while (heading()) dismiss()
  expect(
    reign()
      .officials.filter(({ dead, jailed }) => !dead && !jailed)
      .every(({ _loySnap }) => _loySnap !== undefined),
  ).toBe(true)
  expect(buttons().length).toBeGreaterThan(5)
})
