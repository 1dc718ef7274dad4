import type { Line, Told } from '../../../core/report'
import { own, S } from '../../../core/state'
import { BARE } from '../../../military/armies/quarter/armies'
import { DRIVE_OUT } from '../../../military/raids/breaches'
import { SEND_GENERAL } from '../../../military/raids/front/weak-towns'
import { WIN_BACK } from '../../../military/raids/prefectures/seizing'
import { HOLD_OUT } from '../../../military/raids/pressure'
import { _fuDisp } from '../../../realm/map/prefecture-list'
import { FU_META } from '../../../realm/map/prefectures'
import { landsToldOf } from '../../../realm/map/spoken-of'
import { SEND_HELP } from '../../../realm/provinces/land/disaster'
import { goesOn } from '../../../realm/provinces/land/relief'
import { placesLost } from './quarter-start'

// The report is written while the quarter goes on. What an early line says of a land or a man may no longer be so at its end.

/** News, and what makes them untrue; most of them in the same land. */
const UNDONE_BY: Partial<Record<Told, readonly Told[]>> = {
  relieved: ['struck'],
  calmer: ['came', 'harry', 'thrive', 'rule'],
  eased: ['harry', 'thrive', 'rule', 'suffers', 'sacked', 'defied', 'battle', 'alarm'],
  skirmish: ['siege', 'battle', 'raid', 'overrun'],
  spared: ['struck', 'plague'],
}
/** Warnings stay, for they tell how it came to that; but not of what has now happened, nor what a man thought who is gone, or what threatens
 * him in a post that he has left. */
const PASSING: readonly (Told | undefined)[] = ['came', 'harry', 'worry', 'alarm', 'mood', 'governs']

const landsOf = ({ text, ids = [] }: Line): readonly string[] => {
  const named = ids.map((id) => own(FU_META, id)?.parent ?? id).filter((id) => id in S.provinces)
  return named.length ? named : landsToldOf(text)
}

/** In a land that has fallen nobody can hold out, win a town back or feed the people, and a disaster may have changed since help was sent. */
function asItIs(line: Line, fallen: readonly string[]): Line {
  const land = line.ids?.find((id) => id in S.provinces) ?? landsToldOf(line.text)[0] ?? ''
  const { disaster, disasterLv = '较轻' } = S.provinces[land] ?? {}
  const inNeed = RegExp(`。[^。（]+${SEND_HELP}`)
  const text = line.text.replace(RegExp(goesOn('[^。]+', '[^）]*')), disaster ? goesOn(disaster, disasterLv) : '')
  if (fallen.includes(land))
    return { ...line, text: [WIN_BACK, DRIVE_OUT, HOLD_OUT, SEND_GENERAL, inNeed].reduce<string>((told, advice) => told.replace(advice, ''), text) }
  return { ...line, text: disaster && disasterLv !== '较轻' ? text : text.replace(inNeed, '') }
}

interface Parting {
  name: string
  at: number
  line: Line
}
const isParting = ({ tells }: Line): boolean => tells === 'gone' || tells === 'scattered'
/** Who is called to court lives on, but governs nobody there. */
const ends = (parting: Line, { tells }: Line): boolean => isParting(parting) || (tells === 'governs' && parting.tells === 'called')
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
  if (line.kind === 'finance' || isParting(line)) return line
  const text = gone.reduce((told, parting) => {
    const rest = parting.at > at && ends(parting.line, line) ? withoutName(told, parting.name) : told
    return rest === told ? told : recounted(rest.replace(/\d+(?=(<\/b>)? [员处])/, (count) => `${+count - 1}`))
  }, line.text)
  return { ...line, text }
}
/** Where nobody is left but those who are named, they need not be counted. */
const recounted = (text: string): string =>
  text.replace(/([^，。；：—]+?) ?等 ?(\d+) [员处]/, (told, names: string, count) => (names.split('、').length < +count ? told : names))

/** An army may bear the name of its land, and keeps it. */
const namesAnArmy = (land: string, { text }: Line): boolean => S.forces.ming.some(({ name }) => name.startsWith(land) && text.includes(name))

/** Nor does a list of several lands or towns name one that has fallen. */
function withoutFallen(line: Line, fallen: readonly string[]): Line {
  if (line.kind === 'warning' || line.kind === 'finance' || isParting(line)) return line
  const towns = (line.ids ?? []).filter((id) => fallen.includes(own(FU_META, id)?.parent ?? ''))
  const left = [...fallen.filter((land) => !namesAnArmy(land, line)), ...towns.map(_fuDisp)].reduce(withoutName, line.text)
  const other = line.ids?.find((id) => own(FU_META, id) && !towns.includes(id))
  const text = other ? towns.reduce((told, town) => told.replace(`${_fuDisp(town)}等`, `${_fuDisp(other)}等`), left) : left // all that were named have fallen
  const lost = (line.ids ?? []).filter((id) => fallen.includes(id) || towns.includes(id)).length
  return { ...line, text: lost ? recounted(text.replace(/\d+(?= 处)/, (count) => `${+count - lost}`)) : text }
}

/** Without what is told of a land as ours that has fallen since, and of a man who is gone since. */
export function withoutOvertaken(lines: readonly Line[]): Line[] {
  const fallen = placesLost().filter((place) => place in S.provinces)
  const isOfFallen = (line: Line): boolean => {
    if (line.kind === 'finance' || isParting(line)) return false // the quarter's money was paid all the same
    const lands = line.tells === 'came' ? landsOf(line).slice(-1) : landsOf(line)
    return lands.length > 0 && lands.every((land) => fallen.includes(land) && !namesAnArmy(land, line))
  }
  const gone = lines.flatMap((line, at): Parting[] =>
    isParting(line) || line.tells === 'called' ? S.officials.filter(({ id }) => line.ids?.includes(id)).map(({ name }) => ({ name, at, line })) : [],
  )
  const isOfGone = (line: Line, at: number): boolean =>
    !!line.ids?.length && line.ids.every((id) => lines.findIndex((later) => ends(later, line) && later.ids?.includes(id)) > at)
  const cities = placesLost().filter((place) => own(FU_META, place))
  const isUndone = (line: Line): boolean => {
    const { tells } = line
    if (!tells) return false
    if (tells === 'noRice') return S.grain >= BARE // a good year has come
    if (tells === 'dearRice') return S.grain < BARE
    const others = lines.filter((other) => other.tells && UNDONE_BY[tells]?.includes(other.tells))
    if (tells === 'skirmish') return others.length > 0 // what are some riders beside an army?
    if (tells === 'spared') return others.some((other) => landsOf(other).some((land) => !line.ids?.includes(land)))
    const lands = others.map(landsOf)
    return landsOf(line).some(
      (land) =>
        lands.some((theirs) => !theirs.length || theirs.includes(land)) ||
        (tells === 'relieved' && !!S.provinces[land]?.disaster) ||
        (tells === 'calmer' && cities.some((city) => FU_META[city]!.parent === land)),
    )
  }
  return lines
    .filter((line, at) => {
      const isToll = line.tells === 'suffers' && !!line.ids // what it has cost is gone, whoever holds the land now
      const stays = isToll || (line.kind === 'warning' && !PASSING.includes(line.tells))
      return !(isUndone(line) || (!stays && (isOfFallen(line) || isOfGone(line, at))))
    })
    .map((line) => asItIs(withoutFallen(withoutGone(line, lines.indexOf(line), gone), fallen), fallen))
}
