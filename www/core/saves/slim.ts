import type { OfficialRecord } from '../../officials/register/official'
import { ops } from '../ops'
import type { GameState } from '../state'

// What a stored reign can do without. The live state is never changed, nobody who lives and no land is ever dropped.

/** `deep` is for the longest reigns: shorter careers, and of the dead only what honours them. */
export function _slimForSave(state: GameState, deep = false): Partial<GameState> {
  const roster = new Set(state.nmMode ? [] : (ops.OFFICIALS ?? []).map((official) => official.id))
  const officials = state.officials?.map((official) => slimOfficial(official, roster, deep))
  return deep ? { ...state, officials, log: state.log?.slice(-40) } : { ...state, officials }
}

function slimOfficial(official: OfficialRecord, roster: Set<string>, deep: boolean): OfficialRecord {
  if (!official) return official
  const slim = { ...official }
  // the roster's biographies come back from the roster when the reign is loaded
  if (roster.has(official.id))
    slim.bio = undefined // deleting it would make the text slower to write
  else if (deep && slim.bio) slim.bio = official.dead ? undefined : slim.bio.slice(0, 80)
  if (slim.cv) slim.cv = slim.cv.slice(deep ? (official.dead ? -1 : -4) : -8)
  return slim
}

/** A copy without the places where a record holds itself; one that merely stands twice stays twice. */
export function _deCycle<T>(value: T, within: object[] = []): T {
  if (typeof value !== 'object' || value === null) return value
  const inside = [...within, value]
  const copied = (part: unknown): unknown => (inside.includes(part as object) ? undefined : _deCycle(part, inside))
  if (Array.isArray(value)) return value.map((part) => copied(part) ?? null) as T
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, copied(part)])) as T
}
