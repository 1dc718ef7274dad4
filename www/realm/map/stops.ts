import type * as PrefectureShapes from './geometry/prefecture-shapes'
import { REGIONS } from './geometry/regions'
import type { Point } from './naming'
import { fuListOf } from './prefecture-list'
import { FU_META } from './prefectures'

// Where the keys can stand: on each land, or from near by on each prefecture.

export interface Stop {
  region: string
  prefecture?: string
  at: Point
}
export const LANDS: readonly Stop[] = REGIONS.map(({ name, anchor }) => ({ region: name, at: anchor }))

/** Lands without prefectures stay one stop. */
export function prefectureStops({ FU_SEED }: typeof PrefectureShapes): Stop[] {
  const seats = Object.entries(FU_META).map(([prefecture, { parent }]) => ({ region: parent, prefecture, at: FU_SEED[prefecture]! }))
  return [...seats, ...LANDS.filter(({ region }) => !fuListOf(region).length)]
}

export type Direction = readonly [x: -1 | 0 | 1, y: -1 | 0 | 1]

/** The nearest stop in that quarter of the map. */
export function nextStop(from: Stop, [x, y]: Direction, stops: readonly Stop[]): Stop | null {
  let found: Stop | null = null
  let nearest = Number.POSITIVE_INFINITY
  for (const stop of stops) {
    const way = [stop.at[0] - from.at[0], stop.at[1] - from.at[1]] as const
    const ahead = way[0] * x + way[1] * y
    const aside = Math.abs(way[0] * y) + Math.abs(way[1] * x)
    if (ahead <= 0 || aside > ahead || ahead + aside >= nearest) continue
    found = stop
    nearest = ahead + aside
  }
  return found
}
export const nearestStop = ([x, y]: Point, stops: readonly Stop[]): Stop =>
  [...stops].sort((a, b) => Math.hypot(a.at[0] - x, a.at[1] - y) - Math.hypot(b.at[0] - x, b.at[1] - y))[0]!
