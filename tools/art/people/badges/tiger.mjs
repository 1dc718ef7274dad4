// 虎, third and fourth rank of officers.
import { line } from '../../ink/brush.mjs'
import { body, face } from './beast.mjs'
import { badge } from './frame.mjs'

/**
 * Marks the shared `body` and `face` with one kind of stripe. Flank stripes are handed to `body`,
 * while those for legs, brow and cheeks are painted after the part they cross, or it would hide
 * them.
 */
export default function tiger(ground) {
  const stripe = (points) => line(points, 5, '#2a1a14', { press: 'both', shake: 0 })
  // Drawn twice along the same points, 13 wide and then 9, which leaves a dark rim of 2 on each
  // side; the body then covers the root.
  const tail = [[46, 110], [26, 98], [30, 70], [46, 58]]
  return badge('tiger', ground, [
    line(tail, 13, '#4a2414', { press: 'even', shake: 0 }),
    line(tail, 9, '#d9863a', { press: 'even', shake: 0 }),
    ...[[27, 92], [30, 78], [38, 64]].map(([x, y]) => stripe([[x - 5, y], [x + 6, y + 2]])),
    body({ pelt: '#d9863a', belly: '#f4e6c8', marks: [58, 70, 82, 94, 106].map((x, i) => stripe([[x, 94 + (i === 0 ? 5 : 0)], [x + 4, 104], [x - 1, 114]])) }),
    ...[[46, 126], [47, 140], [136, 122], [142, 134]].map(([x, y]) => stripe([[x - 7, y], [x + 6, y + 3]])),
    face(136, 78, 27, { pelt: '#e09444', muzzle: '#f6ecd6', brow: '#2a1a14' }),
    stripe([[130, 56], [136, 59], [142, 56]]),
    stripe([[129, 62], [136, 65], [143, 62]]),
    ...[-1, 1].flatMap((k) => [stripe([[136 + k * 24, 76], [136 + k * 16, 78]]), stripe([[136 + k * 22, 86], [136 + k * 15, 85]])]),
  ].join(''), { sun: [44, 36] })
}
