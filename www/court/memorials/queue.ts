import { guard } from '../../core/guard'
import { S } from '../../core/state'
import { type Draft, newDraft } from './draft'
import { firstCourt, firstIssues, regularCourt } from './draw'
import { addInserts } from './inserts'
import { MEMORIALS } from './pool'
import type { CourtMemorial } from './row'

/** The quarter's queue: what the offices sent in, and what the state of the realm brings besides. */
export function buildQueue(): CourtMemorial[] {
  const draft: Draft = guard('court', S.firstCourt ? firstCourt : regularCourt) ?? newDraft()
  addInserts(draft, S.firstCourt ? 'first' : 'later')
  if (draft.queue.length) return draft.queue
  const any = MEMORIALS.filter((row) => row.choices.length).slice(0, 4)
  return any.length ? any : firstIssues()
}
