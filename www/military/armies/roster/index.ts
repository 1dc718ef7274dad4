import { offer } from '../../../core/ops'
import './own-actions'
import { unfoldArmy } from './card'
import { _logErr, mendRoster, rosterActions, rosterSection, showForces } from './page'
import { forceGarDetail } from './unit-card'

const operations = { showForces, _logErr, unfoldArmy, forceGarDetail, rosterSection, rosterActions, mendRoster }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
