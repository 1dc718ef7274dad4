// 杯: a small cup, blue on white, of wine or tea.
import { line, oval } from '../../ink/brush.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { held, place } from './held.mjs'

/**
 * Draws an upright cup, painted band by band, and hands it to `held` as what lies before the
 * fingers, with nothing behind them. The hand therefore seems to hold it from the back.
 */
export default async function cup(scene, { side = -1, glaze = '#ece8dc', paint = '#2f5a8a', drink = '#b8862e' }) {
  const { x, y: low } = place(scene, side)
  const y = low - 34
  const [cx, cy] = [x - side * 18, y - 26]
  const p = ([a, b]) => [cx + a, cy + b]
  const bowl = [[-33, -28], [-30, -6], [-20, 16], [-11, 24], [-11, 31], [11, 31], [11, 24], [20, 16], [30, -6], [33, -28]].map(p)
  // The three ovals close the open top of the bowl and must come after it, from the widest to the
  // narrowest. The drink sits 1.4 lower than the rim, so about 3 of the far inner wall shows above
  // it and hardly any at the near edge.
  const drawn = [
    await soft(bowl, cloth({ colour: glaze, gloss: 1 }), { round: 26, high: 18, steps: 4, ink: '#3a4250', width: 1.8 }),
    line([[-30, -16], [0, -8], [30, -16]].map(p), 2, paint, { press: 'even', alpha: 0.9 }),
    ...[-18, 0, 18].map((a) => line([p([a - 6, 4]), p([a - 1, -4]), p([a + 5, 2]), p([a, 9])], 2.6, paint, { alpha: 0.85 })),
    line([[-16, 18], [0, 21], [16, 18]].map(p), 1.8, paint, { press: 'even', alpha: 0.9 }),
    oval(cx, cy - 28, 33, 7.4, '#3a4250'),
    oval(cx, cy - 28, 31, 6, glaze),
    oval(cx, cy - 26.6, 28, 4.2, drink),
  ].join('')
  return held(scene, { x: x + side * 6, y: y + 6, side, pose: 'offer' }, '', drawn)
}
