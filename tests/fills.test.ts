import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/fills'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { installState, S } from '../www/core/state'
import { readSeats, seatsOf } from '../www/officials/register/holding'
import type { OfficialRecord } from '../www/officials/register/official'
import { isFree } from '../www/officials/register/out-of-office'
import { holdersOf } from '../www/officials/register/provinces'
import { seatsFor } from '../www/officials/register/roles'
import { someone } from './someone'

// The ministry fills empty posts by the dozen.

const man = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ ability: 66, pin: 5, born: 1590, born2: '寒门', ...changes })
const soldier = (changes: Partial<OfficialRecord> = {}): OfficialRecord => man({ faction: '军门', pos: '候任副将', ability: 80, ...changes })
/** enough others that nobody is called in from outside the register */
const crowd = (): OfficialRecord[] => Array.from({ length: 111 }, () => man({ pos: '革职闲住' }))
const LAND = { unrest: 20, troops: 0 }
const rule = (officials: OfficialRecord[], changes: object = {}) =>
  installState({ year: 1630, quarter: 2, energy: 60, officials, provinces: { 陕西: { ...LAND } }, ...changes } as never)
beforeEach(() => seedWith(7))

describe('one province', () => {
  test('he arrives, and everything agrees', () => {
    const prefect = man()
    rule([prefect, ...crowd()])
    const { placed } = ops.fillProvince('陕西')
    expect(placed).toEqual([{ id: prefect.id, province: '陕西', role: '知府', text: `${prefect.name}为知府` }])
    expect(S.officials[0]).toMatchObject({ pos: '陕西·知府', post: '陕西', postRole: '知府' })
    expect([S.energy, S.provinces.陕西!.unrest]).toEqual([59, 15])
  })
  test.each<[string, Partial<OfficialRecord>, object?]>([
    ['kept in the capital', { keepJing: true }],
    ['ill', { _ill: 1 }],
    ['learning', { study: 1 }],
    ['a censor', { id: 'x' }, { ducha: { dy: 'x' } }],
    ['the chief judge', { id: 'x' }, { flags: { daliQing: 'x' } }],
    ['commands a palace guard', { id: 'x' }, { qinjunPosts: { jinwu: 'x' } }],
    ['gone to sea', { pos: '逋逃入海' }],
    ['a scholar from the West', { id: 'tangr' }],
    ['commands at the wall', { pos: '山海总兵', faction: '军门' }],
    ['rules her own valley', { pos: '石砫土司·总兵', faction: '军门', ability: 90 }],
    ['at home in honour', { pos: '原户部侍郎（在籍）', pin: 4 }],
    ['called to court from this very province', { _calledFrom: '陕西·知州' }],
    ['removed from it by the last review', { pos: '候任京师', _calledFrom: '陕西·知州', _calledY: 1630 }],
  ])('%s: no fill moves him', (_, changes, state) => {
    const official = man({ pos: '考满入朝', ...changes })
    rule([official, ...crowd()], state)
    const fills = [ops.fillProvince('陕西'), ops.fillAll(), ops.fillPromoted(), ops.fillMilitary(), ops.postWaiting()]
    expect(fills.flatMap(({ placed }) => placed)).toEqual([])
  })
  test.each(['逃归候勘', '镌职听勘'])('%s: nobody has heard his case, and he is sent', (pos) => {
    const official = man({ pos })
    rule([official, ...crowd()])
    expect(ops.fillProvince('陕西').placed).toMatchObject([{ id: official.id }])
  })
  test.each<[string, Partial<OfficialRecord>]>([
    ['a duke keeps no ledgers', { pos: '英国公', faction: '勋贵', pin: 9 }],
    ['a former viceroy is no captain', { pos: '候任京师', trait: '出将入相', ability: 92, pin: 2 }],
  ])('%s', (_, changes) => {
    const heads = ['布政使', '按察使', '都指挥使', '总兵'].map((postRole) => man({ post: '陕西', postRole, pos: `陕西·${postRole}` }))
    rule([man(changes), ...heads, ...crowd()])
    expect([ops.fillProvince('陕西'), ops.postWaiting()].flatMap(({ placed }) => placed)).toEqual([])
  })
  test('nobody falls more than two ranks, and whom the emperor has singled out waits for him', () => {
    const [mayor, secretary, favourite] = [man({ pos: '顺天府尹', pin: 6 }), man({ pos: '户部员外郎', pin: 9 }), man({ pin: 6 })]
    rule([mayor, secretary, favourite], { flags: { _dengjiPick: favourite.id } })
    const offered = (official: OfficialRecord): string[] => ops.LIBU_ORDER.filter((role) => ops._lbCand(role, '陕西').includes(official))
    expect([offered(mayor), offered(secretary), offered(favourite)]).toEqual([['巡抚', '按察使', '知府'], ['知府', '道台', '知州'], []])
  })
  test('a general by profession goes before an abler one', () => {
    const general = soldier({ ability: 62 })
    rule([soldier({ faction: '中立', pos: '候任总兵', ability: 85 }), general, ...crowd()])
    expect(ops.fillProvince('陕西').placed[0]).toMatchObject({ id: general.id, role: '总兵' })
    expect(S.provinces.陕西!.general).toMatchObject({ name: general.name })
  })
  test('who is too low for a circuit only acts in it', () => {
    rule([man({ pin: 7, ability: 56 }), ...crowd()])
    expect(ops.fillProvince('陕西').placed[0]).toMatchObject({ role: '道台', text: expect.stringContaining('署理') })
  })
  test('without energy for the first man it says so', () => {
    rule([man(), ...crowd()], { energy: 0 })
    expect(ops.fillProvince('陕西')).toEqual({ placed: [], stopped: expect.stringContaining('精力不济') })
  })
  test('an able minister of personnel halves the price', () => {
    const minister = man({ pos: '吏部尚书', ability: 70, pin: 2 })
    rule([minister, man(), man(), man(), ...crowd()], { liubu: { 吏: minister.id } })
    expect(ops.fillProvince('陕西').placed).toHaveLength(3)
    expect([S.energy, S.flags._qyAcc]).toEqual([59, 0.5])
  })
  test('a thin register calls in strangers, one officer and two graduates or more', () => {
    rule([])
    const { placed } = ops.fillProvince('陕西')
    expect(placed.filter(({ text }) => text.startsWith('世职拔擢')).map(({ role }) => role)).toEqual(['总兵'])
    expect(placed.some(({ role, text }) => role === '知县' && text.startsWith('落第举人'))).toBe(true)
    expect(S.flags._xjN).toBeLessThanOrEqual(5)
  })
})

describe('a new reign', () => {
  beforeEach(() => installState({ ...newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }), energy: 40 }))
  test.each([false, true])('the whole realm, key posts only: %s', (keyOnly) => {
    const { placed } = ops.fillAll(keyOnly)
    expect(placed.length).toBeGreaterThan(0)
    expect(S.energy).toBeGreaterThanOrEqual(32)
    if (keyOnly) expect(placed.filter(({ role }) => !['总兵', '布政使', '按察使', '知府'].includes(role))).toEqual([])
  })
  test('no post has more men than seats, and nobody sits twice', () => {
    S.energy = 100
    const placed = [ops.fillPromoted(), ops.fillMilitary(), ops.postWaiting(), ops.fillAll()].flatMap((fill) => fill.placed)
    expect(placed.length).toBeGreaterThan(0)
    for (const { province, role } of placed) expect(holdersOf(province, role).length, province + role).toBeLessThanOrEqual(seatsFor(province, role))
    const sitting = readSeats()
    const sent = S.officials.filter(({ id }) => placed.some((placement) => placement.id === id))
    const twice = sent.filter((o) => seatsOf(o, sitting).some(({ kind }) => !kind.loose && !['post', 'genProv', 'garrisons'].includes(kind.name)))
    expect(twice.map(({ name }) => name)).toEqual([])
    expect(sent.filter((o) => !isFree(o))).toEqual([])
  })
})

test('who has outgrown his post moves to a better one, and leaves the old one empty', () => {
  const magistrate = man({ post: '陕西', postRole: '知县', pos: '陕西·知县', pin: 4 })
  rule([magistrate])
  expect(ops.fillPromoted().placed).toMatchObject([{ id: magistrate.id, role: '按察使' }])
  expect(holdersOf('陕西', '知县')).toEqual([])
  expect(S.energy).toBe(58)
})

test('the nearest rank goes before the greater ability', () => {
  const fitting = man({ pin: 5, ability: 60 })
  rule([man({ pin: 4, ability: 61 }), fitting, ...crowd()], { energy: 34 })
  const { placed, stopped } = ops.postWaiting()
  expect(placed).toMatchObject([{ id: fitting.id, role: '知府' }])
  expect(stopped).toContain('留底三十二')
})

test('special promotion takes the ablest until the silver is gone', () => {
  const stuck = [70, 90, 80, 66].map((ability) => man({ ability, exp: 60 }))
  rule(stuck, { authority: 30, treasury: 7, wenguan: 50 })
  const { placed, stopped } = ops.raiseStuck()
  expect(placed.map(({ id }) => id)).toEqual([stuck[1]!.id, stuck[2]!.id])
  expect([stopped, S.treasury, S.wenguan, S.officials[1]!.pin]).toEqual(['（国库不济，余者且缓）', 1, 49, 4])
  S.authority = 29
  expect(ops.raiseStuck()).toEqual({ placed: [], stopped: '皇威不足三十，特旨难出。' })
})
