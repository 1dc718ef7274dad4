import type { Effect } from '../../../../core/effects'
import type { GameState } from '../../../../core/state'

/** What happens unasked. Its text is its name in the run's lists of what has been told: whoever rewords it makes it new. */
export interface NewsRow {
  t: string
  effect: Effect
  if?: (s: GameState) => boolean
}

/** not in the scenario that begins in the south */
export const northern = (s: GameState): boolean => !s.nmMode
