// 仙鹤, first rank: it rises towards the sun, wings spread, legs trailing.
import { blob, dot, line } from '../../ink/brush.mjs'
import { badge } from './frame.mjs'

const WHITE = '#f3ead6'
const EDGE = '#56666f'

/** A row of feathers from wrist to elbow: each root, and how far it reaches. */
function wing(roots, reach, dark) {
  const out = []
  for (const [i, [x, y]] of roots.entries()) {
    const [dx, dy] = reach(i / (roots.length - 1))
    const feather = [[x, y], [x + dx * 0.5, y + dy * 0.4], [x + dx, y + dy]]
    out.push(line(feather, 13, EDGE, { press: 'both', shake: 0 }), line(feather, 10, i / roots.length > dark ? '#2f3b44' : WHITE, { press: 'both', shake: 0 }))
  }
  return out.join('')
}

export default function crane(ground) {
  const along = (a, b, n) => Array.from({ length: n }, (_, i) => [a[0] + ((b[0] - a[0]) * i) / (n - 1), a[1] + ((b[1] - a[1]) * i) / (n - 1)])
  const bird = [
    dot(160, 36, 14, '#d9a24a'),
    dot(160, 36, 11, '#b8372a'),
    // legs
    line([[74, 126], [52, 140], [28, 146]], 4, '#d9a24a', { press: 'even' }),
    line([[80, 130], [60, 147], [38, 155]], 4, '#d9a24a', { press: 'even' }),
    // far wing, then body, then near wing
    wing(along([124, 96], [92, 104], 7), (t) => [34 - 26 * t, 52 - 12 * t], 0.99),
    blob([[66, 124], [84, 104], [112, 92], [126, 94], [124, 108], [100, 124], [80, 132]], EDGE),
    blob([[69, 123], [86, 107], [112, 95], [122, 97], [120, 106], [99, 121], [81, 129]], WHITE),
    wing(along([116, 92], [74, 110], 11), (t) => [-30 - 26 * t + 20 * (1 - t), -70 + 52 * t], 0.62),
    line([[118, 98], [134, 94], [138, 78], [150, 66]], 11, EDGE, { press: 'in' }),
    line([[118, 98], [134, 94], [138, 78], [150, 66]], 8, WHITE, { press: 'in' }),
    dot(151, 65, 7, WHITE),
    dot(150, 61, 4, '#b8372a'),
    line([[155, 64], [166, 60], [178, 58]], 4.5, '#d9a24a', { press: 'out' }),
    dot(153, 65, 1.6, '#1a1210'),
  ]
  return badge('crane', ground, bird.join(''))
}
