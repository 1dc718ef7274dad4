import { fmtN } from '../../../core/reign/figures'
import { S } from '../../../core/state'
import { _calcSeasonIncome } from '../../treasury/revenue'
import { provinceYield } from '../../treasury/yield'

/** What the province brings this quarter, as the ministry's register has it. */
export function taxesThisQuarter(name: string): number {
  const own = provinceYield(name)?.silver ?? 0
  if (!own) return 0
  const all = Object.keys(S.provinces).reduce((sum, province) => sum + (provinceYield(province)?.silver ?? 0), 0)
  return fmtN((own / all) * _calcSeasonIncome().raised)
}
