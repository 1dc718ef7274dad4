import type { Report } from '../../../../core/report'
import { S } from '../../../../core/state'
import { dutchQuarter } from './dutch'
import { greatRaid, raid } from './raids'
import { drift } from './threat'

/** A quarter on the coast: pirates, and the Dutch. */
export function haifenTick(report: Report): void {
  if (S.dead) return
  drift()
  raid(report)
  greatRaid()
  dutchQuarter(report)
}
