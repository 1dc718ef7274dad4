import { _q4Now, type QuarterStamp, stampNow, stampOf } from '../../../core/calendar'
import { bump } from '../../../core/keepers'
import { flagsBeginningHold } from '../../../core/saves/check'
import { list, text } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import type { ProvinceRecord } from '../province'

// Whoever begins or ends a disaster, or sends relief, does it here, so that nothing of it stays behind and none of it is forgotten.

export type DisasterKind = '旱灾' | '蝗灾' | '水灾' | '疫疠'
export type DisasterLevel = '较轻' | '中等' | '严重'
type Struck = Pick<ProvinceRecord, 'disaster' | 'disasterLv' | 'disasterYrs'>

export function beginDisaster(province: Struck, kind: DisasterKind, level: DisasterLevel): void {
  province.disaster = kind
  province.disasterLv = level
}
/** Older saves and events have words of their own for the same four. */
export function disasterKind({ disaster = '' }: Struck): DisasterKind | undefined {
  if (/[疫瘟]/.test(disaster)) return '疫疠'
  if (disaster.includes('蝗')) return '蝗灾'
  if (/[旱饥]/.test(disaster)) return '旱灾'
  return /[水潦涝河]/.test(disaster) ? '水灾' : undefined
}

export function endDisaster(province: Struck): void {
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
/** for as long as nobody may say that nothing was done */
export const REMEMBERED = 4
export function relievedLately(province: string): boolean {
  const now = _q4Now() - 1
  return Array.from({ length: REMEMBERED }, (_, ago) => now - ago).some((quarter) =>
    relievedNow(stampOf(Math.floor(quarter / 4), (quarter % 4) + 1)).includes(province),
  )
}
/** What goes to several provinces at once is one relief. */
export function countRelief(where: string | readonly string[], quarter = stampNow()): void {
  bump('relief')
  S.flags[listKey(quarter)] = [...new Set([...relievedNow(quarter), ...[where].flat()])]
}

flagsBeginningHold({ relieved_: list(text) })
declare module '../../../core/state' {
  interface Flags {
    /** provinces relieved in that quarter, by whatever way */
    [relieved: `relieved_${number}`]: string[]
  }
}
