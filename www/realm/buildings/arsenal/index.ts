import { offer } from '../../../core/ops'
import { dubanAct, dubanPick, dubanTick } from './commission'
import { _coachTick } from './instructors'
import { buildShipQuota, dingeAct, dingeSet, shipDue } from './quota'
import { arsenalBuy, arsenalHireCoach, arsenalReforge, showArsenal } from './screen'
import { forgeWaits } from './stock'

// The realm's store of arms and its fleet: what is bought, recast, taught and built for them.

const operations = {
  showArsenal,
  arsenalBuy,
  arsenalReforge,
  arsenalHireCoach,
  dubanAct,
  dubanPick,
  dubanTick,
  dingeAct,
  dingeSet,
  buildShipQuota,
  shipDue,
  _coachTick,
  forgeWaits,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
