// Outlines, borders and hit test of the regions: for import(), since only the drawn map needs them.
import { MAP_H, MAP_W } from './map-space'
import shapes from './region-shapes.json'

type Outlines = Readonly<Record<string, string>>
export const PROV_PATHS: Outlines = shapes.PROV_PATHS
export const FOREIGN_PATHS: Outlines = shapes.FOREIGN_PATHS
/** Land in the far north that belongs to nobody. */
export const WILDERNESS: string = shapes.WILDERNESS
/** Lines between two lands of the realm, 辽东 included. */
export const PROV_BORDER_D: string = shapes.PROV_BORDER_D
/** All other lines between two lands, the realm's outer edge too. */
export const NAT_BORDER_D: string = shapes.NAT_BORDER_D

/** One region index a pixel, row by row. Kept as a letter for each region (A for none) and the length of its run. */
export function regionMask(): Uint8Array {
  const { rows } = shapes
  const mask = new Uint8Array(MAP_W * MAP_H)
  let from = 0
  let region = 0
  let length = 0
  for (let i = 0; i < rows.length; i++) {
    const sign = rows.charCodeAt(i)
    if (sign <= NINE) {
      length = length * 10 + sign - NINE + 9
      continue
    }
    mask.fill(region, from, from + length)
    from += length
    region = sign - (sign < SMALL_A ? CAPITAL_A : SMALL_A - 26)
    length = 0
  }
  return mask.fill(region, from)
}
const NINE = 57
const CAPITAL_A = 65
const SMALL_A = 97
