import { apart, toFind } from '../../../core/find-names'
import { lettersOf } from '../../../core/markup'
import type { Line } from '../../../core/report'
import { S } from '../../../core/state'
import { plainName } from '../../../realm/map/names'
import { FU_META } from '../../../realm/map/prefectures'

// News that differ by names and places alone are one line with all of them.

export function together(lines: readonly Line[]): Line[] {
  const people = new Set(peopleNow())
  const names = toFind([...people, ...placesNow()])
  const alike = new Map<string, News[]>()
  for (const line of lines) {
    const pieces = apart(line.text, names)
    const words = pieces.map((piece, i) => (i % 2 ? NAME : piece)).join('')
    const key = pieces.length > 1 && !FIGURES.test(words.replace(THEIR_OWN, '')) ? `${line.kind}${words}` : `${alike.size}`
    alike.set(key, [...(alike.get(key) ?? []), { line, names: pieces.filter((_, i) => i % 2) }])
  }
  return [...alike.values()].flatMap((news) => {
    const { line } = news[0]!
    if (news.length < 2 || isBothEnds(news)) return news.map(({ line }) => line)
    let counted = false
    const text = apart(line.text, names).map((piece, i) => {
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

function peopleNow(): string[] {
  const bands = Object.values(S.forces.rebels).flatMap(({ leader }) => leader ?? [])
  const prefects = Object.values(S.fuOff ?? {}).flatMap(({ name }) => name ?? [])
  return [...S.officials.map(({ name }) => name), ...bands, ...prefects]
}
function placesNow(): string[] {
  const provinces = Object.keys(S.provinces)
  return [...provinces, ...provinces.map(plainName), ...Object.keys(S.dominions), ...Object.values(FU_META).map(({ disp }) => disp)]
}

/** Leaves out of a line whom it speaks of, and where it names several places, also these: one more of them is no other news. */
export function withoutNames(): (line: Line) => string {
  const people = toFind(peopleNow())
  const all = toFind([...peopleNow(), ...placesNow()])
  return ({ text, ids = [] }) =>
    apart(lettersOf(text), ids.length > 1 ? all : people)
      .filter((_, i) => i % 2 === 0)
      .join('')
}
