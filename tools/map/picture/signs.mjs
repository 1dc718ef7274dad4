// The Great Wall, the forests and deserts of the north, clouds over the steppe and junks at sea.
import { MAP_IMG_BOX } from '../../../www/realm/map/geometry/map-space.ts'
import { project } from '../land/projection.mjs'
import { NATURE } from '../tables.mjs'
import { along, curve, GOLD, INK, lineThrough, SEA, short } from './brush.mjs'

export function greatWall({ noise, isLit }) {
  const course = curve(NATURE.wall.map(project), 14, 1.2, noise)
  const wall = lineThrough(course)
  const stone = course.some((point) => isLit(...point)) ? '#f2e2b6' : '#a09470'
  const battlements = lineThrough(course.map(([x, y]) => [x, y - 2]))
  const towers = [...along(course, 22)].map(([x, y]) => `M${short(x - 2.9)},${short(y + 1.7)}v-6.4h1.4v1.3h.9v-1.3h1.2v1.3h.9v-1.3h1.4v6.4z`)
  return `<g fill="none" stroke-linejoin="round"><path d="${wall}" stroke="${INK}" stroke-width="4"/><path d="${wall}" stroke="${stone}" stroke-width="2.5"/>
    <path d="${battlements}" stroke="${INK}" stroke-width="1.3" stroke-dasharray="1.6 1.5"/></g>
    <path d="${towers.join('')}" fill="${stone}" stroke="${INK}" stroke-width=".7"/>`
}

export function deserts({ roll, isLand, isLit }) {
  let grains = ''
  for (const [longitude, latitude, wide, high] of NATURE.deserts) {
    for (let grain = 0; grain < wide * high * 26; grain++) {
      const turn = roll() * 2 * Math.PI
      const far = Math.sqrt(roll())
      const [x, y] = project([longitude + wide * far * Math.cos(turn), latitude + high * far * Math.sin(turn)])
      if (isLand(x, y) && !isLit(x, y)) grains += `M${short(x)},${short(y)}h.1`
    }
  }
  return `<path d="${grains}" stroke="${GOLD}" stroke-width=".9" stroke-linecap="round" opacity=".35"/>`
}

/** Pines, with the row they stand in. */
export function forests({ roll, noise, regionAt, isWild }) {
  const { x: left, y: top, width } = MAP_IMG_BOX
  const signs = []
  for (let attempt = 0; attempt < 4800; attempt++) {
    const x = left + roll() * width
    const y = top + roll() * (190 - top)
    const density = y < 0 || isWild(x, y) ? 1 : regionAt(x, y) && y < 175 ? 0.32 : 0
    if (roll() > density * 0.42 || noise(x / 60, y / 40) < -0.15) continue
    const size = 0.9 + roll() * 0.5
    const bough = (wide, low, up) =>
      `M${short(x - wide * size)},${short(y - low * size)}L${short(x)},${short(y - up * size)}L${short(x + wide * size)},${short(y - low * size)}`
    signs.push([
      y,
      `<path d="M${short(x)},${short(y)}v${short(-2 * size)}${bough(2.2, 1.6, 4)}${bough(1.6, 3.4, 6)}" fill="none" stroke="${GOLD}" stroke-width=".7" stroke-linecap="round" opacity=".34"/>`,
    ])
  }
  return signs
}

const CLOUD = `<path d="M-46,7C-52,4 -46,-3 -38,-1C-38,-11 -24,-14 -19,-6C-15,-18 4,-19 8,-7C14,-14 28,-11 27,-1C35,-4 44,1 40,7M-30,2c3,-5 10,-3 8,1c-1,3 -6,2 -5,-.6M-6,0c2,-8 12,-7 11,-1c-1,4 -7,3.5 -6,-.5M18,3c3,-4 9,-2 7,1M-58,10h36M-8,11h58M-36,13.5h30" fill="#22313a" stroke="${GOLD}" stroke-width="1.6" stroke-linecap="round"/>`
const JUNK = `<g fill="#cdb98a" stroke="${SEA}"><path d="M-13,0q3,6 8,6h11q5,-1 8,-8q-5,3 -10,3h-9q-5,0 -8,-1z"/><path d="M-8,-2q-2,-8 2,-15l9,1q2,8 0,14zM4,-1q-1,-6 1,-11l6,1q1,5 0,10z"/></g>`
const set = (sign, places) => places.map(([x, y, size]) => `<g transform="translate(${x},${y}) scale(${size})">${sign}</g>`).join('')
export const cloudsAndShips = () => set(CLOUD, NATURE.clouds) + set(JUNK, NATURE.ships)
