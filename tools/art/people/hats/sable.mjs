// 朝冠: the winter crown of Manchu and Mongol ladies. Sable round the brow, red floss over the crown, gold birds on it,
// and under it the hair parted and combed flat.
import { stance } from '../../form/solid.mjs'
import { dressed, headOfHair } from '../head/women-hair.mjs'
import fur from './fur.mjs'
import { earrings, jewels, PIECES, string } from './jewels.mjs'

/** @param {object} how `pelt`, `tassel`, `knob`, `colour`: as in fur.mjs; `birds`: none for who is no consort */
export default async function sable({ head, look, f, chance }, { pelt = '#3a2a22', tassel = '#b23a2a', knob = '#e8dcc0', colour, birds = true, ears = 'three', jewels: worn = [], kind, ...own }) {
  const hair = headOfHair(head, f, { part: 0, lift: 0, puff: 3, line: 'round', ...own })
  const { nape, front } = await dressed(head, f, look, chance, hair)
  const { view } = head
  const [x, y] = view.project([0, -30, 0])
  const size = (f.temple + 8) / 122
  const small = stance({ x, y, yaw: view.yaw, pitch: view.pitch, roll: view.roll, scale: view.scale * size })
  const hat = await fur({ head: { ...head, view: small }, chance }, { pelt, tassel, knob, colour, peak: 96, brim: 0.8 })
  const at = (a, b, c) => small.project([a, b, c]).slice(0, 2)
  const flock = birds ? [[-0.95, 17], [0.95, 17], [-0.34, 20], [0.34, 20]].map(([a, r]) => {
    const [bx, by] = at(Math.sin(a) * 104, -132 - Math.cos(a) * 6, Math.cos(a) * 112)
    return PIECES.phoenix({ x: bx, y: by, r, side: Math.sign(a), long: 3 })
  }) : []
  const pearls = birds ? [-1, 1].map((s) => string(...at(s * 120, -66, -10), 11, { r: 3.4 })) : []
  return { nape: pearls.join('') + nape + earrings(head, f, ears), front: front + hat.front + flock.join('') + jewels(head, hair, worn), shade: -96 }
}
