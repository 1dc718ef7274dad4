import { LIBRARY } from './library'
import type { MemorialRow } from './row'

// The tables of the memorial court. The order in which the pool is joined counts: where two rows share an id, a chain
// finds the earlier one, and the first rows are what a court reads when nothing else can be drawn.

export const JIANYAN: readonly MemorialRow[] = LIBRARY
/** families that the southern court does not hear: its land has neither that frontier nor those works */
export const NM_SKIP = /^jy_(bianxiang|bianqing|kuangshui|mashi|mazheng|yanke)/

export const FIRST_COURT: readonly MemorialRow[] = []
export const URGENTS: readonly MemorialRow[] = []
export const MEMORIALS: readonly MemorialRow[] = [...JIANYAN]
