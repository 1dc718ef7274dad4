import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'
import type { ProvinceRecord } from '../provinces/province'

/** The ministry's writ runs there. In the north an occupied province still counts: it is being fought over. */
export const isGoverned = (province: ProvinceRecord | undefined): province is ProvinceRecord =>
  !!province && !province._dominion && !province.lostTo && !(province.lostAtStart && !S.flags.liaoRetaken) && !(province.occupied && inSouth())

export const governedProvinces = (): [name: string, province: ProvinceRecord][] =>
  Object.entries(S.provinces).filter(([, province]) => isGoverned(province))
