import type { Report } from '../../../../core/report'
import { annexLand } from './annexation'
import { stirChiefs } from './chiefs'
import { feelCrafts, meanUnrest, rustArms } from './crafts'
import { pushKin } from './kin'
import { forgetMarks } from './old-marks'

/** What the powers below the court do by themselves in a quarter. */
export function settleLocal(report: Report): void {
  forgetMarks()
  stirChiefs(report)
  annexLand(report)
  pushKin(report)
  const unrest = meanUnrest()
  feelCrafts(unrest, report)
  rustArms(unrest)
}
