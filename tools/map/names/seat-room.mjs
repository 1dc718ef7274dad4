// Moves the seats a little inside their prefectures, so that more of their names find room. The game's own placement is the
// judge, on a phone at the closest view (there every name should stand) and where prefectures first appear.
import { placeNameBox, placeSeats, Room } from '../../../www/realm/map/naming.ts'
import { dice } from '../chance.mjs'
import { isInRing } from '../land/outlines.mjs'
import { NAMES } from '../land/seats.mjs'
import { SEATS } from '../tables.mjs'
import { PHONE } from './anchors.mjs'

const LETTERS = 1.4 // the smallest letters of the placement rule are then 12 px high on the screen
const VIEWS = [
  { factor: PHONE / 4.5, worth: 4, beside: ['city'] }, // so close, provinces and lands have no names
  { factor: PHONE / 2.8, worth: 1.5, beside: ['city', 'province', 'land'] },
]
const FURTHEST = 12
const TRIES = 400000
/** The great cities should be named first. */
const GREAT = '成都府 贵阳府 济南府 太原府 开封府 西安府 武昌府 南昌府 杭州府 福州府 广州府 桂林府 云南府 沈阳中卫 苏州府 扬州府 登州府 大同府 凤阳府 绍兴府'.split(' ')

const shownName = (name) => name.replace('·广西', '')

/** `seats`: one point for each prefecture, `rings`: its outline, `standing`: the names of provinces, lands and capitals. */
export function roomForSeats(seats, rings, standing) {
  const home = seats.map((seat) => seat.map(Math.round))
  const all = home.map((at, i) => ({ text: shownName(NAMES[i]), at: insidePoint(at, rings[i]), claim: SEATS[NAMES[i]].claim, name: NAMES[i] }))
  const roll = dice(1631)
  for (let attempt = 0; attempt < TRIES; attempt++) {
    const i = Math.floor(roll() * all.length)
    const seat = all[i]
    const place = [0, 1].map((k) => Math.round(home[i][k] + (roll() * 2 - 1) * FURTHEST))
    if (!isWellInside(place, rings[i])) continue
    const near = all.filter((other) => Math.abs(other.at[0] - seat.at[0]) < 90 && Math.abs(other.at[1] - seat.at[1]) < 45)
    const obstacles = standing.filter(({ at }) => Math.abs(at[0] - seat.at[0]) < 200 && Math.abs(at[1] - seat.at[1]) < 80)
    const straying = (at) => 0.02 * Math.hypot(at[0] - home[i][0], at[1] - home[i][1])
    const before = worthOf(near, obstacles) - straying(seat.at)
    const old = seat.at
    seat.at = place
    const gain = worthOf(near, obstacles) - straying(place) - before
    const warmth = 0.4 * (1 - attempt / TRIES)
    if (gain < 0 && roll() >= Math.exp(gain / Math.max(warmth, 0.01))) seat.at = old
  }
  return all
}

function worthOf(seats, standing) {
  let worth = 0
  for (const view of VIEWS) {
    const placed = placeSeats(
      seats,
      view.factor * LETTERS,
      roomBeside(
        standing.filter((name) => view.beside.includes(name.kind)),
        view.factor,
      ),
    )
    for (const { seat, small } of placed) worth += view.worth * (GREAT.includes(seat.name) ? 5 : 1) * (small ? 0.7 : 1)
  }
  return worth
}
export function roomBeside(standing, factor) {
  const room = new Room()
  for (const name of standing) room.take(placeNameBox(name, factor))
  return room
}

const isWellInside = ([x, y], ring) =>
  [
    [0, 0],
    [2, 0],
    [-2, 0],
    [0, 2],
    [0, -2],
  ].every(([right, down]) => isInRing(ring, [x + right, y + down]))
function insidePoint(at, ring) {
  for (let far = 0; far < 12; far++) {
    for (let turn = 0; turn < 12; turn++) {
      const place = [Math.round(at[0] + far * Math.cos(turn / 2)), Math.round(at[1] + far * Math.sin(turn / 2))]
      if (isWellInside(place, ring)) return place
    }
  }
  return at
}
