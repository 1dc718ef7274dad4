// 御门听政: the court at first light, as he sees it who sits in the gate.
import { area, bar, dot, line, oval, wash } from '../ink/brush.mjs'
import { darker, lighter, mix } from '../ink/colour.mjs'
import { clouds, noise } from '../ink/noise.mjs'
import { ease } from '../ink/numbers.mjs'
import { onSilk } from '../ink/paper.mjs'
import { picture, render } from '../ink/pixels.mjs'
import { seeded } from '../ink/random.mjs'
import { Wash } from '../scenes/wash.mjs'
import { desk } from './court/desk.mjs'
import { meridianGate } from './court/meridian-gate.mjs'
import { official } from './court/official.mjs'
import { at, HIGH, HORIZON, scale, WIDE } from './court/view.mjs'

const SUN = 408

function skyAndPavement() {
  return new Wash(WIDE, HIGH)
    .sky('#4b5c74', '#e3b583', { torn: 0.5, horizon: 350 })
    .glow(SUN, 300, 800, '#f2b873', 0.8)
    .glow(SUN, 262, 270, '#ffe9b8', 1)
    .disc(SUN, 262, 19, '#ffefc4', 0.85)
    .region(0, HORIZON + 20, WIDE, HIGH, (x, y) => {
      const z = (4 * 1150) / (y - HORIZON)
      const X = ((x - WIDE / 2) * z) / 1150
      const slab = noise(Math.floor(X / 1.1) + 40, Math.floor(z / 1.1))
      const wear = clouds(X / 5 + 9, z / 7, 4)
      const sun = ease(900, 0, Math.abs(x - SUN - (y - HORIZON) * 0.7)) * ease(620, 20, y - HORIZON)
      const tone = 0.62 + 0.1 * slab + 0.22 * wear + 0.32 * sun
      return [214 * tone, 178 * tone * (0.98 + 0.03 * sun), 146 * tone, ease(HORIZON + 20, HORIZON + 34, y)]
    })
}

function joints() {
  const out = []
  for (let i = -16; i <= 16; i++) if (Math.abs(i) > 1) out.push(line([at(i * 2.3, 0, 150), at(i * 2.3, 0, 12)], 1.4, '#5a4436', { press: 'in', alpha: 0.4, shake: 0.2 }))
  for (let z = 14; z < 120; z *= 1.11) out.push(line([at(-90, 0, z), at(90, 0, z)], Math.min(1.8, 30 / z), '#5a4436', { press: 'even', alpha: 0.3 }))
  // the imperial way, on which nobody stands
  const way = [at(-2.6, 0, 160), at(2.6, 0, 160), at(2.6, 0, 12), at(-2.6, 0, 12)]
  out.push(area(way, '#f3dcb4', 0.62), line([way[0], way[3]], 2.4, '#8a6c50', { press: 'in', alpha: 0.7 }), line([way[1], way[2]], 2.4, '#8a6c50', { press: 'in', alpha: 0.7 }))
  for (let z = 14; z < 120; z *= 1.09) out.push(line([at(-2.6, 0, z), at(2.6, 0, z)], 1.3, '#9c7f60', { press: 'even', alpha: 0.6 }))
  return out.join('')
}

/** 金水: a bent stream between white balustrades, and five bridges over it */
function stream() {
  const out = []
  const near = (x) => 92 - 13 * (1 - (x / 74) ** 2)
  const far = (x) => near(x) + 9
  const edge = (side, from, to) => Array.from({ length: Math.round((to - from) / 2) + 1 }, (_, i) => [from + i * 2, side(from + i * 2)])
  const rail = (feet) => {
    const z = feet[0][1]
    const along = (y) => feet.map(([x, far]) => at(x, y, far))
    out.push(line(along(0.5), scale(z) * 0.62, '#d8c4a2', { press: 'even', alpha: 0.9, steps: 0, shake: 0 }), line(along(0.95), scale(z) * 0.16, '#f4e6ca', { press: 'even', steps: 0, shake: 0 }))
    for (const [x, foot] of feet) out.push(line([at(x, 0, foot), at(x, 1.4, foot)], scale(foot) * 0.24, '#f4e6ca', { press: 'even', shake: 0 }))
  }
  out.push(area([...edge(far, -74, 74), ...edge(near, -74, 74).reverse()].map(([x, z]) => at(x, 0, z)), '#66787f', 0.85))
  rail(edge(far, -74, 74))
  const bridges = [-27, -14, 0, 14, 27]
  for (const x of bridges) {
    const half = x ? 2.6 : 3.6
    out.push(area([at(x - half, 0.5, far(x) + 2), at(x + half, 0.5, far(x) + 2), at(x + half, 0.2, near(x) - 2), at(x - half, 0.2, near(x) - 2)], '#efd9b4'))
  }
  let from = -74
  for (const x of [...bridges, 0]) {
    const last = x === 0 && from > 20
    const to = last ? 74 : x - (x ? 2.6 : 3.6)
    rail(edge(near, from, to))
    from = x + (x ? 2.6 : 3.6)
    if (last) break
  }
  return out.join('')
}

/** parasols and fans of the guard behind the ranks */
function insignia(chance) {
  const out = []
  for (const [i, z] of [64, 54, 46, 39, 33.5].entries()) {
    for (const s of [-1, 1]) {
      const u = scale(z)
      const [x, top] = at(s * 16.5 + chance.near(0.3), 5.4, z)
      out.push(line([[x, top + 5.4 * u], [x, top]], u * 0.1, '#6d2a20', { press: 'even', shake: 0 }))
      if (i % 2) {
        for (const [y, wide, colour] of [[top, 0.95, '#d6a546'], [top + 0.34 * u, 0.9, '#b5402c'], [top + 0.68 * u, 0.82, '#d6a546']]) {
          const flounce = (from) => [[x + from * wide * u, y], [x + wide * u * 0.9, y], [x + wide * u, y + u * 0.42], [x + from * wide * u * 1.1, y + u * 0.42]]
          out.push(area(flounce(-0.9), colour), area(flounce(0.25), '#5a2a1c', 0.35))
        }
        out.push(dot(x, top - u * 0.08, u * 0.13, '#e2b85a'))
      } else {
        const y = top + u * 0.6
        out.push(oval(x, y, u * 0.62, u * 0.86, '#a8341f'), oval(x, y, u * 0.42, u * 0.64, '#c9963f'), oval(x + u * 0.18, y, u * 0.36, u * 0.76, '#4a1d14', 0.35))
      }
    }
  }
  return out.join('')
}

/** Two wings in straight files, the highest nearest to him: red, then blue, then green. */
function ranks(chance) {
  const people = []
  for (let row = 0; row < 12; row++) {
    const colour = row < 5 ? '#a5301f' : row < 9 ? '#33587a' : '#4a6e52'
    for (const s of [-1, 1]) {
      for (let file = 0; file < 6; file++) {
        const x = s * (4.6 + file * 1.95) + chance.near(0.13)
        const z = 19.4 * 1.115 ** row + chance.near(0.22)
        const robe = mix(chance.pick([colour, colour, lighter(colour, 0.07), darker(colour, 0.14)]), '#e6bd8c', ease(18, 130, z) * 0.6)
        people.push([z, () => official(...at(x, 0, z), scale(z) * 1.72, robe, chance)])
      }
    }
  }
  return people.sort((a, b) => b[0] - a[0]).map(([, draw]) => draw()).join('')
}

/** The gate round him, still in the dark: floor, lacquered pillars, the painted beam, a rolled blind. */
function gate() {
  const out = []
  const sill = 586
  out.push(bar(0, sill, WIDE, HIGH - sill, '#1d1412'))
  // polished tiles hold a little of the dawn; the pillars' shadows lie across it
  for (const [deep, alpha] of [[70, 0.4], [150, 0.26], [260, 0.18]]) out.push(wash(30, bar(-60, sill - 10, WIDE + 120, deep, '#b8784a', alpha)))
  for (const x of [150, 1450]) out.push(wash(30, area([[x - 30, sill + 40], [x + 60, sill + 40], [x + 420, HIGH + 60], [x + 210, HIGH + 60]], '#120b0a', 0.75)))
  for (let i = -7; i <= 7; i++) out.push(line([[800 + i * 118, sill], [800 + i * 232, HIGH]], 1.8, '#0d0808', { press: 'even', alpha: 0.7 }))
  for (const y of [626, 684, 768]) out.push(line([[0, y], [WIDE, y]], 1.8, '#0d0808', { press: 'even', alpha: 0.6 }))
  out.push(bar(0, sill - 9, WIDE, 11, '#6a4632'), line([[0, sill - 9], [WIDE, sill - 9]], 2.6, '#e0a66e', { press: 'even', shake: 0.2 }))

  const pillar = (x, wide) => {
    const left = x - wide / 2
    const layers = [bar(left, 60, wide, 552, '#371210')]
    // the dawn runs down its left side
    for (const [from, to, colour, alpha] of [[0.02, 0.34, '#7a2619', 0.9], [0.07, 0.2, '#b4492c', 0.75], [0.7, 1, '#160808', 0.6]]) layers.push(wash(7, bar(left + wide * from, 70, wide * (to - from), 536, colour, alpha)))
    const drum = (y, half, colour) => oval(x, y, half, half * 0.16, colour)
    const stone = [bar(x - wide * 0.62, 612, wide * 1.24, 20, '#4c3d35'), drum(632, wide * 0.62, '#4c3d35'), drum(612, wide * 0.62, '#7d6453'), drum(612, wide * 0.5, '#2a100e')]
    return [...stone, ...layers, line([[left + 1.4, 80], [left + 1.4, 610]], 2.4, '#ef9f63', { press: 'even', alpha: 0.85, shake: 0.2 })].join('')
  }
  out.push(pillar(150, 96), pillar(1450, 96))

  // beam: green and blue fields between gold lines
  out.push(bar(0, 0, WIDE, 76, '#110c0c'), bar(0, 48, WIDE, 28, '#142b2e'))
  for (let i = -1; i < 10; i++) {
    const x = 800 + (i - 4.5) * 178
    const field = [[x - 74, 62], [x - 60, 52], [x + 60, 52], [x + 74, 62], [x + 60, 72], [x - 60, 72], [x - 74, 62]]
    out.push(area(field, '#1a3a46'), line(field, 1.6, '#7d6130', { press: 'even', steps: 0 }), line([[x - 40, 64], [x - 20, 58], [x, 64], [x + 20, 58], [x + 40, 63]], 2.4, '#8a6c35', { alpha: 0.8 }))
    out.push(dot(x + 89, 62, 5.5, '#27504c'), dot(x + 89, 62, 2.4, '#8a6c35'))
  }
  out.push(bar(0, 74, WIDE, 5, '#8f6a2e'), wash(4, bar(-10, 78, WIDE + 20, 10, '#1b0f0a', 0.6)))
  // the blind, rolled up and tied
  out.push(bar(204, 80, 1192, 25, '#7a6134'))
  for (let i = 0; i < 9; i++) out.push(line([[204, 82 + i * 2.7], [1396, 82 + i * 2.7]], 1, i < 3 ? '#c9a662' : '#3a2b16', { press: 'even', alpha: 0.7, shake: 0.4 }))
  for (let i = 0; i < 5; i++) {
    const x = 270 + i * 265
    out.push(bar(x - 3, 78, 6, 30, '#a5301f'), line([[x, 106], [x + 1, 122], [x - 1, 146]], 6, '#a5301f', { press: 'out' }), dot(x, 112, 3.6, '#d6a546'))
  }
  return out.join('')
}

export async function paintStage() {
  const chance = seeded('huangjimen')
  const mist = (y, high, alpha) => wash(14, bar(-40, y, WIDE + 80, high, '#f2cb98', alpha))
  const drawing = [meridianGate(), mist(334, 26, 0.55), joints(), stream(), mist(372, 22, 0.35), insignia(chance), ranks(chance), mist(380, 190, 0.11), gate(), desk()]
  const pixels = render((await picture(skyAndPavement())) + drawing.join(''), WIDE, HIGH)
  return onSilk(pixels, { wobble: 0.5, grain: 0.05, weave: 0.01, edge: 0.22, seed: 7 })
}
