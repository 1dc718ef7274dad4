// Everything with a dragon's body: the emperor's dragon has five claws, the python four, the flying fish two wings.
import { blob, dot, line, smooth } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'

/** A point of the curve and its direction. */
const onCurve = (curve, t) => {
  // `t` counts points, not length, and the result is always the start of a segment. The cap keeps
  // t = 1 on the last segment: with 11 points, index 10 becomes 9, so that a next point still
  // exists for the direction.
  const i = Math.min(curve.length - 2, Math.floor(t * (curve.length - 1)))
  const [[ax, ay], [bx, by]] = [curve[i], curve[i + 1]]
  // Two equal neighbours would divide by zero; with 1 the direction becomes [0, 0].
  const long = Math.hypot(bx - ax, by - ay) || 1
  return [ax, ay, (bx - ax) / long, (by - ay) / long]
}

/**
 * Thickness at `t`: a tenth of the width at the tail, full from about 0.35, then narrowing after
 * 0.86 to 0.776 at the neck. Width 17 gives 1.7 at the tail and 13.2 at the neck.
 */
const swell = (t, width) => width * Math.min(1, 0.1 + t * 2.6) * (t > 0.86 ? 1 - (t - 0.86) * 1.6 : 1)

/**
 * The long body, from the tail to the neck.
 * @param {[number, number][]} spine
 * @param {{width: number, colour: string, fin?: string, belly?: string, legs?: [number, number, number][], claws?: number}} how
 *   `legs`: where on the spine, to which side (-1, 1), in which direction
 */
export function serpent(spine, { width, colour, fin = '#c2573a', belly = lighter(colour, 0.5), legs = [], claws = 5 }) {
  // The spine must start at the tail: `swell`, the tail fan and the order of the scales all take t
  // = 0 for the tail.
  const curve = smooth(spine, 14)
  const dark = darker(colour, 0.65)
  const out = []
  // Limbs are measured in `w`, the body's thickness where they grow, so a leg nearer the thin tail
  // comes out smaller. Knee and paw turn to opposite sides of `way`, which bends the leg.
  const limb = ([t, side, way]) => {
    const [x, y, dx, dy] = onCurve(curve, t)
    const w = swell(t, width)
    // [-dy, dx] points across the body: when it runs to the right, side 1 is downwards. The root
    // lies 0.3 `w` from the middle, inside the body, so the ribbons painted later hide the joint.
    const root = [x - dy * side * w * 0.3, y + dx * side * w * 0.3]
    const step = ([ax, ay], a, long) => [ax + Math.cos(a) * w * long, ay + Math.sin(a) * w * long]
    const knee = step(root, way - 0.5 * side, 1.15)
    const paw = step(knee, way + 0.6 * side, 0.85)
    const toes = Array.from({ length: claws }, (_, i) => {
      // The toes spread evenly about the line of the lower leg. Five claws stand 0.6 apart, from
      // -1.2 to 1.2 radians; four stand 0.75 apart, from -1.125 to 1.125.
      const a = way + 0.6 * side + (i - (claws - 1) / 2) * (3 / claws)
      return line([paw, step(paw, a, 0.9)], w * 0.36, dark, { press: 'out', shake: 0 }) + line([paw, step(paw, a, 0.84)], w * 0.2, '#fbeec8', { press: 'out', shake: 0 })
    })
    const flame = [0.5, 1, 1.5].map((k) => line([knee, step(knee, way - (0.9 + k * 0.5) * side, 0.9)], w * 0.42, fin, { press: 'out', shake: 0 })).join('')
    // Each stroke is laid twice, dark and wide, then coloured and narrower, which leaves an
    // outline. The flame comes first, so the leg covers its start.
    return [flame, line([root, knee, paw], w * 0.78, dark, { press: 'even', shake: 0 }), line([root, knee, paw], w * 0.54, colour, { press: 'even', shake: 0 }), ...toes].join('')
  }
  // The reversed direction points away from the body. Every ray starts 4 units inside it, so the
  // ribbons cover where they meet.
  const [tx, ty, ux, uy] = onCurve(curve, 0)
  for (const k of [-0.9, -0.45, 0, 0.45, 0.9]) {
    const a = Math.atan2(-uy, -ux) + k
    out.push(line([[tx + ux * 4, ty + uy * 4], [tx + Math.cos(a) * width * 1.1, ty + Math.sin(a) * width * 1.1]], width * 0.34, fin, { press: 'both', shake: 0 }))
  }
  out.push(...legs.map(limb))
  // fins along the back
  const steps = Math.round(curve.length / 3)
  // The first and last steps are left out, which keeps the fins off the tail's tip and the neck.
  for (let i = 2; i < steps - 2; i++) {
    const t = i / steps
    const [x, y, dx, dy] = onCurve(curve, t)
    const w = swell(t, width)
    // The signs are the reverse of those for a leg of side 1, so the fins stand opposite the
    // belly. Their tips lean back towards the tail by a quarter of `w`.
    out.push(line([[x + dy * w * 0.4, y - dx * w * 0.4], [x + dy * w * 0.95 - dx * w * 0.25, y - dx * w * 0.95 - dy * w * 0.25]], w * 0.42, fin, { press: 'out', shake: 0 }))
  }
  // Makes a filled shape that follows the body. `factor` is its full breadth and `shift` its
  // distance from the middle, both as shares of the local thickness.
  const ribbon = (factor, shift, colour) => {
    // Half the points are enough for the outline and keep the path text short.
    const q = curve.filter((_, i) => i % 2 === 0 || i === curve.length - 1)
    const points = q.map((_, i) => {
      const t = i / (q.length - 1)
      const [x, y, dx, dy] = onCurve(curve, t)
      return [x - dy * shift * swell(t, width), y + dx * shift * swell(t, width), (swell(t, width) * factor) / 2]
    })
    // The direction is taken between the neighbours on both sides, which softens corners; at the
    // ends the point itself stands in for the one that is lacking. One edge runs forwards and the
    // other is reversed, so the outline closes without crossing over at the ends.
    const side = (s) => points.map(([x, y, r], i) => {
      const [a, b] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]]
      const long = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1
      return [x - (s * (b[1] - a[1]) * r) / long, y + (s * (b[0] - a[0]) * r) / long]
    })
    return `<path d="M${[...side(1), ...side(-1).reverse()].map((p) => p.map((v) => v.toFixed(1)).join(' ')).join('L')}Z" fill="${colour}"/>`
  }
  // The dark ribbon shows 0.12 of the thickness on each side, 3.6 at width 30. The belly covers
  // 0.15 to 0.45 from the middle, within the coloured ribbon's 0.49.
  out.push(ribbon(1.22, 0, dark), ribbon(0.98, 0, colour), ribbon(0.3, 0.3, belly))
  // scales: each lies under the next
  const pale = lighter(colour, 0.35)
  const rows = Math.round(steps * 1.5)
  // It counts down from the neck, so scales nearer the tail are painted later and overlap those
  // before them.
  for (let i = rows - 1; i > 0; i--) {
    const [x, y, dx, dy] = onCurve(curve, i / rows)
    const w = swell(i / rows, width)
    // Odd and even rows differ by 0.13, half the gap of 0.26 within a row, so the scales
    // interlock.
    for (const k of i % 2 ? [-0.36, -0.1] : [-0.23, 0.03]) {
      const [sx, sy] = [x - dy * k * w, y + dx * k * w]
      out.push(dot(sx, sy, w * 0.17, dark, 0.8), dot(sx + dx * w * 0.05, sy + dy * w * 0.05, w * 0.12, i % 2 ? colour : pale))
    }
  }
  return out.join('')
}

/** The head seen from in front: it looks at whoever looks at the robe. */
export function looking(x, y, size, { colour, mane = ['#3f7f78', '#8fb3a0'], horn = '#f4dc9c' }) {
  // The head is designed at size 30, with its chin 31 below the centre; size 27 shrinks every
  // coordinate and stroke to 0.9.
  const s = size / 30
  const p = (points) => points.map(([a, b]) => [x + a * s, y + b * s])
  const dark = darker(colour, 0.65)
  const hair = []
  for (let i = 0; i < 24; i++) {
    // Angles run from -0.15 to 3.3, and y grows downwards, so the mane hangs from one cheek under
    // the chin to the other and leaves the brow free.
    const a = -0.15 + (i / 23) * 3.45
    const lock = p([[Math.cos(a) * 16, Math.sin(a) * 14], [Math.cos(a + 0.2) * 32, Math.sin(a + 0.2) * 26], [Math.cos(a) * 46, Math.sin(a) * 38 - 4]])
    hair.push(line(lock, 8 * s, darker(mane[i % 2], 0.6), { press: 'out', shake: 0 }), line(lock, 5.4 * s, mane[i % 2], { press: 'out', shake: 0 }))
  }
  const skull = [[-25, -14], [-15, -27], [15, -27], [25, -14], [19, 4], [17, 22], [0, 31], [-17, 22], [-19, 4]]
  const sides = [-1, 1].flatMap((k) => [
    line(p([[k * 9, -24], [k * 19, -44], [k * 15, -62]]), 9 * s, dark, { press: 'out', shake: 0 }),
    line(p([[k * 9, -24], [k * 19, -44], [k * 15, -62]]), 6 * s, horn, { press: 'out', shake: 0 }),
    line(p([[k * 18, -44], [k * 28, -50]]), 5 * s, horn, { press: 'out', shake: 0 }),
    line(p([[k * 22, -14], [k * 34, -20], [k * 40, -14]]), 9 * s, colour, { press: 'out', shake: 0 }),
  ])
  const features = [-1, 1].flatMap((k) => [
    dot(x + k * 11 * s, y - 9 * s, 7.4 * s, '#fbf3df'),
    dot(x + k * 10 * s, y - 8 * s, 3.8 * s, '#1a0f0a'),
    line(p([[k * 3, -15], [k * 12, -20], [k * 24, -15]]), 5.4 * s, '#a8402a', { shake: 0 }),
    dot(x + k * 6 * s, y + 8 * s, 3.2 * s, dark),
    line(p([[k * 14, 10], [k * 38, 8], [k * 50, 24]]), 3.6 * s, horn, { press: 'out', shake: 0 }),
  ])
  // Locks and horns start within the skull's outline and are painted first, so it covers their
  // roots. The second skull, at 0.88, leaves a dark rim.
  return [...hair, ...sides, blob(p(skull), dark), blob(p(skull.map(([a, b]) => [a * 0.88, b * 0.88])), colour), blob(p([[-11, 2], [0, -2], [11, 2], [10, 12], [-10, 12]]), lighter(colour, 0.35)), ...features, blob(p([[-13, 15], [0, 18], [13, 15], [8, 25], [-8, 25]]), '#8a2a20'), line(p([[-11, 16], [0, 19], [11, 16]]), 3 * s, '#fbf3df', { press: 'even', shake: 0 })].join('')
}

/** The head from the side, mouth open, looking the way of `side`. */
export function profile(x, y, size, side, { colour, mane = ['#3f7f78', '#8fb3a0'], horn = '#f4dc9c' }) {
  const s = size / 20
  // Only x takes `side`, so -1 mirrors the head; the eye's dots bypass `p` and must apply it
  // themselves.
  const p = (points) => points.map(([a, b]) => [x + side * a * s, y + b * s])
  const dark = darker(colour, 0.65)
  // The outline turns inwards at [10, 0], between upper and lower jaw, and so leaves the mouth
  // open.
  const jaw = [[-14, -8], [-4, -15], [10, -12], [24, -13], [30, -6], [26, -1], [10, 0], [18, 7], [24, 6], [20, 12], [4, 12], [-10, 8]]
  const hair = [[-0.5, 26], [-0.25, 32], [0, 34], [0.25, 32], [0.5, 28], [0.8, 22]].map(([a, long], i) => {
    const lock = p([[-8, 0], [-8 - Math.cos(a) * long * 0.6, Math.sin(a) * long * 0.5 - 4], [-8 - Math.cos(a) * long, Math.sin(a) * long]])
    return line(lock, 8 * s, darker(mane[i % 2], 0.6), { press: 'out', shake: 0 }) + line(lock, 5.4 * s, mane[i % 2], { press: 'out', shake: 0 })
  })
  // The coloured jaw shrinks towards [5, -1], near the middle of the shape, since shrinking
  // towards the origin would give an uneven rim.
  return [
    ...hair,
    line(p([[-2, -12], [-14, -22], [-28, -22]]), 7 * s, dark, { press: 'out', shake: 0 }),
    line(p([[-2, -12], [-14, -22], [-28, -22]]), 4.6 * s, horn, { press: 'out', shake: 0 }),
    blob(p(jaw), dark),
    blob(p(jaw.map(([a, b]) => [5 + (a - 5) * 0.88, -1 + (b + 1) * 0.82])), colour),
    line(p([[12, 1], [22, 2]]), 5 * s, '#a8302a', { press: 'out', shake: 0 }),
    dot(x + side * 4 * s, y - 7 * s, 4.6 * s, '#fbf3df'),
    dot(x + side * 5 * s, y - 7 * s, 2.4 * s, '#1a0f0a'),
    line(p([[-3, -11], [5, -14], [12, -10]]), 3.4 * s, '#a8402a', { shake: 0 }),
    line(p([[26, -10], [38, -14], [42, -2]]), 2.6 * s, horn, { press: 'out', shake: 0 }),
  ].join('')
}

/** Flaming pearl. */
export const pearl = (x, y, r) => [0, 1, 2, 3, 4].map((i) => line([[x, y], [x + Math.cos(-2.6 + i * 0.5) * r * 1.5, y + Math.sin(-2.6 + i * 0.5) * r * 1.8], [x + Math.cos(-2.4 + i * 0.5) * r * 2.4, y + Math.sin(-2.4 + i * 0.5) * r * 2.6]], r * 0.7, '#d9642e', { press: 'out', shake: 0 })).join('') + dot(x, y, r * 1.2, '#7a2418') + dot(x, y, r, '#f6e8cc') + dot(x - r * 0.2, y + r * 0.1, r * 0.5, '#d98a6a')
