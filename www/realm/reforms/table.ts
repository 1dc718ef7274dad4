import { type Effect, FX_LABEL, type Measure } from '../../core/effects'
import { courtCity } from '../../core/reign/south'
import { damped } from '../../core/reign/talents'
import { BRANCHES } from './measures'

// The reform tree: six branches of five levels. Where a measure stands in it never changes, because saves know it by its place.

export interface ReformEffect extends Pick<Effect, Measure> {
  techPoints?: number
  /** the capital's walls */
  fort2?: true
  /** every province's garrison, in ten thousands */
  provTroops?: number
  unrestDown?: number
  shaanxiDown?: number
  graftDown?: number
}
export interface MeasureRow {
  id: string
  name: string
  desc: string
  /** at once, when it becomes law */
  effect?: ReformEffect
  /** for as long as it is law: told of a law in force */
  lasts?: string
  /** the same, told to whoever considers it; without it `lasts` says enough */
  brings?: string
  /** another branch must have come so far */
  req?: readonly [branch: string, level: number]
  /** its time comes in this year */
  lockYear?: number
}
export interface BranchRow {
  name: string
  desc: string
  levels: readonly (readonly MeasureRow[])[]
}
export interface ReformMeasure extends MeasureRow {
  /** all that it brings, in a line */
  note: string
}
export interface Branch extends BranchRow {
  levels: readonly (readonly ReformMeasure[])[]
}
/** where a measure stands */
export interface Place {
  branch: string
  level: number
  at: number
}

/** Silver and grain are never charged beside the price. */
export const charged = (key: string, value: number): boolean => value < 0 && ['treasury', 'grain', 'energy'].includes(key)

const SPECIAL: Readonly<Record<string, readonly [words: string, unit: string]>> = {
  techPoints: ['格致点+', ''],
  provTroops: ['各省驻军+', '万'],
  unrestDown: ['各省动乱-', ''],
  shaanxiDown: ['陕乱-', ''],
  graftDown: ['百官贪墨-', ''],
}
function promised([key, value]: [string, number | true]): string {
  if (value === true) return `${courtCity()}城防+2`
  if (SPECIAL[key]) return SPECIAL[key].join(String(value))
  const [label, unit] = FX_LABEL[key as Measure]
  return `${label}${value > 0 ? '+' : ''}${value}${unit}`
}
/** The harder the reign, the less its yields are. */
export const asItYields = (words: string): string =>
  words.replace(/(每季 )(银|粮)\+(\d+)/g, (_, when, what, amount) => `${when}${what}+${damped(Number(amount), what === '银' ? 1 : 2)}`)
/** what it brings, in words */
export function noteOf({ effect = {}, lasts = '', brings = lasts.replace(/（.*）$/, '') }: MeasureRow): string {
  const atOnce = Object.entries(effect as Record<string, number | true>).filter(([key, value]) => value === true || !charged(key, value))
  return [atOnce.map(promised).join('、'), asItYields(brings)].filter(Boolean).join(' · ')
}

const withNotes = (branch: BranchRow): Branch => ({
  ...branch,
  levels: branch.levels.map((level) =>
    level.map((row) => ({
      ...row,
      get note() {
        return noteOf(row) // the court may move
      },
    })),
  ),
})
export const TECH_TREE: Readonly<Record<string, Branch>> = Object.fromEntries(
  Object.entries(BRANCHES).map(([id, branch]) => [id, withNotes(branch)] as const),
)

const PLACED = Object.entries(TECH_TREE).flatMap(([branch, { levels }]) =>
  levels.flatMap((measures, level) => measures.map((measure, at) => ({ measure, place: { branch, level, at } }))),
)
export const TECH_INDEX: Readonly<Record<string, Place>> = Object.fromEntries(PLACED.map(({ measure, place }) => [measure.id, place]))
export const measureAt = ({ branch, level, at }: Place): ReformMeasure | undefined => TECH_TREE[branch]?.levels[level]?.[at]

/** What a law does as long as it stands. */
export const TECH_BUFF_PERSIST: Readonly<Record<string, string>> = Object.fromEntries(
  PLACED.flatMap(({ measure: { id, lasts } }) => (lasts ? [[id, lasts]] : [])),
)

export const techSilverCost = (level: number): number => 12 + 8 * level
