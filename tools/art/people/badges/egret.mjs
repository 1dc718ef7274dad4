// 鹭鸶, sixth rank: it waits on one leg.
import { line } from '../../ink/brush.mjs'
import { feather, head, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Paints the bird from the legs upwards, so that the body covers their tops, and gives the result
 * to `badge`. The plumes behind the back also come before the body, which hides their roots.
 */
const WHITE = '#f3eee2'

export default function egret(ground) {
  // The first leg runs down to the foot at y 163; the second bends back and ends at 142, clear of
  // the ground.
  const bird = [
    line([[100, 118], [102, 140], [99, 162]], 4.4, '#4a4438', { press: 'even' }),
    line([[92, 118], [80, 132], [94, 142]], 4.4, '#4a4438', { press: 'even' }),
    line([[88, 163], [99, 161], [112, 163]], 3.6, '#4a4438', { press: 'even' }),
    ...[[-36, 30], [-42, 20], [-44, 8]].map(([x, y]) => feather([[82, 104], [82 + x * 0.6, 108 + y * 0.4], [82 + x, 106 + y]], 7, WHITE, '#7a8a90')),
    plumage([[70, 110], [82, 92], [104, 80], [122, 84], [122, 102], [106, 120], [84, 122]], WHITE),
    wing([114, 90], [88, 104], [-40, 20], [-34, 18], { colours: [WHITE, '#dfe2de'], count: 7, width: 9 }),
    neck([[114, 90], [134, 84], [132, 64], [116, 54], [124, 38]], 8, WHITE),
    head(130, 36, 7, WHITE, { long: 26, bill: '#c98a3c', crest: feather([[126, 33], [110, 30], [96, 38]], 3, WHITE) + feather([[126, 35], [112, 36], [100, 46]], 3, WHITE) }),
  ]
  return badge('egret', ground, bird.join(''), { sun: [42, 42] })
}
