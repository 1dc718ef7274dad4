// 白鹇, fifth rank: the silver pheasant, white above and black below, its tail a long white sickle.
import { feather, head, legs, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Lays five white tail feathers behind a dark body, then a white wing, neck and head over it, so
 * the contrast comes from the order as much as from the colours. The result goes to `badge`.
 */
const WHITE = '#f2ecde'

export default function silver(ground) {
  // Tail offsets run from low left to high, so each feather overlaps the one below it.
  const bird = [
    legs(104, 136, '#c85a44'),
    ...[[-54, 30], [-63, 10], [-60, -12], [-50, -32], [-36, -46]].map(([x, y]) => feather([[84, 114], [84 + x * 0.55, 92 + y * 0.5], [84 + x, 112 + y]], 10, WHITE, '#6a7078')),
    plumage([[76, 114], [90, 98], [114, 92], [132, 102], [132, 120], [114, 138], [92, 134]], '#2e3440', '#4a5462'),
    wing([120, 98], [88, 108], [-26, 14], [-40, 10], { colours: [WHITE], count: 8, width: 8 }),
    neck([[122, 106], [136, 92], [136, 74]], 13, WHITE),
    head(139, 63, 9.4, WHITE, { long: 12, cheek: '#c8402e', crest: feather([[136, 56], [124, 50], [114, 56]], 6, '#2e3440') }),
  ]
  return badge('silver', ground, bird.join(''), { sun: [46, 36] })
}
