// 狮子, first and second rank of officers: curls of green and gold.
import { body, face, locks } from './beast.mjs'
import { badge } from './frame.mjs'

const MANE = ['#3f8a7c', '#d9b04a', '#57a08a']

export default function lion(ground) {
  return badge('lion', ground, [
    locks(34, 84, 4, 26, { from: 2.4, to: 6, count: 7, colours: MANE, width: 11 }),
    locks(44, 108, 2, 22, { from: 2.8, to: 4.6, count: 4, colours: MANE, width: 10 }),
    body({ pelt: '#d9a24a' }),
    locks(132, 82, 20, 40, { count: 16, colours: MANE, width: 12 }),
    face(132, 80, 23, { pelt: '#e6bc62', brow: '#3f8a7c' }),
  ].join(''), { sun: [42, 40] })
}
