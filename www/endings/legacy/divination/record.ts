import { type DivinationRecord, loadMeta } from '../../../core/saves/record'
import { _metaMergeWenwang } from '../../../core/saves/record/merge'
import { readRecord } from '../../../core/store'

// Whose day it is: the player's own, as his clock shows it. Days compare as text.

const COPY = 'mzcz_wenwang'

function localDay(daysAgo: number): string {
  const day = new Date()
  day.setDate(day.getDate() - daysAgo)
  const two = (n: number): string => String(n).padStart(2, '0')
  return `${day.getFullYear()}-${two(day.getMonth() + 1)}-${two(day.getDate())}`
}
export const _wenkeToday = (): string => localDay(0)
export const _wenkeYesterday = (): string => localDay(1)

const text = (value: unknown): string => (typeof value === 'string' ? value : '')
const count = (value: unknown): number => Math.max(0, Math.floor(Number(value)) || 0)

/** The same with every field present; of nothing usable, a new one. */
export function _wenkeClone(record: Partial<Record<keyof DivinationRecord, unknown>> | null): DivinationRecord {
  const { day, free, ad, streak, lastDay, seen, sgPend } = record ?? { day: _wenkeToday() }
  const signs = Object.entries(seen ?? {}).flatMap(([sign, mark]) => (mark ? [[sign, 1]] : []))
  return {
    day: text(day),
    free: count(free),
    ad: count(ad),
    streak: count(streak),
    lastDay: text(lastDay),
    seen: Object.fromEntries(signs),
    sgPend: count(sgPend),
  }
}

/** What stands today: of a new day nothing has been drawn, and a day without a draw has broken the row. */
export function _wenkeRec(): DivinationRecord {
  const copy = readRecord(COPY)
  const record = _wenkeClone(_metaMergeWenwang(loadMeta().wenwang, copy && _wenkeClone(copy)))
  if (record.day !== _wenkeToday()) Object.assign(record, { day: _wenkeToday(), free: 0, ad: 0 })
  record.streak = _wenkeLiveStreak(record)
  return record
}
const _wenkeLiveStreak = ({ lastDay, streak }: DivinationRecord): number => (lastDay === _wenkeToday() || lastDay === _wenkeYesterday() ? streak : 0)
