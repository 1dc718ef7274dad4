// 獬豸, for censors: one horn, with which it butts whoever lies.
import { line } from '../../ink/brush.mjs'
import { body, face, locks } from './beast.mjs'
import { badge } from './frame.mjs'

/**
 * Stacks tail locks, body, mane, horn and face in that order and passes them to `badge`, so the
 * horn rises in front of the mane.
 */
const MANE = ['#e8e0cc', '#7a9aa8']

export default function xiezhi(ground) {
  // The lowest point, y 62, lies where the face is painted afterwards, which hides the root.
  const horn = [[134, 62], [138, 42], [150, 26]]
  return badge('xiezhi', ground, [
    locks(40, 98, 4, 34, { from: 3, to: 5, count: 6, colours: MANE, width: 11 }),
    body({ pelt: '#d8d4c6', belly: '#f6f0e0' }),
    locks(134, 82, 18, 35, { from: -0.4, to: 3.5, count: 13, colours: MANE, width: 10 }),
    line(horn, 13, '#4a3418', { press: 'out', shake: 0 }),
    line(horn, 9, '#e8bc58', { press: 'out', shake: 0 }),
    face(134, 80, 23, { pelt: '#e4dfd0', ears: 'long', brow: '#3f6a7c' }),
  ].join(''), { sun: [44, 40] })
}
