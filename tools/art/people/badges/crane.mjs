// 仙鹤, first rank: it rises towards the sun, wings spread, legs trailing.
import { dot, line } from '../../ink/brush.mjs'
import { feather, head, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Builds the bird as SVG pieces, joins them into one string and hands it to `badge`, which sets it
 * over the sea and rocks and under the border. Array order is paint order: legs and one wing lie
 * beneath the body, the other wing, neck and head above it.
 */
const WHITE = '#f5edda'
const INKY = '#2b3640'

export default function crane(ground) {
  const bird = [
    line([[72, 124], [50, 138], [24, 142]], 4, '#d9a24a', { press: 'even' }),
    line([[78, 128], [58, 146], [32, 152]], 4, '#d9a24a', { press: 'even' }),
    wing([126, 98], [92, 112], [46, 34], [14, 50], { colours: [WHITE, WHITE, WHITE, INKY], count: 8, width: 9 }),
    feather([[84, 118], [68, 126], [52, 124]], 9, INKY),
    feather([[86, 122], [72, 132], [58, 134]], 9, INKY),
    plumage([[68, 124], [86, 106], [112, 94], [127, 96], [124, 109], [102, 125], [82, 132]], WHITE),
    wing([118, 96], [78, 114], [-22, -76], [-58, -16], { colours: [WHITE, WHITE, WHITE, WHITE, INKY], count: 11, width: 9.5 }),
    neck([[118, 100], [134, 98], [139, 82], [148, 68]], 8, WHITE),
    head(151, 65, 7, WHITE, { long: 22 }),
    dot(150, 59, 4.4, '#b8372a'),
  ]
  // The sun goes left, away from the head near x 151.
  return badge('crane', ground, bird.join(''), { sun: [44, 36] })
}
