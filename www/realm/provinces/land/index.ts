// Land: disasters, the ruin that wars leave, the people's number, and what drifts by itself.
import { offer } from '../../../core/ops'
import { strikeDisaster } from './disaster'
import { strikeDisasterYear } from './disaster-year'
import { feelExtremes, guideToFrontier } from './extremes'
import { comfortPeople, driftGraft, restoreAuthority, rewardEsteem } from './hearts'
import { passProvinces, tellRuin } from './pass'
import { tellCensus } from './population'
import { echoRelief, starveShaanxi } from './relief'
import { countRelief, endDisaster } from './relieved'
import './videos'

const operations = {
  rewardEsteem,
  strikeDisasterYear,
  strikeDisaster,
  endDisaster,
  countRelief,
  comfortPeople,
  starveShaanxi,
  echoRelief,
  passProvinces,
  tellRuin,
  driftGraft,
  restoreAuthority,
  tellCensus,
  feelExtremes,
  guideToFrontier,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
