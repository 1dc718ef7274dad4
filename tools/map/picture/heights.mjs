// Mountains: blue and green at home, gold thread abroad. They stand clear of names, waters and borders.
import { project } from '../land/projection.mjs'
import { NATURE, REGIONS } from '../tables.mjs'
import { along, curve, GOLD, INK, short } from './brush.mjs'
import { courses } from './waters.mjs'

/** Signs with the row they stand in: drawn from north to south, nearer ones cover farther ones. */
export function mountains(scene) {
  const { roll, isLand, isLit, isNamed } = scene
  const signs = []
  const stands = []
  for (const { height, line } of NATURE.ranges) {
    for (const point of along(curve(line.map(project), 30), 10 * height)) {
      const x = point[0] + (roll() - 0.5) * 14 * height
      const y = point[1] + (roll() - 0.5) * 7 * height + 3
      const size = height * (0.75 + 0.6 * roll())
      if (!isLand(x - 4, y) || !isLand(x + 4, y)) continue
      if (!isLit(x, y)) signs.push([y, hill(x, y, size, roll, NIGHT)])
      else if (!isNamed(x, y, 7, 10)) {
        signs.push([y, hill(x, y, size * 1.1, roll, DAY)])
        stands.push([x, y])
      }
    }
  }
  return [...signs, ...scatteredHills(scene, stands)]
}

const BORDER_CLEAR = [
  [-10, 0],
  [10, 0],
  [0, -9],
  [0, 5],
  [-7, -7],
  [7, -7],
]
function scatteredHills({ roll, noise, regionAt, isLit, isNamed }, stands) {
  const signs = []
  const water = courses(noise).flatMap((river) => river.course)
  for (let attempt = 0; attempt < 9000; attempt++) {
    const x = 655 + roll() * 490
    const y = 300 + roll() * 520
    const region = regionAt(x, y)
    if (!isLit(x, y) || roll() > NATURE.hilliness[REGIONS[region].name] || noise(x / 55 + 3, y / 55) < -0.1) continue
    if (BORDER_CLEAR.some(([right, down]) => regionAt(x + right, y + down) !== region) || isNamed(x, y, 7, 9)) continue
    if (stands.some(([a, b]) => Math.hypot((x - a) / 1.25, y - b) < 13)) continue
    if (water.some(([a, b]) => Math.abs(x - a) < 8 && y - b > -5 && y - b < 12)) continue
    stands.push([x, y])
    signs.push([y, hill(x, y, 0.62 + roll() * 0.38, roll, DAY)])
  }
  return signs
}

const DAY = {
  ground: '#e8d8ac',
  slopes: (roll) => `url(#${roll() < 0.55 ? 'blue' : 'green'})`,
  ink: INK,
  strength: 1,
}
const NIGHT = { ground: '#28353a', slopes: () => 'url(#moonlit)', ink: GOLD, strength: 0.6 }

function hill(x, y, size, roll, light) {
  const wide = (4 + roll() * 1.6) * size
  const high = (6.4 + roll() * 3.4) * size
  const side = roll() < 0.5 ? -1 : 1
  const behind = hump(x + side * wide * 1.05, y - 0.8 * size, wide * 0.82, high * 0.66, size, roll, light)
  const beside = roll() < 0.6 ? hump(x - side * wide * 1.1, y - 0.5 * size, wide * 0.7, high * 0.5, size, roll, light) : ''
  return behind + beside + hump(x, y, wide, high, size, roll, light)
}
function hump(x, y, wide, high, size, roll, { ground, slopes, ink, strength }) {
  const lean = (roll() - 0.5) * wide * 0.5
  const at = (right, up) => `${short(x + right)},${short(y - up)}`
  const shape = `M${at(-wide, 0)}C${at(-wide * 0.72, high * 0.38)} ${at(lean - wide * 0.42, high * 1.02)} ${at(lean, high)}C${at(lean + wide * 0.34, high * 0.97)} ${at(wide * 0.6, high * 0.36)} ${at(wide, 0)}`
  const folds = [0.22, 0.48, 0.74].map((share) => {
    const start = at(lean + wide * share * 0.72, high * (0.9 - share * 0.72))
    return `M${start}q${short(-wide * 0.1)},${short(high * 0.2)} ${short(-wide * 0.02)},${short(high * 0.36 * (1.1 - share))}`
  })
  return `<path d="${shape}Z" fill="${ground}"/><path d="${shape}Z" fill="${slopes(roll)}"/><g fill="none" stroke="${ink}" stroke-linecap="round">
    <path d="${shape}" stroke-width="${short(0.72 * Math.sqrt(size))}" opacity="${strength}"/>
    <path d="${folds.join('')}" stroke-width="${short(0.4 * Math.sqrt(size))}" opacity="${strength / 2}"/></g>`
}
