// 幅巾: one piece of dark cloth, folded over the head and tied behind. For old philosophers and whoever mourns the dynasty.
import { solid } from '../../form/solid.mjs'
import { line, wash } from '../../ink/brush.mjs'
import { darker } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'

export default async function hood({ head, f }, { colour = '#35343a' }) {
  const view = tipped(head.view, 0.1)
  const at = ([x, y, z]) => view.project([x, y, z]).slice(0, 2)
  const silk = cloth({ colour, gloss: 0.5 })
  const ink = edgeOf(colour)
  // The relief holds two slanting creases of opposite sign. The stronger one goes from x -30 at y
  // -170 to 0 at y -70, the weaker from -20 to -40, so they cross near y -150.
  const form = solid(view, [
    { y: -186, w: 24, d: 30, z: -10 },
    { y: -180, w: 66, d: 76, z: -8 },
    { y: -156, w: 100, d: 112, z: -4 },
    { y: -116, w: 118, d: 126 },
    { y: -66, w: 120, d: 128 },
  ], { relief: (x, y) => 5 * Math.exp(-(((x - (y + 70) * 0.3) / 9) ** 2)) - 3 * Math.exp(-(((x + 40 + (y + 70) * 0.2) / 12) ** 2)) })
  // Taken from the chin, so that the cloth behind hangs below the jaw of a long face as well as a
  // short one; its middle drops 36 further.
  const low = f.chinY + 20
  const back = [[-112, -90, -40], [-136, -30, -50], [-146, 60, -50], [-150, low, -50], [-80, low + 30, -50], [0, low + 36, -50], [80, low + 30, -50], [150, low, -50], [146, 60, -50], [136, -30, -50], [112, -90, -40], [0, -120, -60]].map(at)
  // One fold for each side, mirrored through `side`, which also turns the ridge.
  const folds = [-1, 1].map((side) => ({ points: [[side * 124, -60, -50], [side * 130, 30, -50], [side * 122, low, -50]].map(at), depth: 7, width: 8, ink: 0.5, ridge: side }))
  const crease = [[6, -182, 40], [30, -140, 108], [14, -84, 130]].map(at)
  // The back is handed over apart from the front, as neckGuard does, so that the head can come
  // between them. On the front, the broad blurred crease goes under the thin sharp one.
  return {
    nape: await soft(back, silk, { round: 40, high: 20, ink, folds }),
    front: (await painted(form, silk, { width: 2.2, ink })) + wash(2, line(crease, 6, ink, { alpha: 0.4 })) + line(crease, 1.8, ink, { alpha: 0.7 }) + line([[-112, -82, 50], [-60, -76, 116], [0, -74, 130], [60, -76, 116], [112, -82, 50]].map(at), 2, darker(colour, 0.6), { alpha: 0.6 }),
  }
}
