// Frost on the palace steps, one candle burning low.
import { noise } from '../../ink/noise.mjs'
import { clamp, ease, lerp } from '../../ink/numbers.mjs'
import { balustrade, HALF } from './balustrade.mjs'
import { candle, candleLight, DISH, flame, HEART } from './candle.mjs'
import { CANDLE, FLAME, lookAt, RAIL, RISE, seen, TREAD } from './place.mjs'
import { litBy, meet, outward } from './rays.mjs'
import { footprint, frost, meetSteps, pastEdges, stone } from './steps.mjs'

/** A place in the candle's own measure. At the picture's side a level dish would seem to tilt, so it leans against that a little. */
const LEVEL = 0.1
function atCandle(x, y, z) {
  const [a, b, c] = [(x - CANDLE.x) / CANDLE.size, (y - CANDLE.y) / CANDLE.size, (z - CANDLE.z) / CANDLE.size]
  return [a, b + LEVEL * a * ease(0.02, 0.07, b), c]
}
const candlestick = (x, y, z) => candle(...atCandle(x, y, z))[0] * CANDLE.size

const WARM = [1, 0.56, 0.235]
const COLD = [0.5, 0.74, 1.08]
const lit = (warm, cold) => [0, 1, 2].map((k) => warm * WARM[k] + cold * COLD[k])
const candleAt = (distance) => (0.5 / (distance * distance + 0.04)) * Math.exp(-distance * 0.4)

function onSteps({ step, up }, x, y, z) {
  const [lx, ly, lz] = [FLAME.x - x, FLAME.y - y, FLAME.z - z]
  const aside = Math.hypot(lx, lz)
  const far = Math.hypot(aside, ly)
  // edges are worn round and catch the light of both sides
  const edge = up ? ease(0.016, 0, z - step * TREAD) : ease(0.014, 0, step * RISE - y)
  const n = up ? [1 - edge * 0.35, -edge * 0.7] : [edge * 0.7, -1 + edge * 0.35]
  const facing = clamp((ly * n[0] + lz * n[1]) / far)
  const open = facing ? pastEdges(y, z, FLAME) * pastDish(aside, y) : 0

  const melted = up && step === 2 ? ease(0.52, 0.3, aside + 0.09 * (noise(x * 11, z * 11) - 0.5)) : 0
  const white = up ? frost(x, z, step) * (1 - melted) * (1 - 0.85 * footprint(x, z, step)) : 0.3 * edge + 0.06
  const marble = stone(x, y, z, step, up)

  // words stand at the right and along the foot: there stone and frost keep quiet
  const quiet = ease(-0.2, 1.8, x)
  const light = candleAt(far) * ((0.1 + 0.9 * facing) * open + 0.018) * lerp(1, 0.5, quiet) * (step < 2 ? 0.17 : 1)
  const warm = light * (marble * (0.62 - 0.22 * melted) * (1 - white * 0.6) + white * 0.75)
  // the sky before dawn lies on whatever looks up
  const sky = up ? 0.011 + 0.062 * white : (0.0055 + 0.03 * edge * (0.4 + white)) * marble
  const cold = sky * Math.exp(-Math.max(0, z - 0.6) * 0.1) * lerp(1, 0.28, quiet) * (step < 2 ? 0.65 : 1)
  const c = lit(warm, cold)
  // frost whitens what the flame reddens, and glitters
  const bleach = light * white * 0.2
  const spark = up && white > 0.35 ? glitter(x, z) * white : 0
  return [c[0] + spark * (light * 1.3 + 0.03), c[1] + bleach * 0.55 + spark * (light * 1.05 + 0.04), c[2] + bleach * 0.8 + spark * (light * 0.8 + 0.055)]
}
/** under the dish it is dark; the flame's own height softens the shadow's edge */
function pastDish(aside, y) {
  const dish = CANDLE.y + DISH.y * CANDLE.size
  if (y >= dish) return 1
  const there = (aside * (FLAME.y - dish)) / (FLAME.y - y)
  return ease(DISH.radius * CANDLE.size * 0.86, DISH.radius * CANDLE.size * 1.2, there)
}
/** one needle in eighty turns its face to us */
function glitter(x, z) {
  const v = noise(Math.floor(x * 260), Math.floor(z * 200))
  return v > 0.988 ? (v - 0.988) * 110 : 0
}

function onMarble(x, y, z) {
  const n = outward(balustrade, x, y, z)
  const far = Math.hypot(FLAME.x - x, FLAME.y - y, FLAME.z - z)
  const hollow = clamp(0.25 + 0.75 * (balustrade(x + n[0] * 0.03, y + n[1] * 0.03, z + n[2] * 0.03) / 0.03))
  const marble = 0.75 + 0.5 * noise(z * 3 + y * 5, y * 9 + x * 4)
  const white = ease(0.45, 0.95, n[1]) * (0.45 + 0.8 * noise(z * 24, x * 24))
  const light = candleAt(far) * (0.04 + 0.96 * litBy(FLAME, balustrade, x, y, z, n, 0.6))
  const c = lit(light * (0.52 * marble + 0.5 * white), (0.009 + 0.06 * white * ease(0, 1, n[1]) + 0.004 * n[1]) * hollow)
  return c.map((v) => v * lerp(0.55, 1, hollow))
}

const CENTRE = seen(FLAME)
const [SKY, MARBLE, STICK] = [100, 101, 102]

/** the light that comes from one point of the picture, and a number that differs from thing to thing */
function lightAt(u, v, behind) {
  const ray = lookAt(u, v)
  const steps = meetSteps(ray)
  let t = steps ? steps.t : 99
  let thing = steps ? steps.step * 2 + steps.up : SKY

  const [near, far] = [(RAIL - HALF - ray.ox) / ray.dx, (RAIL + HALF - ray.ox) / ray.dx].sort((a, b) => a - b)
  const rail = far > 0.2 && meet(ray, balustrade, Math.max(0.2, near), Math.min(far, t, 12))
  if (rail) [t, thing] = [rail, MARBLE]

  const middle = { x: CANDLE.x - ray.ox, y: CANDLE.y + 0.13 * CANDLE.size - ray.oy, z: CANDLE.z - ray.oz }
  const along = middle.x * ray.dx + middle.y * ray.dy + middle.z * ray.dz
  const aside = Math.hypot(middle.x, middle.y, middle.z) ** 2 - along ** 2
  const stick = aside < (0.19 * CANDLE.size) ** 2 && meet(ray, candlestick, along - 0.35, Math.min(t, along + 0.35))
  if (stick) [t, thing] = [stick, STICK]

  const place = [ray.ox + ray.dx * t, ray.oy + ray.dy * t, ray.oz + ray.dz * t]
  let colour
  if (thing === STICK) colour = candleLight(...atCandle(...place))
  else if (thing === MARBLE) colour = onMarble(...place)
  else if (thing === SKY) colour = behind(u, v)
  else colour = onSteps(steps, ...place)

  addGlow(colour, ray, t)
  const size = CENTRE.metre * CANDLE.size
  flame(((u - CENTRE.u) * (16 / 9)) / size, (CENTRE.v - v) / size + HEART, colour)
  return [...colour, thing]
}

/** The cold air glows: the ray gathers all light that it passes on its way. */
function addGlow(colour, ray, t) {
  const [x, y, z] = [FLAME.x - ray.ox, FLAME.y - ray.oy, FLAME.z - ray.oz]
  const along = x * ray.dx + y * ray.dy + z * ray.dz
  const apart = Math.sqrt(Math.max(1e-4, x * x + y * y + z * z - along * along)) + 0.035
  const air = (Math.atan((Math.min(t, 30) - along) / apart) + Math.atan(along / apart)) / apart
  const glow = air * Math.exp(-apart * 1.1) * 0.0085
  for (let k = 0; k < 3; k++) colour[k] += glow * [1.1, 0.52, 0.19][k]
}

export const tone = (light) => (1 - Math.exp(-light * 1.75)) ** (1 / 2.05)

/** the picture as pixels; edges get more rays than the quiet places between them */
export function paintNight(width, height, behind) {
  const first = new Float32Array(width * height * 4)
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) first.set(lightAt((x + 0.5) / width, (y + 0.5) / height, behind), (y * width + x) * 4)
  }
  const data = Buffer.alloc(width * height * 4, 255)
  const around = [[0.17, 0.29], [0.61, 0.13], [0.87, 0.58], [0.38, 0.71], [0.13, 0.88], [0.72, 0.9]]
  const differs = (i, j) => first[i + 3] !== first[j + 3] || Math.abs(tone(first[i]) - tone(first[j])) > 0.06
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const i = (y * width + x) * 4
      const c = [tone(first[i]), tone(first[i + 1]), tone(first[i + 2])]
      const edge = (x + 1 < width && differs(i, i + 4)) || (x && differs(i, i - 4)) || (y + 1 < height && differs(i, i + width * 4)) || (y && differs(i, i - width * 4))
      if (edge) {
        for (const [dx, dy] of around) {
          const more = lightAt((x + dx) / width, (y + dy) / height, behind)
          for (let k = 0; k < 3; k++) c[k] += tone(more[k])
        }
        for (let k = 0; k < 3; k++) c[k] /= around.length + 1
      }
      for (let k = 0; k < 3; k++) data[i + k] = 255 * clamp(c[k])
    }
  }
  return { data, width, height }
}
