import { offer } from '../../core/ops'
import { forAll } from '../armies/roster/action'
import { resolveMarchQueue } from './arriving'
import { doMarch, marchPlanRefresh, marchTo, marchWhole, showMarchDest, sizeMarch } from './destination'
import { DOM_COAST, DOM_GATE, MONGOL_LANDS } from './gates'
import { _huishiPlan, answerCall, doHuishi, gatherAt, huishiRefresh, huishiStep2, showHuishi, whyNoHuishi } from './gathering'
import { _isCoastLand, _isMingLand, _marchCost, _marchDestList, _marchPathUnrest, _neighbors, _provDist } from './roads'
import { showTroopMove } from './troop-move'

// Armies march from one land to another: alone, whole, or several at the emperor's call.

const operations = {
  // the roads
  DOM_GATE,
  DOM_COAST,
  MONGOL_LANDS,
  _isMingLand,
  _marchDestList,
  _neighbors,
  _provDist,
  _isCoastLand,
  _marchPathUnrest,
  _marchCost,
  // one march
  showTroopMove,
  showMarchDest,
  marchTo,
  marchWhole,
  sizeMarch,
  marchPlanRefresh,
  doMarch,
  // several
  gatherAt,
  huishiStep2,
  answerCall,
  huishiRefresh,
  _huishiPlan,
  doHuishi,
  resolveMarchQueue,
}
offer(operations)
forAll({ showHuishi: () => ({ name: '传诏会师', hint: '一键多路，刻期并发', whyNot: whyNoHuishi(), act: showHuishi }) })

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
