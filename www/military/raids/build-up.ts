import { chance } from '../../core/random'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { strengthen } from '../register/enemy'
import { jinStands } from './later-jin'

const FROM = 1634

/** While Liaodong is his, he has more men every year. */
export function warQingRamp(report: Report): void {
  if (!jinStands() || inSouth() || S.year < FROM) return
  strengthen(S.forces.qing, 0.1, 14 + 0.8 * (S.year - FROM))
  if (S.year >= 1638 && chance(0.35)) gain(S, 'enemyRate', 0.01, 1.2)
  if (S.flags._rampNoted) return
  S.flags._rampNoted = 1
  report.line('边报：建州生聚日繁，八旗丁壮岁增，漠南诸部多为所役——彼蓄锐既久，南向之谋益亟。我若苟安，敌必坐大。', 'warning')
}

declare module '../../core/state' {
  interface Flags {
    /** the warning has been given */
    _rampNoted: 1
  }
}
