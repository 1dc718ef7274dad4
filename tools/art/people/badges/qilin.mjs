// 麒麟, for dukes, marquises and earls: scales, hooves, a stag's antlers, flames at the shoulders.
import { line } from '../../ink/brush.mjs'
import { body, face, locks } from './beast.mjs'
import { badge } from './frame.mjs'

/**
 * Builds the beast from the shared `body`, `locks` and `face`, adding scales and antlers of its
 * own. The scales go in as the body's `marks`; the antlers are painted before mane and face, which
 * then lie over their feet.
 */
const FLAME = ['#c8502e', '#e09a3c']

export default function qilin(ground) {
  const scales = []
  // Each row moves 5 to the right, nearly half the spacing of 11, so the scales sit in the gaps of
  // the row above.
  for (let row = 0; row < 3; row++) for (let i = 0; i < 7; i++) scales.push(line([[56 + i * 11 + row * 5, 98 + row * 9], [61 + i * 11 + row * 5, 103 + row * 9], [66 + i * 11 + row * 5, 98 + row * 9]], 2.4, '#f0d890', { press: 'even', shake: 0 }))
  // `k` is -1 or 1 and mirrors the antler about x = 132.
  const antler = (k) => line([[132 + k * 8, 58], [132 + k * 16, 42], [132 + k * 12, 30]], 6, '#f0d890', { press: 'out' }) + line([[132 + k * 14, 46], [132 + k * 26, 38]], 4.6, '#f0d890', { press: 'out' })
  return badge('qilin', ground, [
    locks(40, 98, 4, 36, { from: 3, to: 5.2, count: 6, colours: ['#3f8a7c', '#d9b04a'], width: 11 }),
    body({ pelt: '#4a8f86', belly: '#f0dca0', hoof: true, marks: scales }),
    locks(128, 112, 4, 26, { from: 2.6, to: 4.6, count: 4, colours: FLAME, width: 9 }),
    locks(54, 124, 4, 24, { from: 2.8, to: 4.4, count: 4, colours: FLAME, width: 9 }),
    antler(-1),
    antler(1),
    locks(132, 82, 16, 32, { from: 0.2, to: 2.94, count: 9, colours: ['#c8502e', '#e0b04a'], width: 9 }),
    face(132, 78, 22, { pelt: '#5aa294', muzzle: '#f0dca0', ears: 'long', brow: '#c8502e' }),
  ].join(''), { sun: [46, 40] })
}
