// Silver and grain for the people of a province.
import { offer } from '../../../core/ops'
import { _localGraft } from './local-graft'
import { _reliefLeakRate } from './plan'
import { _ensureProv } from './record'
import { doFumin, doFuminAll, fuminAllDo, showFumin } from './soothing'
import { doRelief, escortRelief, reliefPlanRefresh, sendEnvoy, showRelief, sizeRelief } from './window'

const operations = {
  _ensureProv,
  _localGraft,
  showFumin,
  doFumin,
  doFuminAll,
  fuminAllDo,
  showRelief,
  escortRelief,
  sendEnvoy,
  sizeRelief,
  reliefPlanRefresh,
  _reliefLeakRate,
  doRelief,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
