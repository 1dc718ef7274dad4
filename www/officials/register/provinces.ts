import { provHeld } from '../../core/reign/lands'
import { S } from '../../core/state'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'
import { ROLES, seatsFor } from './roles'

// Who serves in the provinces, and how many are missing.

/** Takes appointed officials; a dependent prefecture such as 琼州 does too. */
export function provGovernable(name: string): boolean {
  if (['台湾', '台湾府'].includes(name) && S.dominions.台湾?.status !== 'province') return false
  return provHeld(name)
}
export const governable = (): string[] => Object.keys(S.provinces).filter(provGovernable)

/** Everyone who serves in a province, by place and role: read once for a screen or a fill. */
export type Serving = Map<string, OfficialRecord[]>
export function readServing(): Serving {
  const serving: Serving = new Map()
  for (const official of S.officials) {
    if (!official.post || !official.postRole || !isFree(official)) continue
    const post = official.post + official.postRole
    serving.set(post, [...(serving.get(post) ?? []), official])
  }
  return serving
}
export const holdersOf = (province: string, role: string, serving = readServing()): readonly OfficialRecord[] => serving.get(province + role) ?? []

export const vacancies = (province: string, role: string, serving?: Serving): number =>
  Math.max(0, seatsFor(province, role) - holdersOf(province, role, serving).length)

/** The empty civil posts of the realm. Governors are chosen one by one and don't count. */
export function _vacancyTotal(): number {
  const serving = readServing()
  const roles = Object.keys(ROLES).filter((role) => !ROLES[role]!.military && role !== '巡抚')
  return governable().reduce((total, province) => total + roles.reduce((sum, role) => sum + vacancies(province, role, serving), 0), 0)
}
