import { offer } from '../../../core/ops'
import './own-actions'
import { unfoldArmy } from './card'
import { _logErr, mendRoster, rosterActions, rosterSection, showForces } from './page'

const operations = { showForces, _logErr, unfoldArmy, rosterSection, rosterActions, mendRoster }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
