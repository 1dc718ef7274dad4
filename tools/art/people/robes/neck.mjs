// The neck, and the white collar of the shirt under every robe.
import { area, line, wash } from '../../ink/brush.mjs'
import { darker, rgb } from '../../ink/colour.mjs'
import { clamp, lerp } from '../../ink/numbers.mjs'
import { solid, stance } from '../../form/solid.mjs'
import { painted } from '../canvas.mjs'

export async function neck(body, look, width) {
  const [x, y] = body.view.project([0, 0, 0])
  const [sx, sy] = [x + (look.headX - x) * 0.3, y]
  const form = solid(stance({ x: sx, y: sy, yaw: body.view.yaw * 0.5 }), [
    { y: -150, w: width * 0.94, d: 52, z: -14 },
    { y: -40, w: width * 0.94, d: 54, z: -14 },
    { y: 10, w: width * 1.05, d: 60, z: -14 },
    { y: 60, w: width * 1.2, d: 66, z: -14 },
  ])
  const skin = rgb(look.skin)
  const dark = rgb(look.shade)
  const colour = (p) => {
    const shadow = clamp(0.95 - p.light) * 1.1 + clamp((-p.y - 4) / 60, 0, 0.55) // under the jaw
    for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(skin[i], dark[i] * 0.85, clamp(shadow, 0, 0.9))
  }
  return painted(form, colour, { ink: look.line, width: 2, alpha: 0.7 })
}

/** A band that stands round the neck and crosses in front, the wearer's left over his right. */
export function shirtCollar(body, width, colour = '#eae2d0', depth = 24) {
  const strip = (side) =>
    [1.5, 1.15, 0.78, 0.4, 0, -0.4].map((angle, i) => {
      const r = width + 6
      return body.view.project([side * Math.sin(angle) * r, lerp(-27, depth, (i / 5) ** 0.9), Math.cos(angle) * r - 14]).slice(0, 2)
    })
  const [right, left] = [strip(-1), strip(1)]
  const drawn = (points) =>
    line(points, 21, '#4b3c30', { press: 'even', alpha: 0.5, shake: 0 }) +
    line(points, 18, colour, { press: 'even', shake: 0 }) +
    wash(2, line(points.map(([x, y]) => [x, y + 5]), 5, '#a8977a', { alpha: 0.5 })) +
    line(points.map(([x, y]) => [x, y - 8]), 1.4, '#4b3c30', { alpha: 0.7 })
  // below the crossing one sees the shirt, not the skin
  const shirt = [right[4], ...[right[2], right[1]], [right[1][0], right[5][1] + 60], [left[1][0], right[5][1] + 60], left[1], left[2], left[4]]
  return area(shirt, darker(colour, 0.14)) + drawn(right) + drawn(left)
}
