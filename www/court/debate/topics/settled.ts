import { _q4, _q4Now, stampNow } from '../../../core/calendar'
import { own, S } from '../../../core/state'
import { forgetLinks } from './links'
import type { CourtTopic } from './topic'

// A matter that is settled, here or in the memorial folder, rests for three years in both.

const RESTS = 12
const inFolder = (id: string): string => id.replace(/^cc_/, 'z_')

export function isSettled(id: string): boolean {
  const ledger = S.flags._doneBoth ?? {}
  return [id, inFolder(id)].some((key) => {
    const settled = own(ledger, key)
    return settled !== undefined && _q4Now() - _q4(settled) < RESTS
  })
}
export function noteSettled({ id }: CourtTopic): void {
  S.flags._doneBoth = { ...S.flags._doneBoth, [id]: stampNow(), [inFolder(id)]: stampNow() }
  for (const memorial of S.flags._zheCache?.list ?? []) if (memorial.id === inFolder(id)) delete memorial.held // he had put it off there
}

/** By the emperor's word or on the cabinet's sheet. What is handed over is settled at the end of the quarter. */
export function settle(topic: CourtTopic): void {
  topic.done = true
  noteSettled(topic)
  forgetLinks(topic)
}
export const unsettled = (): CourtTopic[] => (S.flags._ccIssues ?? []).filter(({ done }) => !done)
export const unsettledTopic = (id: string): CourtTopic | undefined => unsettled().find((topic) => topic.id === id)
