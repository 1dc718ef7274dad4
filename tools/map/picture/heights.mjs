// Mountains: blue and green at home, gold thread abroad. They stand clear of names, waters and borders. Hills are humps,
// great ranges crags, the roof of the world crags under snow.
import { project } from '../land/projection.mjs'
import { NATURE, REGIONS } from '../tables.mjs'
import { along, curve, GOLD, INK, short } from './brush.mjs'
import { courses, isYellowRiver } from './waters.mjs'

/** Signs with the row they stand in: drawn from north to south, nearer ones cover farther ones. */
export function mountains(scene) {
  const { roll, isLand, isLit, isNamed } = scene
  const signs = []
  // Collects the places of lit range signs only. scatteredHills gets the list and keeps its own
  // hills clear of them.
  const stands = []
  const yellowRiver = courses(scene.noise).find(isYellowRiver).course
  for (const { height, line, stamp } of NATURE.ranges) {
    // crags stand in file, humps about the line
    const [stray, distance] = stamp ? [8, 12] : [14, 10]
    for (const point of along(curve(line.map(project), 30), distance * height)) {
      const x = point[0] + (roll() - 0.5) * stray * height
      const y = point[1] + (roll() - 0.5) * 0.5 * stray * height + 3
      const size = height * (0.75 + 0.6 * roll())
      if (!isLand(x - 4, y) || !isLand(x + 4, y)) continue
      // A sign rises northwards from its foot, so the river needs far more room above the foot
      // than below: up to 15 times the height for crags, but only 3 pixels on the south side.
      if (yellowRiver.some(([a, b]) => Math.abs(x - a) < 7 * height && y - b > -3 && y - b < (stamp ? 15 : 8) * height)) continue
      const isDay = isLit(x, y)
      const light = isDay ? DAY : NIGHT
      // Crags avoid names by day and night. Humps do so only on lit land; in the dark a name may
      // stand over them.
      if (stamp ? isNamed(x, y, 9 * height, 13 * height) : isDay && isNamed(x, y, 7, 10)) continue
      signs.push([y, stamp ? crags(x, y, size * 0.95, roll, light, stamp === 'snow') : hill(x, y, isDay ? size * 1.1 : size, roll, light)])
      if (isDay) stands.push([x, y])
    }
  }
  return [...signs, ...scatteredHills(scene, stands)]
}

/**
 * Probes around a hill's foot, reaching farther up than down because the hill stands above it. All
 * must lie in the foot's own region, which keeps hills off borders and shores.
 */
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
    // Being lit is asked first, so a region's name is looked up for lit points only. A hilliness
    // of 0.3 lets about three tries in ten through, and the noise leaves whole tracts bare.
    if (!isLit(x, y) || roll() > NATURE.hilliness[REGIONS[region].name] || noise(x / 55 + 3, y / 55) < -0.1) continue
    if (BORDER_CLEAR.some(([right, down]) => regionAt(x + right, y + down) !== region) || isNamed(x, y, 7, 9)) continue
    // Spacing is an ellipse: hills side by side need 16.25 pixels between them, hills one above
    // the other 13.
    if (stands.some(([a, b]) => Math.hypot((x - a) / 1.25, y - b) < 13)) continue
    if (water.some(([a, b]) => Math.abs(x - a) < 8 && y - b > -5 && y - b < 12)) continue
    // Each new hill joins the list at once, so later tries keep clear of it as well.
    stands.push([x, y])
    signs.push([y, hill(x, y, 0.62 + roll() * 0.38, roll, DAY)])
  }
  return signs
}

const DAY = {
  ground: '#e8d8ac',
  // Chosen anew for every crag and hump. The gradients are defined in paint and fade out towards
  // the foot, which is why the plain ground colour is laid beneath them.
  slopes: (roll) => `url(#${roll() < 0.55 ? 'blue' : 'green'})`,
  ink: INK,
  strength: 1,
  shade: 'url(#shade)',
  snow: '#fffaf0',
}
const NIGHT = { ground: '#28353a', slopes: () => 'url(#moonlit)', ink: GOLD, strength: 0.6, shade: '#10191f', snow: '#8d9a98' }

/** A summit between two shoulders. */
function crags(x, y, size, roll, light, hasSnow) {
  // Decides which side gets the higher shoulder. Both shoulders are drawn before the summit so
  // that it covers their inner flanks, and the lower one never has snow.
  const side = roll() < 0.5 ? -1 : 1
  return (
    crag(x + side * 6.4 * size, y - 1.2 * size, 5.8 * size, (7.5 + 2.5 * roll()) * size, roll, light, hasSnow) +
    crag(x - side * 6.6 * size, y - 0.6 * size, 5 * size, (5 + 2.5 * roll()) * size, roll, light, false) +
    crag(x, y, 7.6 * size, (12 + 3 * roll()) * size, roll, light, hasSnow)
  )
}
// a crag's outline up to the summit and down again, the ridge between light and shade, and the snow
const LEFT = [[-1, 0], [-0.66, 0.3], [-0.5, 0.36], [-0.2, 0.84]]
const RIGHT = [[0, 1], [0.2, 0.8], [0.36, 0.68], [0.6, 0.34], [0.76, 0.26], [1, 0]]
/**
 * Runs from the foot back up towards the summit, so that RIGHT followed by RIDGE encloses the
 * shaded side.
 */
const RIDGE = [[0.28, 0], [0.02, 0.3], [0.16, 0.52], [-0.04, 0.76]]
const CAP = [[-0.34, 0.62], [-0.2, 0.84], [0, 1], [0.2, 0.8], [0.36, 0.68], [0.2, 0.62], [0.1, 0.7], [-0.06, 0.54], [-0.16, 0.68]]
function crag(x, y, wide, high, roll, { ground, slopes, ink, strength, shade, snow }, hasSnow) {
  // The lean is multiplied by the height of each point: the foot stays put and the summit moves
  // most.
  const lean = (roll() - 0.5) * wide * 0.35
  const line = (points) => points.map(([right, up]) => `${short(x + right * wide + lean * up)},${short(y - up * high)}`).join('L')
  // Left open at the foot. The fills close it with a Z, the pen stroke does not, so no line is
  // drawn along the ground.
  const shape = `M${line([...LEFT, ...RIGHT])}`
  return `<path d="${shape}Z" fill="${ground}"/><path d="${shape}Z" fill="${slopes(roll)}"/>
    <path d="M${line([...RIGHT, ...RIDGE])}Z" fill="${shade}" opacity=".5"/>${hasSnow ? `<path d="M${line(CAP)}Z" fill="${snow}"/>` : ''}
    <path d="${shape}" fill="none" stroke="${ink}" stroke-width=".9" stroke-linejoin="round" stroke-linecap="round" opacity="${strength}"/>`
}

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
  // Folds start lower and get shorter the farther they are from the top: the first begins at 0.74
  // of the height, the last at 0.37.
  const folds = [0.22, 0.48, 0.74].map((share) => {
    const start = at(lean + wide * share * 0.72, high * (0.9 - share * 0.72))
    return `M${start}q${short(-wide * 0.1)},${short(high * 0.2)} ${short(-wide * 0.02)},${short(high * 0.36 * (1.1 - share))}`
  })
  // Line widths follow the square root of the size, so a hump four times as large has lines only
  // twice as thick.
  return `<path d="${shape}Z" fill="${ground}"/><path d="${shape}Z" fill="${slopes(roll)}"/><g fill="none" stroke="${ink}" stroke-linecap="round">
    <path d="${shape}" stroke-width="${short(0.72 * Math.sqrt(size))}" opacity="${strength}"/>
    <path d="${folds.join('')}" stroke-width="${short(0.4 * Math.sqrt(size))}" opacity="${strength / 2}"/></g>`
}
