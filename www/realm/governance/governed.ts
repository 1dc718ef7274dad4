import { type QuarterStamp, stampNow } from '../../core/calendar'
import { own, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { governable } from '../../officials/register/provinces'

// The provinces that the throne has to rule, and how hard that is.

const PRESSURE: Readonly<Record<string, number>> = { easy: 0.7, hard: 1.4, iron: 1.8 }
/** By how much the chosen difficulty presses harder. */
export const diffZK = (): number => own(PRESSURE, S.diff) ?? 1

/** The provinces proper, without dependent prefectures and new lands. */
export const governed = (): string[] => governable().filter((name) => !S.provinces[name]!.parent)
export const governedAmong = (names: readonly string[]): string[] => governed().filter((name) => names.includes(name))

/** Who serves in a province, the most corrupt first. */
export const servingIn = (province: string): OfficialRecord[] =>
  S.officials.filter((official) => official.post === province && isFree(official)).sort((a, b) => b.graft - a.graft)

/** The distance of two stamps, not a count of quarters: 4 and more lie in another year, 3 and less in the same one. */
export const since = (stamp: QuarterStamp | undefined): number => (stamp ? stampNow() - stamp : Number.POSITIVE_INFINITY)
