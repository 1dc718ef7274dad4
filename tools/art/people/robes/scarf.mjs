// A scarf knotted at the throat, which keeps iron from the skin.
import { line } from '../../ink/brush.mjs'
import { darker } from '../../ink/colour.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'

export async function scarf(body, width, colour, { knot = true, full = 1 } = {}) {
  const at = (x, y, z = 78) => body.view.project([x, y, z]).slice(0, 2)
  const r = width + 14
  const ink = edgeOf(colour)
  const silk = cloth({ colour, gloss: 0.8 })
  const side = (s) => [[s * r, -46, -10], [s * (r + 16), -22, 0], [s * (r + 4), 18, 50], [s * 34, 52 * full, 84], [s * -6, 66 * full, 90], [s * -8, 40, 88], [s * 26, 18, 80], [s * (r - 18), -14, 50], [s * (r - 10), -40, 0]].map(([x, y, z]) => at(x, y, z))
  const fold = (s) => [{ points: [[s * r, -30, 0], [s * (r - 8), 8, 50], [s * 30, 36, 84], [0, 50, 90]].map((q) => at(...q)), depth: 6, width: 6, ink: 0.5, ridge: s }]
  const out = [await soft(side(1), silk, { round: 17, high: 13, ink, folds: fold(1) }), await soft(side(-1), silk, { round: 17, high: 13, ink, folds: fold(-1) })]
  if (!knot) return out.join('')
  const [kx, ky] = at(2, 58 * full, 94)
  for (const s of [-1, 1]) {
    const tail = [[kx + s * 2, ky], [kx + s * 18, ky + 6], [kx + s * 30, ky + 34], [kx + s * 33, ky + 62], [kx + s * 12, ky + 54], [kx + s * 4, ky + 26]]
    out.push(await soft(tail, silk, { round: 10, high: 7, ink, folds: [{ points: [[kx + s * 6, ky + 8], [kx + s * 16, ky + 30], [kx + s * 22, ky + 56]], depth: 4, width: 4, ink: 0.4 }] }))
  }
  out.push(await soft([[kx - 13, ky - 9], [kx + 12, ky - 10], [kx + 15, ky + 6], [kx + 4, ky + 12], [kx - 12, ky + 9]], silk, { round: 11, high: 9, ink }), line([[kx - 4, ky - 8], [kx - 1, ky + 2], [kx - 5, ky + 9]], 1.6, darker(colour, 0.7)))
  return out.join('')
}
