import { inSouth } from '../../../../core/reign/south'
import { S } from '../../../../core/state'

/** The great invasion stands in the winter of 1628, unless the Later Jin is beaten by then. Asked in autumn, whether it is next. */
export function invasionComes(quarter: 3 | 4): boolean {
  const { jisi, liaoRetaken, jianzhouFallen } = S.flags
  return S.year === 1628 && S.quarter === quarter && !inSouth() && !jisi && !liaoRetaken && !jianzhouFallen
}
