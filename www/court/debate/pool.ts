import { S } from '../../core/state'
import { atCourt } from '../../officials/offices/at-court'
import { isTimely } from '../../officials/personae/timely'
import { isBehind } from '../../realm/map/spoken-of'
import { expand, type Family, type Script } from './script'

// Every debate there is. A save names a script by its family and its subject's place.

const known = new Map<string, Script>()
/** what comes up by itself, as a topic of its own */
const topics = new Set<string>()

/** What is not written yet is passed over: a debate in which any text is empty, a family's subject likewise. */
const hasWords = (texts: unknown): boolean => !JSON.stringify(texts).includes('""')

export function writeFamilies(written: readonly Family[]): void {
  for (const family of written) {
    const { sub, ...frame } = family
    if (hasWords(frame))
      know(
        expand(family).filter(({ about }) => hasWords(about)),
        true,
      )
  }
}
/** Debates that stand for themselves. Those of `asTopics` come up by themselves. */
export const writeScripts = (written: readonly Script[], asTopics = false): void => know(written.filter(hasWords), asTopics)

function know(scripts: readonly Script[], asTopics: boolean): void {
  for (const script of scripts) {
    if (!script.lines.length) continue
    known.set(script.id, script)
    if (asTopics) topics.add(script.id)
  }
}

/** Somebody could bring it up now. */
export function canBeHeard(script: Script): boolean {
  const { if: gate, minister, years } = script
  if (years && (S.year < years[0] || S.year > years[1])) return false
  if (minister && !S.officials.some((official) => official.name === minister && atCourt(official))) return false
  return isTimely(script) && (!gate || gate()) && !isBehind(script)
}

/** One of those present has to answer for himself, and may be found guilty: only where the topic names him. */
export const accuses = ({ men, lines }: Script): boolean => men === '弹劾' && JSON.stringify(lines[0]).includes('{B}')

export const scriptOf = (id: string): Script | undefined => known.get(id)
export const written = (): Script[] => [...known.values()]
export const isTopic = ({ id }: Script): boolean => topics.has(id)
export const allTopics = (): Script[] => written().filter(isTopic)

/** The court's own hash of a text: 131 times what came before, plus the letter. */
export function _h(text: string): number {
  let hash = 0
  for (const letter of text) hash = (Math.imul(hash, 131) + letter.charCodeAt(0)) >>> 0
  return hash
}
