import { fmtN } from '../../../core/reign/figures'
import { _calcSeasonIncome } from '../../treasury/revenue'
import { provinceYields, silverOf } from '../../treasury/yield'

/** What the province brings this quarter, as the ministry's register has it. */
export function taxesThisQuarter(name: string): number {
  const yields = provinceYields()
  const own = yields.get(name)?.silver ?? 0
  return own && fmtN((own / silverOf(yields)) * _calcSeasonIncome().raised)
}
