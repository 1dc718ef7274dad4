// The round collar: a flat band of the robe's own cloth, which lies on the shoulders and closes at the wearer's right.
import { smooth } from '../../ink/brush.mjs'
import { along, lerp } from '../../ink/numbers.mjs'

const AXIS = -14 // of the neck

/** Where the body is `out` units from the neck, as [direction, height, ring angle]: 0 is the front, positive his left. */
function ringAt(body, out, low = 0.74) {
  const ring = []
  for (let i = 0; i <= 24; i++) {
    const angle = lerp(-1.8, 1.8, i / 24)
    let [a, b] = [-40, 70]
    for (let k = 0; k < 14; k++) {
      const y = (a + b) / 2
      const [px, , pz] = body.point(angle, y)
      if (Math.hypot(px, (pz - AXIS) * low) < out) a = y
      else b = y
    }
    const [px, , pz] = body.point(angle, a)
    ring.push([Math.atan2(px, pz - AXIS), a, angle])
  }
  return ring
}

/** @returns the band between its inner and outer edge: `on(p)` is 0 at the inner, 1 at the outer edge */
export function roundCollar(body, neck, band = 19) {
  const inner = ringAt(body, neck + 7)
  const outer = inner.map(([direction, y, angle]) => {
    let [px, py, pz] = body.point(angle, y)
    let long = 0
    let low = y
    while (long < band && low < 90) {
      low += 1
      const [qx, qy, qz] = body.point(angle, low)
      long += Math.hypot(qx - px, qy - py, qz - pz)
      ;[px, py, pz] = [qx, qy, qz]
    }
    return [direction, low, angle]
  })
  const seen = (ring, lift = 1) => ring.map(([, y, angle]) => {
    const [x, py, z] = body.point(angle, y)
    return body.view.project([x, py, z + lift]).slice(0, 2)
  })
  const [from, to] = [inner, outer].map((ring) => ring.map(([direction, y]) => [direction, y]))
  const edge = seen(inner)
  const [left, right] = [edge[0], edge.at(-1)]
  return {
    inner: edge,
    outer: seen(outer),
    opening: [...smooth(edge, 4), [right[0] + 6, right[1] - 190], [left[0] - 6, left[1] - 190]],
    on: ({ x, y, z }) => {
      const direction = Math.atan2(x, z - AXIS)
      const a = along(from, direction)
      return (y - a) / (along(to, direction) - a)
    },
  }
}
