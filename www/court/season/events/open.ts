import { type GameState, S } from '../../../core/state'

/** A row whose gate fails is closed. */
export function passes(row: { if?: (s: GameState) => boolean }): boolean {
  try {
    return !row.if || row.if(S)
  } catch {
    return false
  }
}
