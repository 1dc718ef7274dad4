// The sheet every person is painted on, and how a solid becomes part of it.
import { contour, paintSolid, stance } from '../form/solid.mjs'
import { line } from '../ink/brush.mjs'
import { INK } from '../ink/colour.mjs'
import { picture } from '../ink/pixels.mjs'

export const WIDTH = 600
export const HEIGHT = 800
/** All eyes stand at this height, because small cards cut out the face. */
export const EYES = 342

/** The closed outline of painted pixels. Where the sheet cuts them off, it runs outside: no line is drawn there. */
export function outline(pixels) {
  const edge = contour(pixels).filter((_, i) => i % 3 === 0)
  const beyond = (v, end) => (v < 2 ? -12 : v > end - 3 ? end + 12 : v)
  return [...edge, ...edge.slice(0, 2)].map(([x, y]) => [beyond(x, WIDTH), beyond(y, HEIGHT)])
}

/** A painted solid with its ink line. Returns SVG text. */
export async function painted(form, colour, { ink = INK, width = 2.8, alpha = 0.9 } = {}) {
  const pixels = paintSolid(form, colour, WIDTH, HEIGHT)
  return (await picture(pixels)) + (width ? line(outline(pixels), width, ink, { press: 'even', alpha, steps: 3 }) : '')
}

/** The same place and turn, but tipped: a cap sits higher in front than at the neck. */
export function tipped(view, back) {
  const [x, y] = view.project([0, 0, 0])
  return stance({ x, y, yaw: view.yaw, pitch: view.pitch - back, roll: view.roll, scale: view.scale })
}
