import type { Effect } from '../../../../core/effects'
import type { Told } from '../../../../core/report'
import type { GameState } from '../../../../core/state'
import type { Timely } from '../../../../officials/personae/timely'

/** What happens unasked. Its text is its name in the run's lists of what has been told: whoever rewords it makes it new. */
export interface NewsRow extends Timely {
  t: string
  effect: Effect
  tells?: Told
  if?: (s: GameState) => boolean
}

/** only while the court rules from the north: later the enemy holds the towns that these rows name */
export const northern = (s: GameState): boolean => !s.nmMode && !s.nanming
/** Nobody boasts of foreign silver while none comes. */
export const silverComes = (s: GameState): boolean => !s.flags.pres?.baiyin
