// 盔: the general's helmet. An iron bowl with gilt ribs, a plume, studded cloth over neck and cheeks.
import { solid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { painted, tipped } from '../canvas.mjs'
import { feather } from '../badges/bird.mjs'
import { soft } from '../cloth/soft.mjs'
import { browPlate, neckGuard, plume } from './guard.mjs'
import { metal } from './silk.mjs'

/** A small iron peak that keeps blows from the brows. */
const peak = (at, iron) => soft([at(-104, -76, 74), at(-62, -72, 122), at(0, -70, 138), at(62, -72, 122), at(104, -76, 74), at(78, -62, 132), at(0, -52, 162), at(-78, -62, 132)], metal(iron), { round: 12, high: 6, lean: [0, -0.25] })

/**
 * @param {object} how
 * @param {string} [how.iron] '#5f6066' steel, '#8a6a34' gilt, '#3a3638' blackened
 * @param {string} [how.lining] the cloth of the neck guard
 * @param {string} [how.guard] 'studs' or 'scales'
 * @param {number} [how.long] 1 down to the shoulders, 0.3 only over the ears
 * @param {string} [how.plume] its colour; '' for none
 * @param {boolean} [how.spiked] the Manchu's: a long tube for the plume, a peak over the eyes
 * @param {boolean} [how.winged] 凤翅盔: gilt wings at the temples, for who is proud of his rank
 */
export default async function helmet({ head, f, chance }, { iron = '#5f6066', lining = '#7a2720', guard = 'studs', plume: tuft = '#b23a2a', winged = false, spiked = false, tall = chance.between(0.9, 1.08), long = chance.pick([1, 1, 0.86, 0.5, 0.35]) }) {
  const view = tipped(head.view, 0.1)
  const at = (x, y, z = 132) => view.project([x, y, z]).slice(0, 2)
  const top = -66 - 138 * tall
  const up = (share) => top + (1 - share) * (-66 - top)
  const profile = [[0, 123, 132], [0.14, 121, 130], [0.45, 108, 116], [0.75, 78, 84], [0.92, 40, 44], [1, 14, 14]]
  const bowl = solid(view, profile.map(([share, w, d]) => ({ y: up(share), w, d })).reverse())
  const ribs = [-1.3, -0.8, -0.27, 0.27, 0.8, 1.3].map((angle) => {
    const rib = profile.slice(1).map(([share, w, d]) => at(Math.sin(angle) * w, up(share), Math.cos(angle) * d))
    return line(rib, 6, '#3a2a18', { press: 'even', alpha: 0.8 }) + line(rib, 3.4, GOLD, { press: 'even' })
  })
  const steel = metal(iron)
  const [gilt, black] = [metal(GOLD), metal('#39343a')]
  const bands = (p) => (p.y < -95 ? steel(p) : p.y < -90 || p.y > -71 ? gilt(p) : black(p))
  const wings = []
  if (winged) {
    for (const side of [-1, 1]) {
      const root = at(side * 118, -86, 20)
      for (let i = 0; i < 6; i++) {
        const a = -1.95 + i * 0.22
        const long = 96 - i * 9
        const p = (r, turn = 0) => [root[0] + side * Math.cos(a + turn) * r, root[1] + Math.sin(a + turn) * r]
        wings.push(feather([root, p(long * 0.55, 0.16), p(long)], 13, i % 2 ? GOLD : '#d9b568', '#4a3014'))
      }
    }
  }
  const hang = await neckGuard(head, f, { kind: guard, colour: lining, rim: -72, long })
  return {
    behind: wings.join(''),
    nape: hang.nape,
    front: [
      hang.cheeks,
      await painted(bowl, bands, { width: 2.2 }),
      ...ribs,
      spiked ? await peak(at, iron) : '',
      browPlate(at, -88, winged ? 1.25 : 0.9),
      tuft ? plume(chance, at(0, top + 6, 0), spiked ? { colour: tuft, high: 72, wide: 30, long: 62, hairs: 220, lean: chance.near(7) } : { colour: tuft, high: 40, wide: 46, long: 74, hairs: 260, lean: chance.near(10) }) : '',
    ].join(''),
    shade: -66,
  }
}
