import { _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { provInner } from '../../../../core/reign/lands'
import type { Report } from '../../../../core/report'
import { tip } from '../../../../core/shell/notice'
import { raise } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import type { ProvinceRecord } from '../../../../realm/provinces/province'

/** A quarter's troubles. Of all that want a decision, the first gets it; the others wait for another quarter. */
export interface Turn {
  report: Report
  taken: boolean
}
export function askFirst(turn: Turn, name: string, ...about: (string | number)[]): void {
  turn.taken = raise(name, ...about) || turn.taken
}

/** What became of an order whose outcome nobody knew. */
export function turnedOut(said: string, ms: number, log?: string): void {
  if (log) S.log.push(log)
  tip(said, ms)
}

export const ownProvinces = (): [name: string, province: ProvinceRecord][] => Object.entries(S.provinces).filter(([name]) => provInner(name))

/** The first of those with the most of it. */
export const foremost = <Of>(list: readonly Of[], amount: (one: Of) => number): Of | undefined =>
  list.reduce<Of | undefined>((first, one) => (first === undefined || amount(one) > amount(first) ? one : first), undefined)

/** Until then the realm is spared all of this. */
export const isSpared = (): boolean => _q4Now() < (S.flags.pressAt ?? 0)

declare module '../../../../core/state' {
  interface Flags {
    /** the first quarter in which the realm presses on the throne */
    pressAt: QuarterNumber
  }
}
