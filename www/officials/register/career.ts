import { eraTextYear, seasonOf } from '../../core/calendar'
import { S } from '../../core/state'
import type { OfficialRecord } from './official'

const LINES = 14

/** Writes a line into his career, dated today. */
export function cvAdd(official: OfficialRecord | undefined, line: string): void {
  if (!official || !line) return
  official.cv = [...(official.cv ?? []), `${eraTextYear(S.year)}${seasonOf(S.quarter)}，${line}`].slice(-LINES)
}
