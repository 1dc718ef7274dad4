import { guard } from '../../core/guard'
import { gain, S } from '../../core/state'
import { houseOf } from '../../military/nobles/house'
import { livingOfficial } from '../register/out-of-office'
import { creditMerit } from './merit'

// What a war is worth, and how its commander shares it with his deputies.

interface Target {
  id: string
}
interface Worth {
  stage: number
  final: number
  mult: number
}
const GREAT: Worth = { stage: 6, final: 15, mult: 1.5 }
const MIDDLE: Worth = { stage: 4, final: 10, mult: 1.2 }
const SMALL: Worth = { stage: 2, final: 8, mult: 0.9 }
const WARS = new Map([
  ...['liao', 'jianzhou', 'beifa', 'korea'].map((id) => [id, GREAT] as const),
  ...['nihon', 'chahar', 'khalkhaw', 'mobei'].map((id) => [id, MIDDLE] as const),
])
const worthOf = ({ id }: Target): Worth => WARS.get(id) ?? SMALL

export const warMeritStageN = (target: Target): number => worthOf(target).stage
export const warMeritFinalN = (target: Target): number => worthOf(target).final
export const warMeritMult = (target: Target): number => worthOf(target).mult

interface Expedition {
  tid: string
  /** its commander is an official, not a noble: who, and the officials and noble houses under him */
  official?: boolean | 1
  genId?: string
  fuIds?: string[]
  fuNbIds?: string[]
  /** what it has earned so far; it has been beaten since its last victory */
  _meritSum?: number
  _defeated?: boolean | 1
}
const shareOf = (place: number): number => (place < 2 ? 0.18 : 0.07)

/** A stage won, a surrender or the final victory. */
export function _meritGen(points: number, why: string): void {
  const expedition: Expedition | null | undefined = S.expedition
  if (!expedition?.official) return
  delete expedition._defeated
  expedition._meritSum = (expedition._meritSum ?? 0) + points
  const deputies = (expedition.fuIds ?? []).flatMap((id) => livingOfficial(id) ?? [])
  const shared = deputies.reduce((sum, _, place) => sum + shareOf(place), 0)
  const part = (share: number): number => Math.max(1, Math.round(points * share))
  creditMerit(livingOfficial(expedition.genId), part(1 - shared), why)
  deputies.forEach((deputy, place) => {
    creditMerit(deputy, part(shareOf(place)), why)
  })
  guard('fuNbMerit', () => expedition.fuNbIds?.forEach(rewardHouse))
}
function rewardHouse(id: string): void {
  const house = houseOf(id)
  if (!house) return
  gain(house, 'loy', 3)
  gain(house, 'mil', 1, 90)
  gain(S, 'xungui', 1)
  S.log.push(`${house.house}${house.name}随征叙功——赐金币劳之`)
}
