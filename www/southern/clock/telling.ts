import type { Report, Says } from '../../core/report'
import { gain, loss, S } from '../../core/state'

/** A line of the report with a head of its own. `about` names the places and people that it speaks of. */
export function headline(report: Report, head: string, text: string, about: readonly string[] = [], says?: Says): void {
  report.line(`<b>【${head}】</b>${text}`, says, [...about])
}

/** Who is the rightful court, in the eyes of the realm. */
export function legitimacy(by: number): void {
  S.zhengtong ??= 50
  if (by > 0) gain(S, 'zhengtong', by)
  else loss(S, 'zhengtong', by)
}
