import { provHeld, provinceNamed } from '../../../core/reign/lands'
import { S } from '../../../core/state'

/** grain for the garrisons beyond the realm's own fields, in ten-thousand shi a quarter */
const COST: Readonly<Record<string, number>> = { 辽东: 0.8, 朝鲜: 1.2, 安南: 1, 缅甸: 1.5, 叶尔羌汗国: 1.5, 日本: 1.5 }

export function _garrisonGrain(): number {
  const provinces = Object.keys(S.provinces).filter(provHeld)
  const lands = Object.keys(S.dominions).filter((name) => !provinceNamed(name)) // what is a province by now is among those
  return [...provinces, ...lands].reduce((sum, land) => sum + (COST[land] ?? 0), 0)
}
