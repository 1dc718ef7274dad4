import { pick } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { provHeld } from '../../../../core/reign/lands'
import { _provPop } from '../../../../core/reign/population'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'

// Order feeds the crafts, and unrest ruins them. Whoever has no work any more takes to the road.

const ours = (): string[] => Object.keys(S.provinces).filter(provHeld)

export function meanUnrest(): number {
  const names = ours()
  return names.length ? names.reduce((sum, name) => sum + S.provinces[name]!.unrest, 0) / names.length : 30
}

export function feelCrafts(unrest: number, report: Report): void {
  if (unrest > 60) loss(S, 'baigong', 2)
  else if (S.people > 60) gain(S, 'baigong', 1)
  if (S.baigong >= 30) return
  const names = ours()
  if (names.length) leave(pick(names))
  const crafts = Math.round(S.baigong)
  report.line(`百工废弛，器用不赡——流民渐众，所在啸聚（百工 ${crafts}）。宜苏民困、平动乱，使百工复业。`, 'warning')
  if (S.baigong >= 15) return
  gain(S, 'shaanxi', 0.2, 4)
  S.shaanxi = fmtN(S.shaanxi)
  report.line('百工俱废，流民无所衣食，相率入山为盗（陕乱+0.2）！', 'warning suffers')
}
function leave(name: string): void {
  const province = _provPop(name)!
  if (province.popN) province.popN = fmtN(province.popN * 0.998)
  gain(province, 'unrest', 1, 95)
}

export const rustArms = (unrest: number): void => loss(S, 'armsQ', unrest > 50 ? 2 : 1, 10)
