// 鹌鹑, ninth rank: small, round and speckled, as everyone begins.
import { dot } from '../../ink/brush.mjs'
import { feather, head, legs, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Covers a round body with specks, then lays the wing over them, so that the specks show only
 * where the wing leaves the body free. Legs and tail lie beneath the body.
 */
export default function quail(ground) {
  // The remainders scatter the spots identically on every run: i = 1 gives [115, 123], i = 2 gives
  // [102, 114].
  const spots = Array.from({ length: 22 }, (_, i) => dot(78 + ((i * 37) % 50), 100 + ((i * 23) % 32), 2.2, i % 2 ? '#f0dcae' : '#5a3a22'))
  const bird = [
    legs(96, 136, '#c98a3c'),
    ...[[-26, 2], [-28, 12], [-24, 20]].map(([x, y]) => feather([[66, 112], [66 + x * 0.6, 114 + y * 0.6], [66 + x, 114 + y]], 8, '#8a5a34')),
    plumage([[56, 116], [66, 94], [92, 82], [120, 86], [134, 104], [126, 128], [102, 142], [74, 138]], '#b07a44', '#ecd4a0'),
    ...spots,
    wing([108, 100], [84, 120], [-36, 8], [-28, 14], { colours: ['#7a4a2c', '#a8703c', '#d8b070'], count: 7, width: 9 }),
    head(128, 80, 14, '#a8703c', { long: 9, bill: '#5a4a3a', crest: feather([[140, 72], [126, 68], [112, 80]], 4, '#f0dcae') }),
  ]
  return badge('quail', ground, bird.join(''), { sun: [46, 40] })
}
