import { offer } from '../../core/ops'
import { forAll } from '../armies/roster/action'
import { resolveMarchQueue } from './arriving'
import { doMarch, marchTo, marchWhole, showMarchDest, sizeMarch } from './destination'
import { DOM_COAST, DOM_GATE, MONGOL_LANDS } from './gates'
import { _huishiPlan, answerCall, doHuishi, gatherAt, showHuishi, whyNoHuishi } from './gathering'
import { _isCoastLand, _marchCost, _marchDestList, _provDist } from './roads'
import { showTroopMove } from './troop-move'

// Armies march from one land to another: alone, whole, or several at the emperor's call.

const operations = {
  // the roads
  DOM_GATE,
  DOM_COAST,
  MONGOL_LANDS,
  _marchDestList,
  _provDist,
  _isCoastLand,
  _marchCost,
  // one march
  showTroopMove,
  showMarchDest,
  marchTo,
  marchWhole,
  sizeMarch,
  doMarch,
  // several
  gatherAt,
  answerCall,
  _huishiPlan,
  doHuishi,
  resolveMarchQueue,
}
offer(operations)
forAll({ showHuishi: () => ({ name: '传诏会师', hint: '诸路同发，刻期会合', whyNot: whyNoHuishi(), act: showHuishi }) })

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
