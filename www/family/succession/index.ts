// The throne passes on, and the temple keeps whoever has sat on it.
import { offer } from '../../core/ops'
import { canSuccessionContinue, successionContinue } from './hand-over'
import { _posthumousForLineage, _repairLineageHonors } from './honours'
import { showZongmiao } from './lineage'
import { bornIn, fatherReturns, hisPark } from './retired'
import './temple-screen'

const operations = {
  ...{ fatherReturns, hisPark, bornIn },
  canSuccessionContinue,
  successionContinue,
  _posthumousForLineage,
  _repairLineageHonors,
  showZongmiao,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
