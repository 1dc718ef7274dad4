import { chance } from '../../core/random'
import { governedRecord, provLost } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'

/** Troops that keep a new land quiet are fed from the capital. */
export function feedStationedTroops(report: Report): void {
  let paid = 0
  for (const [name, land] of Object.entries(S.dominions)) {
    if (!land._zhenfu || provLost(name)) continue
    if (S.treasury - paid >= 1) {
      paid++
      loss(governedRecord(name, land) ?? land, 'unrest', 2, 5)
    } else if (chance(0.4)) report.line(`${name}镇抚之兵饷道不继——太仓空，驻军有饥色。`, 'warning', [name])
  }
  sundry(report, '新附镇抚兵饷', { treasury: -paid })
}
