// What is fixed of the map: its size, its pictures, and points that no outline decides. All lengths are map pixels.
import type { Point } from '../naming'

export const MAP_W = 1536
export const MAP_H = 1024

export const MAP_IMG = 'assets/map/map-asia-chongzhen-clean.webp'
/** The southern scenario: the light has gone out over the north. */
export const MAP_IMG_NANMING = 'assets/map/map-asia-nanming.webp'
/** The pictures reach beyond the map. Towards their own edge they turn into plain night, the colour to lay under them. */
export const MAP_IMG_BOX = { x: -64, y: -160, width: MAP_W + 128, height: MAP_H + 320 }

export const CITY_PTS: Readonly<Record<string, Point>> = { 京师: [1015, 352], 南京: [1046, 545] }
/** Small notes beside the names of the lands they tell of. */
export const EXTRA_LABELS: Readonly<Record<string, Point>> = {
  '（建州）': [1232, 180],
  '（李朝）': [1202, 418],
  '（卫藏）': [530, 538],
  '（大越）': [800, 878],
}
