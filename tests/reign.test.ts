import { afterEach, beforeEach, expect, test } from 'vitest'
import '../www/game'
import { _q4, _q4Now, eraTextYear } from '../www/core/calendar'
import { applyEffect, change, type Effect, fxText } from '../www/core/effects'
import { clamp, syncTroops } from '../www/core/keepers'
import { offer, ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { type Beginning, newState } from '../www/core/reign/new-state'
import { _onceMark, _seatOnce } from '../www/core/reign/once'
import { _mingTotalPop, _recruitHardCap, _recruitSoftCap } from '../www/core/reign/population'
import { _capFor } from '../www/core/reign/provincial-posts'
import { OFFICIALS } from '../www/core/reign/roster'
import { TALENTS } from '../www/core/reign/talents'
import { installState, S } from '../www/core/state'
import { _appointFactionBonus } from '../www/officials/offices/appointing-bonus'
import { _graftNatUp } from '../www/officials/register/hearts'
import type { OfficialRecord } from '../www/officials/register/official'

const begin = (how: Partial<Beginning> = {}): void => installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {}, ...how }))
const drawn = (...ids: string[]) => TALENTS.filter((talent) => ids.includes(talent.id))

const offered = { ...ops }
beforeEach(() => {
  localStorage.clear()
  seedWith(1)
  begin()
})
afterEach(() => {
  for (const name of Object.keys(ops)) if (!(name in offered)) Reflect.deleteProperty(ops, name)
  offer(offered)
})

// ---- a new reign

test('difficulty, talents and tree decide what the new emperor finds', () => {
  const found = (how: Partial<Beginning>): unknown[] => {
    begin(how)
    const { treasury, people, army, foreign, intel, forces } = S
    return [treasury, people, army, foreign, intel, forces.qing.supply, forces.qing.support]
  }
  expect(found({ difficulty: 'easy' })).toEqual([600, 55, 55, 30, 38, 72, 58])
  expect(found({ difficulty: 'hard' })).toEqual([280, 45, 45, 30, 38, 80, 63])
  expect(found({ difficulty: 'iron' })).toEqual([180, 45, 45, 30, 38, 80, 63])
  expect(found({ talents: drawn('yize', 'renhe', 'ercong'), tree: { cang: 5, fu: 5, jun: 4 } })).toEqual([610, 80, 73, 30, 45, 72, 58])

  begin({ talents: drawn('bingjia', 'haisui', 'liangmo'), tree: { wu: 4, hai: 5 } })
  expect([S.arms, S.ships, S.foreign, S.grain]).toEqual([{ jia: 26, huo: 8, ma: 5 }, { sha: 38, fu: 24, pj: 0, jb: 0 }, 35, 430])
})

test('a pledged reign has neither talents nor tree, and the shop is told', () => {
  const told: boolean[] = []
  offer({ openTreasureBag: (_: unknown, pledge: boolean) => void told.push(pledge) })
  const whole = { talents: drawn('yize', 'renhe'), tree: { cang: 5, fu: 5, ren: 4 } }
  begin({ ...whole, pledge: true })
  expect([S.talents, S.treasury, S.people, S.flags.baishen]).toEqual([[], 400, 55, 1])
  begin(whole)
  expect([S.talents.length, S.treasury, S.people, S.flags.baishen]).toEqual([2, 610, 80, undefined])
  expect(told).toEqual([true, false])
})

test('the six ministries open with the ministers of history', () => {
  expect(S.liubu).toEqual({ 吏: 'liBiao', 户: 'bi', 礼: 'qianLongxi', 兵: 'wangqia', 刑: 'qiao', 工: 'wuCF' })
  expect(S.liubuShi).toEqual({ 吏: 'wangXG', 户: 'hou', 礼: 'zhou', 兵: 'li', 刑: 'xuSQ', 工: 'fan' })
})

test('the register begins with the roster of 1627, then every province has its officials', () => {
  const historical = OFFICIALS.filter((official) => official.era !== 'nm').map((official) => official.id)
  expect(S.officials.slice(0, historical.length).map((official) => official.id)).toEqual(historical)
  expect(new Set(S.officials.map((official) => official.id)).size).toBe(S.officials.length)
  expect(new Set(S.officials.map((official) => official.name)).size).toBe(S.officials.length)

  const holders = (province: string, role: string): number => S.officials.filter((o) => o.post === province && o.postRole === role).length
  const roles = ['巡抚', '布政使', '按察使', '总兵', '知府', '知县', '道台', '参将', '守备', '副将']
  const staff = (province: string): number[] => roles.map((role) => holders(province, role))
  expect(staff('湖广')).toEqual([1, 1, 1, 1, 6, 8, 2, 0, 0, 0])
  expect(staff('陕西')).toEqual([1, 1, 1, 1, 6, 8, 2, 1, 1, 1])
  expect(staff('山东')).toEqual([1, 1, 1, 1, 6, 8, 2, 0, 0, 0]) // as many prefects as prefectures, one of them of the roster
  expect(staff('福建')).toEqual([1, 1, 1, 1, 6, 9, 2, 0, 0, 0])
  for (const lost of ['辽东', '台湾府', '琼州']) expect(staff(lost)).toEqual(roles.map(() => 0))

  const noted = (S.flags._startNote ?? '').includes('陕西') ? 8 : 0
  expect([91, Math.min(95, 91 + noted)]).toContain(S.provinces.陕西!.unrest)
})

test('what one reign changes, the next one does not find', () => {
  const pristine = JSON.stringify(OFFICIALS)
  for (const official of S.officials) if (official.jue) official.jue.rank = '公'
  S.provinces.辽东!.lostAtStart = false
  S.forces.ming[0]!.men = 99
  begin()
  expect([JSON.stringify(OFFICIALS), S.provinces.辽东!.lostAtStart, S.forces.ming[0]!.men]).toEqual([pristine, true, 6])
})

test('a new reign is whole: it stays the same through keepers and storage', () => {
  expect(S.troops).toBe(24)
  syncTroops()
  expect(S.troops).toBe(23.5)
  clamp()
  const before = JSON.parse(JSON.stringify(S))
  clamp()
  expect(JSON.parse(JSON.stringify(S))).toEqual(before)
  installState(before)
  expect(JSON.parse(JSON.stringify(S))).toEqual(before)
})

test('preferences come along, the last quarter of the reign before does not', () => {
  localStorage.setItem('mzcz_prefs', '{"ccMode":"simple","fastAnim":true,"fontSize":9}')
  localStorage.setItem('mzcz_rewind', '{"year":1640}')
  begin({ difficulty: 'iron' })
  const { _startNote, ...flags } = S.flags
  expect(flags).toEqual({ libuAutoPin: 1, _jueMig306: 1, ironman: 1, ccMode: 'simple', fastAnim: 1 })
  expect(localStorage.getItem('mzcz_rewind')).toBeNull()
})

// ---- calendar, people, caps

test('quarters and eras', () => {
  expect([_q4(16274), _q4(16281), _q4(6509), _q4('x'), _q4(-9), _q4Now()]).toEqual([6512, 6513, 6509, 0, -9, 6509])
  const heir = { eraName: '永兴', eraY0: 1638 }
  expect([eraTextYear(1627), eraTextYear(1640, heir), eraTextYear(1637, heir)]).toEqual(['崇祯1年', '永兴3年', '崇祯11年'])
})

test('the realm counts its people, and what they can bear', () => {
  expect([_mingTotalPop(), _recruitHardCap(), _recruitSoftCap()]).toEqual([14260, 64, 51])
  S.flags.liaoRetaken = 1
  expect(_mingTotalPop()).toBe(14340)
  expect([_capFor('琼州', '巡抚'), _capFor('琼州', '知县'), _capFor('南直隶', '参将', 2)]).toEqual([0, 2, 2])
})

test('each land is ours, lost, or neither', async () => {
  const { lostLands, provHeld } = await import('../www/core/reign/lands')
  const marks = {
    河南: { lostTo: 'rebels' },
    山西: { occupied: 1 },
    四川: { daxi: 1 },
    云南: { nmOwner: 'rival' },
    福建: { nmOwner: 'nominal' },
  } as const
  for (const [name, mark] of Object.entries(marks)) Object.assign(S.provinces[name]!, mark)
  expect(lostLands().sort()).toEqual(['四川', '山西', '河南'])
  expect(
    Object.keys(S.provinces)
      .filter((name) => !provHeld(name))
      .sort(),
  ).toEqual(['云南', '台湾府', '四川', '山西', '河南', '辽东'])
})

test('what happens once happens once', () => {
  const official = S.officials.find(({ persona }) => persona !== 'martyr')!
  official.graft = 91
  expect([_graftNatUp(official), _graftNatUp(official), official.graft]).toEqual([true, false, 92])
  S.quarter = 2
  official.graft = 95
  _graftNatUp(official, 92)
  expect(official.graft).toBe(95)
  expect([_onceMark(official, 'a'), _onceMark(official, 'b'), _onceMark(official, 'a')]).toEqual([true, true, false])
  expect([_seatOnce('jing'), _seatOnce('jing')]).toEqual([true, false])
})

// ---- keepers

test('clamp bounds and rounds what every module writes', () => {
  Object.assign(S, { people: 100.4, gentry: -3, partyHeat: 63.199999, treasury: -250, grain: -5, intel: 160, shaanxi: 1 })
  const ids = ['a', 'a', 'a_2', '']
  S.officials = ids.map((id) => ({ ...S.officials[0]!, id }))
  S.provinces.山西!.general = { name: '某某', ability: 50 }
  clamp()
  expect([S.people, S.gentry, S.partyHeat, S.treasury, S.grain, S.intel, S.flags.sxRose]).toEqual([100, 0, 63.2, -200, 0, 150, 1])
  expect(S.officials.slice(0, 3).map((official) => official.id)).toEqual(['a', 'a_2', 'a_2_2'])
  expect(S.officials[3]!.id).toMatch(/^of\d+$/)
  expect(S.provinces.山西!.general).toBeNull()
})

test('raising the weak earns authority, twice a year', () => {
  offer({ factionPower: () => ({ 东林: 90, 楚党: 3 }) })
  const appoint = (faction: string): void => _appointFactionBonus({ faction } as OfficialRecord)
  for (const faction of ['东林·外围', '军门', '楚党', '楚党', '楚党']) appoint(faction)
  expect(S.authority).toBe(67)
  S.year++
  appoint('楚党')
  expect(S.authority).toBe(68)
})

// ---- decisions

test('gains grow with authority, costs do not, and the gentry resist', () => {
  const changed = (state: object, effect: Effect): unknown => {
    installState({ ...S, ...state })
    return applyEffect(effect)
  }
  for (const [state, effect, applied] of [
    [{ authority: 65 }, { people: 4, grain: 10, treasury: -20 }, { people: 4, grain: 11, treasury: -20 }],
    [{ authority: 100 }, { people: 2 }, { people: 3 }],
    [{ authority: 20 }, { people: 4, army: 1 }, { people: 2, army: 0 }],
    [{ authority: 25 }, { authority: -5, people: 10 }, { authority: -5, people: 9 }], // as it stood before
    [{ authority: 65 }, { xungui: -3 }, { xungui: -2 }],
    [{ authority: 65 }, { xungui: 5 }, { xungui: 6 }],
    [
      { authority: 65, gentry: 10 },
      { treasury: 20, gentry: -2 },
      { treasury: 12, gentry: -2 },
    ],
    [{ authority: 65, gentry: 10 }, { treasury: 20 }, { treasury: 22 }],
    [
      { intel: 0, grain: 0, treasury: 0 },
      { intel: -1, grain: -4, treasury: -5 },
      { intel: 0, grain: 0, treasury: -5 },
    ], // nothing is left to lose
    [
      { grain: 22, neichu: 3, treasury: -190 },
      { grain: -25, neichu: -5, treasury: -45 },
      { grain: -22, neichu: -3, treasury: -10 },
    ], // nobody is told of more than there was
  ] as const) {
    expect(changed(state, effect)).toEqual(applied)
  }
  changed({ flags: { clanCut: 2, tuntian: 2 }, enemyRate: 0.9 }, { flag_clanCut: 1, flag_tuntian: true, enemyRate: -1, wenguan: -3 })
  expect(S.flags).toMatchObject({ clanCut: 2, tuntian: 2, chill_wenguan: 3 })
  expect(S.enemyRate).toBe(0.05)
  expect(fxText({ treasury: -10, people: 3, flag_x: 1, enemyRate: -0.05, energy: 0 })).toBe('国库-10万 · 民心+3 · 敌势-5%')
})

test('to the point: a gain never lowers, a loss never raises, and only an answer to an event runs the treasury into debt', () => {
  for (const [meter, before, by, treasury, after] of [
    ['intel', 140, 20, undefined, 150],
    ['intel', 160, 5, undefined, 160],
    ['people', 98, 5, undefined, 100],
    ['people', 3, -5, undefined, 0],
    ['neichu', 99, 20, undefined, 119],
    ['treasury', 5, -8, undefined, 0],
    ['treasury', -30, -8, undefined, -30],
    ['treasury', 5, -8, 'debt', -3],
    ['neichu', 5, -8, 'debt', 0],
  ] as const) {
    Object.assign(S, { [meter]: before })
    const moved = change({ [meter]: by }, treasury)
    expect([S[meter], moved], `${meter} ${before} ${by}`).toEqual([after, after === before ? {} : { [meter]: after - before }])
  }
})

test('what is below one point waits, and never keeps a whole point back', () => {
  Object.assign(S, { people: 50 })
  for (const [by, after] of [
    [-0.7, 50],
    [2, 52],
    [-1, 51],
    [-0.4, 50],
  ] as const) {
    change({ people: by })
    expect(S.people, `after ${by}`).toBe(after)
  }
})

test('men who come or go belong to a unit', () => {
  applyEffect({ troops: 3 })
  syncTroops()
  expect(S.troops).toBe(26.5)
})
