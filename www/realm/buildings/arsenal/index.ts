import { offer } from '../../../core/ops'
import { dubanAct, dubanDo, dubanPick, dubanTick } from './commission'
import { _coachTick } from './instructors'
import { buildShipQuota, dingeAct, dingeSet } from './quota'
import { arsenalBuy, arsenalHireCoach, arsenalReforge, showArsenal } from './screen'
import { _shipPower, armsInit } from './stock'

// The realm's store of arms and its fleet: what is bought, recast, taught and built for them.

const operations = {
  armsInit,
  _shipPower,
  showArsenal,
  arsenalBuy,
  arsenalReforge,
  arsenalHireCoach,
  dubanAct,
  dubanPick,
  dubanDo,
  dubanTick,
  dingeAct,
  dingeSet,
  buildShipQuota,
  _coachTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
