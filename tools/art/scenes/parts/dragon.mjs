// 龙灯: the dragon of silk and hoops that is danced through the streets, lit from within.
import { noise } from '../../ink/noise.mjs'
import { ball, smooth3, tube } from '../shapes/solids.mjs'
import { blend, once, plain } from '../stuff/cloth.mjs'

const scales = () =>
  once('dragon scales', () => ({
    colour: '#eeb23a',
    glow: 0.42,
    ink: 0.7,
    noShadow: true,
    paint(spot) {
      const row = Math.floor(spot.v * 5)
      // Every second row is shifted by half a scale. Adding 50 keeps the sum positive for
      // moderately negative `u`, as `%` would otherwise give a negative remainder and break the
      // pattern.
      const [a, b] = [((spot.u * 4.2 + (row % 2) / 2 + 50) % 1) - 0.5, (spot.v * 5) % 1]
      const edge = Math.hypot(a * 1.5, b - 0.1)
      if (edge > 0.62) blend(spot.colour, [196, 58, 26], 0.75)
      else blend(spot.colour, [255, 226, 130], 0.35 * noise(spot.u * 3, spot.v * 2))
    },
  }))

/** `path` leads from the tail to the neck; its head looks to the right. */
export function dragon(world, path, { thick = 0.3 } = {}) {
  const line = smooth3(path, 4)
  const last = line.length - 1
  // The tail starts at 0.3 of the thickness and is full at t = 0.175; the sine then makes the body
  // swell and shrink slightly.
  const wide = (t) => thick * Math.min(1, 0.3 + t * 4) * (0.92 + 0.12 * Math.sin(t * 20))
  tube(world, line, wide, scales(), { sides: 12, soft: false })
  const flame = plain('#d8321c', { glow: 0.25, ink: 0.6 })
  for (let i = 1; i < last; i++) {
    const [[ax, ay], [x, y, z]] = [line[i - 1], line[i]]
    // Only x and y count here, so neighbouring points must differ in one of them: the next line
    // divides by this length.
    const long = Math.hypot(x - ax, y - ay)
    const [dx, dy] = [(x - ax) / long, (y - ay) / long]
    const r = wide(i / last) * 0.95
    // A step sideways from the line, which is up where the body runs to the right. `r` is 0.95 of
    // the body's radius, so the fin is rooted inside the skin.
    const [rx, ry] = [x - dy * r, y + dx * r]
    world.flat([[rx - dx * 0.13, ry - dy * 0.13, z], [rx - dy * 0.24 - dx * 0.2, ry + dx * 0.24 - dy * 0.2, z], [rx + dx * 0.13, ry + dy * 0.13, z]], flame)
  }
  const [tx, ty, tz] = line[0]
  for (const [up, far] of [[0.34, 0.7], [0.05, 0.95], [-0.26, 0.66]]) tube(world, [
    [tx + 0.1, ty, tz], [tx - far * 0.5, ty + up * 0.3, tz], [tx - far, ty + up, tz],
  ], [0.09, 0.01], flame, { sides: 5 })

  // The head is drawn for a thickness of 0.3 and scaled from there. It isn't turned to follow the
  // line, so the path should arrive at the neck going right.
  world.put({ at: line[last], size: thick / 0.3, separate: false }, () => {
    const [gold, red, white, black, green] = [
      plain('#e9a832', { glow: 0.12, ink: 1 }), flame, plain('#fff4d8', { glow: 0.3 }), plain('#1c1210'), plain('#2f8a6a', { glow: 0.15 }),
    ]
    // mane first, then skull, jaws, eyes, horns
    for (let i = 0; i < 9; i++) {
      // Runs from -1.5 to 2.1, which fans the mane from under the neck over its top.
      const a = (i / 8) * 3.6 - 1.5
      tube(world, [
        [0, Math.sin(a) * 0.3, -0.12], [-0.35, Math.sin(a) * 0.52 + 0.06, -0.2], [-0.72, Math.sin(a) * 0.62 + 0.2, -0.16],
      ], [0.1, 0.012], i % 2 ? green : red, { sides: 5 })
    }
    ball(world, [0.12, 0.06, 0], 0.4, gold, { sides: 14, high: 0.36 })
    tube(world, [[0.2, 0.04, 0], [0.6, 0.08, 0], [0.92, 0.16, 0]], [0.27, 0.17], gold, { sides: 10 })
    ball(world, [0.95, 0.24, 0], 0.14, red, { sides: 8 })
    tube(world, [[0.2, -0.16, 0], [0.5, -0.34, 0], [0.8, -0.36, 0]], [0.17, 0.1], gold, { sides: 8 })
    tube(world, [[0.3, -0.1, 0], [0.6, -0.2, 0], [0.86, -0.18, 0]], [0.15, 0.05], red, { sides: 8 })
    for (let i = 0; i < 4; i++) tube(world, [[0.5 + i * 0.13, -0.02 + i * 0.02, -0.16], [0.52 + i * 0.13, -0.16 + i * 0.02, -0.16]], [0.035, 0.005], white, { sides: 4 })
    // This eye and the teeth exist only on the side of negative z, so the head is made to be seen
    // from there. The pupil reaches about 0.03 beyond the white.
    ball(world, [0.36, 0.3, -0.24], 0.13, white, { sides: 9 })
    ball(world, [0.41, 0.31, -0.34], 0.062, black, { sides: 7 })
    for (const z of [-0.16, 0.16]) {
      tube(world, [[0.08, 0.34, z], [-0.16, 0.68, z], [-0.52, 0.86, z]], [0.065, 0.02], white, { sides: 6 })
      tube(world, [[-0.14, 0.66, z], [-0.08, 0.86, z]], [0.04, 0.01], white, { sides: 5 })
    }
    tube(world, [[0.94, 0.14, -0.14], [1.2, 0.3, -0.2], [1.3, 0.02, -0.2], [1.5, 0.06, -0.2]], [0.03, 0.01], red, { sides: 4 })
    for (const x of [0.4, 0.55, 0.7]) tube(world, [[x, -0.4, 0], [x - 0.1, -0.62, 0], [x - 0.24, -0.74, 0]], [0.05, 0.008], white, { sides: 4 })
  })
}
