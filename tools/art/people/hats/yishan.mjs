// 翼善冠: the crown of emperor and princes. Two small wings stand up behind. The emperor's is gold, and two dragons
// reach for the pearl.
import { blob, dot, line } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { cap, crown } from './wusha.mjs'

export default async function yishan({ head }, { gold = false, tall = 1 }) {
  const cloth = gold ? { colour: '#8d6526', gleam: 0.55, gauze: 0.2, tall } : { tall }
  const at = (x, y, z) => head.view.project([x, y, z]).slice(0, 2)
  const wings = []
  for (const side of [-1, 1]) {
    const wing = [[40, -176], [66, -214], [70, -250], [50, -268], [28, -250], [20, -200]].map(([x, y]) => at(side * x, y, -60))
    wings.push(blob(wing, gold ? '#8d6526' : '#1f1b1c'), line([...wing, wing[0], wing[1]], gold ? 4.5 : 3, gold ? '#dcb765' : '#9c8552', { press: 'even' }))
  }
  const dragons = []
  if (gold) {
    const on = (x, y) => at(x, y, 12 + Math.sqrt(Math.max(0, 1 - (x / 118) ** 2)) * 112)
    for (const side of [-1, 1]) {
      const body = [[108, -92], [98, -118], [82, -124], [74, -108], [62, -98], [50, -106], [46, -122], [34, -130]].map(([x, y]) => on(side * x, y))
      dragons.push(line(body, 15, '#4a2f12', { press: 'in' }), line(body, 11, '#f1d58c', { press: 'in' }))
      for (const [x, y] of [[100, -108], [78, -118], [66, -100], [50, -114]]) {
        dragons.push(line([on(side * x, y), on(side * (x + 4), y - 10), on(side * (x - 4), y - 15)], 4, '#f1d58c', { press: 'out' }), line([on(side * x, y), on(side * (x + 3), y + 10), on(side * (x - 5), y + 14)], 3.4, '#f1d58c', { press: 'out' }))
      }
      const skull = [[40, -138], [28, -142], [16, -134], [13, -126], [24, -122], [37, -124]].map(([x, y]) => on(side * x, y))
      dragons.push(blob(skull, '#4a2f12'), blob(skull.map(([x, y]) => [x, y - 1.5]), '#f7e0a0'), dot(...on(side * 26, -134), 2, '#4a2f12'))
      dragons.push(line([on(side * 34, -139), on(side * 44, -150), on(side * 56, -150)], 4, '#f7e0a0', { press: 'out' }), line([on(side * 14, -128), on(side * 8, -142), on(side * 16, -152)], 2, '#f7e0a0'))
    }
    dragons.push(dot(...on(0, -116), 10, '#4a2f12'), dot(...on(0, -116), 8, '#b8372a'), dot(...on(-2, -119), 2.4, '#f4d9b8'))
    dragons.push(line([on(-9, -104), on(0, -96), on(9, -104)], 3, GOLD))
  }
  return { behind: wings.join('') + (await crown(head, cloth)), front: (await cap(head, cloth)) + dragons.join('') }
}
