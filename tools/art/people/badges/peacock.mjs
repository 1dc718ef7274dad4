// 孔雀, third rank: it looks back over a tail full of eyes.
import { dot } from '../../ink/brush.mjs'
import { feather, head, legs, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Fans nine tail feathers behind the body and puts an eye on the tip of each. Feathers and eyes
 * are collected in separate lists, so that no feather is painted across a neighbour's eye.
 */
export default function peacock(ground) {
  const tail = []
  const eyes = []
  for (let i = 0; i < 9; i++) {
    // From 180 to about 275 degrees: with y growing downwards, that sweeps from level left to just
    // past upright.
    const a = Math.PI * (1.0 + i * 0.066)
    // Tips in one row would stand about 12 apart, less than an eye's 16.8; alternating 60 and 72
    // sets them about 18 apart.
    const long = 60 + (i % 2) * 12
    const end = [92 + Math.cos(a) * long, 122 + Math.sin(a) * long * 1.05]
    tail.push(feather([[96, 120], [92 + Math.cos(a - 0.12) * long * 0.55, 122 + Math.sin(a - 0.12) * long * 0.55], end], 9, i % 2 ? '#3f8a5c' : '#57a06a', '#173226'))
    eyes.push(dot(...end, 8.4, '#173226'), dot(...end, 7.2, '#d9b04a'), dot(...end, 4.8, '#2f6a9a'), dot(...end, 2.4, '#14203a'))
  }
  const bird = [
    legs(104, 136),
    ...tail,
    ...eyes,
    plumage([[84, 118], [96, 102], [116, 96], [132, 104], [132, 122], [116, 138], [96, 136]], '#2f7a9a', '#58b0a8'),
    wing([116, 106], [100, 126], [-30, 6], [-24, 16], { colours: ['#c98a3c', '#a85a34'], count: 5, width: 9 }),
    neck([[124, 108], [136, 92], [134, 70]], 13, '#2a66a0'),
    head(136, 60, 8.6, '#2a66a0', { long: 12, cheek: '#f2ead6', crest: [-0.5, 0, 0.5].map((k) => feather([[134, 52], [132 + k * 10, 42], [130 + k * 22, 36]], 2.4, '#57a06a') + dot(130 + k * 22, 35, 3.6, '#d9b04a')).join('') }),
  ]
  return badge('peacock', ground, bird.join(''), { sun: [166, 36] })
}
