import { _q4, _q4Now, stampNow } from '../../../core/calendar'
import { hungry } from '../../../core/reign/reported'
import { own, S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { isBehind } from '../../../realm/map/spoken-of'
import { unpaid } from '../grounds'
import { forgetLinks, isForgotten } from './links'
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

/** By the emperor's word or on the cabinet's sheet. */
export function settle(topic: CourtTopic): void {
  topic.done = true
  noteSettled(topic)
  forgetLinks(topic)
}
/** What comes of it the end of the quarter shows; meanwhile nobody asks for the same in the folder. */
export function entrust(topic: CourtTopic, { name }: OfficialRecord): void {
  settle(topic)
  Object.assign(topic, { hosted: name, _pendingHost: 1 })
}
/** He has granted or refused it in the folder since the court was opened. */
function isAnswered({ id }: CourtTopic): boolean {
  const putOff = S.flags._zheCache?.list.some((memorial) => memorial.id === inFolder(id) && memorial.held)
  return own(S.flags._doneBoth ?? {}, id) === stampNow() && !putOff
}
/** At the end of the quarter: none of those waits for the cabinet in the next one. */
export function dropAnswered(): void {
  const { flags } = S
  if (flags._ccIssues) flags._ccIssues = flags._ccIssues.filter((topic) => topic.done || !isAnswered(topic))
}
/** The cabinet may take it up quarters later: its land can be lost by then, the disaster over, the army paid, or the man gone. */
function isOver(topic: CourtTopic): boolean {
  const { id, name, desc, place, prov } = topic
  return isBehind([name, desc, place].join('，')) || (!!prov && !hungry(prov)) || (id === 'cc_pay' && !unpaid().length) || isForgotten(topic)
}
export const unsettled = (): CourtTopic[] => (S.flags._ccIssues ?? []).filter((topic) => !topic.done && !isAnswered(topic) && !isOver(topic))
export const unsettledTopic = (id: string): CourtTopic | undefined => unsettled().find((topic) => topic.id === id)
