import { fmtN } from '../../../core/reign/figures'
import { own } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { byShare } from '../../register/doors'
import { _ghostOf } from '../../register/quality'
import { hundredths } from '../../register/strength'
import { PUNISH_WARS } from '../targets'
import type { PunitiveWar } from '../targets/punitive'
import { type CampaignPlan, pickedIn, WATCH } from './plan'

// Who will be there: fewer than the books say, and fewer still after a hard way.

export interface Muster {
  units: readonly ArmyUnit[]
  /** all in ten thousands: the plan's men, or as many as the chosen units can send */
  book: number
  /** paid, and never seen */
  ghosts: number
  /** the way there kills them */
  perished: number
  /** who stands before the enemy */
  men: number
}

export function musterOf(plan: CampaignPlan): Muster {
  const units = pickedIn(plan)
  const book = Math.min(plan.men, mostOf(units))
  const absent = byShare(units, book, ({ men }) => men - WATCH).reduce((sum, [unit, men]) => sum + men * _ghostOf(unit), 0)
  const ghosts = absent > book * 0.04 ? hundredths(absent) : 0 // nobody counts every last man
  const perished = fmtN((book - ghosts) * (punitiveWar(plan.tid)?.terr ?? 0))
  return { units, book, ghosts, perished, men: hundredths(book - ghosts - perished) }
}
/** in whole thousands */
export const mostOf = (units: readonly ArmyUnit[]): number => Math.floor(units.reduce((sum, { men }) => sum + men - WATCH, 0) * 10 + 1e-6) / 10

export const punitiveWar = (target: string): PunitiveWar | undefined => own(PUNISH_WARS, /^punish_(.+)/.exec(target)?.[1] ?? '')
