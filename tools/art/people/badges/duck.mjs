// 鸂鶒, seventh rank: the mandarin duck, at home on the water.
import { feather, head, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Layers the duck from tail to head and passes the joined text to `badge`. The orange feather
 * comes after the wing, so it stands up in front of it, and the crest travels inside the options
 * of `head`.
 */
export default function duck(ground) {
  const bird = [
    feather([[64, 118], [46, 104], [36, 88]], 11, '#4a6a8a'),
    feather([[64, 122], [44, 114], [30, 102]], 11, '#efe4cc'),
    plumage([[54, 122], [72, 108], [104, 108], [130, 112], [136, 130], [116, 146], [76, 146]], '#a85a34', '#f0e2c4'),
    wing([114, 116], [84, 126], [-36, -6], [-38, 6], { colours: ['#3f8a7c', '#d9a24a', '#efe4cc'], count: 7, width: 9 }),
    feather([[92, 116], [86, 96], [72, 80]], 18, '#e08a3a'),
    neck([[124, 120], [134, 104], [132, 88]], 17, '#7a3a5a'),
    head(134, 78, 12.6, '#efe4cc', { long: 13, bill: '#c8402e', crest: feather([[138, 66], [118, 62], [102, 78]], 12, '#3f7a5c') + feather([[130, 72], [116, 76], [106, 92]], 9, '#d9782c') }),
  ]
  // `water: 10` lifts the first scales' crests from y 159 to 149, close under the body's lowest
  // points at 146.
  return badge('duck', ground, bird.join(''), { sun: [48, 42], water: 10 })
}
