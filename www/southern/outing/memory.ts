import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { holds } from '../../core/saves/check'
import { mark, number, record, register, text } from '../../core/saves/shapes'
import { S } from '../../core/state'

// What this reign remembers of 朱老板's walks.

export const TRIPS = 5

export interface SouthernOutingState {
  /** the quarter that `used` belongs to */
  q: QuarterStamp
  used: number
  /** scenes he has met since all of them were told */
  seen: Record<string, 1>
  /** the scene that still waits for his answer */
  now?: string
  /** what the last answer has changed, and what came of it besides */
  changed?: string
  note?: string
}
const NOTHING: SouthernOutingState = { q: 0 as QuarterStamp, used: 0, seen: {} }
holds({ nmMifu: record<SouthernOutingState>(NOTHING, { seen: register(mark), now: text, changed: text, note: text, used: number }) })

/** A new quarter brings new trips. */
export function outing(): SouthernOutingState {
  S.nmMifu ??= { ...NOTHING, seen: {} }
  if (S.nmMifu.q !== stampNow()) Object.assign(S.nmMifu, { q: stampNow(), used: 0 })
  return S.nmMifu
}
export const tripsLeft = (): number => Math.max(0, TRIPS - outing().used)

/** The scene that he was in is not known any more: the trip never was. */
export function giveBack(id: string): undefined {
  const { nmMifu } = S
  if (nmMifu?.now !== id) return
  delete nmMifu.now
  nmMifu.used = Math.max(0, nmMifu.used - 1)
  change({ energy: 1 })
}

declare module '../../core/state' {
  interface GameState {
    nmMifu?: SouthernOutingState
  }
}
