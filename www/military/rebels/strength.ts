import { shuffle } from '../../core/random'
import { gain, own, S } from '../../core/state'
import { avgGraft } from '../../officials/offices/at-court'
import { isFree } from '../../officials/register/out-of-office'
import { _localGraft } from '../../realm/provinces/relief/local-graft'
import { _sanbianVicBonus } from '../frontier/bonuses'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { onRoad } from '../register/strength'
import type { Mode } from './modes'
import { menOf } from './odds'
import { troopsFor } from './troops'

// How much of what is sent against rebels reaches them.

export interface Prospects {
  /** the share of the pay that stays with the officers */
  leak: number
  /** what is left of the blow; it may exceed 1 */
  effect: number
  /** how much of the band it reaches, at most 1 */
  reach: number
  /** what has weakened or helped it, for the player */
  notes: string
}

export function prospects(province: string, mode: Mode): Prospects {
  const leak = Math.min(0.55, _localGraft(province).army / 160 + avgGraft() / 400)
  let effect = 1 - leak
  let notes = ''
  const stationed = S.forces.ming.filter(({ prov, men }) => prov === province && men > 0)
  const spirit = mode !== 'fu' && spiritOf(mode === 'bian' ? troopsFor(province).units : stationed)
  if (spirit && spirit.factor < 0.99) {
    effect *= spirit.factor
    notes += `军中补给 ${spirit.supply}、士气 ${spirit.morale}——${spirit.supply < 70 ? '半饷之兵' : '士气不振之兵'}不肯用命，进剿效力大打折扣。`
  }
  const viceroy = province === '陕西' ? _sanbianVicBonus() : 0
  if (viceroy > 0) {
    effect += viceroy
    notes += '三边总督节制诸镇、居中擘画——进剿得力。'
  }
  const guns = unitOf('xinjun')
  if (mode !== 'wei' && guns && guns.men >= 1 && !onRoad(guns)) {
    effect += 0.08
    notes += '新建陆军车营赴援——火器破寨，流寇辟易。'
  }
  const reach = reachOf(province, mode)
  if (mode === 'bian' && reach < 0.7) notes += '兵少贼众，只击得一隅——余贼未动。'
  return { leak, effect: Math.round(effect * 1000) / 1000, reach, notes }
}

/** Soldiers beat no more than their like in number, and nobody takes a pardon from whoever cannot punish him. Constables only chase
 * thieves. */
export function reachOf(province: string, mode: Mode): number {
  const band = own(S.forces.rebels, province)?.men ?? 0
  if (mode === 'wei' || !band) return 1
  return Math.min(1, menOf(troopsFor(province).units) / band)
}

/** Men who are neither fed nor paid do not fight for it. */
function spiritOf(units: readonly ArmyUnit[]): { supply: number; morale: number; factor: number } | false {
  const men = units.reduce((sum, unit) => sum + unit.men, 0)
  if (!men) return false
  const mean = (of: 'supply' | 'morale'): number => units.reduce((sum, unit) => sum + unit[of] * unit.men, 0) / men
  const [supply, morale] = [mean('supply'), mean('morale')]
  const fed = supply < 30 ? 0.5 : supply < 50 ? 0.72 : supply < 70 ? 0.88 : 1
  const willing = morale < 30 ? 0.7 : morale < 50 ? 0.85 : 1
  return { supply: Math.round(supply), morale: Math.round(morale), factor: fed * willing }
}

/** Three officers are the richer for it. */
export function fatten(province: string, leak: number): void {
  const near = S.officials.filter((official) => isFree(official) && (official.faction === '军门' || official.post === province))
  for (const official of shuffle(near).slice(0, 3)) gain(official, 'graft', 2 + Math.floor(6 * leak), 95)
}
