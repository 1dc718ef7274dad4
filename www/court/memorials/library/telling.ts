import { placeHeld } from '../../../realm/map/held'
import { plainName } from '../../../realm/map/names'
import { type Heading, signerOf } from './dealing'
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
  const writer = MEN[signerOf(heading, family)]
  const { told } = tellingOf(heading, family)
  const text = fill(writer ? told.replace(/^(给事中|御史|翰林)(?= )/, writer) : told, heading.place!, silver, roll)
  if (!isOutspoken(heading, family, roll)) return text
  const closing = CLOSINGS[lot(heading.seed, CLOSINGS.length)]!
  const signer = signerOf(heading, family)
  const notHis = [...(EUNUCHS.includes(signer) ? [A_SCHOLARS] : []), ...(NAMELESS.includes(signer) ? [] : [A_NAMELESS_MANS])]
  return notHis.some((words) => words.test(closing)) ? text : text + closing
}
/** Who writes for these offices is one of them. */
const MEN: Readonly<Record<string, string>> = { 六科给事中: '给事中', 都察院: '御史', 翰林院: '翰林', 国子监: '博士' }
const EUNUCHS = ['司礼监', '内承运库', '织造局']
/** They have no family, and no degree. */
const A_SCHOLARS = /妻子|幼子|寒士|门生/
/** Nobody knows who writes there; whoever heads another office is a great man whose age and story are known, or several sign together. */
const NAMELESS = ['六科给事中', '翰林院', '通政司']
const A_NAMELESS_MANS = /老矣|尚壮|老母|幼子|位卑|廷杖两次/

/** Raiders may sit in some of them while the province stands. */
const standing = (place: string): readonly string[] => {
  const held = PREFECTURES_OF[place]!.filter(placeHeld)
  return held.length ? held : PREFECTURES_OF[place]!
}
export const hasStanding = (place: string): boolean => PREFECTURES_OF[place]!.some(placeHeld)

/** {地} the place, {府} a prefecture there, {人} somebody, {银} the silver asked for, in ten thousands */
function fill(told: string, place: string, silver: number, roll: Dice): string {
  const filled = told.replace(/\{(.)\}/g, (_, slot: string) => {
    if (slot === '地') return plainName(place)
    if (slot === '府') return one(standing(place), roll)
    return slot === '人' ? one(SURNAMES, roll) + one(GIVEN_NAMES, roll) : inWords(silver)
  })
  return filled.replace('云南云南府', '云南府') // a prefecture called like its province would be heard twice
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
