import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { loadMeta, saveMeta } from '../../core/saves/record'
import { number, register } from '../../core/saves/shapes'
import { S } from '../../core/state'

// What was heard rests until everything else has been, also from one reign to the next.

/** the family of a debate, or itself */
export const familyOf = (id: string): string => id.replace(/^(fam_\w+)_\d+$/, '$1')

export const timesHeard = (id: string): number => loadMeta().heard[id] ?? 0
/** how often any debate of its family was played: whose turn it is among the wordings */
export function turnOf(id: string): number {
  const family = familyOf(id)
  return Object.entries(loadMeta().heard).reduce((sum, [other, times]) => (familyOf(other) === family ? sum + times : sum), 0)
}
/** It was played. Its first words may have been read before without counting. */
export function noteHeard(id: string): void {
  const { heard } = loadMeta()
  heard[id] = (heard[id] ?? 0) + 1
  saveMeta()
  const now = _q4Now()
  const lately = Object.entries(S.flags._ccHeard ?? {}).filter(([, at]) => now - at < REMEMBERED)
  S.flags._ccHeard = { ...Object.fromEntries(lately), [id]: now }
}

const TWO_YEARS = 8
const REMEMBERED = 40
const lastHeard = (id: string): number => S.flags._ccHeard?.[id] ?? _q4Now() - REMEMBERED
export const hasRested = ({ id }: { id: string }): boolean => _q4Now() - lastHeard(id) >= TWO_YEARS
/** within ten years of this reign */
export const wasHeard = ({ id }: { id: string }): boolean => _q4Now() - lastHeard(id) < REMEMBERED
/** Those that have rested longest in this reign. */
export function longestAgo<T extends { id: string }>(debates: readonly T[]): T[] {
  const first = Math.min(...debates.map(({ id }) => lastHeard(id)))
  return debates.filter(({ id }) => lastHeard(id) === first)
}

/** Those whose wordings were heard least often: a family's subjects share theirs. */
export function freshest<T extends { id: string }>(debates: readonly T[]): { times: number; debates: T[] } {
  const plays = new Map<string, number>()
  for (const [id, times] of Object.entries(loadMeta().heard)) plays.set(familyOf(id), (plays.get(familyOf(id)) ?? 0) + times)
  const heard = ({ id }: T): number => timesHeard(id) + (plays.get(familyOf(id)) ?? 0)
  const times = Math.min(...debates.map(heard))
  return { times, debates: debates.filter((debate) => heard(debate) === times) }
}

// ---- texts that many debates share

const lists = new Map<readonly unknown[], string>()
/** A list whose texts take turns in whatever debate any of them is said. */
export function shared<T>(name: string, texts: readonly T[]): readonly T[] {
  lists.set(texts, name)
  return texts
}
export const isShared = (texts: readonly unknown[]): boolean => lists.has(texts)

/** where a shared list stands once this text was heard */
export type Turn = readonly [name: string, next: number]
/** The text heard longest ago. Nothing moves on before it is heard: a second one in the same debate follows the `last`. */
export function upNext<T>(texts: readonly T[], fits: (text: T) => boolean = () => true, last?: Turn): { text: T; turn: Turn } {
  const name = lists.get(texts)!
  const from = last?.[1] ?? timesHeard(name)
  const steps = texts.findIndex((_, i) => fits(texts[(from + i) % texts.length]!))
  const at = from + Math.max(0, steps)
  return { text: texts[at % texts.length]!, turn: [name, at + 1] }
}
export function passOn([name, next]: Turn): void {
  loadMeta().heard[name] = next
}

flagsHold({ _ccHeard: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when each debate was last heard in this reign, for ten years */
    _ccHeard: Record<string, QuarterNumber>
  }
}
