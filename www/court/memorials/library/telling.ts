import { placeHeld } from '../../../realm/map/held'
import { plainName } from '../../../realm/map/names'
import type { Heading } from './dealing'
import { type Dice, dice, lot, one } from './dice'
import type { Family } from './family'
import { PREFECTURES_OF } from './places'
import { CLOSINGS, GIVEN_NAMES, REMONSTRATORS, SURNAMES } from './speakers'

// What a memorial tells: one wording of one situation, its names and sums filled in, and a last word by the outspoken.

export interface Telling {
  situation: string
  told: string
  /** knows the wording, whatever it may say one day */
  name: string
}

/** Each wording in its turn. */
export function tellingOf({ place, turn }: Heading, { id, situations, only }: Family): Telling {
  const known = Object.keys(situations).filter((situation) => !only?.[situation] || only[situation].includes(place!))
  const tellings = known.flatMap((situation) => situations[situation]!.map((told, i) => ({ situation, told, name: `${id} ${situation}${i + 1}` })))
  return tellings[turn % tellings.length]!
}

export function writeText(heading: Heading, family: Family, silver: number): string {
  const roll = dice(heading.seed)
  const text = fill(tellingOf(heading, family).told, heading.place!, silver, roll)
  return isOutspoken(heading, family, roll) ? text + CLOSINGS[lot(heading.seed, CLOSINGS.length)] : text
}

/** Raiders may sit in some of them while the province stands. */
const standing = (place: string): readonly string[] => {
  const held = PREFECTURES_OF[place]!.filter(placeHeld)
  return held.length ? held : PREFECTURES_OF[place]!
}
export const hasStanding = (place: string): boolean => PREFECTURES_OF[place]!.some(placeHeld)

/** {地} the place, {府} a prefecture there, {人} somebody, {银} the silver asked for, in ten thousands */
function fill(told: string, place: string, silver: number, roll: Dice): string {
  return told.replace(/\{(.)\}/g, (_, slot: string) => {
    if (slot === '地') return plainName(place)
    if (slot === '府') return one(standing(place), roll)
    return slot === '人' ? one(SURNAMES, roll) + one(GIVEN_NAMES, roll) : inWords(silver)
  })
}

/** Remonstrators always are; who only does his office, now and then. */
function isOutspoken({ flogged, from }: Heading, { own }: Family, roll: Dice): boolean {
  return flogged || (own.includes(from) ? roll(100) < 16 : REMONSTRATORS.includes(from))
}

/** of ten and more */
function inWords(sum: number): string {
  const digit = (value: number): string => (value ? '一二三四五六七八九'[value - 1]! : '')
  const tens = Math.floor(sum / 10)
  return `${tens > 1 ? digit(tens) : ''}十${digit(sum % 10)}`
}
