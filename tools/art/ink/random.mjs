// Chance with a memory: the same word always gives the same picture.

export function hash(word) {
  let h = 2166136261
  for (const letter of word) h = Math.imul(h ^ letter.codePointAt(0), 16777619)
  return h >>> 0
}

/** A source of chance that belongs to one word. Give every part of a picture its own (`seeded(key + 'beard')`):
 *  then a change to the hat leaves the beard as it was. */
export function seeded(word) {
  let state = hash(word)
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
  return {
    next,
    between: (low, high) => low + (high - low) * next(),
    /** mostly near 0, never beyond ±reach */
    near: (reach) => ((next() + next() + next() - 1.5) / 1.5) * reach,
    pick: (list) => list[Math.floor(next() * list.length)],
    chance: (share) => next() < share,
  }
}
