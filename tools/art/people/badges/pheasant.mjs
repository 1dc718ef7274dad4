// 锦鸡, second rank: gold crest, red breast, a tail longer than the bird.
import { feather, head, legs, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Lays tail feathers, then their bars, then the body over the roots, and passes it all to `badge`.
 * The neck's dark bands follow the neck, and the head comes last.
 */
export default function pheasant(ground) {
  const tail = [[-48, -62, 0], [-58, -46, 1], [-62, -26, 0], [-60, -6, 1]].map(([x, y, odd]) => feather([[78, 118], [78 + x * 0.4, 112 + y * 0.75], [78 + x, 112 + y]], 11, odd ? '#c9973c' : '#9c5a2c', '#3a2414'))
  // These offsets repeat the four in `tail` and must change with them, or the bars leave their
  // feathers. For [-60, -6] at t = 0.55 the bar crosses [45, 108.7], from [42, 112.7] to [49,
  // 104.7].
  const bars = [[-48, -62], [-58, -46], [-62, -26], [-60, -6]].flatMap(([x, y]) => [0.35, 0.55, 0.75].map((t) => feather([[78 + x * t - 3, 112 + y * t + 4], [78 + x * t + 4, 112 + y * t - 4]], 2, '#f0d28a', '#3a2414')))
  const bird = [
    legs(98, 136),
    ...tail,
    ...bars,
    plumage([[70, 116], [84, 98], [108, 90], [128, 98], [130, 118], [112, 138], [88, 136]], '#b83c2a', '#e07a44'),
    wing([112, 104], [92, 124], [-36, 2], [-30, 18], { colours: ['#2f6a8a', '#3f8a7c', '#d9a24a'], count: 6, width: 9 }),
    neck([[122, 104], [134, 90], [134, 74]], 17, '#d98a2c'),
    ...[0, 1, 2, 3].map((i) => feather([[124 - i, 80 + i * 8], [134, 84 + i * 8], [146 - i * 2, 82 + i * 8]], 3, '#2b2430', '#2b2430')),
    head(138, 62, 10, '#e8c04e', { long: 13, crest: feather([[134, 56], [120, 48], [106, 56]], 8, '#f0cc5a') + feather([[136, 53], [124, 42], [110, 44]], 7, '#f0cc5a') }),
  ]
  return badge('pheasant', ground, bird.join(''), { sun: [164, 34] })
}
