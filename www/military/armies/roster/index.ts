import { offer } from '../../../core/ops'
import './own-actions'
import { unfoldArmy } from './card'
import { mendRoster, rosterActions, rosterSection, showForces } from './page'
import { forceGarDetail } from './unit-card'

const operations = { showForces, unfoldArmy, forceGarDetail, rosterSection, rosterActions, mendRoster }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
