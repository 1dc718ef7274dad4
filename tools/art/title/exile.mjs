// 行在: the same court in flight. A prefect's hall in the far south has been swept for it; the yard ends at the harbour.
import { area, bar, dot, line, oval, smooth, wash, within } from '../ink/brush.mjs'
import { darker, lighter, mix } from '../ink/colour.mjs'
import { clouds, noise } from '../ink/noise.mjs'
import { ease } from '../ink/numbers.mjs'
import { onSilk } from '../ink/paper.mjs'
import { picture, render } from '../ink/pixels.mjs'
import { seeded } from '../ink/random.mjs'
import { Wash } from '../scenes/wash.mjs'
import { desk } from './court/desk.mjs'
import { official } from './court/official.mjs'
import { banyan, bush, palm } from './court/southern-trees.mjs'
import { at, HIGH, HORIZON, scale, WIDE } from './court/view.mjs'
import { harbour, quayWall, yamenGate } from './court/yamen.mjs'

const SUN = 408
const YARD = 60 // metres to the wall

function skySeaAndYard() {
  const edge = HORIZON + (4 * 1150) / YARD
  return new Wash(WIDE, HIGH)
    .sky('#52687a', '#e6b988', { torn: 0.62, horizon: 350 })
    .glow(SUN, 300, 800, '#f2b873', 0.8)
    .glow(SUN, 262, 270, '#ffe9b8', 1)
    .disc(SUN, 262, 19, '#ffefc4', 0.85)
    .region(0, HORIZON + 6, WIDE, edge, (x, y) => {
      const wave = noise(x / (3 + (y - HORIZON) * 0.5), y * 0.9)
      const sun = ease(250, 0, Math.abs(x - SUN) + (y - HORIZON) * 0.4)
      const tone = 0.8 + 0.24 * wave + 0.3 * sun * wave
      return [(176 + 70 * sun) * tone, (168 + 36 * sun) * tone, (150 + 6 * sun) * tone, 1]
    })
    .region(0, edge, WIDE, HIGH, (x, y) => {
      const z = (4 * 1150) / (y - HORIZON)
      const X = ((x - WIDE / 2) * z) / 1150
      const row = Math.floor(z / 0.9)
      const slab = noise(Math.floor(X / 1.7 + (row % 2) * 0.5) + 40, row + 7)
      const moss = ease(0.5, 0.74, clouds(X / 3 + 20, z / 4, 4)) * ease(3, 9, Math.abs(X))
      const sun = ease(900, 0, Math.abs(x - SUN - (y - HORIZON) * 0.7)) * ease(620, 20, y - HORIZON)
      const tone = 0.6 + 0.15 * slab + 0.2 * clouds(X / 5 + 9, z / 7, 4) + 0.32 * sun
      return [(206 - 62 * moss) * tone, (176 - 22 * moss) * tone, (146 - 42 * moss) * tone, 1]
    })
}

/** the other shore */
function hills() {
  const ridge = (high, step, seed) => smooth(Array.from({ length: Math.ceil(WIDE / step) + 3 }, (_, i) => [(i - 1) * step, HORIZON + 4 - high * clouds(i * 0.71 + seed, seed * 2.7, 3)]), 6)
  const range = (high, step, seed, colour, alpha) => area([[-step, HORIZON + 8], ...ridge(high, step, seed), [WIDE + step * 2, HORIZON + 8]], colour, alpha)
  return range(56, 66, 3.1, '#b3aa96', 0.6) + range(34, 47, 8.6, '#7f958c', 0.62)
}

/** rough granite, and a strip of rush matting that is too short for the way */
function ground() {
  const out = []
  for (let z = 14; z < YARD; z *= 1.1) out.push(line([at(-60, 0, z), at(60, 0, z)], Math.min(2, 32 / z), '#5a4a3a', { press: 'even', alpha: 0.34 }))
  for (let i = -12; i <= 12; i++) if (Math.abs(i) > 1) for (let z = 14; z < YARD; z *= 1.21) out.push(line([at(i * 1.8 + 0.3, 0, z), at(i * 1.8 + 0.3, 0, z * 1.1)], 1.4, '#5a4a3a', { press: 'even', alpha: 0.34 }))
  const far = 37
  const mat = [at(-1.9, 0, far), at(1.9, 0, far), at(1.9, 0, 12), at(-1.9, 0, 12)]
  out.push(area(mat, '#d8b878', 0.9))
  for (let z = 14; z < far; z *= 1.035) out.push(line([at(-1.9, 0, z), at(1.9, 0, z)], 1.3, '#8f6f3e', { press: 'even', alpha: 0.5 }))
  for (let z = 17.5; z < far; z *= 1.34) out.push(line([at(-1.95, 0, z), at(1.95, 0, z)], 100 / z, '#9c3a26', { press: 'even', alpha: 0.85 }))
  out.push(line([mat[0], mat[3]], 2.6, '#7d5a34', { press: 'in' }), line([mat[1], mat[2]], 2.6, '#7d5a34', { press: 'in' }), line([mat[0], mat[1]], 2.4, '#7d5a34', { press: 'even' }))
  return out.join('')
}

/** 明, as a sign painter writes it */
const ming = (x, y, size, ink) =>
  [[[-0.9, -0.6], [-0.86, 0.5]], [[-0.9, -0.6], [-0.26, -0.62]], [[-0.26, -0.62], [-0.28, 0.5]], [[-0.86, -0.06], [-0.3, -0.08]], [[-0.86, 0.46], [-0.28, 0.44]], [[0.16, -0.8], [0.14, 0.3], [-0.08, 0.9]], [[0.16, -0.8], [0.84, -0.82]], [[0.84, -0.82], [0.84, 0.9], [0.64, 0.76]], [[0.18, -0.28], [0.8, -0.3]], [[0.16, 0.22], [0.8, 0.2]]]
    .map((stroke) => line(stroke.map(([a, b]) => [x + a * size, y + b * size]), size * 0.2, ink, { press: 'even' })).join('')

/** What could be saved of the insignia, one parasol and one fan; for the rest stand the flags of whoever brought soldiers. */
function banners(chance) {
  const out = []
  const pole = (x, z, high) => {
    const u = scale(z)
    const [a, b] = at(x, high, z)
    out.push(line([[a, b + high * u], [a, b]], u * 0.13, '#8a6f3e', { press: 'even', shake: 0.1 }), line([[a - u * 0.03, b + high * u], [a - u * 0.03, b]], u * 0.04, '#e0bd7c', { press: 'even', shake: 0.1 }))
    return [a, b, u]
  }
  const flag = (x, z, colour, border, high = 8.6, ink = '#f0dcae') => {
    const [a, b, u] = pole(x, z, high)
    const s = x < 0 ? 1 : -1
    const wave = chance.near(0.2)
    const cloth = [[a, b + 0.1 * u], [a + s * 1.1 * u, b + (0.35 + wave) * u], [a + s * 2.5 * u, b + 0.2 * u], [a + s * 2.3 * u, b + 1.5 * u], [a + s * 2.6 * u, b + 2.5 * u], [a + s * 1.2 * u, b + (2.5 + wave) * u], [a, b + 2.3 * u]]
    out.push(area(cloth, border), area(cloth.map(([p, q]) => [a + (p - a) * 0.84 + s * 0.04 * u, b + 1.25 * u + (q - b - 1.25 * u) * 0.78]), colour))
    out.push(within(cloth, wash(2, area([cloth[1], [a + s * 1.6 * u, b + 0.3 * u], [a + s * 1.7 * u, b + 2.5 * u], cloth[5]], '#3a1c16', 0.2))), ming(a + s * 1.06 * u, b + 1.34 * u, 0.58 * u, ink), dot(a, b - 0.08 * u, 0.14 * u, '#e2b85a'))
  }
  flag(-32.6, 50, '#2f4f66', '#d6a546')
  flag(31, 50, '#a8341f', '#d6a546')
  flag(-16.6, 38, '#a8341f', '#e6d2a4', 8)
  flag(12.5, 37, '#c9963f', '#8a2c1e', 8, '#7a2418')
  const [px, py, pu] = pole(-14.5, 30, 6.6)
  for (const [k, wide, colour] of [[0, 1, '#d6a546'], [0.36, 0.94, '#b5402c'], [0.72, 0.84, '#d6a546']]) out.push(area([[px - wide * pu * 0.9, py + k * pu], [px + wide * pu * 0.9, py + k * pu], [px + wide * pu, py + (k + 0.44) * pu], [px - wide * pu, py + (k + 0.44) * pu]], colour), area([[px + wide * pu * 0.2, py + k * pu], [px + wide * pu * 0.9, py + k * pu], [px + wide * pu, py + (k + 0.44) * pu], [px + wide * pu * 0.24, py + (k + 0.44) * pu]], '#5a2a1c', 0.35))
  out.push(area([[px - 0.5 * pu, py + 0.04 * pu], [px - 0.1 * pu, py + 0.04 * pu], [px - 0.08 * pu, py + 0.42 * pu], [px - 0.52 * pu, py + 0.42 * pu]], '#9fae93'), dot(px, py - 0.08 * pu, 0.14 * pu, '#e2b85a')) // mended
  const [fx, fy, fu] = pole(14.3, 30, 6.4)
  out.push(oval(fx, fy + 0.6 * fu, 0.66 * fu, 0.92 * fu, '#a8341f'), oval(fx, fy + 0.6 * fu, 0.45 * fu, 0.68 * fu, '#c9963f'), oval(fx + 0.2 * fu, fy + 0.6 * fu, 0.38 * fu, 0.8 * fu, '#4a1d14', 0.35))
  return out.join('')
}

/** Few have come so far, and they stand as they came: with gaps, and the ranks mixed. */
function ranks(chance) {
  const people = []
  for (let row = 0; row < 7; row++) {
    for (const s of [-1, 1]) {
      for (let file = 0; file < 5; file++) {
        if (chance.chance(0.2 + row * 0.05)) continue
        const x = s * (3.9 + file * 2.1) + chance.near(0.5)
        const z = 19.6 * 1.125 ** row + chance.near(0.8)
        const colour = chance.pick(row < 3 ? ['#a5301f', '#a5301f', '#33587a'] : ['#33587a', '#4a6e52', '#a5301f', '#4a6e52'])
        const robe = mix(chance.pick([colour, lighter(colour, 0.07), darker(colour, 0.14)]), '#e6bd8c', ease(18, 130, z) * 0.6)
        people.push([z, () => official(...at(x, 0, z), scale(z) * 1.72, robe, chance)])
      }
    }
  }
  return people.sort((a, b) => b[0] - a[0]).map(([, draw]) => draw()).join('')
}

/** The hall round him: bare timber, a brick floor, and the yellow silk that makes it a palace. */
function hall(chance) {
  const out = []
  const sill = 586
  out.push(bar(0, sill, WIDE, HIGH - sill, '#1d1512'))
  for (const [deep, alpha] of [[70, 0.4], [150, 0.26], [260, 0.18]]) out.push(wash(30, bar(-60, sill - 10, WIDE + 120, deep, '#b07c4e', alpha)))
  for (const x of [150, 1450]) out.push(wash(30, area([[x - 30, sill + 40], [x + 50, sill + 40], [x + 400, HIGH + 60], [x + 210, HIGH + 60]], '#120b0a', 0.75)))
  const rows = [sill, 606, 632, 664, 704, 754, 818, HIGH]
  for (const [i, y] of rows.entries()) {
    if (i) out.push(line([[0, y], [WIDE, y]], 1.8, '#0d0808', { press: 'even', alpha: 0.55 }))
    if (i === rows.length - 1) break
    const across = (k, at) => 800 + (k + (i % 2) / 2) * 64 * ((at - HORIZON) / (sill - HORIZON))
    for (let k = -14; k <= 14; k++) out.push(line([[across(k, y), y], [across(k, rows[i + 1]), rows[i + 1]]], 1.6, '#0d0808', { press: 'even', alpha: 0.55 }))
  }
  out.push(bar(0, sill - 9, WIDE, 11, '#5f4a38'), line([[0, sill - 9], [WIDE, sill - 9]], 2.6, '#e0a66e', { press: 'even', shake: 0.2 }))

  const post = (x, wide) => {
    const left = x - wide / 2
    const drum = (y, half, colour) => oval(x, y, half, half * 0.16, colour)
    out.push(bar(x - wide * 0.66, 610, wide * 1.32, 22, '#54473b'), drum(632, wide * 0.66, '#54473b'), drum(610, wide * 0.66, '#8a7660'), drum(611, wide * 0.54, '#20130d'))
    out.push(bar(left, 60, wide, 550, '#2f1d15'))
    for (const [from, to, colour, alpha] of [[0.02, 0.36, '#6a4028', 0.9], [0.07, 0.2, '#a8683c', 0.75], [0.7, 1, '#140b08', 0.6]]) out.push(wash(7, bar(left + wide * from, 70, wide * (to - from), 534, colour, alpha)))
    for (let i = 0; i < 7; i++) {
      const a = left + wide * chance.between(0.1, 0.9)
      const from = chance.between(90, 400)
      out.push(line([[a, from], [a + chance.near(3), from + 70], [a + chance.near(4), from + chance.between(90, 190)]], 2, '#120a07', { alpha: 0.6 }))
    }
    out.push(line([[left + 1.4, 80], [left + 1.4, 608]], 2.4, '#efab70', { press: 'even', alpha: 0.85, shake: 0.2 }))
    // what is left of a New Year's couplet on red paper
    const torn = [[x - 16, 176], [x + 16, 178], [x + 17, 260], [x + 14, 336], [x + 5, 322], [x - 2, 347], [x - 9, 331], [x - 17, 341]]
    out.push(area(torn, '#742d21'), wash(7, area([[x + 2, 176], [x + 16, 178], [x + 16, 324], [x + 4, 324]], '#2a120e', 0.6)), line([torn[0], torn[7]], 2, '#c9714a', { press: 'even', alpha: 0.7 }))
    for (const y of [221, 268, 306]) out.push(line([[x - 16, y], [x + 15, y + chance.near(5)]], 1.4, '#3a1812', { alpha: 0.7 }))
  }
  post(150, 80)
  post(1450, 80)

  // the beam, and the silk that hides it
  out.push(bar(0, 0, WIDE, 80, '#110c0b'), bar(0, 50, WIDE, 30, '#3a2418'), line([[0, 52], [WIDE, 52]], 2, '#8a5a36', { press: 'even', alpha: 0.7 }))
  const knots = [-60, 182, 452, 676, 935, 1172, 1416, 1660]
  for (let i = 1; i < knots.length; i++) {
    const [x, wide] = [knots[i - 1], knots[i] - knots[i - 1]]
    const sag = wide * chance.between(0.15, 0.2)
    const swag = (share) => Array.from({ length: 17 }, (_, k) => [x + (k / 16) * wide, 70 + Math.sin((k / 16) * Math.PI) ** 0.8 * sag * share])
    out.push(area([[x, 60], ...swag(1), [x + wide, 60]], i === 5 ? '#8f7440' : '#977331')) // one length is of another dye
    for (const [share, colour, alpha] of [[0.26, '#4f3616', 0.6], [0.46, '#c49c52', 0.55], [0.66, '#5f431c', 0.6], [0.85, '#caa25a', 0.5]]) out.push(line(swag(share), 5, colour, { press: 'both', alpha, steps: 0 }))
    out.push(line(swag(1), 2.6, '#5a3a18', { press: 'even', steps: 0 }))
  }
  for (const x of knots) {
    const long = chance.between(104, 128)
    out.push(area([[x - 10, 60], [x + 10, 60], [x + 14, long], [x + 4, long - 6], [x - 6, long + 3], [x - 14, long - 4]], '#a17c38'), line([[x - 3, 66], [x - 5, long - 5]], 4, '#5f431c', { alpha: 0.7 }), line([[x + 5, 66], [x + 8, long - 8]], 3, '#cfa860', { alpha: 0.7 }), bar(x - 11, 71, 22, 6, '#8a2c1e'))
  }
  return out.join('')
}

export async function paintExile() {
  const chance = seeded('xingzai')
  const own = (what) => seeded(`xingzai ${what}`)
  const mist = (y, high, alpha) => wash(14, bar(-40, y, WIDE + 80, high, '#f2cb98', alpha))
  const drawing = [
    hills(), mist(322, 12, 0.5), harbour(), mist(338, 16, 0.35), quayWall(), palm(-17, 57, 12.2, 1.2, own('palm')), palm(-15, 64, 9.8, -1, own('second palm')), palm(30, 46, 9.6, -1, own('third palm')),
    yamenGate(), bush(-17.6, 56, 2.2, own('bush')), mist(372, 22, 0.3), ground(), banyan(17.2, 43, own('banyan')), banners(own('flags')), ranks(chance), mist(380, 190, 0.1), hall(own('hall')), desk({ wood: '#44301f', gilt: '#6f5232' }),
  ]
  const pixels = render((await picture(skySeaAndYard())) + drawing.join(''), WIDE, HIGH)
  return onSilk(pixels, { wobble: 0.5, grain: 0.05, weave: 0.01, edge: 0.22, seed: 7 })
}
