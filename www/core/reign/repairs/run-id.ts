import { S } from '../../state'
import { hashOf } from '../age'

/** An old save without an identity gets one made of what it tells: the same however often it is loaded, and in every
 * later version, because rewards are paid once for each. */
export function _ensureRunId(): void {
  if (S.runId) return
  const people = S.officials.map(({ id, name, ability }) => [id, name, ability])
  const told = JSON.stringify([S.year, S.quarter, S.diff, S.log, people])
  S.runId = `leg-${hashOf(told).toString(36)}-${S.year}${S.quarter}`
}
