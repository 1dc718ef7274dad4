import { type GameState, S } from '../../../core/state'
import { isBehind } from '../../../realm/map/spoken-of'

/** A row whose gate fails is closed. */
export function passes(row: { if?: (s: GameState) => boolean }): boolean {
  try {
    return (!row.if || row.if(S)) && !isBehind(row)
  } catch {
    return false
  }
}
