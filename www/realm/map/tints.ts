import { heat3, knownView, MV_LEGEND } from '../../core/desk/map-views'
import { P, provinceNamed } from '../../core/reign/lands'
import { northTaker } from '../../core/reign/later-jin'
import { reported } from '../../core/reign/reported'
import { inSouth, southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import type { ProvinceRecord } from '../provinces/province'
import { REGIONS } from './geometry/regions'
import { bandOf, isProvince, type Joined, joinedAs } from './holders'

// The colours that lie over the painted land: who holds it, and what the chosen view tells of it. What has none of
// its own shows the painting as it is.

export interface Tint {
  /** a region, or a prefecture */
  land: string
  fill: string
  opacity: number
  /** a province in need, in the view that tells of unrest; a prefecture won back */
  edge?: 'warned' | 'regained' | 'raided'
}
/** patterns, drawn once with the map */
export const HELD_BY_QING = 'url(#held-by-qing)'
export const HELD_BY_REBELS = 'url(#held-by-rebels)'

/** how strongly a view's colours cover the land */
const HEAT = 0.58
const REGAINED = '#d8a65e'
/** another court of the same dynasty */
const RIVAL = '#5d7f95'
/** where a view has nothing to tell: its figures are to be read first */
const ABROAD = '#1a2730'

const FALLEN = { qing: { fill: '#404a54', opacity: 0.5 }, others: { fill: '#6e543e', opacity: 0.49 } }
const fallenTo = (foe: string): Colour => (foe === 'qing' ? FALLEN.qing : FALLEN.others)
const JOINED = { fill: '#c69166', opacity: 0.78 }
const DOMINIONS: Readonly<Record<Joined, { fill: string; opacity: number }>> = {
  annexed: JOINED,
  integrated: JOINED,
  province: JOINED,
  port: { fill: '#c4a070', opacity: 0.48 },
  vassal: { fill: '#c9a878', opacity: 0.48 },
  new: { fill: '#c9a878', opacity: 0.48 },
}

export function regionTints(): Tint[] {
  return REGIONS.flatMap(({ name: land }) => (isProvince(land) ? provinceTints(land) : landTint(land)).map((tint) => ({ land, ...tint })))
}
type Colour = Omit<Tint, 'land'>

function provinceTints(name: string): Colour[] {
  const province = P(name)
  if (!province) return []
  const tints: Colour[] = []
  if (province.lostTo) tints.push(fallenTo(province.lostTo))
  const holder = holderTint(province)
  if (holder) tints.push(holder)
  else if (knownView(S.mapView) !== 'std') tints.push(heatTint(name, province))
  return tints
}

function holderTint(province: ProvinceRecord): Colour | null {
  const heat = (fill: string, share = 1): Colour => ({ fill, opacity: HEAT * share })
  if (province.occupied && inSouth()) return heat(northTaker() === 'qing' ? HELD_BY_QING : HELD_BY_REBELS)
  if (!southernScenario()) return null
  if (province.daxi) return heat(HELD_BY_REBELS)
  if (province.nmOwner === 'rival') return heat(RIVAL, 0.6)
  if (province.nmRecoveredQ) return heat(REGAINED, 0.92)
  return province.watcher ? heat('#a02818', 0.28) : null
}

function heatTint(name: string, province: ProvinceRecord): Colour {
  const view = knownView(S.mapView)
  if (view === 'std') return { fill: 'none', opacity: 0 }
  const { morale, unrest, disaster } = reported(name, province)
  if (view === 'unrest' && disaster) return { fill: '#b0542a', opacity: HEAT, edge: 'warned' }
  if (view === 'mil' && (bandOf(name)?.men ?? 0) >= 0.5) return { fill: '#7a1810', opacity: HEAT }
  const value = { morale, unrest, fort: (province.fort ?? 5) * 10, mil: menIn(name) * 10 }[view]
  return { fill: heat3(value, ...MV_LEGEND[view].colours), opacity: HEAT }
}
const menIn = (province: string): number => S.forces.ming.reduce((sum, unit) => sum + (unit.prov === province ? unit.men : 0), 0)

function landTint(land: string): Colour[] {
  const plain = knownView(S.mapView) === 'std'
  const joined = joinedAs(land)
  const lostTo = provinceNamed(land)?.lostTo // it had become a province
  if (joined && lostTo) return [fallenTo(lostTo)]
  if (joined) return [DOMINIONS[joined]]
  if (land === '后金' && S.flags.jianzhouFallen) return [JOINED]
  if (land === '察哈尔部' && S.flags.chahar) return [plain ? { fill: '#c9b36a', opacity: 0.35 * HEAT } : { fill: '#c9b36a', opacity: HEAT }]
  if (!plain) return [{ fill: ABROAD, opacity: land === '辽东' ? 0.8 : 0.5 }] // painted as bright as a province
  if (land === '辽东') return [{ fill: HELD_BY_QING, opacity: 1 }]
  if (land === '满剌加') return [{ fill: '#a85c8a', opacity: 0.38 * HEAT }]
  return []
}
declare module '../provinces/province' {
  interface ProvinceRecord {
    /** the southern scenario: contested, and the quarter in which it was won back */
    watcher?: 1 | boolean
    nmRecoveredQ?: number
  }
}
declare module '../../core/state' {
  interface Flags {
    chahar: boolean | 1
  }
}
