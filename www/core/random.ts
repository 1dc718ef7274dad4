// All chance of the game. Tests seed it; a player's game starts anywhere.
let state = (Date.now() ^ (Math.random() * 2 ** 32)) >>> 0

export function seedWith(seed: number): void {
  state = seed >>> 0
}
export function random(): number {
  state = (state + 0x6d2b79f5) >>> 0
  let t = state
  t = Math.imul(t ^ (t >>> 15), t | 1)
  t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
  return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
}
export const chance = (probability: number): boolean => random() < probability
/** anything from `least` up to `most` */
export const between = (least: number, most: number): number => least + (most - least) * random()
/** a whole number from `least` to `most`, both included */
export const int = (least: number, most: number): number => least + Math.floor(random() * (most - least + 1))
export const pick = <T>(list: readonly T[]): T => list[int(0, list.length - 1)]!
/** one of them, if there are any */
export const pickAny = <T>(list: readonly T[]): T | undefined => (list.length ? pick(list) : undefined)
export function shuffle<T>(list: readonly T[]): T[] {
  const dealt = [...list]
  for (let i = dealt.length - 1; i > 0; i--) {
    const j = int(0, i)
    ;[dealt[i], dealt[j]] = [dealt[j]!, dealt[i]!]
  }
  return dealt
}
