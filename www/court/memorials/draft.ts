import { int } from '../../core/random'
import { hasTech } from '../../core/reign/reforms'
import { S } from '../../core/state'
import type { CourtMemorial } from './row'
import { _topicOf, heardAs } from './topics'

// A court's queue in the making.
export interface Draft {
  queue: CourtMemorial[]
  /** matters already before this court, also those of memorials that later made room */
  topics: Set<string>
  /** what comes only once, or not again for long, must not make room for what follows */
  firm: Set<CourtMemorial>
}
export const newDraft = (queue: CourtMemorial[] = []): Draft => ({ queue, topics: new Set(), firm: new Set() })

/** from here on a newcomer takes somebody's place */
export const fullCourt = (): number => (hasTech('weixin') ? 6 : 5)

/** False when the court has heard it already, or something on the same province and theme. */
export function _noDup(draft: Draft, memorial: CourtMemorial | null | undefined): memorial is CourtMemorial {
  if (!memorial?.choices.length || draft.queue.some(({ title }) => title === memorial.title)) return false
  const topics = _topicOf(memorial)
  if (topics.some((topic) => draft.topics.has(topic))) return false
  for (const topic of topics) draft.topics.add(topic)
  return true
}

export function insert(draft: Draft, memorial: CourtMemorial, at: number): void {
  draft.queue.splice(at, 0, memorial)
}
/** Takes the place of whoever stands there, and was never heard; where only firm ones stand, the queue grows. */
export function replace(draft: Draft, memorial: CourtMemorial, at: number): void {
  const makesRoom = (place: number): boolean => place > 0 && place < draft.queue.length && !draft.firm.has(draft.queue[place]!)
  const place = [at, ...draft.queue.keys()].find(makesRoom)
  if (place === undefined) return insert(draft, memorial, at)
  for (const name of heardAs(draft.queue[place]!)) delete S.memCool[name]
  draft.queue[place] = memorial
}
/** Goes where it belongs, and in a full court takes that place. */
export function place(draft: Draft, memorial: CourtMemorial, at: number): void {
  if (draft.queue.length >= fullCourt()) replace(draft, memorial, at)
  else insert(draft, memorial, at)
}
/** any place but the first */
export const anywhere = ({ queue }: Draft): number => int(1, Math.max(1, queue.length - 1))
