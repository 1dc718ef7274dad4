import { stampNow } from '../../core/calendar'
import { chance, int, pickAny } from '../../core/random'
import { isHeld } from '../../core/reign/lands'
import { hasTech } from '../../core/reign/reforms'
import { S } from '../../core/state'
import { _noDup, type Draft, insert, newDraft } from './draft'
import { _memRefsDead, eligibility, gateOpen, isInTurn } from './eligible'
import { FIRST_COURT, MEMORIALS, URGENTS } from './pool'
import type { MemorialRow } from './row'
import { ongoingTopic, solvedTopic } from './settled'
import { heardAs } from './topics'

// What the offices send in: the first court's great issues, later a draw from the pool with an urgent report among it.

/** The whole table but the case of the eunuch party, unless its chief is dead. */
export const firstIssues = (): MemorialRow[] => FIRST_COURT.filter((row) => row.id !== 'nian' || S.wei === 'dead')

export function firstCourt(): Draft {
  const draft = newDraft(firstIssues())
  S.usedMem.push(...draft.queue.map((row) => row.title))
  const dead = _memRefsDead()
  const further = takeFrom(
    [...MEMORIALS],
    (row) => row.choices.length > 0 && !S.usedMem.includes(row.title) && isInTurn(row) && gateOpen(row) && !dead(row),
  )
  if (further) {
    insert(draft, further, int(1, 2))
    S.usedMem.push(further.title)
    rest(further)
  }
  for (const urgent of URGENTS.slice(0, 2)) {
    insert(draft, urgent, int(1, Math.max(1, draft.queue.length - 1)))
    S.usedUrg.push(urgent.title)
  }
  return draft
}

export function regularCourt(): Draft {
  const draft = newDraft()
  const urgent = chance(0.55) && urgentReport()
  const places = courtSize() - (urgent ? 1 : 0)
  const { strict, timely } = eligibility()
  // rows are asked as they are drawn, not the whole pool
  if (drawRows(draft, places, strict) < LEAST) drawRows(draft, places, timely)
  if (urgent && _noDup(draft, urgent)) {
    S.usedUrg.push(urgent.title)
    insert(draft, urgent, int(1, 2))
    draft.firm.add(urgent)
  }
  return draft
}

/** with fewer to choose from, what has not rested yet comes again */
const LEAST = 4
/** Fills the places, and tells how many rows would have done. */
export function drawRows(draft: Draft, places: number, may: (row: MemorialRow) => boolean, from = MEMORIALS): number {
  const pool = [...from]
  let found = 0
  const will = (row: MemorialRow): boolean => {
    if (!may(row)) return false
    found++
    return _noDup(draft, row)
  }
  while (draft.queue.length < places) {
    const row = takeFrom(pool, will)
    if (!row) return found
    draft.queue.push(row)
    S.usedMem = [...S.usedMem, row.title].slice(-100) // only the first court asks for them
    rest(row)
  }
  return LEAST
}

export function rest(row: MemorialRow): void {
  for (const heard of heardAs(row)) S.memCool[heard] = stampNow()
}

/** Takes rows out of the pool by chance until one will do. */
export function takeFrom(pool: MemorialRow[], will: (row: MemorialRow) => boolean): MemorialRow | undefined {
  while (pool.length) {
    const [row] = pool.splice(int(0, pool.length - 1), 1)
    if (will(row!)) return row
  }
}

/** He rests, and the court hears less. */
export function whileHeRests(size: number): number {
  if (S.flags.jingyangQ === stampNow()) return Math.ceil(size / 2)
  return S.flags.chuochaoQ === stampNow() ? Math.max(2, size - 2) : size
}
/** How many the emperor hears: fewer when he rests, when his house is shaken, when the realm is calm. */
export function courtSize(): number {
  let size = whileHeRests(5 + (hasTech('weixin') ? 1 : 0) + (S.energy >= 80 ? 1 : 0))
  if (S.guoben < 60) size = Math.max(3, size - 1)
  return calmRealm() ? Math.max(4, size - 1) : size
}
function calmRealm(): boolean {
  if (S.treasury <= 500 || S.shaanxi >= 1) return false
  const own = Object.values(S.provinces).filter(isHeld)
  return own.length > 0 && own.reduce((sum, province) => sum + (province.unrest ?? 30), 0) / own.length < 40
}

/** An alarm of one night rings once in a reign. */
export function mayRing(): (row: MemorialRow) => boolean {
  const settled = solvedTopic()
  const dead = _memRefsDead()
  return (row) => !S.usedUrg.includes(row.title) && gateOpen(row) && !settled(row) && !ongoingTopic(row) && !dead(row)
}
function urgentReport(): MemorialRow | undefined {
  const due = URGENTS.filter(mayRing())
  return pickAny(due)
}
