import { S } from '../../../core/state'

/** The only place that moves the calendar of a reign. */
export function nextQuarter(): void {
  S.quarter++
  if (S.quarter > 4) {
    S.quarter = 1
    S.year++
    S.age++
  }
  S.courtDone = false
  delete S.courtSnap
}
