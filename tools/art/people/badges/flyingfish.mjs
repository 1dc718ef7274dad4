// 飞鱼: the Embroidered Guard's beast, a dragon with wings and the tail of a fish. The whole front of a robe: 560 × 300.
import { darker } from '../../ink/colour.mjs'
import { feather } from './bird.mjs'
import { cloud, rock, sea } from './frame.mjs'
import { looking, pearl, serpent } from './serpent.mjs'

/**
 * Composes a full robe front instead of calling `badge`, so sea, rocks and clouds are placed here
 * and no border is drawn. Wings and tail come before `serpent`, whose body covers their roots, and
 * the head comes after it to hide the neck's end.
 */
export const size = [560, 300]

export default function flyingfish(_ground, { colour = '#d9b25a' } = {}) {
  const spine = [[486, 214], [452, 168], [468, 100], [420, 66], [376, 104], [372, 172], [326, 226], [250, 236], [180, 214], [140, 150], [164, 82], [212, 78], [248, 116]]
  const clouds = [[120, 214], [60, 52], [330, 60], [500, 60], [24, 150], [410, 210]].map(([x, y], i) => cloud(x, y, 0.95, ['#6f9f92', '#c08a5a', '#8ba277'][i % 3], i % 2)).join('')
  // The fan opens from the spine's first point; its tips turn from 0 to 1.2 radians, from level
  // right to steeply down.
  const tail = [-0.5, -0.2, 0.1, 0.4, 0.7].map((a) => feather([[486, 212], [486 + Math.cos(a + 0.4) * 30, 212 + Math.sin(a + 0.4) * 34], [486 + Math.cos(a + 0.5) * 58, 212 + Math.sin(a + 0.5) * 60]], 12, '#c8603a')).join('')
  const wings = [[150, 108, -1], [386, 150, 1]].map(([x, y, side]) =>
    Array.from({ length: 7 }, (_, i) => {
      const a = -2.2 + i * 0.3
      // `side` mirrors x only, so both wings rise alike. For side 1 and i = 6 the angle is -0.4
      // and the tip, 56 long, lands near [438, 128].
      const p = (r, turn = 0) => [x + side * Math.cos(a + turn) * r, y + Math.sin(a + turn) * r]
      return feather([[x, y], p(44, 0.1), p(86 - i * 5)], 11, ['#4f8f9a', '#7fb0a8'][i % 2], darker('#4f8f9a', 0.6))
    }).join(''),
  ).join('')
  return [
    sea(0, 560, 266, 4, 1.1),
    rock(220, 304, 48, 20),
    rock(346, 304, 42, 20, '#2f6a70'),
    clouds,
    wings,
    tail,
    serpent(spine, { width: 31, colour, claws: 4, fin: '#c8603a', legs: [[0.46, -1, 1.3], [0.72, 1, 0.2]] }),
    looking(280, 138, 39, { colour, mane: ['#b8502e', '#d98a4a'] }),
    pearl(214, 166, 8),
  ].join('')
}
