import { offer } from '../../../core/ops'
import { pOf } from './odds'
import { WAR_STRATS } from './plan'
import { warAttack, warFuPick, warLead, warMen, warPick, warPickAll, warWay } from './window'

const operations = { WAR_STRATS, pOf, warAttack, warPickAll, warFuPick, warLead, warWay, warPick, warMen }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
