import { eraTextYear, seasonOf } from '../../core/calendar'
import { type GameState, S } from '../../core/state'
import type { OfficialRecord } from './official'

const LINES = 14

/** Writes a line into his career, dated today, or when it was found. */
export function cvAdd(official: OfficialRecord | undefined, line: string, { year, quarter }: Pick<GameState, 'year' | 'quarter'> = S): void {
  if (!official || !line) return
  official.cv = [...(official.cv ?? []), `${eraTextYear(year)}${seasonOf(quarter)}，${line}`].slice(-LINES)
}
