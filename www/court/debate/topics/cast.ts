import { S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial, isFree } from '../../../officials/register/out-of-office'
import { _ccRoles, type Cast, SOMEBODY, type Voice } from '../casting'
import { clerksToBe, eldest } from '../effects'
import type { Script } from '../script'
import { praisedIn } from './links'
import type { CourtTopic, Seated } from './topic'

/** Free men only: a prisoner answers to nobody here. */
export const accusedIn = ({ target }: CourtTopic): OfficialRecord | undefined =>
  target ? S.officials.find((official) => official.name === target && isFree(official)) : undefined

/** Whose own matter it is without his being accused: he neither speaks of it nor carries it out. */
export function spokenOf(topic: CourtTopic): OfficialRecord[] {
  if (topic.id === 'cc_hr') return clerksToBe()
  const who = topic.id === 'cc_d_kuqiong' ? eldest()?.name : praisedIn(topic)
  return S.officials.filter(({ name }) => name === who)
}

/** Who argues it. Cast when it is first asked, and the same men from then on. */
export function castOf(topic: CourtTopic, script: Script): Cast {
  if (topic.cast) return called(topic.cast)
  const cast = _ccRoles({ rel: script.rel, accused: accusedIn(topic), absent: spokenOf(topic) }, script)
  topic.cast = {}
  for (const seat of ['A', 'B', 'C', 'D'] as const) if (cast[seat]?.id) topic.cast[seat] = cast[seat].id
  return cast
}
function called(seats: Seated): Cast {
  const voice = (id: string | undefined): Voice | undefined => freeOfficial(id) // the dead and the jailed have left their place
  const D = voice(seats.D)
  return { A: voice(seats.A) ?? SOMEBODY, B: voice(seats.B) ?? SOMEBODY, C: voice(seats.C) ?? SOMEBODY, ...(D && { D }) }
}
