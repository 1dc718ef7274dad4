// 梁冠: the crown of great ceremonies. Gilt beams run over its back; dukes and marquises wear a gauze cage round it, with
// a cicada on the forehead and a pheasant's tail.
import { solid } from '../../form/solid.mjs'
import { blob, dot, line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { feather } from '../badges/bird.mjs'
import { painted, tipped } from '../canvas.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal, stuff } from './silk.mjs'
import { BLACK, rimOf } from './wusha.mjs'

/** `beams` 5 to 8; `cage` 笼巾 for dukes, marquises and earls; `plume` the tail of a pheasant */
export default async function beamed({ head, chance }, { beams = 7, cage = false, plume = cage, tall = chance.between(0.95, 1.06) }) {
  const view = tipped(head.view, 0.13)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  // Up is negative. With tall at 1 the top lies at -214, and the upper rings and the beams' upper
  // ends are reckoned from it, so that they rise and sink together.
  const top = -72 - 142 * tall
  const wall = solid(view, [
    { y: top, w: 66, d: 30, z: -34, n: 3 },
    { y: top + 8, w: 88, d: 50, z: -32, n: 3 },
    { y: -128, w: 104, d: 84, z: -20, n: 2.6 },
    { y: -70, w: 116, d: 122, n: 2.4 },
  ])
  // What is pushed first lies undermost: wall, beams, band, then the cage and its ornament.
  const out = [await painted(wall, stuff(BLACK, { gleam: 0.3, gauze: 0.14 }), { width: 2.2 })]
  for (let i = 0; i < beams; i++) {
    // k runs evenly from -1 to 1; seven beams give -1, -0.67, -0.33, 0 and so on. It takes at
    // least two beams, since one would divide by zero.
    const k = (i - (beams - 1) / 2) / ((beams - 1) / 2)
    // The k * k term draws the outer beams back round the crown: at the foot the middle one lies
    // at z 96, the outermost at 70.
    const beam = [[k * 98, -112, 96 - 26 * k * k], [k * 92, -134, 66 - 20 * k * k], [k * 84, top + 34, 26], [k * 74, top + 6, 16]].map(at)
    // Gold 8 wide over brown 11 wide leaves a dark rim of 1.5 on either side; the thin gleam is
    // shifted left, towards the light.
    out.push(line(beam, 11, '#3a2612', { press: 'even', shake: 0 }), line(beam, 8, GOLD, { press: 'even', shake: 0 }), line(beam.map(([x, y]) => [x - 1.6, y]), 1.8, '#f6e0a4', { press: 'even', alpha: 0.7 }))
  }
  // the gilt band, worked in scrolls
  const gilt = metal(GOLD)
  const band = solid(view, [
    { y: -112, w: 113, d: 121, n: 2.4 },
    { y: -90, w: 119, d: 128, n: 2.4 },
    { y: -68, w: 119, d: 128, n: 2.4 },
  ])
  out.push(await painted(band, gilt, { width: 2, ink: '#3a2612' }), line(rimOf(view, -107, 115, 123), 1.8, '#6d4a1c', { press: 'even' }), line(rimOf(view, -73, 120, 129), 1.8, '#6d4a1c', { press: 'even' }))
  // Eleven scrolls, up to 1.35 radians either way from the front, just short of the quarter turn
  // where the band goes round to the back.
  for (let i = -5; i <= 5; i++) {
    const a = i * 0.27
    const [x, y] = at([Math.sin(a) * 119, -90, Math.cos(a) * 128])
    out.push(line([[x - 8, y + 3], [x - 4, y - 7], [x + 3, y - 3], [x, y + 5], [x + 8, y + 4]], 2.4, '#6d4a1c', { press: 'both' }))
  }
  const pin = [at([-150, -118, -20]), at([150, -118, -20])]
  // The pin goes into `behind`, so that head and crown hide its middle and only the ends show, 31
  // beyond the band's half width of 119.
  const behind = [line(pin, 8, '#3a2612', { press: 'even', shake: 0 }), line(pin, 5.4, '#e9dfc6', { press: 'even', shake: 0 }), dot(...pin[0], 7, '#3a2612'), dot(...pin[1], 7, '#3a2612'), dot(...pin[0], 5.4, GOLD), dot(...pin[1], 5.4, GOLD)]
  if (cage) {
    const gauze = stuff('#2a2526', { gleam: 0.3, gauze: 0.3 })
    // soft() sets p.a back to 1 before each pixel, so the sheerness has to be set anew every time,
    // and after gauze() so that 0.8 has the last word.
    const sheer = (p) => {
      gauze(p)
      p.a = 0.8
    }
    for (const side of [-1, 1]) {
      // The outline runs down the outer side, along the bottom and up the inner one. The gold
      // edging takes points 1 to 7 by position, so a point added here shifts it.
      const flap = [[98, top + 16, -30], [122, -170, -24], [133, -110, -10], [137, -50, -6], [137, 4, -4], [128, 22, 6], [108, 20, 40], [106, -30, 50], [112, -70, 52], [102, -122, 44]].map(([x, y, z]) => at([side * x, y, z]))
      out.push(await soft(flap, sheer, { round: 10, high: 3, lean: [side * 0.3, 0], width: 1.8 }), line(flap.slice(1, 8), 3, GOLD, { press: 'even' }))
    }
    const [x, y] = at([0, -96, 130])
    out.push(...[-1, 1].map((s) => blob([[x, y - 14], [x + s * 13, y - 8], [x + s * 15, y + 12], [x + s * 5, y + 20]], '#3a2612') + blob([[x, y - 12], [x + s * 10, y - 7], [x + s * 12, y + 10], [x + s * 4, y + 17]], lighter(GOLD, 0.35))), dot(x - 6, y - 15, 3.4, '#a8352a'), dot(x + 6, y - 15, 3.4, '#a8352a'))
  }
  if (plume) {
    const side = head.view.yaw > 0 ? -1 : 1
    const [x, y] = at([side * 62, top + 16, -20])
    // The dots follow the feather's bend by a sine: at t 0.5 one sits 41 to the side of x, y and
    // 50 above it.
    behind.push(feather([[x, y + 20], [x + side * 12, y - 40], [x + side * 44, y - 66], [x + side * 82, y - 62]], 13, '#9c6a3a', '#3a2414'), ...[0.3, 0.5, 0.7].map((t) => dot(x + side * 82 * t, y + 10 - 88 * Math.sin(t * 1.5), 3, darker('#9c6a3a', 0.7))))
  }
  return { behind: behind.join(''), front: out.join('') }
}
