// A head that one recognises. Eyes are at 0, the face looks along x; one unit is the painter's, `UNIT` of a person's height.
import { mix, rgb } from '../../../ink/colour.mjs'
import { noise } from '../../../ink/noise.mjs'
import { clamp, ease, lerp } from '../../../ink/numbers.mjs'
import { EYES, WIDTH } from '../../../people/canvas.mjs'
import { clay, lump } from '../../shapes/clay.mjs'
import { tube } from '../../shapes/solids.mjs'
import { blend } from '../../stuff/cloth.mjs'
import { HATS } from './hats.mjs'

/**
 * Everything drawn inside `headOf`, hats included, stays in painter's units; the `size` given to
 * `world.put` scales it once.
 */
export const UNIT = 0.00049
/** the portrait looks at us along z, with y down */
const turned = ([x, y, z]) => [z, -y, x]

export function hairOf(colour) {
  const [bright, deep] = [mix(colour, '#c9b49a', 0.3), mix(colour, '#0c0808', 0.6)].map(rgb)
  return {
    colour, ink: 0.7,
    paint(spot) {
      // The noise changes 17 times faster across u than along v, which draws it out into strands
      // along v.
      const strand = noise(spot.u * 0.34, spot.v * 0.02 + 3)
      // The tint fades to nothing at 0.5, so the switch from one colour to the other leaves no
      // edge.
      blend(spot.colour, strand > 0.5 ? bright : deep, Math.abs(strand - 0.5) * 1.1)
    },
  }
}

export function skinOf(look) {
  const [warm, deep] = ['#c0573d', look.shade].map(rgb)
  return {
    colour: look.skin, ink: 0.8,
    paint(spot) {
      const patch = noise(spot.u * 40, spot.v * 40)
      blend(spot.colour, patch > 0.5 ? warm : deep, 0.06 + Math.abs(patch - 0.5) * 0.12)
    },
  }
}

/**
 * Reads the portrait as a texture: `headOf` marks each point with its face coordinates, and these
 * lead back to the pixel.
 */
function painted({ painted: { data, width }, look }) {
  const [skin, hair] = [look.skin, look.hair].map(rgb)
  return {
    colour: look.skin, ink: 0.75,
    paint(spot) {
      // Held to 104 each side so that the edge of the portrait is not sampled; the half is for
      // pixel centres. v has no such limit, so the picture must hold the rows from -158 to just
      // below the chin.
      const x = clamp(spot.u, -104, 104) + WIDTH / 2 - 0.5
      const y = spot.v + EYES - 0.5
      const [i, j] = [Math.floor(x), Math.floor(y)]
      const [a, b] = [x - i, y - j]
      const o = (j * width + i) * 4
      const wide = width * 4
      for (let k = 0; k < 3; k++) spot.colour[k] = lerp(lerp(data[o + k], data[o + 4 + k], a), lerp(data[o + wide + k], data[o + wide + 4 + k], a), b)
      // Only what is lighter than the skin is pulled back, by 60 percent: 230 over a skin of 200
      // becomes 212. Darker features keep their strength.
      for (let k = 0; k < 3; k++) if (spot.colour[k] > skin[k]) spot.colour[k] += (skin[k] - spot.colour[k]) * 0.6
      // the portrait has its own light, and its shadow at the rim; here the scene brings them
      const rim = ease(74, 104, Math.abs(spot.u)) * ease(-70, -40, spot.v)
      blend(spot.colour, skin, rim * 0.75)
      if (spot.v < -84 && look.wears !== 'shaven') blend(spot.colour, hair, ease(-84, -100, spot.v))
    },
  }
}

/** Where hair begins, from the middle of the forehead (0) round to the nape (π). */
const hairline = (angle, high) => {
  const a = Math.abs(angle)
  // The pieces meet: the forehead's line drops to -14 at the temple, rises to -40 before the ear,
  // falls to 30 behind it and ends at 74 at the nape. y points down here.
  return a < 1.25 ? lerp(high, -14, ease(0.62, 1.25, a)) : a < 1.75 ? lerp(-14, -40, ease(1.25, 1.5, a)) + ease(1.5, 1.75, a) * 70 : lerp(30, 74, ease(1.75, 2.5, a))
}

/**
 * @param {object} face what `likeness` returns
 * @param {{kind: keyof typeof HATS}} hat
 */
export function headOf(world, face, hat, chance) {
  const { head, f, look, beard } = face
  world.put({ size: UNIT }, () => {
    // Radians to each side, about 100 degrees: the portrait covers this much, plain skin the rest.
    // Both meshes share this edge and `low`, so they meet without a gap.
    const front = 1.75
    // `out` pushes a point away from the axis but leaves its height alone.
    const at = (angle, y, out = 1) => {
      const [x, h, z] = head.point(angle, y)
      return turned([x * out, h, z * out])
    }
    const low = f.chinY + 0.6
    world.bent(84, 84, (s, t) => at((s * 2 - 1) * front, lerp(-158, low, t)), painted(face), {
      mark: (s, t) => { const [x, y] = head.point((s * 2 - 1) * front, lerp(-158, low, t)); return [x, y] },
    })
    const skin = skinOf(look)
    world.bent(24, 30, (s, t) => at(lerp(front, 2 * Math.PI - front, s), lerp(-158, low, t)), skin, { mark: (s, t) => [s, t] })
    for (const side of [-1, 1]) world.put({}, () => clay(world, [
      lump([-8, -12, side * (f.cheek + 1)], [18 * f.ears, 27 * f.ears, 7], { tip: -12 }), lump([-4, -38 * f.ears, side * (f.cheek - 1)], [9, 12, 6]),
      lump([-14, -8, side * (f.cheek + 7)], [9, 22 * f.ears, 4], { tip: -12, soft: 3 }),
    ], skin, { cell: 3, soft: 6, alike: false }))
    const hair = hairOf(look.hair)
    if (look.wears !== 'shaven') {
      // Negative is up, so bare or hatted heads other than a bun's start their hair highest.
      const high = face.woman ? -86 : hat.kind === 'bun' ? -98 : -104
      world.put({}, () => world.bent(72, 20, (s, t) => {
        const angle = (s * 2 - 1) * Math.PI
        const y = lerp(-160, hairline(angle, high), t)
        // The shell stands off 5.5 percent at the crown and only 1.3 at the hairline, so its edge
        // lies close to the skin; a woman's hair is nearly twice as thick.
        return at(angle, y, 1 + (face.woman ? 0.1 : 0.055) * Math.sqrt(1 - t * t * 0.94))
      }, hair, { mark: (s, t) => [s * 300, t * 200], round: true }))
    }
    if (beard) beardOf(world, face, at, chance)
    // A kind that `HATS` lacks draws nothing. `f`, `look`, `hair` and `at` come last and override
    // fields of the same name in `hat`.
    HATS[hat.kind]?.(world, { ...hat, f, look, hair, at }, chance)
  })
}

/** Locks that fall from the chin and the corners of the mouth; what lies on the skin is painted there. */
function beardOf(world, { f, look, beard }, at, chance) {
  const { chin = 0, width = 24, sides = 0, cheeks = 0, lip = 0, square = 0, fork = 0 } = beard
  const stuff = { ...hairOf(look.hair), soft: 0.3, ink: 0.35 }
  const lock = (root, drop, thick, aside = 0) => {
    const end = [root[0] + drop * 0.1, root[1] - drop, root[2] + aside]
    const middle = [root[0] + drop * 0.16 + 3, root[1] - drop * 0.45, root[2] + aside * 0.35]
    // Thins to 0.6 at the tip instead of zero.
    tube(world, [root, middle, end], (t) => thick * (0.75 + 0.6 * Math.sin(Math.min(1, t * 1.5) * 1.6)) * (1 - t) ** 0.7 + 0.6, stuff, { sides: 6 })
  }
  world.put({}, () => {
    const long = Math.max(chin, 0)
    // `likeness` paints a chin beard only up to 16 and cheeks up to 14, so locks begin beyond
    // those lengths.
    if (long > 16) for (let i = 0; i < 11; i++) {
      const u = (i / 10) * 2 - 1
      const root = at(u * 0.5, f.chinY - 12 - 14 * u * u)
      // The middle lock is longest. At the edges half the length is left, or nine tenths with
      // `square` 1.
      const drop = long * (1 - (0.5 - 0.4 * square) * u * u) * chance.between(0.8, 1.05) + 12
      // The sign is 0 for the middle lock, so a fork parts the others around it.
      lock([root[0] - 3, root[1], root[2] * 0.8], drop, width * 0.24 + 3, u * width * (0.1 + 0.3 * square) + Math.sign(u) * fork * width * 0.6)
    }
    if (cheeks > 14) for (const side of [-1, 1]) for (let i = 0; i < 11; i++) {
      const t = i / 10
      // From beside the chin up towards the ear, with the locks getting shorter and thinner on the
      // way.
      const root = at(side * lerp(0.34, 1.42, t), lerp(f.chinY - 16, 22, t ** 1.5), 1.015)
      lock([root[0] - 5, root[1] + 6, root[2] * 0.97], cheeks * lerp(1.3, 0.35, t) * chance.between(0.85, 1.1) + 20, lerp(14, 9, t), -side * 5)
    }
    if (sides > 10) for (const side of [-1, 1]) lock(at(side * 0.9, f.chinY * 0.8), sides, 7, -side * 4)
    if (lip > 26) for (const side of [-1, 1]) {
      const root = at(side * 0.4, f.mouthY - 4, 1.03)
      lock(root, lip, 4.5, side * 3)
    }
  })
}
