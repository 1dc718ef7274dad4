// The Mongol's coat: crossed high at the throat, edged with fur and brocade, belted with silk.
import { line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { seeded } from '../../ink/random.mjs'
import crossed from './crossed.mjs'

export const sleeve = (robe) => ({ colour: robe.colour ?? '#7a4a22', pattern: robe.pattern ?? 'medallions', thread: robe.thread ?? '#e0b45a', strength: robe.strength ?? 0.5, cut: 'narrow', lining: robe.fur ?? '#7a5636' })

export default async function deel(scene, { colour = '#7a4a22', fur = '#7a5636', trim = '#5a3a26', pattern = 'medallions', sash = '#c9973c', ...silk }) {
  const { body, width, id } = scene
  const chance = seeded(`pelt ${id}`)
  const on = (x, y, lift = 5) => body.at(x, y, lift).slice(0, 2)
  const shades = [fur, lighter(fur, 0.3), darker(fur, 0.35)]
  const pelt = []
  const edge = [[width + 26, -16], [width + 18, 22], [width - 10, 66], [6, 116], [-36, 168], [-72, 230]]
  const back = [[-width - 26, -16], [-width - 16, 22], [-width + 14, 64], [-8, 104]]
  for (const points of [back, edge]) {
    for (let i = 1; i < points.length; i++) {
      for (let k = 0; k < 130; k++) {
        const t = chance.next()
        const [x, y] = on(points[i - 1][0] + (points[i][0] - points[i - 1][0]) * t + chance.near(14), points[i - 1][1] + (points[i][1] - points[i - 1][1]) * t + chance.near(12))
        pelt.push(line([[x, y], [x + chance.near(6), y + 6], [x + chance.near(9), y + 13]], 2.4, chance.pick(shades), { press: 'out', alpha: 0.85, shake: 0, steps: 2 }))
      }
    }
  }
  const belt = [-150, -76, 0, 76, 150].map((x) => on(x, 262))
  return [
    await crossed(scene, { colour, trim, pattern, strength: 0.5, thread: '#e0b45a', ...silk }),
    ...pelt,
    line(belt, 36, darker(sash, 0.7), { press: 'even', shake: 0 }),
    line(belt, 32, sash, { press: 'even', shake: 0 }),
    ...[-9, 0, 9].map((dy) => line(belt.map(([x, y]) => [x, y + dy]), 1.8, darker(sash, 0.6), { press: 'even', alpha: 0.6 })),
  ].join('')
}
