// Finds known names in a text.

/** By their first letter, for most letters begin no name; the longest first, or 云南府 would be found in the name of a province. */
export type Names = ReadonlyMap<string, readonly string[]>
export function toFind(names: Iterable<string>): Names {
  const byLetter = new Map<string, string[]>()
  const known = [...new Set(names)].filter(({ length }) => length > 1) // a single letter stands in many words
  for (const name of known.sort((a, b) => b.length - a.length)) {
    const others = byLetter.get(name[0]!)
    if (others) others.push(name)
    else byLetter.set(name[0]!, [name])
  }
  return byLetter
}

/** Its words and the names in it by turns, beginning with words. */
export function apart(text: string, names: Names): string[] {
  const pieces: string[] = []
  let from = 0
  for (let at = 0; at < text.length; at++) {
    const name = names.get(text[at]!)?.find((name) => text.startsWith(name, at))
    if (!name) continue
    pieces.push(text.slice(from, at), name)
    from = at + name.length
    at = from - 1
  }
  return [...pieces, text.slice(from)]
}
export const namesIn = (text: string, names: Names): string[] => apart(text, names).filter((_, i) => i % 2)
