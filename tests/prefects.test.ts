import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/prefects'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport } from '../www/core/report'
import { complete, copyOf, type GameState, installState, S } from '../www/core/state'
import { vacateOffice } from '../www/officials/register/leaving'
import type { OfficialRecord } from '../www/officials/register/official'
import { seat } from '../www/officials/register/posting'
import { keepPrefects, prefectOf } from '../www/officials/register/prefects'
import { jail, release } from '../www/officials/register/prison'
import { FU_META } from '../www/realm/map/prefectures'
import { someone } from './someone'

// Who governs the prefectures, how he comes and goes, and what the great families and garrisons do there.

const land = { morale: 50, unrest: 40, fort: 3 }
function rule(officials: OfficialRecord[], changes: Partial<GameState> = {}): void {
  installState({
    year: 1630,
    quarter: 1,
    energy: 20,
    wenguan: 50,
    officials,
    provinces: { 南直隶: { ...land }, 山东: { ...land } },
    log: [],
    ...changes,
  })
}
const scholar = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pin: 5, ...changes })
const prefect = (changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  scholar({ pos: '南直隶·知府', post: '南直隶', postRole: '知府', ...changes })
const made = { name: '王廷贤', trait: '庸', faction: '齐党', ability: 44, graft: 30 } as const
beforeEach(() => {
  document.body.innerHTML = ''
  seedWith(3)
})

test('a magistrate is sent to no county that raiders hold', () => {
  const fallen = Object.keys(FU_META).filter((prefecture) => FU_META[prefecture]!.parent === '山东' && prefecture !== '济南府')
  const official = scholar()
  rule([official], { fuOwn: Object.fromEntries(fallen.map((prefecture) => [prefecture, 'qing'])) })
  seat(official, '山东', '知县')
  expect(official.postFu).toBe('济南府')
})

describe('one prefecture, one prefect', () => {
  /** every official who is prefect somewhere, and the seats that name him */
  function seatsOf(id: string): string[] {
    return Object.entries(S.fuOff!).flatMap(([prefecture, { oid }]) => (oid === id ? [prefecture] : []))
  }
  test('a new reign seats all its prefects, and each of them once', () => {
    installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
    const seats = ops.ensureFuOff()
    expect(prefectOf('松江府')!.name).toBe('方岳贡') // his title says so
    expect(Object.keys(seats).some((prefecture) => FU_META[prefecture]!.parent === '辽东')).toBe(false)
    const prefects = S.officials.filter(({ post, postRole }) => post && postRole === '知府')
    expect(prefects.length).toBeGreaterThan(60)
    for (const { id, postFu } of prefects) expect(seatsOf(id)).toEqual(postFu ? [postFu] : [])
    const names = Object.values(seats).flatMap(({ name }) => name ?? [])
    expect(new Set(names).size).toBe(names.length)
  })

  test.each<[string, Partial<OfficialRecord>, GameState['fuOff'], string | undefined]>([
    ['named by the register alone', { pos: '苏州府知府' }, { 苏州府: { ...made, oid: 'him' } }, '苏州府'],
    ['known by his record alone', { postFu: '苏州府' }, { 苏州府: made }, '苏州府'],
    ['named twice', { postFu: '苏州府' }, { 松江府: { ...made, oid: 'him' }, 苏州府: { ...made, oid: 'him' } }, '苏州府'],
    ['in a seat that another has', { postFu: '苏州府' }, { 苏州府: { ...made, oid: 'other' }, 松江府: made, 常州府: { vacant: 1 } }, '常州府'],
    ['in a province that is full', { postFu: '苏州府' }, { 苏州府: { ...made, oid: 'other' } }, undefined],
    ['posted to another province since', { postFu: '苏州府', post: '山东' }, { 苏州府: { ...made, oid: 'him' }, 济南府: made }, '济南府'],
    ['prefect no more', { post: null, postRole: null }, { 苏州府: { ...made, oid: 'him' } }, undefined],
  ])('an older reign: %s', (_, changes, fuOff, sits) => {
    const him = prefect({ id: 'him', ...changes })
    const others = Object.values(fuOff!).some(({ oid }) => oid === 'other') ? [prefect({ id: 'other', postFu: '苏州府' })] : []
    rule([...others, him], { fuOff })
    keepPrefects()
    expect(seatsOf('him')).toEqual(sits ? [sits] : [])
    expect(him.postFu).toBe(sits)
    const before = copyOf(S.fuOff)
    keepPrefects()
    expect(S.fuOff).toEqual(before)
  })

  test("whose city has fallen keeps its title, and takes nobody else's seat", () => {
    const him = prefect({ postFu: '苏州府' })
    rule([him], { fuOff: { 松江府: made } })
    keepPrefects()
    expect([him.postFu, S.fuOff]).toEqual(['苏州府', { 松江府: made }])
  })

  test('he goes with his post, and from prison comes back to what is free', () => {
    const [him, next] = [scholar(), scholar()]
    rule([him, next], { fuOff: { 苏州府: made, 松江府: made } })
    seat(him, '南直隶', '知府', undefined, { fu: '苏州府' })
    jail(him, '坐赃')
    expect(S.fuOff!.苏州府).toEqual({ vacant: 1 })
    seat(next, '南直隶', '知府')
    expect(next.postFu).toBe('苏州府') // the vacant one first
    release(him)
    expect([him.postFu, prefectOf('松江府')!.oid, prefectOf('苏州府')!.oid]).toEqual(['松江府', him.id, next.id])
    vacateOffice(him.id)
    expect(prefectOf('松江府')).toBeUndefined()
  })
})

describe('from the card of a prefecture', () => {
  const window = (): string => document.querySelector('.sheet')?.textContent ?? ''
  test('recalled to court, and a successor chosen', () => {
    const [old, next] = [prefect({ postFu: '苏州府' }), scholar({ ability: 80, graft: 5 })]
    rule([old, next, scholar({ pin: 6 }), scholar({ pin: 2 }), scholar({ faction: '军门' }), scholar({ jailed: true }), prefect({ post: '山东' })], {
      fuOff: { 苏州府: { ...made, oid: old.id }, 松江府: { ...made, trait: '贪' } },
    })
    ops.fuOffRecall('苏州府')
    expect([old.post, old.pos, S.energy]).toEqual([null, '候任', 19])
    expect(window()).toContain('候任文臣 2 员')
    ops.officialPickDo(next.id)
    expect(ops.postOf(next)).toBe('苏州府知府')
    expect(S.fuOff!.苏州府).toMatchObject({ oid: next.id, trait: '清' })
    expect([window(), S.energy]).toEqual(['', 19])
    expect(S.provinces.南直隶).toMatchObject(land) // a plain fill costs nothing and brings nothing

    ops.fuOffRecall('松江府')
    expect(S.officials[S.officials.length - 1]).toMatchObject({
      name: '王廷贤',
      persona: 'jian',
      pos: '候任',
      pin: 4,
      exp: 30,
      ability: 44,
      graft: 30,
    })
  })

  test('another in his place is paid when he is chosen, and only then', () => {
    const next = scholar()
    rule([next], { fuOff: { 苏州府: made } })
    ops.fuOffReplace('苏州府', 'card')
    expect([S.energy, prefectOf('苏州府')!.name]).toEqual([20, '王廷贤'])
    ops.closeModal()
    ops.fuOffPick('苏州府', 'card') // asked anew, it is no replacement
    ops.closeModal()
    ops.fuOffReplace('苏州府', 'card')
    ops.officialPickDo(next.id)
    expect([S.energy, S.wenguan, S.provinces.南直隶!.morale, prefectOf('苏州府')!.oid]).toEqual([18, 49, 48, next.id])
    ops.fuOffReplace('苏州府', 'card') // nobody is left
    expect([S.energy, prefectOf('苏州府')!.oid]).toEqual([18, next.id])
  })

  test('a county gets another magistrate in the same place', () => {
    const old = scholar({ pos: '南直隶·知县', post: '南直隶', postRole: '知县', postFu: '苏州府', postXian: '吴江', pin: 7 })
    const next = scholar({ pin: 7 })
    rule([old, next])
    ops.xzOffReplace(old.id)
    ops.officialPickDo(next.id)
    expect([old.post, old.pos, ops.postOf(next)]).toEqual([null, '候任', '吴江县知县'])
  })

  test('an idle officer is sent to keep order, once, and comes back', () => {
    const [officer, other, busy] = [1, 2, 3].map(() => someone({ faction: '军门', pin: 5 }))
    rule([officer!, other!, busy!, scholar()], { garrisons: { jizhou: { zb: busy!.id } } })
    ops.fuShoubeiAsk('苏州府')
    expect(window()).toContain('合例者共 2 员')
    ops.officialPickDo(officer!.id)
    ops.fuShoubeiDo('苏州府', other!.id) // has one
    ops.fuShoubeiDo('松江府', officer!.id) // serves already
    expect([officer!.shoubeiFu, other!.shoubeiFu, S.fuData.苏州府!.shoubei!.oid, S.energy]).toEqual(['苏州府', undefined, officer!.id, 19])
    ops.fuShoubeiRecall('苏州府')
    expect([officer!.shoubeiFu, S.fuData.苏州府!.shoubei, S.energy]).toEqual([undefined, undefined, 18])
  })
})

describe('great families', () => {
  const province = '京师(北直隶)'
  test('the first time they take over what was known of their province', () => {
    rule([], { provinces: { [province]: { ...land } } })
    ops.fuClanDrift(province)
    expect(S.fuData.顺天府!.gentry).toBe(53) // 54, and a step towards the middle
    const all = Object.values(S.fuData).map(({ gentry }) => gentry)
    expect(S.provinces[province]!.clan).toBe(Math.round(all.reduce((a, b) => a + b) / all.length))
  })
  test('what moves the province moves each prefecture, within bounds', () => {
    const data = (gentry: number) => ({ pop: 1, grain: 1, gentry, staff: '' })
    const shandong = { 济南府: data(20), 兖州府: data(51), 东昌府: data(49), 青州府: data(50), 莱州府: data(94), 登州府: data(60) }
    rule([], { flags: { _clanUnified: 1 }, fuData: shandong })
    const strengths = (): number[] => Object.keys(shandong).map((prefecture) => S.fuData[prefecture]!.gentry)
    ops.fuClanDrift('山东')
    expect(strengths()).toEqual([21, 50, 50, 50, 93, 59])
    ops.fuClanShift('山东', -18)
    expect([strengths(), S.provinces.山东!.clan]).toEqual([[5, 32, 32, 32, 75, 41], 36])
  })
})

test.each([
  [[0.2], 40],
  [[0.2, 0.2], 39],
  [[0.6, 0.6, 0.2], 38],
])('garrisons of %j calm their province to %i', (garrisons, unrest) => {
  const ming = garrisons.map((men, i) => ({ id: `fugar_${i}`, name: '守备', kind: 'bu' as const, men, supply: 50, morale: 50, prov: '山东' }))
  rule([], { forces: { ...complete({}).forces, ming } })
  const report = newReport()
  ops.fuSeasonTick(report)
  expect([S.provinces.山东!.unrest, report.lines.map(({ text }) => text)]).toEqual([unrest, unrest < 40 ? ['府军弹压地方：山东动乱稍戢。'] : []])
})
