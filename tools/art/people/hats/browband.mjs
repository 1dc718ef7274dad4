// 额帕: a band over the forehead. Old ladies wear velvet against the draught, with a pearl; the north wears fur in
// winter; who goes to war ties a scarf.
import { line, smooth } from '../../ink/brush.mjs'
import { darker, GOLD, lighter } from '../../ink/colour.mjs'
import { ease, lerp } from '../../ink/numbers.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import { gem, nearSide, pearl, PIECES } from './jewels.mjs'

/**
 * @param {object} how
 * @param {string} [how.colour]
 * @param {string} [how.stone] in its middle; '' for none
 * @param {'velvet' | 'fur' | 'scarf'} [how.of]
 * @param {string} [how.trim]
 * @param {number} [how.low] how much lower it sits
 * @param {boolean} [how.narrow]
 */
export async function browband(head, hair, chance, { colour = '#2a2430', stone = '#e8e0cc', of = 'velvet', trim = GOLD, low = 0, narrow = false }) {
  const { form } = hair
  const yaw = head.view.yaw
  const near = nearSide(head)
  const steps = Array.from({ length: 17 }, (_, i) => lerp(-1.5, 1.5, i / 16) - yaw)
  const on = (angle, y, out = 1.035) => {
    const [x, py, z] = form.point(angle, y)
    const near = lerp(out, 1.004, Math.min(1, Math.abs(angle + yaw) / 1.5) ** 5) // at the head's edge it lies close
    return head.view.project([x * near, py, z * near]).slice(0, 2)
  }
  const thick = { velvet: 0, fur: 7, scarf: 0 }[of]
  // broad over the temples, narrow in the middle; a boy's is a ribbon
  const upper = (a) => lerp(-139, narrow ? -104 : -118, ease(0, 1.2, Math.abs(a))) + low - thick
  const under = (a) => (narrow ? upper(a) + 24 : lerp(-104, -44, ease(0.1, 1.25, Math.abs(a)) ** 1.2) + low)
  const shape = [...steps.map((a) => on(a, upper(a))), ...[...steps].reverse().map((a) => on(a, under(a)))]
  const silk = cloth({ colour, gloss: of === 'scarf' ? 0.8 : 0.35, pattern: of === 'velvet' ? 'clouds' : undefined, thread: trim, strength: 0.4, size: 0.5 })
  const out = []
  if (of === 'scarf') {
    const [kx, ky] = on(near * 1.12, -78, 1.07)
    for (const [dx, dy, w] of [[26, 66, 12], [44, 44, 11]]) {
      const tail = [[kx, ky - 5], [kx + near * dx * 0.7, ky + dy * 0.3], [kx + near * dx, ky + dy], [kx + near * (dx - w), ky + dy + 6], [kx + near * dx * 0.3, ky + dy * 0.45], [kx - near * 3, ky + 6]]
      out.push(await soft(tail, silk, { round: 9, high: 7, ink: edgeOf(colour), width: 1.8 }))
    }
  }
  out.push(await soft(shape, silk, { round: 14, high: of === 'fur' ? 13 : 8, ink: edgeOf(colour), width: 2.2, steps: 3 }))
  const hem = (at, shift) => steps.map((a) => on(a, at(a) + shift))
  if (of === 'fur') {
    const shades = [colour, lighter(colour, 0.35), darker(colour, 0.4), lighter(colour, 0.15)]
    for (let i = 0; i < 620; i++) {
      const a = chance.between(-1.5, 1.5) - yaw
      const t = chance.next()
      const [x, y] = on(a, lerp(upper(a), under(a), t), 1.05)
      const [dx, dy] = [Math.sin(a + yaw) * 6 + chance.near(5), (t - 0.42) * 22]
      out.push(line([[x, y], [x + dx * 0.6, y + dy * 0.4], [x + dx, y + dy]], 2.1, chance.pick(shades), { press: 'out', alpha: 0.8, shake: 0, steps: 3 }))
    }
  } else for (const edge of [hem(upper, 5), hem(under, -5)]) out.push(line(smooth(edge, 2), 3, darker(trim, 0.5), { press: 'even', shake: 0, steps: 0 }), line(smooth(edge, 2), 1.8, trim, { press: 'even', shake: 0, steps: 0 }))
  if (of === 'scarf') {
    const [kx, ky] = on(near * 1.1, -80, 1.08)
    out.push(await soft([[kx - 12, ky - 12], [kx + 10, ky - 13], [kx + 13, ky + 9], [kx - 9, ky + 13]], silk, { round: 11, high: 9, ink: edgeOf(colour), width: 1.8 }))
  }
  if (stone) {
    const middle = on(0, (upper(0) + under(0)) / 2, 1.05)
    if (of === 'scarf') out.push(PIECES.gems({ x: middle[0], y: middle[1], r: 18, colour: stone }))
    else {
      out.push(gem(...middle, 8, stone))
      for (const a of [-0.32, -0.2, 0.2, 0.32]) out.push(pearl(...on(a, (upper(a) + under(a)) / 2, 1.05), 3.6))
    }
  }
  return out.join('')
}
