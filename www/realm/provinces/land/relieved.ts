import { stampNow } from '../../../core/calendar'
import { bump } from '../../../core/keepers'
import { S } from '../../../core/state'
import type { ProvinceRecord } from '../province'

// Whoever ends a disaster or sends relief does it here, so that nothing of it stays behind and none of it is forgotten.

export function endDisaster(province: Pick<ProvinceRecord, 'disaster' | 'disasterLv' | 'disasterYrs'>): void {
  delete province.disaster
  delete province.disasterLv
  delete province.disasterYrs
}

const listKey = (): `relieved_${number}` => `relieved_${stampNow()}`
/** the provinces to which relief has gone in this quarter */
export function relievedNow(): readonly string[] {
  const list: unknown = S.flags[listKey()]
  return Array.isArray(list) ? list : []
}
export function countRelief(province: string): void {
  bump('relief')
  S.flags[listKey()] = [...new Set([...relievedNow(), province])]
}

declare module '../../../core/state' {
  interface Flags {
    /** provinces relieved in that quarter, by whatever way */
    [relieved: `relieved_${number}`]: string[]
  }
}
