// A European's doublet: black cloth, a row of small buttons, and a starched ruff or a lace collar that lies flat.
import { dot, line, oval, smooth, wash, within } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { folds } from './body.mjs'
import { neck } from './neck.mjs'

export const sleeve = ({ colour = '#2a2a30' }) => ({ colour, cut: 'narrow', lining: '#f0ead8' })

/**
 * @param {object} how
 * @param {'ruff' | 'lace' | 'band'} [how.collar] a wheel, a lace collar on the shoulders, a priest's narrow band
 * @param {string} [how.sash] over the right shoulder
 * @param {string} [how.cape] for priests: a cloak over both shoulders
 * @param {string} [how.steel] a breastplate of this colour
 */
export default async function ruff({ body, look, width }, { colour = '#2a2a30', collar = 'ruff', sash = '', cape = '', steel = '', buttons = GOLD }) {
  const on = (x, y, lift = 3) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.97))) * body.width(y) * 0.97, y, lift).slice(0, 2)
  const wool = cloth({ colour, gloss: 0.35, pattern: collar === 'band' ? undefined : 'stripes', thread: lighter(colour, 0.4), strength: 0.16 })
  const ink = edgeOf(colour)
  const out = [await painted(body, wool, { ink, width: 2.4 }), folds(body, colour)]
  if (steel) {
    const { metal } = await import('../hats/silk.mjs')
    const plate = [[0, 34], [70, 20], [112, 40], [122, 100], [140, 180], [146, 330], [-146, 330], [-140, 180], [-122, 100], [-112, 40], [-70, 20]].map(([x, y]) => on(x, y, 9))
    out.push(await soft(plate, metal(steel), { round: 90, high: 60, folds: [{ points: [on(0, 40), on(0, 180), on(0, 330)], depth: -10, width: 16, ink: 0.3 }] }))
  } else {
    const middle = [[0, 30], [0, 150], [0, 330]].map(([x, y]) => on(x, y))
    out.push(line(middle, 2.6, ink, { press: 'even' }))
    for (let y = 64; y < 300; y += 21) out.push(dot(...on(6, y, 5), 4.8, '#120c0c'), dot(...on(5.6, y - 0.6, 5), 3.6, buttons))
  }
  if (sash) {
    const strip = [[-106, 8], [-60, 70], [14, 160], [96, 250], [130, 320]].map(([x, y]) => on(x, y, 9))
    out.push(line(strip, 40, edgeOf(sash), { press: 'even', shake: 0 }), line(strip, 36, sash, { press: 'even', shake: 0 }), ...[-9, 6].map((d) => line(strip.map(([x, y]) => [x + d, y]), 2, darker(sash, 0.6), { alpha: 0.6 })))
  }
  if (cape) {
    for (const side of [-1, 1]) {
      const p = (points) => points.map(([x, y]) => on(side * x, y, 9))
      const fold = (points, ridge) => ({ points: p(points), depth: 9, width: 12, ink: 0.5, ridge })
      out.push(await soft(p([[66, -18], [64, 30], [84, 120], [96, 330], [290, 340], [280, 160], [240, 64], [160, 4], [100, -18]]), cloth({ colour: cape, gloss: 0.25 }), { round: 40, high: 22, ink: edgeOf(cape), folds: [fold([[92, 0], [136, 90], [148, 320]], -side), fold([[140, 14], [196, 110], [210, 320]], -side)] }))
    }
  }
  const [x, y] = body.view.project([0, -4, 30])
  const ring = [-1, -0.6, 0, 0.6, 1].map((t) => body.view.project([t * (width + 8), -30 + (1 - t * t) * 46, 50]).slice(0, 2))
  out.push(within([...smooth(ring, 4), [ring[4][0], y - 200], [ring[0][0], y - 200]], await neck(body, look, width)))
  if (collar === 'ruff') {
    const [w, h] = [width + 62, 34]
    out.push(wash(7, oval(x, y + 16, w, h, '#0d0808', 0.5)), oval(x, y + 4, w, h + 6, '#6b6458'), oval(x, y + 2, w - 3, h + 3, '#efe8d8'))
    for (let i = 0; i < 46; i++) {
      const a = (i / 46) * Math.PI * 2
      const p = (r) => [x + Math.cos(a) * w * r, y + 2 + Math.sin(a) * (h + 3) * r]
      out.push(line([p(0.5), p(0.78), p(0.97)], 3.4, i % 2 ? '#fffaf0' : '#b3a78f', { press: 'in', shake: 0 }))
    }
    out.push(wash(2, line(Array.from({ length: 20 }, (_, i) => [x + Math.cos((i / 19) * Math.PI) * w * 0.55, y - 2 + Math.sin((i / 19) * Math.PI) * h * 0.5]), 10, '#5a5044', { alpha: 0.5 })))
    out.push(within([[x - width, y + 12], [x - width * 0.4, y + 24], [x + width * 0.4, y + 24], [x + width, y + 12], [x + width, y - 200], [x - width, y - 200]], await neck(body, look, width)))
  }
  if (collar === 'lace') {
    const linen = cloth({ colour: '#f0e9d8', gloss: 0.2 })
    for (const side of [-1, 1]) {
      const flap = [[4, 24], [40, 8], [width + 4, -28], [width + 36, -12], [150, 22], [176, 52], [128, 74], [70, 82], [10, 70]].map(([a, b]) => on(side * a, b, 8))
      out.push(await soft(flap, linen, { round: 16, high: 5, ink: '#6b5f4c', width: 1.8 }))
      for (let i = 0; i < 16; i++) {
        const t = i / 15
        const [a, b] = on(side * (172 - t * 160), 56 + Math.sin(t * 2.4) * 24 - (t < 0.15 ? 4 : 0), 9)
        out.push(dot(a, b, 6, '#6b5f4c', 0.8), dot(a, b, 4.8, '#f6f0e2'), dot(a, b, 1.6, '#8a7c66'))
      }
    }
  }
  if (collar === 'band') {
    out.push(line(ring, 24, ink, { press: 'even', shake: 0 }), line(ring, 21, colour, { press: 'even', shake: 0 }), line(ring.map(([a, b]) => [a, b - 8]), 9, '#efe8d8', { press: 'even', shake: 0 }))
  }
  return out.join('')
}
