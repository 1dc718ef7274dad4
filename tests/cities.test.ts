import { beforeEach, describe, expect, test, vi } from 'vitest'
import '../www/game'
import '../www/realm/works'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newReport } from '../www/core/report'
import { type GameState, installState, S } from '../www/core/state'
import { withdrawWarnings } from '../www/officials/death/obituary'
import { wouldReturn } from '../www/officials/register/at-disposal'
import type { OfficialRecord } from '../www/officials/register/official'
import { type PrefectRecord, prefectOf } from '../www/officials/register/prefects'
import { someone } from './someone'

// Prefects and their cities: what a province feels of them, how a corrupt one is brought to book, and what a siege leaves.

const land = { morale: 50, unrest: 40, fort: 3 }
const prefect = (changes: Partial<PrefectRecord> = {}): PrefectRecord => ({
  name: '王廷贤',
  trait: '贪',
  faction: '齐党',
  ability: 44,
  graft: 70,
  ...changes,
})
function rule(officials: OfficialRecord[], fuOff: GameState['fuOff'], changes: Partial<GameState> = {}): void {
  installState({
    year: 1630,
    quarter: 1,
    energy: 20,
    authority: 60,
    treasury: 100,
    wenguan: 50,
    people: 50,
    intel: 50,
    army: 50,
    partyHeat: 20,
    officials,
    provinces: { 南直隶: { ...land }, 山东: { ...land } },
    log: [],
    fuOff,
    ...changes,
  })
}
/** an official who is prefect there */
const posted = (changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ pos: '苏州府知府', post: '南直隶', postRole: '知府', postFu: '苏州府', graft: 70, pin: 4, ...changes })
const waiting = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pin: 5, ...changes })

const shown = (): string => document.querySelector('.sheet')?.textContent ?? ''
const notice = (): string => document.getElementById('notice')?.textContent ?? ''
const buttons = (): HTMLElement[] => [...document.querySelectorAll<HTMLElement>('.sheet [data-on]')]
const button = (words: string): HTMLElement => buttons().find(({ textContent }) => textContent!.includes(words))!
function press(words: string): void {
  const [operation, ...args] = JSON.parse(button(words).dataset.on!) as [string, ...unknown[]]
  ;(ops as unknown as Record<string, (...args: unknown[]) => void>)[operation]!(...args)
}
/** the first seed with which this comes out */
function seedUntil(comes: () => boolean): void {
  for (let seed = 1; seed < 400; seed++) {
    seedWith(seed)
    if (comes()) return
  }
  throw new Error('it never does')
}
beforeEach(() => {
  document.body.innerHTML = ''
  seedWith(3)
})

describe('brought to book', () => {
  test('arrested from the register, he sits in prison, and a waiting man follows him', () => {
    const mate = someone({ faction: '齐党', pin: 1 })
    const next = waiting()
    rule([mate, next], { 苏州府: prefect(), 松江府: prefect({ name: '李文正', trait: '清', graft: 5 }) })
    ops.showFuOffList()
    ops.fuOffChoose('松江府')
    expect(button('锁拿').getAttribute('aria-disabled')).toBe('true')
    ops.fuOffChoose('苏州府')
    press('锁拿')
    press('锁拿下狱')
    const prisoner = S.officials.find(({ name }) => name === '王廷贤')!
    expect(prisoner).toMatchObject({ jailed: true, crime: '贪墨', graft: 70 })
    expect([S.energy, S.authority, S.wenguan, mate.loyalty, S.provinces.南直隶]).toMatchObject([18, 61, 48, 48, { morale: 51, unrest: 39 }])
    expect(S.treasury).toBeGreaterThan(105)
    ops.officialPickDo(next.id)
    expect([prefectOf('苏州府')!.oid, next.post]).toEqual([next.id, '南直隶'])
    expect(shown()).toContain('天下知府名录')
    ops.release(prisoner)
    expect([prisoner.pos, prefectOf('苏州府')!.oid]).toEqual(['候任京师', next.id])
  })

  test('each arrest of a quarter finds less; trial and restitution are not counted', () => {
    const cities = ['苏州府', '松江府', '常州府', '镇江府', '扬州府', '淮安府']
    rule([], Object.fromEntries(cities.map((city, i) => [city, prefect({ name: `贪${i}` })])))
    const found = cities.map((city, i) => {
      const { chainK } = ops._fuSeizeCalc(prefectOf(city)!)
      if (i === 1) ops.fuOffSansi(city)
      else if (i === 2) ops.fuOffLenient(city)
      else ops.fuOffArrestReal(city)
      return chainK
    })
    expect(found).toEqual([1, 0.6, 0.6, 0.6, 0.35, 0.2])
    expect([S.energy, S.officials.filter(({ jailed }) => jailed).length, prefectOf('常州府')]).toMatchObject([10, 5, { graft: 35, trait: '贪' }])
  })

  test('whoever has paid everything back has nothing left to pay', () => {
    rule([], { 苏州府: prefect({ graft: 6 }) })
    ops.fuOffLenient('苏州府')
    const { treasury } = S
    ops.fuOffLenient('苏州府')
    expect([S.treasury, notice()]).toEqual([treasury, expect.stringContaining('无可再退')])
  })

  test('an official who is prefect: the same man is jailed, or pays and stays', () => {
    const him = posted({ loyalty: 50, graft: 80 })
    rule([him], { 苏州府: prefect({ name: him.name, oid: him.id, graft: 10, trait: '清' }) }) // an old copy
    ops.showFuOffList()
    expect(prefectOf('苏州府')).toMatchObject({ graft: 80, trait: '贪' })
    ops.fuOffLenient('苏州府')
    expect([him.graft, him.loyalty, prefectOf('苏州府')]).toMatchObject([40, 55, { graft: 40, trait: '庸' }])
    ops.fuOffArrestReal('苏州府')
    expect([him.jailed, notice()]).toEqual([undefined, expect.stringContaining('赃迹未著')])
    him.graft = 60
    ops.keepPrefects()
    ops.fuOffArrestReal('苏州府')
    expect([him.jailed, him.post, S.officials.length]).toEqual([true, null, 1])
  })

  test('an arrest that fails changes nothing and says so', () => {
    const him = posted()
    rule([him], { 苏州府: prefect({ name: him.name, oid: him.id }) })
    ops.keepPrefects()
    const before = JSON.stringify(S)
    const broken = vi.spyOn(ops, 'showMain').mockImplementation(() => {
      throw new Error('no ink')
    })
    const quiet = vi.spyOn(console, 'error').mockImplementation(() => {})
    ops.fuOffArrestReal('苏州府')
    broken.mockRestore()
    quiet.mockRestore()
    expect(JSON.stringify(S)).toBe(before)
    expect(notice()).toContain('锁拿不成')
  })

  test('nobody is taken where the enemy rules', () => {
    rule([waiting()], { 苏州府: prefect(), 松江府: { vacant: 1 } })
    S.provinces.南直隶!.lostTo = 'rebels'
    ops.showFuOffList()
    ops.fuOffChoose('苏州府')
    expect([button('锁拿'), button('撤换')].map((one) => [one.getAttribute('aria-disabled'), one.textContent])).toEqual([
      ['true', expect.stringContaining('彼土已失')],
      ['true', expect.stringContaining('彼土已失')],
    ])
    ops.fuOffArrestReal('苏州府')
    ops.fuOffPick('松江府')
    expect([S.energy, S.officials.length, notice()]).toEqual([20, 1, expect.stringContaining('彼土已失')])
  })

  test('nor is anybody sent to a city where raiders sit while its province stands', () => {
    const man = waiting()
    rule([man], { 苏州府: { vacant: 1 }, 松江府: { vacant: 1 } })
    S.fuOwn.苏州府 = S.fuRaided.苏州府 = 'qing'
    ops.fuOffPick('苏州府')
    expect(notice()).toContain('彼土已失')
    ops.appointDo(man.id, '南直隶', '知府')
    expect(man.postFu).toBe('松江府')
  })

  test('asked about a man who has been replaced meanwhile, the question lapses', () => {
    rule([], { 苏州府: prefect() })
    ops.fuOffArrest('苏州府')
    S.fuOff!.苏州府 = prefect({ name: '李文正' })
    press('锁拿下狱')
    expect([S.energy, prefectOf('苏州府')!.name]).toEqual([20, '李文正'])
  })
})

describe('a city falls', () => {
  test.each<[string, 'die' | 'flee' | 'jiang', Partial<OfficialRecord>, Partial<GameState>]>([
    ['dies with it', 'die', { dead: true, deathCause: '殉国' }, { authority: 61, people: 51 }],
    ['flees', 'flee', { pos: '逃归候勘', post: null, _taogui: 1 }, { authority: 59, wenguan: 49 }],
    ['goes over', 'jiang', { dead: true, deathCause: '降贼' }, { wenguan: 48, partyHeat: 22 }],
  ])('its prefect %s, and the official who he was too', (_, fate, becomes, meters) => {
    const guard = someone({ faction: '军门', shoubeiFu: '苏州府' })
    seedUntil(() => {
      const him = posted()
      rule([him, guard], { 苏州府: prefect({ name: him.name, oid: him.id }) })
      guard.shoubeiFu = '苏州府'
      S.fuData.苏州府 = { pop: 1, grain: 1, gentry: 50, staff: '', shoubei: { oid: guard.id, name: guard.name, ability: 50 } }
      const known = { die: '城破，', flee: '逃归', jiang: '降贼' }[fate]
      return ops._fuOnLost('苏州府', 'daxi').includes(known)
    })
    expect(S.officials[0]).toMatchObject(becomes)
    expect(S).toMatchObject(meters)
    expect([S.fuOff, S.fuData, guard.shoubeiFu, S.fuMartyrs?.length]).toEqual([{}, {}, undefined, fate === 'die' ? 1 : undefined])
    expect(S.officials).toHaveLength(2)
    ops.keepPrefects()
    expect(S.fuOff).toEqual({})
  })

  test.each([
    ['a court that has fled loses a city', {}, {}, '逃归候勘'],
    ['a southern court does', { nmMode: 1 }, {}, '逃归候勘'],
    ['of the north nobody hears in Nanjing', {}, { occupied: 1 }, '苏州府知府'],
  ] as const)('%s', (_, court, lost, pos) => {
    const him = posted()
    rule([him], { 苏州府: prefect({ name: him.name, oid: him.id }) }, { nanming: 1, ...court, provinces: { 南直隶: { ...land, ...lost } } })
    const told = ops._fuOnLost('苏州府', 'qing')
    expect([him.pos, told.includes(him.name), S.authority, S.wenguan]).toEqual([pos, !('occupied' in lost), 60, 50])
  })

  test('nobody goes over to the Later Jin, and a vacant seat outlives the siege', () => {
    const told = new Set<string>()
    for (let seed = 1; seed < 60; seed++) {
      seedWith(seed)
      rule([], { 苏州府: prefect(), 松江府: { vacant: 1 } })
      const { die, flee, jiang } = ops._fuFateOne('苏州府', 'qing')
      told.add(`${die}${flee}${jiang}`)
      expect([ops._fuFateOne('松江府', 'qing').text, S.authority, S.wenguan]).toEqual(['', 60, 50])
    }
    expect([...told].sort()).toEqual(['010', '100'])
    expect(S.fuOff).toEqual({ 松江府: { vacant: 1 } })
    expect(ops._fuOnRecover('松江府')).toBe('')
    expect(ops._fuOnRecover('苏州府')).toContain('赴任视事')
    expect('清循').toContain(prefectOf('苏州府')!.trait)
  })

  test('great works are lost once, and come back as they were left', () => {
    rule([], {}, { flags: { work_xiaoling: 1, work_huqiu: 1 } })
    ops._wonderLost('南直隶', 'qing')
    ops._wonderLost('南直隶', 'qing')
    expect([S.authority, S.people, S.flags.wonderLost_xiaoling, S.flags.wonderLost_liulita]).toEqual([54, 46, 1, undefined])
    const hurt = S.flags.wonderHurt_xiaoling
    ops._wonderRecover('南直隶')
    expect([S.authority, S.flags.wonderLost_xiaoling, S.flags.wonderHurt_xiaoling]).toEqual([58, undefined, hurt])
  })
})

test.each<[string, string, number, number]>([
  ['贪贪', '', 50, 40],
  ['贪贪清清清', '墨吏', 49, 41],
  ['贪清清循庸', '清循', 51, 40],
  ['贪清循循庸', '', 50, 40],
])('governed by %s, a province says "%s"', (traits, said, morale, unrest) => {
  const cities = ['苏州府', '松江府', '常州府', '镇江府', '扬州府']
  const seats = [...traits].map((trait, i) => [cities[i]!, prefect({ name: `某${i}`, trait: trait as PrefectRecord['trait'] })])
  rule([], { ...Object.fromEntries(seats), 淮安府: { vacant: 1 } })
  const report = newReport()
  ops.settleFuOff(report)
  expect(report.lines.map(({ text }) => text).join()).toMatch(said ? new RegExp(said) : /^$/)
  expect(S.provinces.南直隶).toMatchObject({ morale, unrest })
})

test('one plunderer in office is enough to make a province restless, and more make it no worse', () => {
  const there = { post: '山东', graft: 80 }
  const men = [{ postRole: '知州' }, { postRole: '巡抚' }, { postRole: '知府' }].map((role) => someone({ ...there, ...role }))
  rule([...men, someone({ post: '南直隶', postRole: '巡抚', graft: 69 })], {})
  const report = newReport()
  ops._provSeasonEffect(report)
  expect([S.provinces.山东!.unrest, S.provinces.南直隶!.unrest]).toEqual([41, 40])
  expect(report.lines.map(({ text }) => text)).toEqual([expect.stringContaining(men[1]!.name)])
  withdrawWarnings(report, men[1]!) // he dies in the same quarter
  expect(report.lines).toEqual([])
})

test('a party asks for a seat: it gets it, or resents it', () => {
  const him = posted({ graft: 40, faction: '中立' })
  const members = ['东林', '齐党', '楚党', '浙党'].map((faction) => someone({ faction, loyalty: 50 }))
  const seats = { 松江府: prefect({ trait: '清', graft: 5 }), 苏州府: prefect({ name: him.name, oid: him.id }) }
  const chieftain = { 车里宣慰司: prefect({ trait: '庸' }) } // nobody may ask for his
  rule([him, ...members], { ...seats, ...chieftain }, { provinces: { 南直隶: { ...land }, 云南: { ...land } } })
  ops.keepPrefects()
  const { fu, fac } = ops._fuRecCand()!
  const party = members.find(({ faction }) => faction === fac)!
  expect(fu).toBe('苏州府')
  ops._fuRecApply(0, fu, fac)
  expect([party.loyalty, prefectOf(fu)!.oid]).toEqual([47, him.id])
  ops._fuRecApply(1, fu, fac)
  expect([party.loyalty, him.pos, him.post, prefectOf(fu)!.faction]).toEqual([49, '候任', null, fac])
  expect(wouldReturn(him, '南直隶', '知府'), 'the ministry does not send him back at once').toBe(true)
  ops._fuRecApply(1, fu, fac) // answered again after a restart
  expect([party.loyalty, ops._fuRecCand()]).toEqual([49, null])
})

test('two of the titled dead a quarter get a name', () => {
  const soldier = someone({ faction: '军门', loyalty: 50 })
  const dead = (name: string, jue?: string) => ({
    fu: '宣府',
    fuRole: '',
    name,
    trait: '殉国' as const,
    year: 1629,
    how: '战死',
    ...(jue && { jue }),
  })
  rule([soldier], {}, { fuMartyrs: [dead('甲', '忠勇伯'), dead('乙'), dead('丙', '定远侯'), dead('丁', '靖虏伯')] })
  for (const index of [0, 0, 1, 2, 3]) ops.zhuiShi(index)
  expect([S.fuMartyrs!.map(({ shi }) => !!shi), soldier.loyalty, S.army, S.energy]).toEqual([[true, false, true, false], 56, 52, 16])
  S.quarter = 2
  ops.zhuiShi(3)
  expect(S.fuMartyrs![3]!.shi).toBeTruthy()
})
