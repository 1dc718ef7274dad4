import { P } from '../../core/reign/lands'
import { PROV_DATA } from '../../core/reign/provinces'
import { own, S } from '../../core/state'
import { dominionOf, domKey } from '../../realm/foreign/names'
import { PROV_ADJ } from '../armies/falling/neighbours'
import { DOM_COAST, DOM_GATE } from './gates'

// Which lands an army can march to, and how far it is.

export const CAPITAL = '京师(北直隶)'
const BEYOND_REACH = 99
/** The map writes some provinces with their seat. */
export const shortOf = (land: string): string => land.replace(/\(.*/, '')

/** Land that was lost before the reign began counts once it is won back; Taiwan once it is in the register. */
function _isMingLand(name: string): boolean {
  const land = domKey(name)
  if (dominionOf(land)) return true
  const province = own(PROV_DATA, land)
  return !!province && (!province.lostAtStart || !!S.flags.liaoRetaken)
}
/** Provinces first, then the new lands, each once. */
export const _marchDestList = (): string[] => [
  ...new Set([...Object.keys(PROV_DATA).filter((name) => domKey(name) === name && _isMingLand(name)), ...Object.keys(S.dominions).map(domKey)]),
]

function _neighbors(name: string): string[] {
  const land = domKey(name)
  const near = (own(PROV_ADJ, land) ?? []).map(domKey)
  if (S.flags.liaoRetaken || dominionOf('后金')) {
    if (land === '辽东') return [...new Set([...near, '后金', '朝鲜'])]
    if (land === '后金') return [...DOM_GATE.后金!]
  }
  for (const joined of Object.keys(S.dominions)) {
    const gates = own(DOM_GATE, joined)
    if (joined === land) near.push(...(gates ?? []))
    else if (gates?.includes(land)) near.push(joined)
  }
  return [...new Set(near)]
}

export type Stages = ReadonlyMap<string, number>
/** How many stages it is from one land to every other that can be reached: whoever compares routes asks this once. */
export function stagesFrom(name: string): Stages {
  const stages = new Map([[domKey(name), 0]])
  for (const [land, far] of stages) for (const next of _neighbors(land)) if (!stages.has(next)) stages.set(next, far + 1)
  return stages
}
export const _provDist = (from: string, to: string, stages: Stages = stagesFrom(from)): number => stages.get(domKey(to)) ?? BEYOND_REACH

const COAST = ['山东', '浙江', '福建', '广东', '南直隶', ...DOM_COAST]
export const _isCoastLand = (name: string): boolean => COAST.includes(domKey(name))

/** The worst unrest on the way; what only borders on where they set out counts for less. */
function _marchPathUnrest(from: string, to: string): number {
  const unrestOf = (land: string): number => (land === '辽东' ? 0 : (P(land)?.unrest ?? 0))
  const beside = _neighbors(from).filter((land) => land !== domKey(to))
  return Math.max(0, unrestOf(from), unrestOf(to), ...beside.map((land) => 0.7 * unrestOf(land)))
}

// ---- what it takes

export interface RouteCost {
  /** stages, as this kind of troops marches them */
  hops: number
  grain: number
  treasury: number
  energy: number
  /** quarters on the road */
  seasons: 1 | 2
  /** the share of the men who are lost on it */
  attrition: number
  unrestPeak: number
}
/** by sea and land, where no road is known */
const LONG_HAUL = 6

/** Nothing where there is no way. */
export function _marchCost(
  from: string,
  to: string,
  men: number,
  kind = 'bu',
  cavType?: 'zhong' | 'qing',
  stages: Stages = stagesFrom(from),
): RouteCost | null {
  let hops = _provDist(from, to, stages)
  if (hops === BEYOND_REACH) {
    if (!_isMingLand(to)) return null
    hops = LONG_HAUL
  }
  if (kind === 'shui' && !(_isCoastLand(from) && _isCoastLand(to))) return null
  if (kind === 'shui' || (kind === 'qi' && cavType !== 'zhong')) hops = Math.max(1, hops - 1)
  const eats = kind === 'qi' ? 1.15 : kind === 'shui' ? 0.9 : 1
  const abroad = dominionOf(to) ? 1.1 : 1
  const unrestPeak = _marchPathUnrest(from, to)
  return {
    hops,
    grain: Math.round(men * (5 + 3.5 * hops) * eats * abroad),
    treasury: Math.round(men * (2.5 + 1.5 * hops) * abroad),
    energy: Math.min(12, 2 + hops + (men >= 3 ? 2 : 0)),
    seasons: hops >= 4 ? 2 : 1,
    attrition: unrestPeak > 70 ? 0.12 : unrestPeak > 55 ? 0.06 : 0.02,
    unrestPeak,
  }
}
