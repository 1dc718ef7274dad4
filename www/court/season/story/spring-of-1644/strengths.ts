import { fmtN } from '../../../../core/reign/figures'
import { S } from '../../../../core/state'
import { CAPITAL, jinStands } from '../../../../military/raids/later-jin'
import type { EnemyArmy } from '../../../../military/register/army'
import { unitOf } from '../../../../military/register/doors'
import { CAPITAL_CAMPS } from '../../../../military/register/garrisons'
import { _forceLack, onRoad } from '../../../../military/register/strength'

// What the capital and its besiegers are worth. Whole numbers decide, because the player reads whole numbers.

export type Defence = 'wu' | 'self' | 'hold'
export interface Strengths {
  walls: number
  attack: number
}

/** the men of the three camps who stand in the capital */
function campsMen(): number {
  const camps = CAPITAL_CAMPS.map(unitOf).filter((unit) => unit && !onRoad(unit) && (unit.prov ?? CAPITAL) === CAPITAL)
  return fmtN(camps.reduce((men, unit) => men + unit!.men, 0))
}
/** how many places in them are empty */
export const campsLack = (): number => fmtN(CAPITAL_CAMPS.reduce((lack, id) => lack + _forceLack(unitOf(id)), 0))
const fort = (): number => S.provinces[CAPITAL]?.fort ?? 1
/** A debt takes nothing from a wall. */
const silver = (): number => fmtN(Math.max(0, S.treasury))

/** How many of the Guanning army reach the capital in time. */
export const GUANNING_SHARE = 0.6
export function guanningHelp(): number {
  const unit = unitOf('guanning')
  return unit && !onRoad(unit) ? fmtN(unit.men * GUANNING_SHARE) : 0
}

/** It still holds the wall beyond the pass, and an enemy stands before that. The register counts Ningyuan with the capital. */
export const leavesNingyuan = (): boolean => jinStands() && [CAPITAL, '辽东'].includes(unitOf('guanning')?.prov ?? CAPITAL)

/** He stands on the wall himself: it heartens men who are paid, and who still believe him. */
export const heartens = (): boolean => S.army >= 50 && S.authority >= 50

const ADDS: Readonly<Record<Defence, () => number>> = { wu: () => 8, self: () => (heartens() ? 7 : -3), hold: () => 0 }

export function strengths(band: EnemyArmy, way: Defence = 'hold'): Strengths {
  const walls = campsMen() * 2.2 + S.army * 0.4 + silver() / 15 + fort() * 2 + ADDS[way]()
  return { walls: Math.round(walls), attack: Math.round(band.men * 2.5 + S.shaanxi * 4 + 15) }
}
export const holds = ({ walls, attack }: Strengths): boolean => walls >= attack

export const told = ({ walls, attack }: Strengths): string => `守城战力 ${walls}，贼锋 ${attack}`
/** both, with what they are made of */
export function account(band: EnemyArmy): string {
  const { walls, attack } = strengths(band)
  return `三大营 <b>${campsMen()}</b> 万、军心 <b>${Math.round(S.army)}</b>、太仓存银 <b>${silver()}</b> 万两、城防 <b>${fort()}</b> 级，合守城战力 <b>${walls}</b>；贼众 <b>${fmtN(band.men)}</b> 万，贼锋 <b>${attack}</b>。`
}
