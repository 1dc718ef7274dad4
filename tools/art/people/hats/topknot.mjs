// 髻: hair combed up to a knot, under a net, a ribbon or a small crown. Boys of ten to fifteen, and men who have lost their hat.
import { ball, solid } from '../../form/solid.mjs'
import { dot, line } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { bareHead, scalp } from './scalp.mjs'
import { combed, metal, stuff } from './silk.mjs'

/**
 * @param {object} how
 * @param {'ribbon' | 'crown' | 'cloth' | 'pin'} [how.bound] with a red ribbon, a small gilt crown, a scholar's cloth, a wooden pin
 * @param {boolean} [how.net] 网巾: the horsehair net every grown man wears, with its band on the forehead
 */
export default async function topknot({ head, look, f }, { bound = 'pin', colour = '#b23a2a', net = f.child < 0.2, size = 1 }) {
  // For points on the head; later trimmings that add to x and y directly are in picture units
  // instead.
  const at = (x, y, z = 0) => head.view.project([x, y, z]).slice(0, 2)
  const hair = combed(look.hair, { knot: [0, -168] })
  const dome = scalp(head, f, { high: 176, full: 2 })
  // `size` scales the radii but not the centre, so a larger knot also reaches further down into
  // the hair.
  const knot = ball(head.view, [0, -194, -10], 33 * size, 31 * size, 30 * size)
  // The hair colours the point first, then its alpha is set from height to give a soft hairline: 0
  // at about -100, 0.4 at -104, and full from about -109 upward.
  const out = [await bareHead(dome, (p) => {
    hair(p)
    p.a = Math.min(1, Math.max(0, (-104 - p.y) / 9 + 0.4))
  }, '#120c0c'), await painted(knot, hair, { ink: '#120c0c', width: 1.9 })]
  if (net) {
    const mesh = []
    // From each of fifteen feet two threads climb, leaning opposite ways, so that neighbours cross
    // into a net.
    for (let i = -7; i <= 7; i++) {
      const a = i * 0.2
      for (const lean of [-0.16, 0.16]) mesh.push(line([at(Math.sin(a) * 111, -106, Math.cos(a) * 116), at(Math.sin(a + lean) * 98, -134, Math.cos(a + lean) * 106), at(Math.sin(a + lean * 2) * 62, -160, Math.cos(a + lean * 2) * 70)], 1, '#0d0a0a', { press: 'even', alpha: 0.35 }))
    }
    const band = Array.from({ length: 13 }, (_, i) => at(Math.sin(-1.45 + i * 0.2417) * 112, -102, Math.cos(-1.45 + i * 0.2417) * 118))
    out.push(...mesh, line(band, 13, '#171314', { press: 'even', shake: 0 }), line(band.map(([x, y]) => [x, y - 4]), 1.4, '#8d8171', { press: 'even', alpha: 0.5 }))
    for (const side of [-1, 1]) out.push(dot(...at(side * 92, -100, 68), 5, '#3a2612'), dot(...at(side * 92, -100, 68), 3.6, GOLD))
  }
  // Ribbon, cloth tie and pin cord are all placed from this point at the foot of the knot.
  const [x, y] = at(0, -172, 18)
  // The same curve three times, each narrower: the dark 12 shows as an edge round the 9 of colour,
  // with gold on top.
  if (bound === 'ribbon') {
    out.push(line([[x - 26, y - 2], [x, y + 5], [x + 26, y - 2]], 12, darker(colour, 0.5), { press: 'even' }), line([[x - 25, y - 2], [x, y + 5], [x + 25, y - 2]], 9, colour, { press: 'even' }), line([[x - 24, y - 4], [x, y + 2], [x + 24, y - 4]], 2, GOLD, { press: 'even' }))
    for (const s of [-1, 1]) out.push(line([[x, y + 4], [x + s * 26, y + 12], [x + s * 34, y + 34]], 8, darker(colour, 0.4), { press: 'both' }), line([[x, y + 4], [x + s * 26, y + 12], [x + s * 34, y + 33]], 5.4, colour, { press: 'both' }))
  }
  if (bound === 'crown') {
    const ring = solid(head.view, [
      { y: -222, w: 26, d: 22, z: -8, n: 3 },
      { y: -214, w: 36, d: 30, z: -8, n: 3 },
      { y: -188, w: 39, d: 34, z: -8, n: 2.6 },
      { y: -168, w: 34, d: 30, z: -6, n: 2.4 },
    ])
    // The default red is read as no choice of colour and becomes gold; another colour is used as
    // given.
    out.push(await painted(ring, metal(colour === '#b23a2a' ? GOLD : colour), { width: 2 }))
    for (const k of [-20, -7, 7, 20]) out.push(line([at(k, -170, 26), at(k * 0.96, -196, 27), at(k * 0.8, -216, 18)], 1.8, '#4a3014', { press: 'even', alpha: 0.7 }))
  }
  if (bound === 'cloth') {
    // At size 1 the bag is larger than the knot (40 against 33), and so hides it.
    const bag = ball(head.view, [0, -196, -8], 40, 38, 38)
    out.push(await painted(bag, stuff(colour, { gleam: 0.15 }), { width: 2 }), line([[x - 30, y], [x, y + 7], [x + 30, y]], 7, darker(colour, 0.5), { press: 'even' }))
  }
  if (bound === 'pin' || bound === 'crown') {
    const pin = [at(-62, -186, 0), at(62, -192, 0)]
    // Put at the front of the list, so that hair, knot and crown are drawn over its middle and
    // only the ends stick out. The dark line goes first as its outline.
    out.unshift(line(pin, 6, '#2a1a10', { press: 'even', shake: 0 }), line(pin, 4, bound === 'crown' ? lighter(GOLD, 0.3) : '#a87a4a', { press: 'even', shake: 0 }))
    if (bound === 'pin') out.push(line([[x - 24, y - 1], [x, y + 5], [x + 24, y - 1]], 6, '#3a3440', { press: 'even' }))
  }
  return { front: out.join(''), shade: -110 }
}
