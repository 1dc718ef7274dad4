import { beforeEach, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/register'
import { seedWith } from '../www/core/random'
import { _histDeathOf, officialAge } from '../www/core/reign/age'
import { newState } from '../www/core/reign/new-state'
import {
  FAC_POOLS,
  figFallbackPortrait,
  haremPortraitSrc,
  PORTRAIT_ALIAS,
  PORTRAIT_EXISTS,
  portraitOnErr,
  portraitSrc,
} from '../www/core/reign/portraits'
import { OFFICIALS } from '../www/core/reign/roster'
import { installState, leaveReign, S } from '../www/core/state'
import { seenAtWork } from '../www/officials/register/at-work'
import { cvAdd } from '../www/officials/register/career'
import type { OfficialRecord } from '../www/officials/register/official'
import { _offShown, estimate, officialView } from '../www/officials/register/revealed'
import { someone } from './someone'

beforeEach(() => {
  seedWith(1)
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
})
const official = (id: string): OfficialRecord => S.officials.find((o) => o.id === id)!
const person = (fields: Partial<OfficialRecord>): OfficialRecord =>
  someone({ id: 'x', name: '某人', pos: '', ability: 63, loyalty: 71, graft: 12, ...fields })

test('a biography tells the age; it grows with the years', () => {
  for (const [bio, age] of [
    ['字某，生于保定高阳（1563年），天启二年进士', 64],
    ['万历三十五年进士', 47],
    ['万历廿三年举人，崇祯元年进士', 56],
    ['天启五年进士', 29],
    ['万历十年进士', 72],
  ] as const) {
    expect([bio, officialAge(person({ bio }))]).toEqual([bio, age])
  }
  const man = person({ id: 'fangZH', faction: '宦官' })
  expect(officialAge(man)).toBe(48)
  S.year += 10
  expect(officialAge(man)).toBe(58)
  expect(officialAge(person({ born: 1630 }))).toBe(16)
})

test('the roster is as old as history has it', () => {
  expect(['lianGS', 'wu', 'wang', 'sun', 'fangZH'].map((id) => officialAge(official(id)))).toEqual([41, 16, 27, 64, 48])
})

test('history takes the person, not his namesake', () => {
  expect(_histDeathOf(person({ name: '孙承宗' }))).toMatchObject({ y: 1638, c: '殉国' })
  expect(_histDeathOf(person({ name: '孙承宗', born: 1610 }))).toBeUndefined()
  expect(_histDeathOf(person({}))).toBeUndefined()
})

test('everyone has a face, always the same one', () => {
  const face = (src: string): string => src.replace(/.*\/|\.webp/g, '')
  const faces = ['sun', 'yuan', 'fangZH', 'xuXC', 'lianGS'].map((id) => face(portraitSrc(id, official(id))))
  expect(faces).toEqual(['hf_sunchengzong', 'yuan', 'fangZH', 'xuXC', 'lianGS'])
  const worn = S.officials.map((o) => face(portraitSrc(o.id, o)))
  expect(worn.filter((key) => !PORTRAIT_EXISTS.has(key))).toEqual([])
  expect(worn.filter((key, i) => worn.indexOf(key) !== i)).toEqual([]) // nearly five hundred, and no two alike
  const named = [...Object.values(PORTRAIT_ALIAS), ...Object.values(FAC_POOLS).flat()]
  expect(named.filter((key) => !PORTRAIT_EXISTS.has(key))).toEqual([])
  const lent = Array.from({ length: 300 }, (_, i) => face(portraitSrc(`small${i}`, person({ id: `small${i}`, faction: '中立' }))))
  expect(lent.filter((key) => ['bi', 'xu', 'yuan'].includes(key))).toEqual([]) // a known man's face is his alone
  expect(new Set(lent).size).toBeGreaterThan(50)
  expect(S.haremLadies.map((lady) => face(haremPortraitSrc(lady)))).toContain('hf_hz_shen')
  expect(figFallbackPortrait({ id: 'a', tag: '宗藩' })).toMatch(/^gen_wang/)
  leaveReign()
  expect(portraitSrc('abc')).toBe('assets/portraits/shi.webp')
})

test('a painting with a white beard waits until its man has one', () => {
  const painting = () => portraitSrc('quss', official('quss'))
  expect(painting()).not.toContain('qushisi')
  S.year = 1644
  expect(painting()).toContain('qushisi')
})

test('a portrait that does not come gives way to others, then to the name', () => {
  const image = document.createElement('img')
  document.body.append(image)
  const shown = (): string | null => image.getAttribute('src')
  portraitOnErr(image, 'lianGS')
  const lent = shown()
  expect(lent).toMatch(/gen_wen_m1/)
  portraitOnErr(image, 'lianGS')
  expect(shown()).not.toBe(lent)
  portraitOnErr(image, 'lianGS')
  expect(image.isConnected).toBe(false)
})

test('the player sees a range or a word until he knows the man', () => {
  const man = person({ fatigue: 40 })
  S.intel = 0
  expect(officialView(man).line).toBe('才40～85 · 忠未详 · 墨未详 · 劳累')
  S.intel = 38
  expect([_offShown(man, 'ability'), _offShown(man, 'loyalty'), _offShown(man, 'graft')]).toEqual(['50～75', '难测', '难测'])
  S.intel = 70
  man.exp = 45
  expect(officialView({ ...man, fatigue: 0 }).line).toBe('才63 · 忠71 · 墨12')
  expect([estimate(person({ ability: 3 }), 'ability', 0).text, estimate(person({ ability: 98 }), 'ability', 2).text]).toEqual(['0～25', '90～100'])
})

test('whoever can be chosen is seen at work: one sentence of his own life, two lines long', () => {
  for (const { id, name, bio } of OFFICIALS) {
    const seen = seenAtWork({ id, bio })
    expect([name, bio.includes(seen.slice(0, -1)), seen.length > 7 && seen.length <= 41]).toEqual([name, true, true])
  }
  for (const [bio, seen] of [
    ['某人，崇祯戊辰科进士出身。言极少，挑枪时把好的让给后来者——其为人如何，且看日后。', '言极少，挑枪时把好的让给后来者。'],
    ['某人，揭榜所访之才也。能辨盐池水色', '能辨盐池水色。'],
    ['某人，以科举正途授知府——郡县之吏，其贤其贪，日久自见。', ''],
  ] as const) {
    expect(seenAtWork({ id: 'x', bio })).toBe(seen)
  }
  S.generation = 1
  expect(OFFICIALS.map(seenAtWork).filter((seen) => /今上|先帝/.test(seen))).toEqual([])
})

test('a career keeps its last fourteen lines', () => {
  const man = person({})
  for (let i = 1; i <= 15; i++) cvAdd(man, `第${i}任`)
  expect([man.cv!.length, man.cv![0], man.cv![13]]).toEqual([14, '崇祯1年春，第2任', '崇祯1年春，第15任'])
})
