import { ops } from '../core/ops'
import { S } from '../core/state'

/** Hardly a court in exile can pay for itself: how many quarters it can go on as it does now. */
export function nmQuartersLeft(): number {
  const lack = ops._seasonPay().pay - ops._calcSeasonIncome().income
  return lack > 0 ? Math.floor(S.treasury / lack) : Infinity
}
