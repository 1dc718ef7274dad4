import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'

/** What empty vaults, a content people, a burning province and greedy officials make of the throne. */
export function driftAuthority(report: Report): void {
  const before = S.authority
  if (S.treasury < 0) loss(S, 'authority', 2)
  if (S.people > 60) gain(S, 'authority', 1)
  if (S.shaanxi >= 2) loss(S, 'authority', 1)
  if (avgGraft() > 55) loss(S, 'authority', 1)
  if (before >= 25 && S.authority < 25) report.line('权威坠地，政令不出皇城——六科给事中已敢封还诏书！', 'warning')
}
