import { ops } from '../../core/ops'
import type { Answer } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import type { ArmyUnit } from '../register/army'
import { onRoad } from '../register/strength'

/** Men as they can be ordered: what is more than a tenth stays. */
export const tenths = (men: number): number => Math.floor(men * 10 + 1e-6) / 10
/** What something costs: a begun ten thousand counts, and it is never free. */
export const up = (cost: number): number => Math.max(1, Math.ceil(Math.round(cost * 1000) / 1000))

export const notNow = (t = '作罢'): Answer => ({ t, closing: true, also: () => ops.showForces() })
export const whileOnRoad = (unit: ArmyUnit): string | false => onRoad(unit) && `${unit.name}尚在途中——到防之后再议。`
export const stationOf = ({ prov }: ArmyUnit, otherwise = '在京'): string => prov || otherwise
/** Its province has military farms, which bear a part of the costs. */
export const hasFarms = ({ prov }: ArmyUnit): boolean => (own(S.provinces, prov ?? '')?.bld?.tuntian ?? 0) > 0
