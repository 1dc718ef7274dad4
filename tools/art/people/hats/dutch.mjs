// The broad felt hat of Dutchmen and Portuguese, black, with a cord and perhaps a feather.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { stuff } from './silk.mjs'

export default async function dutch({ head, chance }, { colour = '#262327', feather = '#d8ccb0', brim = 92, band = '#8a6a34', cocked = 0.6 }) {
  const view = tipped(head.view, 0.08)
  const top = -214
  const crown = solid(view, [
    { y: top, w: 40, d: 44, n: 2.4 },
    { y: top + 4, w: 68, d: 74, n: 2.5 },
    { y: top + 30, w: 84, d: 92, n: 2.4 },
    { y: -120, w: 104, d: 113 },
    { y: -82, w: 116, d: 125 },
  ])
  // The cocked brim and the feather share this side, so the plume stands where the brim turns up.
  const side = head.view.yaw > 0 ? 1 : -1
  const edge = solid(view, [
    { y: -96, w: 115, d: 124 },
    { y: -88, w: 116 + brim * 0.4, d: 124 + brim * 0.3 },
    { y: -82, w: 116 + brim * 0.8, d: 124 + brim * 0.5 },
    { y: -78, w: 116 + brim, d: 124 + brim * 0.6 },
  ])
  // one side of the brim is turned up
  const lift = (p) => [p[0], p[1] - cocked * 46 * Math.max(0, (side * p[0]) / (116 + brim)) ** 2.4, p[2]]
  // The brim's points are lifted as they are asked for; edge itself stays level. With the defaults
  // the outermost point rises 27.6, one halfway out only about 5. The clamp at 0 leaves the other
  // side flat and keeps a negative number from the fractional power, which would give NaN.
  const bent = { ...edge, point: (a, y) => lift(edge.point(a, y)) }
  const wool = stuff(colour, { gleam: 0.14 })
  // Thirteen points from -1.4 to 1.4 radians, the visible front of the crown.
  const ring = Array.from({ length: 13 }, (_, i) => view.project([Math.sin(-1.4 + i * 0.2333) * 112, -102, Math.cos(-1.4 + i * 0.2333) * 121]).slice(0, 2))
  const plume = []
  if (feather) {
    const [x, y] = view.project([side * 88, -112, 70])
    for (let i = 0; i < 150; i++) {
      const t = chance.next()
      // The quill is never drawn: the roots lie on an arc that peaks 62 up, at about two thirds of
      // its length, and 150 loose strands make the feather, shorter towards the tip.
      const root = [x + side * t * 74, y - Math.sin(t * 2.4) * 62]
      const down = chance.chance(0.5) ? 1 : -1
      plume.push(line([root, [root[0] + side * 12, root[1] + down * 10], [root[0] + side * 18 + chance.near(6), root[1] + down * 24 * (1 - t * 0.4)]], 3, chance.pick([feather, lighter(feather, 0.4), darker(feather, 0.25)]), { press: 'out', alpha: 0.85, shake: 0, steps: 3 }))
    }
  }
  // The brim is painted after the crown and its band and so covers their foot; the plume lies over
  // everything.
  return {
    front: [await painted(crown, wool, { width: 2.2 }), line(ring, 12, band, { press: 'even', shake: 0.1 }), line(ring.map(([a, b]) => [a, b - 3]), 2, lighter(band, 0.4), { press: 'even', alpha: 0.6 }), await painted(bent, wool, { width: 2.2 }), ...plume].join(''),
    shade: -44,
  }
}
