import type { Line } from '../../../core/report'
import { own, S } from '../../../core/state'
import { BARE } from '../../../military/armies/quarter/armies'
import { _fuDisp } from '../../../realm/map/prefecture-list'
import { FU_META } from '../../../realm/map/prefectures'
import { landsToldOf } from '../../../realm/map/spoken-of'
import { placesLost } from './quarter-start'

// The report is written while the quarter goes on. What an early line says of a land or a man may no longer be so at its end.

/** They tell the loss itself, and whatever follows from it. */
const OF_LOSS = /讣闻|殉|陷|失守|易帜|降(?!了半帆)|弃(?!械)|逃|溃|败/

/** Warnings of what has now happened. */
const OF_BANDS = /^流寇窜扰【|之众盘踞不去|溃贼死灰复燃|^塘报：北骑复?聚于|戍卒单薄（|^[^、]+有司以灾盗推诿|兼并日甚|北骑入寇】|大西游骑入|当其冲！/
/** What a man thought of it all. */
const OF_MOOD = /已有去志|守臣挫锐|勋高赏薄|怨望讪上/
/** It was over, and has come back. */
const RELIEVED = /水患得解|一茎双穗/
const FLOOD = /^河决|河决——|^沁水|^大水直逼|【大旱蝗】/
/** the great breach of the Yellow River drowns them all */
const ALONG_THE_RIVER = ['河南', '山东', '南直隶']
const isStruck = (land: string, { text }: Line): boolean =>
  text.startsWith('河决未塞') ? ALONG_THE_RIVER.includes(land) : FLOOD.test(text) && landsToldOf(text).includes(land)
/** No troops have driven them into the hills. */
const ROOTED = /[贼寇]势[复愈]炽|死灰复燃|盘踞不去|屯聚不散|贼设官分职/
/** hungrier than before, laid waste, or full of rebels */
const SHAANXI_SUFFERS =
  /陕乱\+|陕北(饥民结队入山|一里，黄册)|陕西(（[^。]*户口流散|民乱\+|贼势[复愈]炽|有田不敢种|戍薄城脆|[^。—]*告警未援|告急逾期不援|饥民(成群结队|已聚众))|大入，深入陕西|流寇窜扰【陕西】|僭立名号/

const WIN_BACK = '本省驻军逾一万五千，即可自【军务】兴师克复。'
const SEND_HELP = /。[^。（]+灾氛已炽，宜[再速]赈抚/
const HOLD_OUT = /宜速集兵驱之，勿令久踞。|（增戍缮城，可遏其锋）/
const LASTS = /[^。]+未退（[^）]*），来季仍须留意。/

/** In a land that has fallen nobody can hold out, win a town back or feed the people, and a disaster may have changed since help was sent. */
function asItIs(line: Line, fallen: readonly string[]): Line {
  const land = line.ids?.find((id) => id in S.provinces) ?? landsToldOf(line.text)[0] ?? ''
  const { disaster, disasterLv = '较轻' } = S.provinces[land] ?? {}
  const text = line.text.replace(LASTS, disaster ? `${disaster}未退（${disasterLv}），来季仍须留意。` : '')
  if (fallen.includes(land)) return { ...line, text: text.replace(WIN_BACK, '').replace(SEND_HELP, '').replace(HOLD_OUT, '') }
  return { ...line, text: disaster && disasterLv !== '较轻' ? text : text.replace(SEND_HELP, '') }
}

const OF_PARTING = /讣闻|城破殉国|竟受伪职|缒城逃归|放洋而去|牧民者庸懦|优诏许其致仕/
/** A prefect has died with his city or gone over to those who took it; the line is kept under the city. */
const LOST_WITH_CITY = /）城破，|弃城降贼/
/** He has died, gone over to the enemy, put to sea, been dismissed, gone home, or left his city to the enemy. */
const isGone = (id: string, { text, ids }: Line): boolean =>
  (!!ids?.includes(id) && OF_PARTING.test(text)) ||
  ((LOST_WITH_CITY.test(text) || text.includes('弃城逃归')) && S.officials.some((one) => one.id === id && text.includes(one.name)))

interface Parting {
  name: string
  at: number
}
const partings = (lines: readonly Line[]): Parting[] =>
  lines.flatMap((line, at) =>
    OF_PARTING.test(line.text) || LOST_WITH_CITY.test(line.text)
      ? S.officials.filter(({ id }) => isGone(id, line)).map(({ name }) => ({ name, at }))
      : [],
  )
const NEW_POST = /^(?:[补晋]|自[^、。]+调任)[^、。— ]+/
/** His office, merit or new post may stand behind his name, or his name behind his province. Where he alone is named, he stays. */
function withoutName(text: string, name: string): string {
  const named = text.indexOf(name)
  if (named < 0) return text
  const behind = named + name.length
  const inBrackets = text[named - 1] === '（' && text[behind] === '）'
  const at = inBrackets ? text.lastIndexOf('、', named) + 1 : named
  const post = NEW_POST.exec(text.slice(behind))?.[0] ?? ''
  const end = inBrackets ? behind + 1 : text[behind] === '（' ? text.indexOf('）', behind) + 1 : behind + post.length
  if (text[end] === '、') return text.slice(0, at) + text.slice(end + 1)
  return text[at - 1] === '、' ? text.slice(0, at - 1) + text.slice(end) : text
}
/** A list of several men goes on without those who are gone since. */
function withoutGone(line: Line, at: number, gone: readonly Parting[]): Line {
  if (line.kind === 'finance' || OF_LOSS.test(line.text)) return line
  const text = gone.reduce((told, parting) => {
    const rest = parting.at > at ? withoutName(told, parting.name) : told
    return rest === told ? told : rest.replace(/\d+(?=(<\/b>)? 员)/, (count) => `${+count - 1}`)
  }, line.text)
  return { ...line, text }
}

/** Nor does a list of several lands or towns name one that has fallen. */
function withoutFallen(line: Line, fallen: readonly string[]): Line {
  if (line.kind === 'warning' || line.kind === 'finance' || OF_LOSS.test(line.text)) return line
  const towns = (line.ids ?? []).filter((id) => fallen.includes(own(FU_META, id)?.parent ?? ''))
  const left = [...fallen, ...towns.map(_fuDisp)].reduce(withoutName, line.text)
  const other = line.ids?.find((id) => own(FU_META, id) && !towns.includes(id))
  const text = other ? towns.reduce((told, town) => told.replace(`${_fuDisp(town)}等`, `${_fuDisp(other)}等`), left) : left // all that were named have fallen
  return { ...line, text: text.replace(/\d+(?= 处)/, (count) => `${+count - towns.length}`) }
}

/** Without what is told of a land as ours that has fallen since, and of a man who is gone since. */
export function withoutOvertaken(lines: readonly Line[]): Line[] {
  const fallen = placesLost().filter((place) => place in S.provinces)
  const isOfFallen = ({ text, kind, ids = [] }: Line): boolean => {
    if (kind === 'finance') return false // the quarter's money was paid all the same
    const named = ids.map((id) => own(FU_META, id)?.parent ?? id).filter((id) => id in S.provinces)
    const lands = named.length ? named : landsToldOf(text)
    return lands.length > 0 && lands.every((land) => fallen.includes(land)) && !OF_LOSS.test(text)
  }
  const isOfGone = ({ ids = [] }: Line, at: number): boolean =>
    ids.length > 0 && ids.every((id) => lines.findIndex((later) => isGone(id, later)) > at)
  const worse = lines.some(({ text, ids }) => SHAANXI_SUFFERS.test(text) || (text.includes('寇势复炽') && !!ids?.includes('陕西')))
  const raided = lines.some(({ text }) => /会战在即|入塞大掠|北骑(入塞|攻陷)/.test(text))
  const breached = placesLost().map((place) => own(FU_META, place)?.parent)
  const comesIn = (land: string): boolean => lines.some(({ text, ids }) => /窜(入(?!深山)|扰【)/.test(text) && !!ids?.includes(land))
  const swells = (land: string): boolean => lines.some(({ text, ids }) => ROOTED.test(text) && !!ids?.includes(land))
  const isUndone = ({ text }: Line): boolean =>
    (RELIEVED.test(text) && landsToldOf(text).some((land) => S.provinces[land]?.disaster || lines.some((line) => isStruck(land, line)))) ||
    (raided && /^边关小警|我处游骑近边/.test(text)) || // what are some riders beside an army?
    (worse && text.includes('陕乱稍解')) ||
    (text.includes('其势渐息') && landsToldOf(text).some(comesIn)) || // others have just come
    (text.includes('贼避我兵锋') && landsToldOf(text).some((land) => breached.includes(land) || swells(land) || comesIn(land))) || // a town there has fallen, or they grow there
    (S.grain >= BARE && text.includes('漕仓无米')) || // a good year has come
    (S.grain < BARE && /粮草得济|官仓一开门便落了/.test(text))
  const isOld = ({ text }: Line): boolean =>
    (raided && text.startsWith('边衅爆发：建州')) || // it is the same enemy, and he has come with his whole army
    (OF_BANDS.test(text) && landsToldOf(text).some((land) => fallen.includes(land))) ||
    fallen.some((land) => text.includes(`，窜入【${land}】`))
  const gone = partings(lines)
  return lines
    .filter((line, at) =>
      line.kind === 'warning'
        ? !isOld(line) && !(OF_MOOD.test(line.text) && isOfGone(line, at))
        : !((fallen.length > 0 && isOfFallen(line)) || isOfGone(line, at) || isUndone(line)),
    )
    .map((line) => asItIs(withoutFallen(withoutGone(line, lines.indexOf(line), gone), fallen), fallen))
}
