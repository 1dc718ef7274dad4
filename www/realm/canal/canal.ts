import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { holds } from '../../core/saves/check'
import { record, text, whole } from '../../core/saves/shapes'
import { defaults, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { placeHeld } from '../map/held'

// The Grand Canal, and how much of the southern grain it lets through.

export interface CanalState {
  /** 0 to 100 */
  silt: number
  /** what the boatmen think of the throne, 0 to 100 */
  gang: number
  /** its governor */
  gov: string | null
  /** quarters for which the new boats still serve */
  shipQ: number
  /** who governed it at the last settlement */
  last?: string
}
const START: CanalState = { silt: 25, gang: 50, gov: null, shipQ: 0 }

export function _cy(): CanalState {
  S.caoyun ??= {}
  return Object.assign(S.caoyun, { ...START, ...S.caoyun })
}
export const _cyGov = (): OfficialRecord | null => freeOfficial(_cy().gov) ?? null

/** Its office, its yards and its boatmen are in Huai'an. */
export const whyNoCanal = (): string => (placeHeld('淮安府') ? '' : '淮安陷于敌手，漕务无从施为——先复其地。')

export type Silting = 0 | 1 | 2
export const SILTING = ['通畅', '浅涩', '淤塞'] as const
export function canalLv(): Silting {
  const { silt } = _cy()
  if (silt >= 70) return 2
  return silt >= 40 ? 1 : 0
}

const PASSES = [1, 0.92, 0.78] as const
const ABLE = 70
export const isAble = (governor: OfficialRecord | null): boolean => (governor?.ability ?? 50) >= ABLE && !!governor

/** The share of the grain that arrives. */
export function canalGrainK(): number {
  const silting = canalLv()
  const governor = _cyGov()
  let share: number = PASSES[silting]
  if (isAble(governor)) share = Math.min(1, share + 0.03)
  if (governor) share *= 1 - Math.max(0, (governor.graft ?? 20) - 50) * 0.002
  else if (silting) share *= 0.96
  if (silting && _cy().shipQ > 0) share = Math.min(1, share + 0.05)
  if (S.flags._caoHalfQ === _q4Now()) share *= 0.5
  return Math.round(share * 1000) / 1000
}

defaults(() => ({ caoyun: { ...START } }))
holds({ caoyun: record<CanalState>({ silt: START.silt, gang: START.gang }, { gov: text, shipQ: whole(0, 8), last: text }) })

declare module '../../core/state' {
  interface GameState {
    caoyun?: Partial<CanalState>
  }
  interface Flags {
    /** the quarter in which half of the grain stays away */
    _caoHalfQ: QuarterNumber
  }
}
