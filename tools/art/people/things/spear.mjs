// 白杆枪: a long spear of pale ash, its head above his own. `hook`: with the hook and ring of 秦良玉's mountain troops.
import { line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { cloth } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { metal } from '../hats/silk.mjs'
import { elbow, held, place } from './held.mjs'
import { rod } from './rod.mjs'

/** @param {{blade?: 'spear' | 'halberd' | 'glaive', hook?: boolean}} how */
export default async function spear(scene, { side = -1, shaft = '#d9c8a0', tassel = '#b23a2a', blade = 'spear', hook = false }) {
  // Stacks shaft, optional hook, blade, mid line, tassel and collar, in that order. The collar
  // must come last: from -482 to -500 it covers the shaft's end at -492, the tassel's root at -490
  // and the foot of the spear blade.
  const { chance } = scene
  const { x: near, y } = place(scene, side)
  const x = side * Math.min(side * near + 62, side * elbow(scene, side) - 52) // beside hat and shoulder
  // Mirrors sideways offsets by `side`, so the hook and the halberd's long edge point outward on
  // either side.
  const p = ([a, b]) => [x + side * a, y + b]
  const steel = metal('#a8a69e')
  // `blade` must be one of these three keys; another name gives undefined and `head.map` below
  // throws.
  const head = {
    spear: [[0, -580], [10, -548], [12, -520], [5, -500], [-5, -500], [-12, -520], [-10, -548]],
    halberd: [[0, -590], [9, -552], [8, -508], [34, -528], [40, -490], [30, -468], [7, -482], [-6, -480], [-9, -552]],
    glaive: [[2, -612], [17, -580], [22, -540], [14, -496], [-6, -494], [-9, -530], [-7, -576]],
  }[blade]
  const top = p([0, -490])
  const floss = tassel
    ? Array.from({ length: 90 }, () => {
        // One `a` sets both bends of a strand: at 0.5 it passes 8 units aside, then 12.5, so it
        // keeps its direction as it falls. An empty `tassel` skips all ninety strands.
        const a = chance.near(1)
        return line([top, [top[0] + a * 16, top[1] + 12], [top[0] + a * 25, top[1] + 54 + chance.near(10)]], 2.7, chance.pick([tassel, darker(tassel, 0.35), lighter(tassel, 0.15)]), { press: 'both', alpha: 0.88, shake: 0, steps: 4 })
      })
    : []
  const drawn = [
    await rod([p([0, 90]), p([0, -200]), p([0, -492])], 13, cloth({ colour: shaft, gloss: 0.8 })),
    hook ? await rod([[2, -488], [20, -500], [30, -484], [22, -470]].map(p), [8, 8, 7, 3], steel) : '',
    await soft(head.map(p), steel, { round: 12, high: 9, steps: 2, width: 1.8 }),
    line([p([0, -500]), p([0, -574])], 1.6, '#4a4844', { alpha: 0.6 }),
    ...floss,
    await rod([p([0, -482]), p([0, -500])], 16, metal('#b08a44'), { ink: '#3a2612' }),
  ].join('')
  return held(scene, { x: x + side * 5, y, side, pose: 'grip' }, drawn)
}
