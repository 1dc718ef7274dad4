import type { Effect } from '../../../core/effects'
import { call, later, ops } from '../../../core/ops'
import { chance, pick } from '../../../core/random'
import { inSouth } from '../../../core/reign/south'
import { flagsHold } from '../../../core/saves/check'
import { list, number } from '../../../core/saves/shapes'
import { memorial } from '../../../core/shell/decision'
import { type GameState, S } from '../../../core/state'
import type { Timely } from '../../../officials/personae/timely'
import { passes } from './open'

// Most quarters something of the realm asks for the emperor's word. Saves remember what has come by its place in the
// table, so new rows are added at its end.

export interface RealmRow extends Timely {
  cat: string
  title: string
  text: string
  ok?: (s: GameState) => boolean
  ch: readonly { t: string; fx?: Effect; log?: string }[]
}

export function tryTianxia(): boolean {
  const rows = ops.TIANXIA_EVENTS
  if (inSouth() || S.year < 1628 || chance(0.35)) return false
  const open = rows.map((_, i) => i).filter((i) => passes({ ...rows[i]!, if: rows[i]!.ok }))
  if (!open.length) return false
  const told = S.flags.txUsed ?? []
  const untold = open.filter((i) => !told.includes(i))
  const i = pick(untold.length ? untold : open)
  S.flags.txUsed = [...(untold.length ? told : []), i]
  const { cat, title, text, ch } = rows[i]!
  const choices = ch.map(({ t, fx, log }) => ({ t, effect: fx, ...(log && { act: call('writeDown', log) }) }))
  memorial({ tag: `天下事 · ${cat}`, title, body: text, choices })
  return true
}

function writeDown(line: string): void {
  S.log.push(line)
}
const kept = { writeDown }
later(kept)
type Kept = typeof kept

declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
flagsHold({ txUsed: list(number) })
declare module '../../../core/state' {
  interface Flags {
    /** the places of the rows that have come */
    txUsed: number[]
  }
}
