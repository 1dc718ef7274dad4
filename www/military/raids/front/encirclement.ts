import { ops } from '../../../core/ops'
import { own, S } from '../../../core/state'
import { FU_META } from '../../../realm/map/prefectures'

/** The more of an enemy's land is held already, the better the odds of the war for it. */
export function _warzoneEncircleBonus(target: string): number {
  const parents = own(ops.WAR_STAGE_FU, target)?.xiParents ?? []
  const land = Object.keys(FU_META).filter((prefecture) => parents.includes(FU_META[prefecture]!.parent))
  if (!land.length) return 0
  const held = land.filter((prefecture) => S.fuOwn[prefecture] === 'ming').length
  return Math.round(Math.min(0.08, (0.12 * held) / land.length) * 1000) / 1000
}
