import { lettersOf } from '../../../core/markup'
import type { Line } from '../../../core/report'
import { S } from '../../../core/state'
import { plainName } from '../../../realm/map/names'
import { FU_META } from '../../../realm/map/prefectures'

// News that differ by names and places alone are one line with all of them.

export function together(lines: readonly Line[]): Line[] {
  const { people, places } = namesNow()
  const alike = new Map<string, News[]>()
  for (const line of lines) {
    const pieces = apart(line.text, people, places)
    const words = pieces.map((piece, i) => (i % 2 ? NAME : piece)).join('')
    const key = pieces.length > 1 && !FIGURES.test(words.replace(THEIR_OWN, '')) ? `${line.kind}${words}` : `${alike.size}`
    alike.set(key, [...(alike.get(key) ?? []), { line, names: pieces.filter((_, i) => i % 2) }])
  }
  return [...alike.values()].flatMap((news) => {
    const { line } = news[0]!
    if (news.length < 2 || isBothEnds(news)) return news.map(({ line }) => line)
    let counted = false
    const text = apart(line.text, people, places).map((piece, i) => {
      if (i % 2 === 0) return piece
      const all = [...new Set(news.map(({ names }) => names[(i - 1) / 2]!))]
      const told = all.slice(0, MOST).join('、')
      if (all.length <= MOST) return told
      if (counted) return `${told}等`
      counted = true
      return `${told} 等 ${all.length} ${people.has(all[0]!) ? '人' : '处'}`
    })
    const ids = [...new Set(news.flatMap(({ line }) => line.ids ?? []))]
    return { ...line, text: text.join(''), ...(ids.length && { ids }) }
  })
}
interface News {
  line: Line
  names: string[]
}
/** From here to there, and from there to here: one line could not say it. */
const isBothEnds = (news: readonly News[]): boolean =>
  news.some(({ names }) => names.some((name, i) => news.some((other) => other.names.some((one, k) => one === name && names[k] !== name && k !== i))))
const MOST = 4
const NAME = '\n'
const FIGURES = /\d/
/** what changes in each place and for each man: two provinces have it twice, but the treasury pays one sum */
const THEIR_OWN = /(动乱|才|忠|贪墨)[+＋−-][\d.]+/g

function namesNow(): { people: ReadonlySet<string>; places: ReadonlySet<string> } {
  const provinces = Object.keys(S.provinces)
  const bands = Object.values(S.forces.rebels).flatMap(({ leader }) => leader ?? [])
  const prefects = Object.values(S.fuOff ?? {}).flatMap(({ name }) => name ?? [])
  return {
    people: new Set([...S.officials.map(({ name }) => name), ...bands, ...prefects]),
    places: new Set([...provinces, ...provinces.map(plainName), ...Object.keys(S.dominions), ...Object.values(FU_META).map(({ disp }) => disp)]),
  }
}

/** Leaves out of a line whom it speaks of, and where it names several places, also these: one more of them is no other news. */
export function withoutNames(): (line: Line) => string {
  const { people, places } = namesNow()
  return ({ text, ids = [] }) =>
    apart(lettersOf(text), people, ...(ids.length > 1 ? [places] : []))
      .filter((_, i) => i % 2 === 0)
      .join('')
}

/** Its words and the names in it by turns, beginning with words. */
function apart(text: string, ...names: ReadonlySet<string>[]): string[] {
  const pieces = ['']
  for (let at = 0; at < text.length; ) {
    const known = names.filter((known) => firstLetters(known).has(text[at]!))
    const length = (known.length && [8, 7, 6, 5, 4, 3, 2].find((length) => known.some((names) => names.has(text.slice(at, at + length))))) || 0
    if (length) pieces.push(text.slice(at, at + length), '')
    else pieces[pieces.length - 1]! += text[at]!
    at += length || 1
  }
  return pieces
}
/** Most letters begin no name. */
const first = new WeakMap<ReadonlySet<string>, ReadonlySet<string>>()
function firstLetters(names: ReadonlySet<string>): ReadonlySet<string> {
  const known = first.get(names) ?? new Set([...names].map((name) => name[0]!))
  first.set(names, known)
  return known
}
