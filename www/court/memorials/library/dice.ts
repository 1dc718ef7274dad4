export type Dice = (sides: number) => number

/** What falls is the same at every start, because a save must find it again. */
export function lot(seed: number, sides: number): number {
  let roll = Math.imul(seed ^ (seed >>> 15), seed | 1)
  roll ^= roll + Math.imul(roll ^ (roll >>> 7), roll | 61)
  return ((roll ^ (roll >>> 14)) >>> 0) % sides
}

/** one lot after another */
export function dice(seed: number): Dice {
  let state = seed
  return (sides) => {
    state = (state + 0x6d2b79f5) | 0
    return lot(state, sides)
  }
}

export const one = <T>(list: readonly T[], roll: Dice): T => list[roll(list.length)]!

export function shuffle<T>(list: T[], roll: Dice): T[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = roll(last + 1)
    const drawn = list[other]!
    list[other] = list[last]!
    list[last] = drawn
  }
  return list
}
