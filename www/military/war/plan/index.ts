import { offer } from '../../../core/ops'
import { pOf, pTxt } from './odds'
import { WAR_STRATS } from './plan'
import { warAttack, warFuPick, warLead, warMen, warPick, warPickAll, warPlanRefresh, warWay } from './window'

const operations = { WAR_STRATS, pOf, pTxt, warAttack, warPlanRefresh, warPickAll, warFuPick, warLead, warWay, warPick, warMen }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
