import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { pick } from '../../../core/random'
import { flagsHold } from '../../../core/saves/check'
import { list, number, record, text } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { isCalm } from '../../../military/register/calm'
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
const idle = (): Matter => ({
  id: 'cc_idle',
  men: '典礼',
  name: '岁常朝仪',
  desc: isCalm() ? '天下粗安，诸司奏常事' : '诸司各奏岁常之事',
  hot: 5,
  rel: ['内阁'],
})

/** One matter under two names: neither comes beside the other, nor right after it. */
const ALSO: Readonly<Record<string, string>> = {
  宫香之讦: '互讦阴私',
  外戚求封: '外戚干请',
  铁券与马车: '外戚干请',
  十七位国舅: '外戚干请',
  三道门闩: '宗藩逾制',
  诸司缺官: '铨补阙员',
  太仓将罄: '太仓匮乏',
  武库一层: '军器窳败',
  马粪里的豆: '防秋告警',
  新土未安: '新附绥抚',
  虫书梧叶: '藩王献媚',
  祖欠孙还: '积逋难完',
  岁修无成: '河工岁修',
  毒夫旧案: '死囚之兄',
}
const matterOf = (name: string): string => ALSO[name] ?? name

/** With `peek` they are only counted: nothing is written. */
export function _ccGenIssues(peek = false): CourtTopic[] {
  if (!peek) dropOldLinks()
  const last = S.flags._ccLastQ
  const isNew = last?.qk !== stampNow()
  const court = _ccOfficers()
  const topics = seated(collected(), new Set(isNew ? last?.names.map(matterOf) : [])).map((matter) => opened(matter, court))
  if (!peek) noteDebates(topics)
  if (!peek && isNew) S.flags._ccLastQ = { qk: stampNow(), names: topics.map(({ name }) => name) }
  return topics
}

function collected(): Matter[] {
  const matters = [...realmMatters(), ...someDramas(), ...linkMatters()].filter(({ id }) => !isSettled(id))
  const isTaken = (id: string, name: string) => isSettled(id) || matters.some((matter) => matterOf(matter.name) === matterOf(name))
  matters.push(...(guard('libraryMatters', () => libraryMatters(isTaken)) ?? []))
  return matters.length ? matters.filter(({ name }, i) => matters.findIndex((other) => matterOf(other.name) === matterOf(name)) === i) : [idle()]
}

const hottestFirst = (a: Matter, b: Matter): number => b.hot - a.hot
/** What follows from a task always has its seat; then the library and the realm take turns, a category each at first. */
function seated(matters: readonly Matter[], lastTime: ReadonlySet<string>): Matter[] {
  const links = matters.filter(isLink)
  const library = matters.filter(isFromLibrary)
  const realm = matters.filter((matter) => !links.includes(matter) && !library.includes(matter)).sort(hottestFirst)
  const fresh = (group: readonly Matter[]) => group.filter(({ name }) => !lastTime.has(matterOf(name)))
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
  const hasAccuser = court.some((official) => censor(official) && official.name !== matter.target) // whoever accuses there stands there
  const desc = hasAccuser ? matter.desc : matter.desc.replace(/言官|御史(?=交章)/g, '廷臣')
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
