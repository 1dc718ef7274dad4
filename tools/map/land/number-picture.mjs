// Which shape covers which pixel: shapes are drawn in the colour of their number, and the pixels read back.
import { Resvg } from '@resvg/resvg-js'
import { HEIGHT, PIXELS, WIDTH } from '../grid.mjs'

export const ringPath = (ring) => `M${ring.map(([x, y]) => `${x.toFixed(2)} ${y.toFixed(2)}`).join('L')}Z`

/** `shapes` are pairs of a number above 0 and a path; a later shape covers an earlier one. */
export function numberPicture(shapes) {
  const paths = shapes.map(([number, path]) => `<path fill-rule="evenodd" fill="#${number.toString(16).padStart(6, '0')}" d="${path}"/>`)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" shape-rendering="crispEdges">${paths.join('')}</svg>`
  const { pixels } = new Resvg(svg).render()
  const numbers = new Int32Array(PIXELS)
  for (let i = 0; i < PIXELS; i++) {
    if (pixels[i * 4 + 3] > 127) numbers[i] = (pixels[i * 4] << 16) | (pixels[i * 4 + 1] << 8) | pixels[i * 4 + 2]
  }
  return numbers
}
