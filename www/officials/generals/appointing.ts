import { _q4Now } from '../../core/calendar'
import { gain, loss, S } from '../../core/state'
import { close } from '../../realm/provinces/people/order'
import { appointed } from '../register/appointed'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { generalOf, seat, takeCommand } from '../register/posting'
import { type Candidate, enlist } from './candidates'
import { commandOf, ENERGY } from './command'

/** He takes the command, and whoever had it comes home with a grudge. */
export function sendGeneral({ official, commoner }: Candidate, place: string): void {
  const { land, title } = commandOf(place)!
  S.energy -= ENERGY
  const before = generalOf(place)
  if (commoner) enlist(official, place)
  const left = vacateOffice(official.id)
  if (left.length) S.log.push(`${nameOf(official)}解${left.join('、')}，赴${place}${title}任`)
  const kept = title === '总兵' ? seat(official, place, title, undefined, { relief: 0 }) : garrison(official, place)
  if (before) moveLoyalty(before, -2)
  const name = nameOf(official)
  land.fort ??= 3
  land.unrest ??= 30
  close(place, {
    said: (title === '总兵' ? inProvince : inLand)(official, place) + kept,
    log: `换将：${name}镇${place}${before ? `（代${nameOf(before)}）` : ''}`,
    ms: 2600,
  })
}

/** In a new land he commands without a post in its government. */
function garrison(official: OfficialRecord, land: string): string {
  official.pos = `${land}·镇守`
  official._sinceQ = _q4Now()
  takeCommand(official, land)
  cvAdd(official, `赴${land}任镇守`)
  return appointed(official)
}

function inProvince({ name, ability }: OfficialRecord, place: string): string {
  const province = S.provinces[place]!
  if (ability >= 85) {
    gain(province, 'fort', 1, 10)
    loss(province, 'unrest', 3, 5)
    return `廷推得良将！${name}赴任${place}，军伍肃然，壁垒一新。`
  }
  if (ability >= 65) return `${name}赴任${place}，中规中矩。`
  loss(province, 'fort', 1, 1)
  gain(province, 'unrest', 3)
  return `${name}才具平庸，赴任后非议四起，军心浮动……`
}
function inLand({ name, ability }: OfficialRecord, place: string): string {
  const land = S.dominions[place]!
  if (ability >= 80) {
    gain(land, 'fort', 1, 10)
    loss(land, 'unrest', 4, 5)
  } else if (ability < 65) gain(land, 'unrest', 3)
  return `${name}赴任${place}镇守——已入官员名册。`
}
