// 云雁, fourth rank: a wild goose that comes down through the clouds.
import { feather, head, neck, plumage, wing } from './bird.mjs'
import { badge } from './frame.mjs'

/**
 * Sets the body between two wings that share these browns: the first is painted before it and so
 * lies behind, the second after it and so in front. The joined pieces go to `badge` as one string.
 */
const BROWN = ['#a8845a', '#b8966a', '#8a6a48', '#6a4e38']

export default function goose(ground) {
  const bird = [
    wing([92, 82], [70, 94], [34, -46], [-6, -52], { colours: BROWN, count: 9, width: 10 }),
    feather([[60, 84], [42, 72], [26, 66]], 10, '#efe4cc'),
    feather([[60, 88], [42, 82], [24, 78]], 10, '#8a6a48'),
    feather([[62, 92], [44, 92], [28, 92]], 10, '#efe4cc'),
    plumage([[56, 84], [74, 76], [100, 84], [120, 98], [118, 112], [98, 114], [72, 102]], '#c4a67a', '#f2e6cc'),
    wing([98, 92], [70, 98], [-8, 60], [-44, 36], { colours: BROWN, count: 11, width: 10 }),
    neck([[112, 104], [130, 114], [146, 122]], 11, '#b8966a'),
    head(150, 124, 8.4, '#a8845a', { long: 13, bill: '#d98a3c' }),
  ]
  // The sun keeps the default place, well above the head, which hangs low at y 124.
  return badge('goose', ground, bird.join(''), { sun: [160, 38] })
}
