// Children's hair. Under ten most of it is shaven, and what stays is tied with red cord, so that no spirit can pull the
// child away; from ten on it grows, and a boy wears a knot.
import { paintSolid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { CINNABAR, darker, mix, rgb } from '../../ink/colour.mjs'
import { noise } from '../../ink/noise.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { picture } from '../../ink/pixels.mjs'
import { HEIGHT, WIDTH } from '../canvas.mjs'
import { strand } from '../head/hair.mjs'
import { skinOf } from '../head/skin.mjs'
import { combed, dressed, headOfHair, towards } from '../head/women-hair.mjs'
import { bun, lock, ribbon } from '../head/women-locks.mjs'
import { browband } from './browband.mjs'
import { bareHead, scalp } from './scalp.mjs'

/** A shaven skull with hair left on some `spots`: [x, y, z, half width]. */
async function patches(scene, spots, knot) {
  const { head, f, look } = scene
  const dome = scalp(head, f, { high: 176, full: 1 })
  const skin = skinOf(f, { ...look, wears: 'dressed' })
  const razor = rgb('#747c78')
  const hair = combed(look.hair, towards(knot))
  const bare = await bareHead(dome, (p) => {
    skin(p)
    const blue = 0.13 * ease(-96, -130, p.y)
    for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(p[name], razor[i], blue)
    p.a = ease(-84, -116, p.y)
  }, look.line)
  const near = (p, [x, y, z, r]) => 1 - Math.hypot(p.x - x, p.y - y, (p.z - z) * 0.8) / r
  const grown = paintSolid(dome, (p) => {
    hair(p)
    p.a = ease(-0.1, 0.22, Math.max(...spots.map((spot) => near(p, spot))) + (noise(p.x / 3, p.y / 12) - 0.5) * 0.2)
  }, WIDTH, HEIGHT)
  return bare + (await picture(grown))
}

const STYLES = {
  /** 总角: two knots like horns */
  async horns(scene, { cord }) {
    const { head, f, look, chance } = scene
    const hair = headOfHair(head, f, { part: 0, lift: 4, puff: 2, line: 'round', knot: [0, -190, -20] })
    const { nape, front } = await dressed(head, f, look, chance, hair)
    const p = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
    const out = []
    for (const s of [-1, 1]) out.push(await bun(head.view, [s * 72, -178, -4], [31, 31, 30], look.hair, { turns: 1 }), ribbon([p(s * 46, -158, 30), p(s * 66, -149, 36), p(s * 90, -154, 26)], cord))
    return { nape, front: front + out.join('') }
  },
  /** 鹁角: one lock over the forehead, standing up like a sprout */
  async sprout(scene, { cord }) {
    const { head, look } = scene
    const cap = await patches(scene, [[0, -138, 74, 58]], [0, -186, 40])
    const p = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
    const tuft = [-1, 0, 1].map((k) => lock([p(k * 4, -162, 50), p(k * 8, -194, 54), p(k * 26, -214, 52), p(k * 42, -206, 48)], [14, 17, 4], look.hair, { lines: 6 }))
    return { front: cap + tuft.join('') + ribbon([p(-15, -168, 56), p(0, -164, 60), p(15, -168, 56)], cord, 10) }
  },
  /** 垂髫: a fringe, and two short tails beside the ears */
  async fringe(scene, { cord }) {
    const { head, f, look, chance } = scene
    const hair = headOfHair(head, f, { lift: 2, puff: 5, line: 'low', knot: [0, -210, -60] })
    const { nape, front } = await dressed(head, f, look, chance, hair)
    const p = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
    const out = []
    for (let i = 0; i < 170; i++) {
      const x = chance.near(1) * 74
      const end = -62 - Math.abs(x) * 0.06 + chance.near(5)
      out.push(strand(hair.at(x * 0.7, -150), hair.at(x * 0.9, -120, 5), hair.at(x, -90, 6), hair.at(x * 1.02, end, 3), 3.4, mix(look.hair, '#8f8a88', chance.next() * 0.3), 0.8))
    }
    const tails = []
    for (const s of [-1, 1]) tails.push(lock([p(s * (f.temple + 2), -92, -6), p(s * (f.temple + 26), -70, -6), p(s * (f.temple + 30), -34, -6), p(s * (f.temple + 22), -8, -6)], [16, 24, 6], look.hair, { lines: 7 }), ribbon([p(s * (f.temple - 2), -98, 10), p(s * (f.temple + 12), -92, 6), p(s * (f.temple + 16), -80, 0)], cord, 8))
    return { nape: tails.join('') + nape, front: front + out.join('') }
  },
  /** three tufts on a shaven head, for who was long in coming */
  async three(scene, { cord }) {
    const { head, look } = scene
    const cap = await patches(scene, [[0, -150, 62, 38], [-78, -128, 40, 30], [78, -128, 40, 30]], [0, -200, 0])
    const p = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
    const out = [await bun(head.view, [0, -176, 44], [23, 22, 22], look.hair, { turns: 1 }), ribbon([p(-16, -161, 66), p(0, -157, 70), p(16, -161, 66)], cord, 8)]
    for (const s of [-1, 1]) out.push(await bun(head.view, [s * 92, -140, 36], [21, 21, 20], look.hair, { turns: 1 }), ribbon([p(s * 74, -126, 58), p(s * 86, -119, 56), p(s * 98, -121, 46)], cord, 7))
    return { front: cap + out.join('') }
  },
  /** 髻: a boy of ten to fifteen. All his hair has grown, though not yet to one length */
  async knot(scene, { cord, gold = false, band }) {
    const { head, f, look, chance } = scene
    const hair = headOfHair(head, f, { lift: 3, puff: 3, line: f.forehead > 4 ? 'high' : 'round', knot: [0, -196, -16] })
    const { nape, front } = await dressed(head, f, look, chance, hair)
    const p = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
    const top = await bun(head.view, [0, -198, -14], [31, 28, 28], look.hair, { turns: 1 })
    const [x, y] = p(0, -176, 16)
    const tails = [-1, 1].map((s) => line([[x, y], [x + s * 24, y + 5], [x + s * 33, y + 30]], 9, darker(cord, 0.6), { press: 'both' }) + line([[x, y], [x + s * 24, y + 5], [x + s * 33, y + 29]], 6.4, cord, { press: 'both' }))
    const pin = [p(-50, -192, 0), p(50, -196, 0)]
    const loose = [-1, 1].flatMap((s) => Array.from({ length: 5 }, () => {
      const a = s * (f.temple - 4 + chance.near(4))
      return line([hair.at(a, -60), hair.at(a + s * 3, -30, 5), hair.at(a - s * chance.between(2, 9), chance.between(-6, 22), 5)], 1.7, look.hair, { press: 'out', alpha: 0.75, shake: 0 })
    }))
    return { nape, front: (gold ? line(pin, 7, '#3a2612', { press: 'even', shake: 0 }) + line(pin, 4.6, '#e2bb62', { press: 'even', shake: 0 }) : '') + top + front + loose.join('') + tails.join('') + ribbon([p(-25, -182, 10), p(0, -174, 20), p(25, -182, 10)], cord, 10) + (band ? await browband(head, hair, chance, { narrow: true, ...band }) : '') }
  },
}

/** @param {{style?: keyof typeof STYLES, cord?: string, gold?: boolean}} how left out: horns, from ten on a knot */
export default async function tufts(scene, { style, cord = CINNABAR, ...how }) {
  const worn = style ?? (scene.f.age < 10 ? 'horns' : 'knot')
  if (!STYLES[worn]) throw new Error(`Children do not wear "${worn}".`)
  return { ...(await STYLES[worn](scene, { cord, ...how })), shade: -200 }
}
