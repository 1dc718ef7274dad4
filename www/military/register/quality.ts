import type { ArmyUnit } from './army'

// What a unit is worth beyond its number: its grade, and the battles that it has seen.

/** The grade, 0 to 3. A unit that has none yet is given the one it would have earned. */
export function _vetOf(unit: ArmyUnit): number {
  const grade = unit.vet ?? firstGrade(unit)
  unit.vet = Number.isFinite(grade) ? Math.min(3, Math.max(0, Math.round(grade))) : 1
  return unit.vet
}
function firstGrade({ id, kind, _garrison }: ArmyUnit): number {
  if (id === 'guanning' || id === 'xinjun') return 2
  if (id === 'jingying' || kind === 'qi') return 1
  return _garrison ? 0 : 1
}

/** from which record on, the name, and its colour where it is shown */
export const ZHANLI_TIERS = [
  [0, '新募', '#8a6a3a'],
  [20, '堪战', '#6b5330'],
  [45, '善战', '#7a5a20'],
  [70, '锐士', '#a06a20'],
  [90, '王牌', '#b8862a'],
] as const

export interface CombatRecord {
  z: number
  /** 0 to 4 */
  tier: number
  name: string
  color: string
}
export function _zhanliOf(unit: Pick<ArmyUnit, 'zhanli'>): CombatRecord {
  const z = Math.round(unit.zhanli ?? 0)
  const tier = Math.max(0, ZHANLI_TIERS.filter(([from]) => z >= from).length - 1)
  const [, name, color] = ZHANLI_TIERS[tier]!
  return { z, tier, name, color }
}
