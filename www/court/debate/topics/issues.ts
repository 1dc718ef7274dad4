import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { pick } from '../../../core/random'
import { flagsHold } from '../../../core/saves/check'
import { list, number, record, text } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { _ccOfficers, servingFirst } from '../../../officials/offices/at-court'
import type { OfficialRecord } from '../../../officials/register/official'
import { censor } from '../jibes'
import { someDramas } from './dramas'
import { dropOldLinks, isLink, linkMatters } from './links'
import type { Matter } from './matter'
import { realmMatters } from './realm'
import { isFromLibrary, libraryMatters, placeFor } from './rotation'
import { noteDebates } from './routes'
import { isSettled } from './settled'
import type { CourtTopic } from './topic'

// The quarter's regular court: what could come up is collected, then at most seven matters are seated.

const SEATS = 7
const IDLE: Matter = { id: 'cc_idle', men: '典礼', name: '岁常朝仪', desc: '诸司各奏岁常之事', hot: 5, rel: ['内阁'] }

/** With `peek` they are only counted: nothing is written. */
export function _ccGenIssues(peek = false): CourtTopic[] {
  if (!peek) dropOldLinks()
  const last = S.flags._ccLastQ
  const isNew = last?.qk !== stampNow()
  const court = _ccOfficers()
  const topics = seated(collected(), new Set(isNew ? last?.names : [])).map((matter) => opened(matter, court))
  if (!peek) noteDebates(topics)
  if (!peek && isNew) S.flags._ccLastQ = { qk: stampNow(), names: topics.map(({ name }) => name) }
  return topics
}

function collected(): Matter[] {
  const matters = [...realmMatters(), ...someDramas(), ...linkMatters()].filter(({ id }) => !isSettled(id))
  const isTaken = (id: string, name: string) => isSettled(id) || matters.some((matter) => matter.name === name)
  matters.push(...(guard('libraryMatters', () => libraryMatters(isTaken)) ?? []))
  return matters.length ? matters.filter(({ name }, i) => matters.findIndex((other) => other.name === name) === i) : [IDLE]
}

const hottestFirst = (a: Matter, b: Matter): number => b.hot - a.hot
/** What follows from a task always has its seat; then the library and the realm take turns, a category each at first. */
function seated(matters: readonly Matter[], lastTime: ReadonlySet<string>): Matter[] {
  const links = matters.filter(isLink)
  const library = matters.filter(isFromLibrary)
  const realm = matters.filter((matter) => !links.includes(matter) && !library.includes(matter)).sort(hottestFirst)
  const fresh = (group: readonly Matter[]) => group.filter(({ name }) => !lastTime.has(name))
  const seats = [...links]
  const seat = (group: readonly Matter[], candidates: readonly Matter[], most: number) => {
    for (const matter of candidates) {
      const alike = seats.filter(({ men }, i) => men === matter.men && group.includes(seats[i]!)).length
      if (seats.length < SEATS && !seats.includes(matter) && alike < most) seats.push(matter)
    }
  }
  const ANY = Number.POSITIVE_INFINITY
  seat(library, fresh(library).slice(0, 3), 1)
  seat(realm, fresh(realm), 1)
  seat(library, fresh(library), 1)
  seat(library, fresh(library), ANY)
  seat(realm, fresh(realm), 2)
  if (seats.length < 3) {
    seat(realm, realm, ANY)
    seat(library, library, ANY)
  }
  return [...links, ...seats.slice(links.length).sort(hottestFirst)]
}

function opened({ from, ...matter }: Matter, court: readonly OfficialRecord[]): CourtTopic {
  const office = from ?? matter.rel[0] ?? ''
  const inCharge = court.filter(({ pos }) => pos?.includes(office))
  const serving = servingFirst(inCharge.length ? inCharge : court)
  const heads = serving.filter(({ pos }) => pos?.includes('尚书'))
  const host = pick(heads.length ? heads : serving)
  const desc = court.some(censor) ? matter.desc : matter.desc.replace(/言官|御史(?=交章)/g, '廷臣') // whoever accuses there stands there
  return { place: placeFor(matter.id + stampNow()), ...matter, desc, host: host?.name ?? '' }
}

interface LastCourt {
  qk: QuarterStamp
  names: string[]
}
flagsHold({ _ccLastQ: record<LastCourt>({ names: [] }, { qk: number, names: list(text) }) })
declare module '../../../core/state' {
  interface Flags {
    /** what the last regular court had before it, whichever quarter that was */
    _ccLastQ: LastCourt
  }
}
