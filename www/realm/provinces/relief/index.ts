// Silver and grain for the people of a province.
import { offer } from '../../../core/ops'
import { doFumin, doFuminAll, fuminAllDo, showFumin } from './soothing'
import { doRelief, escortRelief, sendEnvoy, showRelief, sizeRelief } from './window'

const operations = {
  showFumin,
  doFumin,
  doFuminAll,
  fuminAllDo,
  showRelief,
  escortRelief,
  sendEnvoy,
  sizeRelief,
  doRelief,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
