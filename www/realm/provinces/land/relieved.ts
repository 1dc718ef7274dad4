import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { bump } from '../../../core/keepers'
import { S } from '../../../core/state'
import type { ProvinceRecord } from '../province'

// Whoever ends a disaster or sends relief does it here, so that nothing of it stays behind and none of it is forgotten.

export function endDisaster(province: Pick<ProvinceRecord, 'disaster' | 'disasterLv' | 'disasterYrs'>): void {
  delete province.disaster
  delete province.disasterLv
  delete province.disasterYrs
}

const listKey = (quarter: QuarterStamp): `relieved_${number}` => `relieved_${quarter}`
/** the provinces to which relief has gone in a quarter */
export function relievedNow(quarter = stampNow()): readonly string[] {
  const list: unknown = S.flags[listKey(quarter)]
  return Array.isArray(list) ? list : []
}
export function countRelief(province: string, quarter = stampNow()): void {
  bump('relief')
  S.flags[listKey(quarter)] = [...new Set([...relievedNow(quarter), province])]
}

declare module '../../../core/state' {
  interface Flags {
    /** provinces relieved in that quarter, by whatever way */
    [relieved: `relieved_${number}`]: string[]
  }
}
