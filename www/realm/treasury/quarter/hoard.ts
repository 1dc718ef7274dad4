import { random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, S } from '../../../core/state'
import { mostGraft } from '../../../officials/register/hearts'
import { isFree } from '../../../officials/register/out-of-office'

// What eats silver that nobody spends.

const LONG_REIGN = 20

const reigned = (): number => S.year - (southernScenario() ? 1645 : (S.eraY0 ?? 1627))
/** The longer he reigns, the more mouths there are at court. */
export const moreMouths = (): number => Math.max(0, Math.min(64, Math.floor((reigned() - LONG_REIGN) / 4) * 3))
export function growCourtCosts(report: Report): void {
  const paid = fmtN(Math.min(S.treasury, moreMouths()))
  if (paid <= 0) return
  S.treasury = fmtN(S.treasury - paid)
  report.line(`宫府度支日繁（御极${reigned()}年，百官增俸、宗藩溢禄、宫监日众）：太仓 −${paid} 万。`, 'finance')
}

const TOO_MUCH = 8000

export function watchFullTreasury(report: Report): void {
  if (S.treasury <= TOO_MUCH) return
  const gone = Math.min(400, Math.round(S.treasury * (0.01 + 0.02 * random())))
  S.treasury = fmtN(S.treasury - gone)
  report.line(
    `户部盘库：太仓积银过巨，守藏不谨，或霉烂或被盗，折耗 ${gone} 万两。藏银于库不如藏富于民——可兴大工、增军备、厚赈恤以疏之。`,
    'shortfall',
  )
  if (S.intel < 30) for (const official of S.officials.filter(isFree)) gain(official, 'graft', 1, mostGraft(official))
}
