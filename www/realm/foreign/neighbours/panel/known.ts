import { ops } from '../../../../core/ops'
import { southernScenario } from '../../../../core/reign/south'
import { own, S } from '../../../../core/state'
import { intelTier } from '../../../../officials/offices/at-court'
import { FOREIGN_INFO, type ForeignLand } from '../../countries'
import { khanOfChahar, khanOfTheQing } from '../../khan'
import { isLaterJin } from '../envoys/kinds'

// What the court knows of a foreign land. The secret police alone decide how much of it is told.

/** hearsay, reports, or the truth */
export type Tier = 1 | 2 | 3

export interface Known extends Readonly<ForeignLand> {
  name: string
  tier: Tier
  /** few can say who rules there */
  far: boolean
}
function rulerOf(name: string, { ruler, heirs = {} }: ForeignLand): string {
  if (name === '察哈尔部') return khanOfChahar()
  if (isLaterJin(name)) return khanOfTheQing() ?? ruler
  const crowned = Object.keys(heirs).map(Number)
  return heirs[Math.max(...crowned.filter((year) => year <= S.year))] ?? ruler
}
export function knownOf(name: string): Known {
  const south = southernScenario() ? own(ops.NM_FOREIGN_INFO ?? {}, name) : undefined
  const land = { ...(own(FOREIGN_INFO, name) ?? FOREIGN_INFO.后金!), ...south }
  return {
    ...land,
    ruler: south ? land.ruler : rulerOf(name, land),
    name,
    tier: intelTier(),
    far: /[疏远无]/.test(land.relation) && !isLaterJin(name),
  }
}
