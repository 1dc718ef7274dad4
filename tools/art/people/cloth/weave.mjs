// Flat pieces of cloth, drawn once and laid on bodies: patterns that repeat, badges that do not.
import { render } from '../../ink/pixels.mjs'

const woven = new Map()

/** @param {string} svg a drawing of `width` × `height` units. Returns its colour at any point. */
export function weave(svg, width, height = width, repeat = true) {
  const key = `${width} ${repeat} ${svg}`
  if (woven.has(key)) return woven.get(key)
  const scale = 1.5
  const { data, width: w, height: h } = render(svg, width, height, scale)
  const colour = [0, 0, 0, 0]
  const sample = (x, y) => {
    let px = Math.floor(x * scale)
    let py = Math.floor(y * scale)
    if (repeat) {
      px = ((px % w) + w) % w
      py = ((py % h) + h) % h
    } else if (px < 0 || py < 0 || px >= w || py >= h) {
      colour[3] = 0
      return colour
    }
    const i = (py * w + px) * 4
    for (let k = 0; k < 3; k++) colour[k] = data[i + k]
    colour[3] = data[i + 3] / 255
    return colour
  }
  woven.set(key, sample)
  return sample
}
