import type { OfficialRecord } from '../../officials/register/official'
import { ops } from '../ops'
import { S } from '../state'
import { HIST_DEATH } from './deaths'

// How old an official is. His birth year is found out once and written into his record, so that he ages with the
// calendar and a list of hundreds costs nothing when it is drawn again.

const yearNow = (): number => S.year ?? 1627

export function officialAge(official: OfficialRecord | undefined): number {
  if (!official) return 40
  official.born ||= bornByLife(official.bio ?? '') ?? yearNow() - likelyAge(official)
  return Math.max(16, yearNow() - official.born)
}

/** He may be called old. */
export const isElderly = (official: OfficialRecord): boolean => officialAge(official) >= 55
/** He may have a grown son. */
export const isFatherOfMen = (official: OfficialRecord): boolean => officialAge(official) >= 38

/** the year before the first of each era */
const ERAS: Readonly<Record<string, number>> = { 嘉靖: 1521, 隆庆: 1566, 万历: 1572, 泰昌: 1619, 天启: 1620, 崇祯: 1627 }
const BIRTH = /生于[^（(]*[（(](\d{4})/
const EXAMINATION = /(嘉靖|隆庆|万历|泰昌|天启|崇祯)([元一二三四五六七八九十廿卅]+)年(进士|举人)/

/** His biography tells his birth, or the examination that men pass at an age. */
function bornByLife(bio: string): number | undefined {
  const birth = BIRTH.exec(bio)
  if (birth) return Number(birth[1])
  const [, era, year, degree] = EXAMINATION.exec(bio) ?? []
  if (era) return ERAS[era]! + yearOfEra(year!) - (degree === '进士' ? 27 : 24)
}
function yearOfEra(numeral: string): number {
  const digit = (character: string | undefined): number => (character ? '一二三四五六七八九'.indexOf(character) + 1 : 0)
  if (numeral[0] === '廿') return 20 + digit(numeral[1])
  if (numeral[0] === '卅') return 30 + digit(numeral[1])
  const ten = numeral.indexOf('十')
  if (ten < 0) return digit(numeral[0]) || 1
  return (digit(numeral[ten - 1]) || 1) * 10 + digit(numeral[ten + 1])
}

/** Nothing is known: an age that fits his rank, always the same for the same man. */
function likelyAge(official: OfficialRecord): number {
  return ageOfRank(official, ops.pinOf?.(official) ?? official.pin ?? 6)
}
export function ageOfRank({ id, name, faction }: Pick<OfficialRecord, 'id' | 'name' | 'faction'>, rank: number): number {
  const chance = hashOf(id || name || 'x')
  if (faction === '宦官') return 34 + (chance % 20)
  if (rank <= 3) return 40 + (chance % 20)
  return rank <= 5 ? 32 + (chance % 22) : 24 + (chance % 28)
}

/** a number of 32 bits that stays the same for the same text */
export function hashOf(text: string): number {
  let hash = 0
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) >>> 0
  return hash
}

// ---- what history knows of him

type HistoricalDeath = (typeof HIST_DEATH)[number]
const DEATHS = new Map<string, HistoricalDeath>(HIST_DEATH.map((death) => [death.n, death]))

/** When and how history has him die; not a namesake who was born too late. */
export function _histDeathOf(official: OfficialRecord | undefined): HistoricalDeath | undefined {
  const death = official && DEATHS.get(official.name)
  if (!death) return undefined
  official.born ||= death.b
  return death.city || death.y - official.born < 30 ? undefined : death
}

export const historicalBirth = (name: string): number | undefined => DEATHS.get(name)?.b

/** Historical persons are born in their historical year, give or take three. */
export function giveHistoricalBirths(officials: readonly OfficialRecord[]): void {
  for (const official of officials) {
    const born = historicalBirth(official.name)
    if (!born || official.dead || _genNewId(official.id)) continue
    if (!official.born || Math.abs(official.born - born) > 3) official.born = born
  }
}

/** Whoever entered during play is not the historical person whose name he may share: his id begins with his origin. */
const MADE_IN_PLAY = /^(fx|kj|caju|eu|lg|tg|fz|wq_|flip_|veteran_|gid|jb|gx|mk|xz|jq|guan)/
export const _genNewId = (id: string | undefined): boolean => MADE_IN_PLAY.test(id ?? '')
