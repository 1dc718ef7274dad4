import { offer } from '../../core/ops'
import { worksTick } from './after-effects'
import { advanceWorks, workAdvance, workRush } from './building'
import { lingBuild, lingPause, lingResume, lingTick } from './mausoleum'
import { workAlive } from './progress'
import { showWorks } from './screen'
import { GRAND_WORKS, WONDER_NAME, WONDER_PROV } from './table'
import { workRefurbish, workRepair, workTogglePay } from './upkeep'

// The grand works and wonders of the ministry of works, and the emperor's mausoleum.

const operations = {
  GRAND_WORKS,
  WONDER_PROV,
  WONDER_NAME,
  workAlive,
  showWorks,
  workAdvance,
  workRush,
  workRefurbish,
  workTogglePay,
  workRepair,
  lingBuild,
  lingPause,
  lingResume,
  // the quarter
  advanceWorks,
  worksTick,
  lingTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
