import { S } from '../../core/state'
import { joinMen, lostSince } from './expedition'

// What a watched video does for a beaten army.

export const lostInField = (): number => (S.expedition ? lostSince(S.expedition) : 0)

/** Stragglers come back, and break through to their commander. */
export function rejoinExpedition(men: number): void {
  const army = S.expedition
  if (!army) return
  joinMen(army, men)
  army.saved = 1
  if (!army.round?.surrounded) return
  delete army.round.surrounded
  army.round.told?.push(`乱军之中，残卒死死护主——${army.genName}夺围得脱，幸免于难。`)
}
