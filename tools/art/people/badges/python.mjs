// 蟒: what the emperor grants to princes, great eunuchs and favoured ministers. It lies over shoulders and chest, four
// claws to a foot, above sea and rocks. Not a badge but the whole front of a robe: 560 × 300.
import { cloud, rock, sea } from './frame.mjs'
import { looking, pearl, serpent } from './serpent.mjs'

export const size = [560, 300]

export default function python(_ground, { colour = '#dcae4f' } = {}) {
  const spine = [[520, 262], [538, 186], [500, 100], [436, 78], [398, 128], [386, 196], [326, 240], [246, 248], [176, 238], [104, 250], [46, 218], [34, 146], [76, 80], [146, 60], [204, 82], [244, 122]]
  const clouds = [[120, 30], [196, 92], [352, 88], [440, 30], [20, 60], [500, 40], [88, 190], [456, 210], [330, 170], [226, 120]].map(([x, y], i) => cloud(x, y, 0.95, ['#6f9f92', '#c08a5a', '#8ba277', '#9a86a0'][i % 4], i % 2)).join('')
  return [
    sea(0, 560, 262, 4, 1.1),
    rock(196, 304, 44, 20, '#2f6a70'),
    rock(240, 304, 58, 22),
    rock(330, 304, 52, 22),
    rock(372, 304, 38, 18, '#2f6a70'),
    clouds,
    serpent(spine, { width: 30, colour, claws: 4, legs: [[0.2, -1, 3], [0.38, 1, 0.2], [0.62, 1, -2], [0.84, 1, 1.9]] }),
    looking(280, 138, 40, { colour }),
    pearl(346, 132, 9),
  ].join('')
}
