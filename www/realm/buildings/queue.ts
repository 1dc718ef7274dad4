import { _domMingLand } from '../../core/reign/lands'
import { _parseWan, _provPop } from '../../core/reign/population'
import { holds } from '../../core/saves/check'
import { list, number, record, text } from '../../core/saves/shapes'
import { defaults, S } from '../../core/state'

// What is under construction in the whole realm.

export interface BuildingOrder {
  /** a province, or a new land */
  prov: string
  type: string
  /** quarters still to go */
  left: number
  dom: number
}

/** How many may be under way at once: the more people are registered, the more. */
export function buildCapMax(): number {
  return Math.min(8, 5 + Math.max(0, Math.floor((registered() - 14300) / 1500)))
}
/** Also those in lost provinces: they still stand in the registers. */
function registered(): number {
  const provinces = Object.keys(S.provinces).map((name) => _provPop(name)!)
  const inProvinces = provinces.reduce((sum, { _dominion, popN = 0 }) => sum + (_dominion ? 0 : popN), 0)
  return Object.values(S.dominions).reduce((sum, land) => sum + (_domMingLand(land) ? _parseWan(land.pop) : 0), inProvinces)
}
export const queueFull = (): boolean => S.buildQ.length >= buildCapMax()

/** Also what a new province had ordered before it was one. */
export const risingAt = (place: string): BuildingOrder[] => S.buildQ.filter(({ prov }) => prov === place)

defaults(() => ({ buildQ: [] }))
holds({ buildQ: list(record<BuildingOrder>({ prov: '', type: '', left: 1, dom: 0 }, { prov: text, type: text, left: number })) })
declare module '../../core/state' {
  interface GameState {
    buildQ: BuildingOrder[]
  }
}
declare module '../provinces/province' {
  interface DominionRecord {
    /** its people, in ten-thousands */
    pop?: number
  }
}
