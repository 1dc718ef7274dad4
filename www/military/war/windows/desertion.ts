import { change } from '../../../core/effects'
import { tellAfterwards } from '../../../core/shell/in-turn'
import { loss, S } from '../../../core/state'
import { lose } from '../../register/doors'
import { hundredths } from '../../register/strength'
import { headcount } from './ledger'

/** Nobody has cared for the beaten: in every camp some run. */
export function warDesert(): void {
  change({ army: -2 })
  let gone = 0
  for (const unit of S.forces.ming) {
    if (unit.men <= 0.3) continue
    gone += lose(unit, unit.men * 0.02)
    loss(unit, 'morale', 5, 8)
  }
  if (!gone) return
  S.log.push(`败军未抚，逃卒渐多 -${hundredths(gone)}万`)
  tellAfterwards(`败而不抚，军中怨嗟——逃卒渐多（${headcount(gone)}），诸营士气再挫。`, 3800)
}
