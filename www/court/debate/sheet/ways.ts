import { stampNow } from '../../../core/calendar'
import { html, type Markup } from '../../../core/markup'
import { S } from '../../../core/state'
import { unsettled } from '../topics'

// Three ways to settle a topic, each of which makes somebody stronger, and how often he has taken them.

/** The topics are those of this quarter's court, not of an earlier one that nobody has followed yet. */
export const isThisQuarters = (): boolean => S.flags._ccSessQ === stampNow()

/** 7 件：亲裁 3 · 票拟 3 · 代批 1 */
export function settledSoFar(): string {
  const settled = (S.flags._ccIssues ?? []).filter(({ done }) => done)
  const drafted = settled.filter(({ _piaoyi }) => _piaoyi).length
  const byProxy = settled.filter(({ _sili }) => _sili).length
  return settled.length ? `${settled.length} 件：亲裁 ${settled.length - drafted - byProxy} · 票拟 ${drafted} · 代批 ${byProxy}` : ''
}
export function tally(): Markup | false {
  const settled = settledSoFar()
  const left = unsettled().length
  return !!settled && html`<br>${isThisQuarters() ? '本季' : '上次常朝'}已毕 ${settled} · 余 ${left} 件`
}

export const WAYS = html`亲裁养<b>皇威</b> · 票拟养<b>内阁</b> · 代批养<b>宦官</b>`
export const _ccPathBar = (): Markup => html`${WAYS}——余题可赴【内阁票拟】一页办结${tally()}`
