import { type GameState, S } from '../../../core/state'
import { isTimely, type Timely } from '../../../officials/personae/timely'
import { isBehind } from '../../../realm/map/spoken-of'

/** A row whose gate fails is closed. */
export function passes(row: Timely & { if?: (s: GameState) => boolean }): boolean {
  try {
    return isTimely(row) && (!row.if || row.if(S)) && !isBehind(row)
  } catch {
    return false
  }
}
