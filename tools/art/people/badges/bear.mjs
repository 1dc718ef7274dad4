// 熊罴, fifth rank of officers.
import { body, face, locks } from './beast.mjs'
import { badge } from './frame.mjs'

export default function bear(ground) {
  return badge('bear', ground, [
    locks(46, 106, 2, 18, { from: 2.8, to: 4.6, count: 4, colours: ['#5a4a46', '#7a6a60'], width: 9 }),
    body({ pelt: '#5a4a46', belly: '#8a7a6a' }),
    locks(134, 84, 18, 33, { from: 0.4, to: 2.8, count: 9, colours: ['#5a4a46', '#e8dcc0'], width: 10 }),
    face(134, 80, 24, { pelt: '#6a5850', muzzle: '#d8c4a0', brow: '#c8643a', teeth: false }),
  ].join(''), { sun: [42, 38] })
}
