import './beginning.css'
import { offer } from '../../core/ops'
import { nmConfirmStart } from './choice'
import { NM_FOREIGN_INFO } from './lands'
import { NM_QING_GENS } from './qing-generals'
import { _knowSouthernCourt, _repairSouthernConsorts, _repairSouthernOwners, _repairSouthernServants, _seatSouthernCourt } from './repairs'
import { nmIntroNext } from './scroll'
import { nmAnew, nmEnter, nmGo, nmGoOn } from './start'

// The road into the scenario: what came before, which court, and the first quarter.

const operations = {
  NM_QING_GENS,
  NM_FOREIGN_INFO,
  nmEnter,
  nmAnew,
  nmGoOn,
  nmIntroNext,
  nmConfirmStart,
  nmGo,
  _knowSouthernCourt,
  _repairSouthernOwners,
  _repairSouthernConsorts,
  _repairSouthernServants,
  _seatSouthernCourt,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
