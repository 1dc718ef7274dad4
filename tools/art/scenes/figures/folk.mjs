// Who happens to be in the street.
import { person } from './person.mjs'

const TONES = ['#4f6f86', '#7d6c52', '#8a5a48', '#5d7a62', '#9a8a6a', '#6b5a72', '#b39a62']

/** Somebody who stands or walks about; `who` says what is not left to chance, `women` how many of them are. */
export function passer(world, at, who, chance, { women = 0.3, tones = TONES } = {}) {
  const woman = chance.chance(women)
  return person(world, at, {
    pose: chance.pick(['stand', 'stand', 'walk', 'attend', 'point']),
    dress: woman ? 'gown' : chance.pick(['jacket', 'robe', 'jacket']),
    under: woman ? chance.pick(['#e6d6b4', '#a9b8a8', '#d9b0a0']) : '#cdbd9c',
    colour: chance.pick(tones),
    head: woman ? 'matron' : chance.pick(['cloth', 'bun', 'scholar', 'straw', 'bun']),
    ...who,
  }, chance)
}
