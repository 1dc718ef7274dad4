import { type QuarterStamp, stampNow } from '../../core/calendar'
import { log } from '../../core/guard'
import { type Call, mayRun, ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { holds } from '../../core/saves/check'
import { anything, list, mark, number, record, text } from '../../core/saves/shapes'
import { forgetWith, reigning, S } from '../../core/state'
import { putOff } from './arcs'
import { FIRST_COURT, MEMORIALS, SEQUELS, URGENTS } from './pool'
import type { Recommendation } from './recommendation'
import type { BuiltMemorial, CourtAnswer, CourtMemorial, MemorialRow } from './row'

// The quarter's memorial court. Its queue and how far it has come stand in the state, so that a restart loses
// nothing; the rest, whether the emperor sits and which page lies before him, lives here and may be forgotten.

/** One entry of the queue as it is kept: a row of the pools by its names, anything else whole. */
interface CourtItem {
  id?: string | null
  title: string
  from: string
  /** decided or held back */
  r?: 1
  whole?: BuiltMemorial
}
interface CourtSnapshot {
  qk: QuarterStamp
  /** how many have been dealt with */
  idx: number
  items: CourtItem[]
}
declare module '../../core/state' {
  interface GameState {
    courtSnap?: CourtSnapshot
  }
}
const whole = record<BuiltMemorial>({ text: '', choices: [] }, { pool: list(anything) })
holds({
  courtSnap: record<CourtSnapshot>(
    { idx: 0, items: [] },
    { qk: number, items: list(record<CourtItem>({ title: '', from: '' }, { id: text, r: mark, whole })) },
  ),
})

/** What he wrote with his own brush, read back to him. */
export interface Receipt {
  from: string
  title: string
  order: string
  echo: string
  effect: string
  /** sealed and sent out, not kept back */
  sent: boolean
  /** memorials still to come */
  left: number
}

export const court = {
  /** he sits; otherwise an unfinished court waits until he opens it again */
  sits: false,
  /** the memorial with the cabinet's draft, or its answers for his own brush */
  page: 'draft' as 'draft' | 'brush',
  /** what the cabinet drafted, and what his own brush may choose from, for the memorial that lies open */
  draft: null as Recommendation | null,
  answers: null as CourtAnswer[] | null,
  receipt: null as Receipt | null,
  /** the memorials behind what is kept; empty after a restart */
  queue: [] as (CourtMemorial | undefined)[],
  /** the first window that opens shows the court itself */
  fresh: false,
}
function turnPage(): void {
  court.page = 'draft'
  court.draft = null
  court.answers = null
}
export function leaveCourt(): void {
  court.sits = false
  court.page = 'draft'
}
forgetWith(() => {
  leaveCourt()
  turnPage()
  court.queue = []
  court.receipt = null
})

// ---- the queue

function kept(memorial: CourtMemorial): CourtItem {
  const { id, title, from } = memorial
  const row = memorial as MemorialRow
  if (!tables().some((table) => table.includes(row))) return { id, title, from, whole: memorial as BuiltMemorial }
  return { id, title, from, ...(row.made && { whole: { ...writtenOut(row), ...row.made(S) } }) }
}
/** without what only a table can hold */
function writtenOut({ id, from, title, tag, urgent, once }: MemorialRow): Omit<BuiltMemorial, 'text' | 'choices'> {
  return { id, from, title, tag, urgent, once }
}

function tables(): (readonly MemorialRow[])[] {
  const southern = southernScenario() ? [ops.NM_FIRST_COURT?.[S.nmRegime ?? ''] ?? [], ops.NM_MEMORIALS ?? [], ops.NM_URGENTS ?? []] : []
  return [...southern, FIRST_COURT, MEMORIALS, URGENTS]
}
/** Three rows share their id with another one, so the title comes first. */
function rowOf({ id, title }: Pick<CourtItem, 'id' | 'title'>): MemorialRow | undefined {
  const find = (is: (row: MemorialRow) => boolean) => tables().reduce<MemorialRow | undefined>((found, table) => found ?? table.find(is), undefined)
  return find((row) => row.title === title) ?? (id ? find((row) => row.id === id) : undefined)
}

export function convene(queue: readonly CourtMemorial[]): void {
  S.courtSnap = { qk: stampNow(), idx: 0, items: queue.map(kept) }
  turnPage()
  findRows(queue)
}
/** Finds the memorials behind what was kept. One that nobody knows any more is dropped, and the court goes on without it.
 * Whoever has them at hand spares the search: the titles of a thousand rows are only made when they are read. */
export function findRows(drawn: readonly CourtMemorial[] = []): void {
  const { courtSnap } = S
  if (!courtSnap) return
  const { idx, items } = courtSnap
  const waiting = items.slice(idx).flatMap((item) => {
    if (item.r) return []
    const memorial = item.whole ? sound(item.whole) : (drawn.find(({ title }) => title === item.title) ?? rowOf(item))
    if (memorial?.choices.length) return [{ item, memorial }]
    log('court', `unknown memorial 「${item.title}」`)
    return []
  })
  courtSnap.items = [...items.slice(0, idx), ...waiting.map(({ item }) => item)]
  court.queue = [...items.slice(0, idx).map(() => undefined), ...waiting.map(({ memorial }) => memorial)]
}
function sound(memorial: BuiltMemorial): BuiltMemorial | undefined {
  const answers = [...memorial.choices, ...(memorial.pool ?? [])]
  const calls = answers.flatMap(({ act, dis }): Call[] => [act, dis].filter((c): c is Call => typeof c === 'object'))
  return calls.every(mayRun) ? memorial : undefined
}

/** A court of this quarter is under way, whether he sits or not. */
export const courtOpen = (): boolean => reigning() && !S.courtDone && S.courtSnap?.qk === stampNow() && S.courtSnap.idx < S.courtSnap.items.length

/** The memorial whose turn it is. */
export const current = (): CourtMemorial | undefined => (courtOpen() ? court.queue[S.courtSnap!.idx] : undefined)
/** how many are still to be read */
export const toCome = (): number => (courtOpen() ? S.courtSnap!.items.length - S.courtSnap!.idx : 0)

/** It has been dealt with, whatever comes of it. */
export function passOn(): void {
  const { courtSnap } = S
  if (!courtSnap) return
  const item = courtSnap.items[courtSnap.idx]
  if (item) item.r = 1
  courtSnap.idx++
  court.fresh = false
  turnPage()
}

/** The court is held: the quarter may end. */
export function rise(): void {
  const unread = S.courtSnap?.items.slice(S.courtSnap.idx) ?? []
  putOff(unread)
  S.usedUrg = S.usedUrg.filter((title) => !unread.some((item) => item.title === title)) // the courier has told nobody yet
  const promised = SEQUELS.filter((id) => unread.some((item) => item.id === id))
  if (promised.length) S.flags.chains = [...(S.flags.chains ?? []), ...promised]
  S.courtDone = true
  S.firstCourt = false
  delete S.courtSnap
  leaveCourt()
}
