import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { finishOrders } from './finished'
import { workForProvinces } from './lands'
import { industry } from './output'

/** A quarter of building, and of what stands. */
export function settleBuildings(report: Report): void {
  finishOrders(report)
  const { grain } = S
  workForProvinces(report)
  const grown = fmtN(S.grain - grain)
  const made = [grown > 0 && `各地屯田、粮仓添粮 ${grown} 万石`, ...industry()].filter(Boolean)
  if (made.length) report.line(`百工兴业：${made.join('；')}。`)
}
