// A whole head without its hat, from back to front.
import { paintSolid } from '../../form/solid.mjs'
import { line } from '../../ink/brush.mjs'
import { picture } from '../../ink/pixels.mjs'
import { HEIGHT, outline, WIDTH } from '../canvas.mjs'
import { drawBeard } from './beard.mjs'
import { ears } from './ears.mjs'
import { brows, eyes } from './eyes.mjs'
import { looseHair, temples } from './hair.mjs'
import { marks } from './marks.mjs'
import { mouth } from './mouth.mjs'
import { nose } from './nose.mjs'
import { skinOf } from './skin.mjs'
import { wrinkles } from './years.mjs'

/**
 * @param {ReturnType<import('./skull.mjs').skull>} head
 * @param {ReturnType<import('../person.mjs').person>} who
 * @param {number} hatY down to where the hat darkens the forehead
 * @param {(what: string) => ReturnType<import('../../ink/random.mjs').seeded>} chance
 */
export async function face(head, { f, look, beard }, hatY, chance) {
  const skin = paintSolid(head, skinOf(f, { ...look, hatY, stubble: beard?.stubble ?? look.stubble }), WIDTH, HEIGHT)
  const hairs = {
    bound: () => temples(head, f, look, chance('temples')),
    loose: () => looseHair(head, f, look, chance('temples')),
    shaven: () => '',
    dressed: () => '',
  }
  return [
    ears(head, f, look),
    await picture(skin),
    wrinkles(head, f, look, chance('years')),
    nose(head, f, look),
    mouth(head, f, look),
    eyes(head, f, look),
    marks(head, f, look, look.marks, chance('marks')),
    brows(head, f, look, chance('brows')),
    line(outline(skin), f.woman || f.child ? 2 : 2.5, look.line, { press: 'even', alpha: 0.85, steps: 3 }),
    hairs[look.wears](),
    drawBeard(head, f, beard, look, chance('hairs')),
  ].join('')
}
