// Where battles are fought: one field for each kind of ground, seen from above by night. The enemy stands at the top, and the page
// lays its board over the middle; what tells the ground must show at the sides and above.
import { area, line, oval, wash } from '../ink/brush.mjs'
import { onSilk } from '../ink/paper.mjs'
import { render, webp } from '../ink/pixels.mjs'
import { hash, seeded } from '../ink/random.mjs'
import { crag, FIRE, fire, gate, hill, house, INK, junk, MOON, pine, stream, tower, tuft, wall, yurt } from './signs.mjs'

const [WIDE, HIGH] = [1600, 900]

/** Signs from north to south: nearer ones cover farther ones. */
const standing = (signs) => signs.sort((a, b) => a[0] - b[0]).map(([, sign]) => sign).join('')
/** `number` places that keep their distance, where `may` allows them. */
function scattered(chance, number, apart, may = () => true) {
  const places = []
  for (let tries = 0; places.length < number && tries < number * 40; tries++) {
    const x = chance.between(-20, WIDE + 20)
    const y = chance.between(20, HIGH + 30)
    if (may(x, y) && places.every(([a, b]) => Math.hypot(x - a, (y - b) * 1.5) > apart)) places.push([x, y])
  }
  return places
}
const camp = (chance, x, y, number) => Array.from({ length: number }, () => fire(x + chance.near(210), y + chance.near(60), chance.between(5, 9))).join('')
const ground = (top, foot) => `<linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${foot}"/></linearGradient><rect width="${WIDE}" height="${HIGH}" fill="url(#ground)"/>`
const glow = `<radialGradient id="glow"><stop offset="0" stop-color="${FIRE}" stop-opacity=".3"/><stop offset=".5" stop-color="${FIRE}" stop-opacity=".1"/><stop offset="1" stop-color="${FIRE}" stop-opacity="0"/></radialGradient><ellipse cx="800" cy="110" rx="760" ry="210" fill="url(#glow)"/>`
const road = (points, wide = 16) => line(points, wide, '#6b5c40', { press: 'even', alpha: 0.55 }) + line(points, wide * 0.3, '#8f7d57', { press: 'even', alpha: 0.35 })

const FIELDS = {
  plain(chance) {
    // strips of land, each ploughed its own way, with a lane between them
    const acres = []
    for (let y = 70, row = 0; y < HIGH + 60; y += 74, row++) {
      const lean = 46 * Math.sin(row * 0.8)
      for (let x = chance.between(-150, -60); x < WIDE; ) {
        const wide = chance.between(110, 240)
        const corners = [[x + lean, y - 62], [x + wide + lean, y - 62 - 4], [x + wide, y], [x, y + 4]]
        const furrows = [0.2, 0.4, 0.6, 0.8].map((k) => line([[x + lean * (1 - k) + 5, y - 62 * (1 - k)], [x + wide + lean * (1 - k) - 5, y - 62 * (1 - k)]], 2.2, chance.pick(['#8c8154', '#77804f', '#5c6644']), { alpha: 0.55, press: 'even', steps: 0 }))
        acres.push(area(corners, chance.pick(['#45492f', '#3b4631', '#524d31', '#353f30']), 0.85), ...furrows, line([...corners, corners[0]], 2, INK, { press: 'even', steps: 0, alpha: 0.55 }))
        x += wide + 9
      }
    }
    const village = [[1210, 300], [1290, 270], [1385, 292], [1470, 262], [1330, 345], [1440, 352], [1530, 318], [60, 330], [140, 300], [205, 345]].map(([x, y]) => [y, house(x, y, chance.between(26, 34), chance.chance(0.5))])
    const trees = [...scattered(chance, 16, 170, (_, y) => y > 120), [1170, 330], [1345, 262], [1555, 350], [20, 300], [250, 318]].map(([x, y]) => [y, pine(x, y, chance.between(34, 52), chance)])
    return ground('#2c322c', '#41412f') + acres.join('') + road([[-20, 420], [330, 470], [760, 470], [1180, 420], [1620, 400]], 22) + standing([...village, ...trees])
  },
  river(chance) {
    const course = [[-40, 190], [220, 300], [520, 330], [800, 430], [1080, 470], [1330, 380], [1640, 420]]
    const near = (x, y) => Math.abs(y - (x < 520 ? 190 + (x + 40) * 0.26 : x < 1080 ? 330 + (x - 520) * 0.26 : 430)) < 120
    const reeds = scattered(chance, 150, 34, near).map(([x, y]) => [y, tuft(x, y, chance.between(16, 28), 0.4, '#7d8460')])
    const hills = scattered(chance, 22, 130, (x, y) => !near(x, y) && (y < 240 || y > 640)).map(([x, y]) => [y, hill(x, y, chance.between(38, 64), chance)])
    const boats = [[250, 318], [1235, 440], [1420, 402], [1500, 432]].map(([x, y]) => [y, line([[x - 26, y - 6], [x, y + 3], [x + 28, y - 8]], 9, '#2b1d14') + line([[x - 26, y - 8], [x + 28, y - 10]], 1.6, MOON, { alpha: 0.5 })])
    return ground('#28302f', '#3a3b2d') + standing(reeds.filter(([y]) => y < 330)) + stream(course, 150, chance) + standing([...reeds.filter(([y]) => y > 470), ...hills, ...boats])
  },
  pass(chance) {
    const way = (y) => 1230 - 330 * Math.sin((y - 250) / 330)
    const crags = scattered(chance, 120, 76, (x, y) => Math.abs(x - way(y)) > 96 && !(Math.abs(x - 1230) < 190 && y > 210 && y < 330)).map(([x, y]) => [y, crag(x, y, chance.between(48, 84), chance)])
    const pines = scattered(chance, 40, 60, (x, y) => Math.abs(x - way(y)) > 60 && Math.abs(x - way(y)) < 150 && y > 330).map(([x, y]) => [y, pine(x, y, chance.between(24, 36), chance)])
    const path = Array.from({ length: 12 }, (_, i) => [way(250 + i * 60), 250 + i * 60])
    const closed = wall(Array.from({ length: 30 }, (_, i) => [1050 + i * 12.5, 268 + 10 * Math.sin(i / 5)]), 40)
    return ground('#1d2729', '#2c3230') + road(path, 30) + standing([...crags, ...pines, [272, closed + gate(1230, 282, 92)]])
  },
  steppe(chance) {
    const dunes = Array.from({ length: 15 }, (_, i) => {
      const y = 90 + i * 58
      const x = chance.between(-200, 900)
      const long = chance.between(500, 1000)
      return wash(4, line([[x, y], [x + long * 0.3, y - 24], [x + long * 0.7, y - 8], [x + long, y + 14]], 20, '#71704a', { alpha: 0.4 })) + line([[x, y], [x + long * 0.3, y - 24], [x + long * 0.7, y - 8], [x + long, y + 14]], 2, INK, { alpha: 0.5 })
    })
    const grass = scattered(chance, 520, 26).map(([x, y]) => [y, tuft(x, y, chance.between(10, 24), 0.9, chance.pick(['#87835a', '#6d7350', '#9b9263']))])
    const yurts = [[120, 210, 34], [220, 186, 26], [180, 262, 36], [1260, 300, 38], [1365, 262, 30], [1450, 330, 42], [1545, 280, 32], [1340, 360, 40]].map(([x, y, size]) => [y, yurt(x, y, size)])
    return ground('#2b302a', '#494630') + dunes.join('') + standing([...grass, ...yurts, [240, fire(150, 250, 9)], [345, fire(1400, 330, 11)]])
  },
  wall(chance) {
    const ridge = (x) => 330 + 70 * Math.sin(x / 170) + 46 * Math.sin(x / 71 + 1) - x * 0.05
    const hills = scattered(chance, 90, 92, (x, y) => Math.abs(y - ridge(x)) > 30).map(([x, y]) => [y, (y < ridge(x) ? crag : hill)(x, y, chance.between(36, 62), chance)])
    const course = Array.from({ length: 340 }, (_, i) => [i * 5 - 40, ridge(i * 5 - 40)])
    const towers = [70, 245, 420, 600, 790, 985, 1170, 1330, 1490].map((x, i) => tower(x, ridge(x) + 6, 44, i % 3 !== 1))
    const before = hills.filter(([y]) => y <= 380)
    return ground('#222b2c', '#3d3a2b') + standing(before) + wall(course, 32) + towers.join('') + standing(hills.filter(([y]) => y > 440))
  },
  city(chance) {
    const foot = 360
    const houses = scattered(chance, 90, 62, (_, y) => y > 120 && y < 300).map(([x, y]) => [y, house(x, y, 24, chance.chance(0.3))])
    const front = Array.from({ length: 340 }, (_, i) => [i * 5 - 40, foot])
    const moat = stream([[-60, 430], [400, 424], [800, 432], [1200, 424], [1660, 430]], 62, chance)
    const bastions = [150, 460, 1030, 1490].map((x) => tower(x, foot + 8, 84))
    const bridges = [300, 800, 1270].map((x) => line([[x, 392], [x, 468]], 34, '#8f7d57', { press: 'even', steps: 0 }) + line([[x - 17, 392], [x - 17, 468]], 3, INK, { press: 'even', steps: 0 }) + line([[x + 17, 392], [x + 17, 468]], 3, INK, { press: 'even', steps: 0 }))
    const gates = [300, 800, 1270].map((x) => gate(x, foot + 12, 128))
    const stakes = scattered(chance, 60, 60, (_, y) => y > 500).map(([x, y]) => [y, tuft(x, y, chance.between(12, 20), 0.3)])
    return ground('#20292b', '#3c392b') + standing(houses) + wall(front, 78) + bastions.join('') + moat + bridges.join('') + gates.join('') + bridges.map((_, i) => road([[300 + i * 485, 466], [420 + i * 380, 640], [560 + i * 240, 920]], 14)).join('') + standing(stakes)
  },
  sea(chance) {
    const swell = []
    for (let y = 30; y < HIGH + 20; y += 17) {
      let x = chance.between(-60, 0)
      while (x < WIDE) {
        const long = chance.between(50, 190)
        const points = Array.from({ length: 9 }, (_, i) => [x + (long * i) / 8, y + 5 * Math.sin(((x + (long * i) / 8) / 15) + y)])
        swell.push(line(points, chance.between(1.4, 3.4), chance.pick(['#4f7480', '#6b929c', '#3a5a66']), { alpha: chance.between(0.35, 0.85) }))
        x += long + chance.between(10, 90)
      }
    }
    const isles = [[120, 250, 70], [250, 215, 46], [1440, 300, 84], [1555, 268, 56], [1345, 268, 44], [60, 690, 60]]
    const shore = (x, y, size) => [2, 1.7, 1.4].map((k, i) => `<ellipse cx="${x}" cy="${y}" rx="${size * k}" ry="${size * k * 0.3}" fill="none" stroke="${MOON}" stroke-width="1.6" opacity="${0.2 + i * 0.15}"/>`).join('') + oval(x, y, size * 1.2, size * 0.3, '#3d4232')
    const junks = [[420, 150, 44], [610, 200, 50], [1010, 170, 48], [1190, 190, 54], [1290, 480, 62], [1500, 540, 66], [140, 470, 58]].map(([x, y, size]) => [y, junk(x, y, size)])
    return ground('#12222b', '#1c3540') + swell.join('') + standing([...isles.map(([x, y, size]) => [y, shore(x, y, size) + crag(x, y, size * 0.8, chance) + hill(x + size * 0.5, y + 4, size * 0.5, chance)]), ...junks])
  },
}

export const pieces = () => Object.keys(FIELDS).map((name) => ({ key: `field_${name}`, file: `fields/${name}.webp` }))

export function make(key) {
  const name = key.slice('field_'.length)
  const chance = seeded(key)
  const drawing = FIELDS[name](chance) + (name === 'sea' ? '' : glow + camp(chance, 800, 100, 14))
  return webp(onSilk(render(drawing, WIDE, HIGH), { seed: hash(key) % 997, edge: 0.5, grain: 0.05, weave: 0.01, wobble: 1.1 }), 1200, 46)
}
