// 剑: a sword in its scabbard, held upright by the hilt: one sees pommel, grip, guard and tassel.
import { dot, line } from '../../ink/brush.mjs'
import { darker, GOLD } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from '../hats/silk.mjs'
import { held, place } from './held.mjs'
import { rod } from './rod.mjs'

/** `sabre`: a curved pommel and a round guard, as soldiers carry it */
export default async function sword(scene, { side = -1, grip = '#3a2a26', scabbard = '#2f5a4a', tassel = '#b23a2a', sabre = false }) {
  // Assembles scabbard, mouth band, grip, windings, guard and pommel, each over the last, with the
  // tassel in front of all. `sabre` changes the guard, the pommel and the scabbard's width, and
  // leaves the rest alone.
  const { x, y: low } = place(scene, side)
  // The raised y goes to `held` as well, so hand and sword move up together.
  const y = low - 26
  const gold = metal(GOLD)
  // `b` counts downward from the hand. The whole sword leans: at b = 140 it stands 7 units further
  // outward than at b = 0.
  const p = ([a, b]) => [x - side * 8 + side * a + side * b * 0.05, y + b]
  const out = [
    await rod([[0, 58], [4, 140]].map(p), sabre ? 25 : 22, cloth({ colour: scabbard, gloss: 1 })),
    await rod([[-1, 54], [0, 68]].map(p), 28, gold, { ink: '#3a2612' }),
    await rod([[0, 50], [-1, -60]].map(p), [17, 15], cloth({ colour: grip, gloss: 0.4 })),
    ...Array.from({ length: 8 }, (_, i) => line([[-8, 40 - i * 13], [8, 34 - i * 13]].map(p), 2.4, darker(GOLD, 0.2), { press: 'even' })),
    sabre
      ? await soft([[-32, 46], [0, 40], [32, 46], [30, 54], [0, 58], [-30, 54]].map(p), gold, { round: 8, high: 6, ink: '#3a2612' })
      : await soft([[-32, 40], [-14, 46], [0, 42], [14, 46], [32, 40], [25, 56], [0, 60], [-25, 56]].map(p), gold, { round: 9, high: 7, ink: '#3a2612' }),
    sabre ? await soft([[-10, -56], [10, -56], [14, -74], [2, -86], [-16, -82], [-14, -70]].map(p), gold, { round: 10, high: 8, ink: '#3a2612' }) : await soft([[-9, -56], [9, -56], [16, -70], [10, -82], [0, -88], [-10, -82], [-16, -70]].map(p), gold, { round: 11, high: 9, ink: '#3a2612' }),
    dot(...p([0, -70]), 4.6, '#3a2612'),
    dot(...p([0, -70]), 3.4, tassel || '#b23a2a'),
  ]
  if (tassel) {
    // The strands share their first two points and part only at the ends, so they leave the pommel
    // as one cord. An empty `tassel` skips them, though the pommel's dot stays, in red.
    const [tx, ty] = p([-12, -66])
    for (let i = 0; i < 34; i++) out.push(line([[tx, ty], [tx - side * 14, ty + 14], [tx - side * (20 + scene.chance.near(7)), ty + 70 + scene.chance.near(9)]], 2, scene.chance.pick([tassel, darker(tassel, 0.3)]), { press: 'both', alpha: 0.9, shake: 0, steps: 4 }))
  }
  return held(scene, { x, y, side, pose: 'grip' }, out.join(''))
}
