// Chinese roofs: they fall steeply from the ridge, run out gently, and lift their corners.
import { darker } from '../../ink/colour.mjs'
import { lerp } from '../../ink/numbers.mjs'
import { apart } from '../shapes/mesh.mjs'
import { box, tube } from '../shapes/solids.mjs'
import { tiles } from '../stuff/built.mjs'
import { plain } from '../stuff/cloth.mjs'

/**
 * Share of the rise reached at `t`, from 0 at the eaves to 1 at the ridge. Halfway in it is only
 * about 0.37, so the slope is gentle below and steep above. Both ends must stay exact, or the roof
 * would miss its ridge.
 */
const fall = (t) => 0.55 * t + 0.45 * t ** 2.3

/**
 * Over a rectangle; [0, y, 0] is the middle at the height of the eaves.
 * @param {object} roof
 * @param {number} roof.wide from eave to eave, also `deep`, and `rise` to the ridge
 * @param {number} [roof.ridge] its length: 0 makes a point, `wide` a plain gabled roof
 * @param {number} [roof.gable] where the upper part stands upright (歇山): its length
 */
export function roof(world, y, {
  wide, deep, rise, ridge = wide - deep, gable = 0, lift = 0.35, tile = '#55595a', pitch, snow, trim = darker(tile, 0.45), beasts = true,
  thick = 0.22, face = ridge >= wide ? '#c9bea6' : '#7d3426',
}) {
  const skin = tiles(tile, { pitch, snow })
  const edge = plain(trim, { ink: 0.7 })
  const [a, b, r, g] = [wide / 2, deep / 2, ridge / 2, gable / 2]
  // Half the length of the long slopes at `t`; it stops shrinking at the gable, so above that
  // point their ends stand upright.
  const half = (t) => Math.max(g, lerp(a, r, t))
  // The `t` at which the narrowing roof is as long as the gable: with wide 20, ridge 10 and gable
  // 12 it is (10 - 6) / (10 - 5) = 0.8. The 0.01 avoids a division by zero when the ridge is as
  // long as the roof.
  const upright = g ? Math.min(1, (a - g) / Math.max(0.01, a - r)) : 1 // how far up the short sides go
  // The high power keeps the lift to the corners: full at the very end of the eaves, 3% of it a
  // quarter of the way along, nothing in the middle or at the ridge.
  const up = (s, t) => y + rise * fall(t) + lift * Math.abs(2 * s - 1) ** 5 * (1 - t) ** 3
  const out = (s, t) => 1 + 0.05 * Math.abs(2 * s - 1) ** 5 * (1 - t) ** 3
  const long = (side) => (s, t) => [(2 * s - 1) * half(t) * out(s, t), up(s, t), side * b * (1 - t) * out(s, t)]
  // Scaling `t` by `upright` ends this side at the foot of the gable. Its ends then fall on the
  // same points as those of `long`, so the hips close without a gap; change `up` or `out` for both
  // or for neither.
  const short = (side) => (s, t) => [
    side * lerp(a, r, t * upright) * out(s, t * upright), up(s, t * upright), (2 * s - 1) * b * (1 - t * upright) * out(s, t * upright),
  ]
  const slope = Math.hypot(b, rise)
  for (const side of [-1, 1]) {
    // Marks are in lengths of the world, not shares, so tiles keep their size on roofs of
    // different widths.
    world.bent(22, 9, long(side), skin, { mark: (s, t) => [(2 * s - 1) * half(t) + 100, t * slope] })
    world.bent(22, 1, (s, t) => { const p = long(side)(s, 0); return [p[0] * (1 - t * 0.004), p[1] - t * thick, p[2] * (1 - t * 0.04)] }, edge)
    if (ridge < wide) {
      world.bent(14, 8, short(side), skin, { mark: (s, t) => [(2 * s - 1) * b * (1 - t * upright) + 100, t * slope * upright] })
      world.bent(14, 1, (s, t) => { const p = short(side)(s, 0); return [p[0] * (1 - t * 0.02), p[1] - t * thick, p[2]] }, edge)
    }
    if (g || ridge >= wide) {
      // the gable's face, a hand's breadth within the tiles
      const x = side * (g || a) * 0.97
      const from = ridge >= wide ? 0 : upright
      const steps = Array.from({ length: 6 }, (_, i) => lerp(from, 1, i / 5))
      const front = steps.map((t) => [x, up(0.5, t) - 0.06, b * (1 - t)])
      // Up one side and down the other; the slice drops the ridge point, which would otherwise
      // come twice.
      world.flat([...front, ...steps.slice(0, -1).reverse().map((t) => [x, up(0.5, t) - 0.06, -b * (1 - t)])], plain(face))
    }
  }
  const stout = Math.max(0.13, rise * 0.055)
  const top = y + rise
  // With a gable the long slopes end at `g`, so the ridge must reach that far even when `ridge` is
  // shorter.
  const peak = Math.max(r, g)
  if (peak > 0.4) {
    box(world, [0, top - stout, 0], [peak * 2, stout * 2.4, stout * 1.3], edge)
    for (const side of [-1, 1]) tube(world, [
      [side * peak * 0.985, top, 0], [side * peak, top + stout * 3.6, 0], [side * (peak - stout * 2.6), top + stout * 4.4, 0],
    ], [stout * 1.15, stout * 0.3], edge, { sides: 6 })
  }
  // A plain gabled roof has no hips, so neither hip ridges nor beasts.
  if (ridge >= wide) return
  for (const sx of [-1, 1]) {
    for (const sz of [-1, 1]) {
      // Follows the long slope's end up to `upright`, with points closer together near the corner,
      // where the curve lifts.
      const line = [0, 0.12, 0.3, 0.55, 0.8, 1].map((t) => long(sz)(sx > 0 ? 1 : 0, t * upright)).map(([x, h, z]) => [x, h + stout * 0.5, z])
      tube(world, line, stout * 0.75, edge, { sides: 6, steps: 2 })
      // Goes on from the hip's end up the gable's edge to the ridge.
      if (g) tube(world, [1, 0.5, 0].map((t) => long(sz)(sx > 0 ? 1 : 0, lerp(upright, 1, 1 - t))).map(([x, h, z]) => [x, h + stout * 0.4, z]), stout * 0.7, edge, { sides: 6, steps: 2 })
      if (!beasts) continue
      const [c1, c2] = [line[0], line[1]]
      for (let i = 0; i < 4; i++) {
        const t = (i + 0.6) / 5
        // The four sit between the first two points of the hip, at 0.12, 0.32, 0.52 and 0.72 of
        // the way; a stretch of 0.6 or less gets none.
        if (apart(c1, c2) > 0.6) box(world, [
          lerp(c1[0], c2[0], t), lerp(c1[1], c2[1], t) + stout * 0.4, lerp(c1[2], c2[2], t),
        ], [stout * 0.8, stout * 1.5, stout * 0.8], edge, { taper: stout * 0.2 })
      }
    }
  }
}

/** Over a polygon, up to a point or to `top`, the radius of what stands on it. */
export function pointedRoof(world, y, {
  sides = 8, radius, top = 0, rise, lift = 0.3, tile = '#55595a', pitch = 0.36, snow, trim = darker(tile, 0.45), turn = 0.5, ball = true,
  thick = 0.16,
}) {
  const skin = tiles(tile, { pitch, snow })
  const edge = plain(trim, { ink: 0.7 })
  // The same formula and the same default `turn` as in `storey`, so a pagoda's eaves and walls
  // share their corners. With four sides, 0.5 sets the square parallel to the axes.
  const corner = (i, r) => [Math.cos(((i + turn) / sides) * 2 * Math.PI) * r, Math.sin(((i + turn) / sides) * 2 * Math.PI) * r]
  const side = 2 * radius * Math.sin(Math.PI / sides)
  const stout = Math.max(0.07, radius * 0.035)
  for (let i = 0; i < sides; i++) {
    const point = (s, t) => {
      // 1 at both ends of a side, so neighbours rise and reach out alike and meet at the corner.
      const bend = Math.abs(2 * s - 1) ** 4 * (1 - t) ** 2.5
      const r = lerp(radius * (1 + 0.07 * bend), top, t)
      const [[ax, az], [bx, bz]] = [corner(i, r), corner(i + 1, r)]
      return [lerp(ax, bx, s), y + rise * fall(t) + lift * bend, lerp(az, bz, s)]
    }
    world.bent(8, 6, point, skin, { mark: (s, t) => [(s - 0.5) * lerp(side, 0, t) + 50, t * Math.hypot(radius, rise)] })
    world.bent(8, 1, (s, t) => { const p = point(s, 0); return [p[0] * (1 - 0.06 * t), p[1] - thick * t, p[2] * (1 - 0.06 * t)] }, edge)
    // Only at s = 0: the other end is the next side's beginning and gets its ridge there.
    tube(world, [0, 0.15, 0.5, 1].map((t) => point(0, t)).map(([x, h, z]) => [x, h + stout * 0.5, z]), stout, edge, { sides: 5, steps: 2 })
  }
  // The thickness swells from 0.4 to 1.4 parts in the middle and back. It starts 0.1 below the
  // point so as to be rooted in the tiles.
  if (!top && ball) tube(world, [
    [0, y + rise - 0.1, 0], [0, y + rise + radius * 0.1, 0], [0, y + rise + radius * 0.26, 0],
  ], (t) => radius * 0.055 * (0.4 + Math.sin(t * 3.1)), plain('#c39a4a'), { sides: 8 })
}

/** Eaves round a tower: they lean on its wall, `wide` by `deep`, and reach `out` with lifted corners. */
export function skirt(world, y, { wide, deep, out, rise, lift = out * 0.3, tile = '#55595a', trim = darker(tile, 0.45), pitch, thick = 0.2 }) {
  const [skin, edge] = [tiles(tile, { pitch }), plain(trim, { ink: 0.7 })]
  // Corners in order round the tower: even sides run along x and measure `wide`, odd ones along z
  // and measure `deep`.
  const ring = [[-1, -1], [1, -1], [1, 1], [-1, 1]]
  for (let i = 0; i < 4; i++) {
    const [a, b] = [ring[i], ring[(i + 1) % 4]]
    const long = i % 2 ? deep : wide
    const point = (s, t) => {
      const bend = Math.abs(2 * s - 1) ** 5 * (1 - t) ** 2
      // Nothing at t = 1, where the tiles touch the wall; at the eaves `out`, and a fifth more at
      // the corners: 2 becomes 2.4.
      const r = out * (1 - t) * (1 + 0.2 * bend)
      const place = ([sx, sz]) => [sx * (wide / 2 + r), sz * (deep / 2 + r)]
      const [p, q] = [place(a), place(b)]
      return [lerp(p[0], q[0], s), y + rise * (0.6 * t + 0.4 * t * t) + lift * bend, lerp(p[1], q[1], s)]
    }
    world.bent(20, 5, point, skin, { mark: (s, t) => [(s - 0.5) * (long + 2 * out * (1 - t)) + 50, t * Math.hypot(out, rise)] })
    world.bent(20, 1, (s, t) => { const p = point(s, 0); return [p[0], p[1] - thick * t, p[2]] }, edge)
    // The underside, from the lower edge of the lip a tenth of the way in towards the tower's
    // axis, for those who look up from below.
    world.bent(20, 1, (s, t) => { const p = point(s, 0); return [lerp(p[0], p[0] * 0.9, t), p[1] - thick, lerp(p[2], p[2] * 0.9, t)] }, edge)
    tube(world, [0, 0.2, 0.55, 1].map((t) => point(0, t)).map(([px, h, pz]) => [px, h + thick * 0.4, pz]), thick * 0.65, edge, { sides: 6, steps: 2 })
  }
}
