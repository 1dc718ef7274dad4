import { eraTextYear, SEASONS } from '../calendar'
import type { GameState } from '../state'

const two = (number: number): string => String(number).padStart(2, '0')

/** A stored reign in one line: when it is, what it owns, when it was written. */
export function _saveLabel(state: Partial<GameState> | null | undefined): string {
  if (!state) return '空'
  const season = (state.qName ?? SEASONS)[(state.quarter ?? 1) - 1] ?? ''
  const label = `${eraTextYear(state.year, state)}${season} · 库${state.treasury ?? 0} · 兵${state.troops ?? 0}`
  if (!state.savedAt) return label
  const at = new Date(state.savedAt)
  return `${label} · 存于 ${at.getMonth() + 1}月${at.getDate()}日 ${two(at.getHours())}:${two(at.getMinutes())}`
}
export const _eraYearLabel = (state: Partial<GameState>): string => eraTextYear(state.year, state)
