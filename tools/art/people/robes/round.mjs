// 圆领袍: the robe of office. The collar is a flat band round the neck, closed at the wearer's right.
import { area, dot, line, wash, within } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { HEIGHT, painted } from '../canvas.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { weave } from '../cloth/weave.mjs'
import { folds } from './body.mjs'
import { roundCollar } from './collar.mjs'
import { neck, shirtCollar } from './neck.mjs'

export const sleeve = ({ colour, front, gloss, pattern = front ? undefined : 'clouds' }) => ({ colour, gloss, pattern })

/** A badge covers the chest, and is never cut by the picture's lower edge. */
export function badgePlace(body, chance) {
  const lowest = HEIGHT - chance.between(12, 40)
  const top = chance.between(36, 46)
  let size = chance.between(168, 188)
  while (body.at(0, top + size)[1] > lowest) size -= 2
  return { x: -size / 2 + chance.near(4), y: top, size }
}

/** Embroidery on the front of a robe: one square badge, three roundels, or a beast that lies over
 * shoulders and chest (`low`: so much further down). */
export async function embroidery(body, chance, { badge, roundels, front, ground = '#27405a', low = 0 }) {
  const drawn = async (name) => {
    const { default: draw, size = [200, 200] } = await import(`../badges/${name}.mjs`)
    return weave(draw(ground), ...size, false)
  }
  if (badge) {
    const { x, y, size } = badgePlace(body, chance)
    return [{ sample: await drawn(badge), x, y, scale: size / 200 }]
  }
  if (roundels) {
    const sample = await drawn(roundels)
    const { y, size } = badgePlace(body, chance)
    return [{ sample, x: -size / 2, y, scale: size / 200 }, ...[-258, 134].map((x) => ({ sample, x, y: 52, scale: 0.62 }))]
  }
  return front ? [{ sample: await drawn(front), x: -262 + chance.near(6), y: low - 8, scale: 0.94 }] : []
}

/**
 * @param {object} silk
 * @param {string} silk.colour
 * @param {string} [silk.badge] a file in ../badges: a square on the chest
 * @param {string} [silk.roundels] a file in ../badges: one on the chest, one on each shoulder
 * @param {string} [silk.front] 'python' or 'flyingfish'
 * @param {string} [silk.ground] the badge's cloth
 */
export default async function round({ body, look, width, chance, id }, silk) {
  const colour = dyed(silk.colour, id)
  const { pattern = silk.front ? undefined : 'clouds', thread = lighter(colour, 0.6), strength, gloss } = silk
  const laid = await embroidery(body, chance, silk)
  const collar = roundCollar(body, width)
  const ink = edgeOf(colour)
  const plain = cloth({ colour, pattern, thread, strength, gloss, laid })
  const band = cloth({ colour: darker(colour, 0.1) })
  const coloured = (p) => {
    const on = p.y < 70 && Math.abs(p.x) < 170 ? collar.on(p) : 2
    if (on > 1) {
      plain(p)
      if (on < 1.5) for (const c of ['r', 'g', 'b']) p[c] *= 0.72 + (on - 1) * 0.56
    } else band(p)
  }
  const seam = [[-width - 34, 4], [-width - 52, 26], [-136, 66], [-146, 108]].map(([x, y]) => body.at(x, y, 1).slice(0, 2))
  const tie = seam[0]
  return [
    await painted(body, coloured, { ink, width: 2.4 }),
    folds(body, colour),
    within(collar.opening, area(collar.inner, darker(colour, 0.7)), await neck(body, look, width), shirtCollar(body, width)),
    line(collar.inner, 2, ink, { press: 'even', alpha: 0.9 }),
    line(collar.outer, 1.6, ink, { press: 'even', alpha: 0.75 }),
    wash(2, line(seam, 4, ink, { alpha: 0.4 })),
    line(seam, 1.6, ink, { press: 'out', alpha: 0.7 }),
    line([[tie[0] + 6, tie[1] - 7], [tie[0] - 3, tie[1] + 1], [tie[0] - 11, tie[1] + 6]], 4, lighter(colour, 0.15), { press: 'both' }),
    dot(tie[0], tie[1], 4.2, ink),
    dot(tie[0] - 0.4, tie[1] - 0.6, 3, GOLD),
  ].join('')
}
