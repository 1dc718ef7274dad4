// 团龙: a coiled dragon that looks out of its roundel. Flat, 200 × 200.
import { dot, within } from '../../ink/brush.mjs'
import { GOLD } from '../../ink/colour.mjs'
import { cloud } from './frame.mjs'
import { looking, pearl, serpent } from './serpent.mjs'

/**
 * Draws a coiled body with its head at the centre and cuts the scene to a circle. `coil` runs from
 * the tail at radius 84 to the neck at radius 26, so the head, drawn after the body, hides the
 * neck's end.
 */
const COLOUR = '#dcae4f'

/** Round the head, now nearer, now farther: so claws find room. */
const coil = [[1.7, 84], [2.25, 84], [2.8, 78], [3.4, 70], [4.0, 68], [4.6, 72], [5.2, 73], [5.8, 69], [6.4, 68], [7.0, 71], [7.6, 64], [8.2, 48], [8.9, 26]].map(([a, r]) => [101 + Math.cos(a) * r, 102 + Math.sin(a) * r])

export default function dragon(ground) {
  // Sixty steps of 0.1047 make 6.282, just under a full turn, so the ring closes without a doubled
  // point.
  const circle = Array.from({ length: 60 }, (_, i) => [100 + Math.cos(i * 0.1047) * 96, 100 + Math.sin(i * 0.1047) * 96])
  const border = (r, w, c) => `<circle cx="100" cy="100" r="${r}" fill="none" stroke="${c}" stroke-width="${w}"/>`
  const clouds = [[30, 40], [130, 26], [16, 110], [150, 140], [60, 168], [120, 176]].map(([x, y], i) => cloud(x, y, 0.7, ['#6f9f92', '#b06a52', '#8ba277'][i % 3], i % 2)).join('')
  // The borders stay outside `within`, so they cover the cut edge.
  return within(
    circle,
    dot(100, 100, 96, ground),
    clouds,
    serpent(coil, { width: 17, colour: COLOUR, legs: [[0.25, -1, 3.4], [0.34, 1, 0.2], [0.6, 1, 2.2], [0.66, -1, -0.3], [0.82, -1, 1.5]] }),
    looking(102, 98, 27, { colour: '#e6bd62' }),
    pearl(56, 120, 6),
  ) + border(95, 9, '#7d5a24') + border(95, 5, GOLD)
}
