import { type QuarterStamp, stampNow } from '../../core/calendar'
import type { Change, Effect } from '../../core/effects'
import { S } from '../../core/state'
import type { CourtMemorial } from './row'

// What a way of dealing with a memorial changes by itself, beside the answer that it carries out.

/** approved as drafted, decided with his own brush, by word of mouth, through a eunuch's hand */
export type Way = 'approve' | 'own' | 'kouyu' | 'daipi'

/** Oral decrees are forgiven twice in a quarter. */
export const decreesNow = (): number => (S.flags._kouyuQ === stampNow() ? (S.flags._kouyuN ?? 0) : 0)
export const courtIsTired = (): boolean => decreesNow() >= 2

/** The cabinet takes it kindly that its draft is followed, less so when nobody else is heard. */
export function besides(way: Way): Change {
  if (way === 'approve') return { wenguan: 2 }
  if (way === 'daipi') return { energy: 3, eunuch: 1, wenguan: 1 }
  if (way === 'kouyu') return { authority: 2, wenguan: -2, ...(courtIsTired() && { partyHeat: 2, intel: -1 }) }
  return {}
}
export const heldBack = ({ urgent }: CourtMemorial): Change => ({ authority: -1, wenguan: -2, ...(urgent && { people: -2 }) })

/** One figure for each meter, whatever moves it. */
export function together(...effects: readonly (Effect | Change)[]): Effect {
  const sum: Record<string, number> = {}
  for (const effect of effects) for (const [key, by] of Object.entries(effect)) sum[key] = (sum[key] ?? 0) + Number(by)
  return sum
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which oral decrees were counted, and their number */
    _kouyuQ: QuarterStamp
    _kouyuN: number
  }
}
