// The top of the head, which under a hat nobody sees: for those who wear none.
import { paintSolid, solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { rgb } from '../../ink/colour.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { picture } from '../../ink/pixels.mjs'
import { HEIGHT, outline, WIDTH } from '../canvas.mjs'

/** A dome that continues the skull. `high` above the eyes, `full`: hair lifts it from the bone. */
export function scalp(head, f, { high = 178, full = 1 } = {}) {
  const foot = -74
  const rings = [1, 0.985, 0.94, 0.85, 0.7, 0.5, 0.25, 0].map((t) => {
    const round = Math.sqrt(1.0004 - t ** 2.3)
    return { y: foot - (high + foot) * t, w: (f.temple + full) * round, d: (113 + full) * round, z: -6 * t }
  })
  return solid(head.view, rings)
}

/** Shaven skin, bluish where the hair would grow. */
export function shaven(look) {
  const skin = rgb(look.skin)
  const dark = rgb(look.shade)
  return (p) => {
    const shade = ease(1, 0.25, p.light) * 0.75
    for (const [i, name] of ['r', 'g', 'b'].entries()) p[name] = lerp(lerp(lerp(skin[i], [116, 120, 118][i], 0.2 * ease(-92, -130, p.y)), dark[i], shade), 250, ease(0.97, 1, p.light) * 0.16)
  }
}

/** Painted with its line, but only above: below it runs into the face. */
export async function bareHead(form, colour, ink) {
  const pixels = paintSolid(form, colour, WIDTH, HEIGHT)
  const edge = outline(pixels) // begins at the top
  const low = form.view.project([0, form.top * 0.66, 0])[1]
  const down = edge.findIndex(([, y]) => y > low)
  const up = edge.length - [...edge].reverse().findIndex(([, y]) => y > low)
  return (await picture(pixels)) + line([...edge.slice(up), ...edge.slice(0, down)], 2.4, ink, { press: 'both', alpha: 0.85, steps: 3 })
}
