import { hashOf } from '../../../core/reign/age'
import { plainName } from '../../../realm/map/names'
import { type Dice, dice, lot, one, shuffle } from './dice'
import type { Family } from './family'
import { REMONSTRATORS, SPEAK_OF_ALL } from './speakers'
import { titlesInTurn } from './titles'

// What a family's memorials are before anybody reads them: who signs, about which place, under which title. Saves know them
// by title, so nothing here may ask for their texts: those can be worded anew.

/** The deal settles the later titles of the large families, so it stays. This one leaves only two that need a number. */
export const DEAL = 2951

export interface Heading {
  id: string
  from: string
  title: string
  place?: string
  /** its number when the family is ordered by place: neighbours tell different things */
  turn: number
  /** the memorialist may be flogged for it */
  flogged: boolean
  /** dice for the rest of it */
  seed: number
}

export function headingsOf(family: Family): Heading[] {
  const { id, places, title } = family
  const seed = hashOf(id)
  const deal = dice(seed + DEAL)
  const offices = dealOffices(family, deal)
  const flogged = dealFloggings(family, offices, deal)
  const nextTitle = titlesInTurn()
  const about = offices.map((_, index) => (places ? lot(seed + index, places.length) : 0))
  const byPlace = [...about.keys()].sort((a, b) => about[a]! - about[b]!)
  const told: number[] = []
  return offices.map((from, index) => {
    const at = about[index]!
    const place = places?.[at]
    const before = told[at] ?? 0
    told[at] = before + 1
    const turn = title.includes('{地}') ? before : index
    return {
      id: index ? `${id}_${index + 1}` : id,
      from,
      title: nextTitle(place ? title.replace('{地}', plainName(place)) : title, turn, speaksOf(from, family) && from),
      place,
      turn: byPlace.indexOf(index),
      flogged: flogged.has(index),
      seed: seed - index,
    }
  })
}

const speaksOf = (office: string, { own }: Pick<Family, 'own'>): boolean => own.includes(office) || SPEAK_OF_ALL.includes(office)
/** Who neither has to do with the matter nor may speak of everything sends his paper through an office whose business it is. */
export function signerOf({ from, seed, place }: Heading, { own }: Family): string {
  const offices = own.filter((office) => office !== CITY_WATCH || !place || place === CAPITAL)
  return speaksOf(from, { own: offices }) ? from : offices[lot(seed, offices.length)]!
}
/** It knows the capital's streets, and no province. */
const CITY_WATCH = '五城兵马司'
const CAPITAL = '京师(北直隶)'

function dealOffices({ signed, later, own }: Family, roll: Dice): string[] {
  const deck: string[] = []
  for (const office in signed) for (let count = signed[office]!; count; count--) deck.push(office)
  const offices = shuffle(deck, roll)
  for (const number of later) offices.splice(number - 1, 0, one(own, roll))
  return offices
}

/** Only who speaks of himself too is flogged: a remonstrator, or an office whose business it is. */
function dealFloggings({ later, own, flogged }: Family, offices: readonly string[], roll: Dice): Set<number> {
  const outspoken: number[] = []
  offices.forEach((office, index) => {
    if (!later.includes(index + 1) && (own.includes(office) || REMONSTRATORS.includes(office))) outspoken.push(index)
  })
  return new Set(shuffle(outspoken, roll).slice(0, flogged))
}
