import type { Report } from '../../../core/report'
import { finishOrders } from './finished'
import { workForProvinces } from './lands'
import { industry } from './output'

/** A quarter of building, and of what stands. */
export function settleBuildings(report: Report): void {
  finishOrders(report)
  workForProvinces(report)
  const made = industry()
  if (made.length) report.line(`百工兴业：${made.join('；')}。`)
}
