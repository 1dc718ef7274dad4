import { ops } from '../../../../core/ops'
import { jinName } from '../../../../core/reign/later-jin'
import { southernScenario } from '../../../../core/reign/south'
import { own, S } from '../../../../core/state'
import { intelTier } from '../../../../officials/offices/at-court'
import { FOREIGN_INFO, type ForeignLand } from '../../countries'
import { khanOfChahar, khanOfTheQing } from '../../khan'
import { isLaterJin, koreaIsWatched } from '../envoys/kinds'

// What the court knows of a foreign land. The secret police alone decide how much of it is told.

/** hearsay, reports, or the truth */
export type Tier = 1 | 2 | 3

export interface Known extends Readonly<ForeignLand> {
  name: string
  tier: Tier
  /** few can say who rules there */
  far: boolean
}
function rulerOf(name: string, land: ForeignLand): string {
  if (name === '察哈尔部') return khanOfChahar()
  return (isLaterJin(name) && khanOfTheQing()) || crownedSince(0, land)
}
/** whoever has followed the one of that year */
function crownedSince(then: number, { ruler, heirs = {} }: ForeignLand): string {
  const crowned = Object.keys(heirs).map(Number)
  return heirs[Math.max(...crowned.filter((year) => year > then && year <= S.year))] ?? ruler
}
/** What has become of it in this reign. */
function changed(name: string): Partial<ForeignLand> {
  if (name === '朝鲜' && koreaIsWatched()) return { relation: `心向大明·迫于事${jinName()}` }
  if (name !== '察哈尔部' || !S.siyi?.察哈尔部?.fallen) return {}
  return { desc: '元室嫡裔，领过大明的赏，也抢过大明的边。大汗死在西边草滩上，部众散了；旧牧地的拴马桩还立着，桩上没有马。' }
}
export function knownOf(name: string): Known {
  const south = southernScenario() ? own(ops.NM_FOREIGN_INFO ?? {}, name) : undefined
  const land = { ...(own(FOREIGN_INFO, name) ?? FOREIGN_INFO.后金!), ...changed(name), ...south }
  return {
    ...land,
    ruler: south ? crownedSince(1645, land) : rulerOf(name, land),
    name,
    tier: intelTier(),
    far: /[疏远无]/.test(land.relation) && !isLaterJin(name),
  }
}
