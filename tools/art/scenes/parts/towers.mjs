// 楼: storeys with eaves of their own, one on the other. The front looks at us; [0, 0, 0] is the middle of the floor.
import { box, tube } from '../shapes/solids.mjs'
import { beams, brick, lattice } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'
import { roof, skirt } from './roofs.mjs'

/**
 * @param {object} tower
 * @param {number} tower.storeys
 * @param {number} tower.wide of the lowest; also `deep` and `high`
 * @param {number} [tower.step] how much narrower each storey is
 * @param {number} [tower.lift] how far corners rise
 * @param {string} [tower.wall] masonry between the windows; without it all is lattice
 * @param {boolean} [tower.walk] a balcony round each upper storey
 * @param {number} [tower.lit] lamps within
 * @param {number} [tower.gables] a small roof across the eaves, in the middle of each side: its width
 */
export function tower(world, {
  storeys, wide, deep, high, step = 1.6, shrink = 0.95, eaves = 2.2, lift = 0.8, tile, trim, pillar = '#a5301f', wall, walk = false, lit = 0, rise = deep * 0.4,
  bay = 3.4, gables = 0, pitch = 0.7, board,
}) {
  let [y, w, d, h] = [0, wide, deep, high]
  const [wood, doors, paint] = [plain(pillar), lattice(pillar, { lit }), beams()]
  for (let i = 0; i < storeys; i++) {
    const last = i === storeys - 1
    const band = h * 0.2
    box(world, [0, y, 0], [w, h, d], wall ? brick(wall, { joint: 0.15 }) : wood, { open: true })
    for (const [long, put] of [[w, (a, b, out) => [a, b, -d / 2 - out]], [d, (a, b, out) => [w / 2 + out, b, a]], [d, (a, b, out) => [-w / 2 - out, b, a]]]) {
      const bays = Math.max(3, Math.round(long / bay))
      for (let k = 0; k < bays; k++) {
        const x = ((k + 0.5) / bays - 0.5) * long
        const half = (long / bays) * (wall ? 0.3 : 0.46)
        const [low, top] = wall ? [h * 0.16, h * 0.66] : [0, h - band]
        world.bent(1, 1, (s, t) => put(x + (s * 2 - 1) * half, y + low + (top - low) * t, 0.06), doors, { mark: (s, t) => [s, t] })
      }
      world.bent(1, 1, (s, t) => put((s - 0.5) * (long + 0.4), y + h - band + t * band, 0.1 + 0.4 * t), paint, { mark: (s, t) => [s * long, t] })
      for (let k = 0; k <= bays; k++) tube(world, [put((k / bays - 0.5) * long, y, 0.16), put((k / bays - 0.5) * long, y + h - band, 0.16)], 0.2, wood, { sides: 6 })
    }
    if (walk && i) {
      const [a, b] = [w / 2 + 1.1, d / 2 + 1.1]
      box(world, [0, y - 0.1, 0], [a * 2, 0.24, b * 2], wood)
      const path = [[-a, b], [-a, -b], [a, -b], [a, b]]
      for (const up of [0.55, 1]) tube(world, path.map(([x, z]) => [x, y + up, z]), 0.08, plain('#c8472f'), { sides: 4, soft: false })
      for (let k = 0; k <= 14; k++) tube(world, [[(k / 7 - 1) * a, y, -b], [(k / 7 - 1) * a, y + 1, -b]], 0.06, plain('#c8472f'), { sides: 4 })
    }
    y += h
    if (last) break
    const [nw, nd] = [w - step, d - step]
    const up = eaves * 0.52
    skirt(world, y - 0.1, { wide: nw, deep: nd, out: eaves + step / 2, rise: up, lift, tile, trim, pitch })
    if (gables) world.put({ at: [0, y + up * 0.1, -nd / 2 - eaves * 0.35], separate: false }, () => roofAcross(world, gables * (w / wide), eaves * 1.5, tile, trim, pitch))
    y += up * 0.9
    ;[w, d, h] = [nw, nd, h * shrink]
  }
  roof(world, y - 0.1, { wide: w + eaves * 2, deep: d + eaves * 2, rise, ridge: w - d * 0.3, gable: w - d * 0.1, lift, tile, trim, pitch, beasts: false })
  if (board) {
    world.bent(1, 1, (s, t) => [(s - 0.5) * board * 1.16, y - h * 0.5 + t * h * 0.56, -d / 2 - 0.8 - t * 0.3], plain('#d0a24c'))
    world.bent(1, 1, (s, t) => [(s - 0.5) * board, y - h * 0.46 + t * h * 0.48, -d / 2 - 0.9 - t * 0.3], plain('#23405f'))
  }
  return y + rise
}

/** its gable looks at us */
const roofAcross = (world, wide, deep, tile, trim, pitch) =>
  world.put({ turn: 90 }, () => roof(world, 0, { wide: deep, deep: wide, rise: wide * 0.42, ridge: deep, tile, trim, pitch, lift: wide * 0.1, beasts: false, face: '#a5301f' }))
