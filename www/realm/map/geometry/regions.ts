// The 47 regions of the map. Small enough for every rule: what has an outline is asked here, not of the shapes, which may
// still be loading.
import type { Box, Point } from '../naming'
import rows from './regions.json'

export interface Region {
  /** from 1; 0 is the sea and land that belongs to nobody */
  index: number
  name: string
  /** a province of the realm, or a foreign land; 辽东 counts as foreign */
  kind: 'prov' | 'foreign'
  /** first and last column and row of its pixels; the box of 后金 holds all three Jurchen lands */
  box: Box
  /** where its name stands */
  anchor: Point
}
export const REGIONS = rows as unknown as readonly Region[]

export const MAP_REGION_BBOX: Readonly<Record<string, Box>> = Object.fromEntries(REGIONS.map(({ name, box }) => [name, box]))

const anchorsOf = (kind: Region['kind']): Readonly<Record<string, Point>> =>
  Object.fromEntries(REGIONS.filter((region) => region.kind === kind).map(({ name, anchor }) => [name, anchor]))
export const PROV_LABELS = anchorsOf('prov')
export const FOREIGN_LABELS = anchorsOf('foreign')

const provinces = new Set(Object.keys(PROV_LABELS))
/** Is this one of the provinces drawn as the realm's own? Prefects and owners of prefectures ask this. */
export const isMapProvince = (name: string): boolean => provinces.has(name)
