// The painter of portraits lends a face: seen from straight in front, it is laid on a head that can turn anywhere.
import { stance } from '../../../form/solid.mjs'
import { render } from '../../../ink/pixels.mjs'
import { seeded } from '../../../ink/random.mjs'
import { EYES, HEIGHT, WIDTH } from '../../../people/canvas.mjs'
import { face } from '../../../people/head/face.mjs'
import { skull } from '../../../people/head/skull.mjs'
import { person } from '../../../people/person.mjs'
import { pictures } from '../../../people/pieces.mjs'

/**
 * @param {string} who a portrait's file name, or any word for a stranger
 * @param {object} [row] a stranger's, as in people/table, with `age` and `mood` in it; of somebody known what differs: { age: 16 }
 */
export async function likeness(who, row) {
  const known = row?.build ? { id: who, row, shown: row } : (await pictures()).get(who)
  if (!known) throw new Error(`There is no portrait "${who}".`)
  const shown = known.shown.like ? known.row.pictures[known.shown.like] : { ...known.shown, ...row }
  const sitter = person(known.id, known.row, { mood: 'calm', age: 40, ...shown })
  const { f, look, beard } = sitter
  const head = skull(stance({ x: WIDTH / 2, y: EYES }), f)
  // hair below the chin is modelled, not painted
  const close = beard && { ...beard, chin: Math.min(beard.chin ?? 0, 16), sides: 0, cheeks: Math.min(beard.cheeks ?? 0, 14), lip: Math.min(beard.lip ?? 0, 30) }
  const painted = render(await face(head, { ...sitter, beard: close }, -84 - f.forehead, (what) => seeded(`${what} ${known.id}`)), WIDTH, HEIGHT)
  return { head, f, look, beard, painted, woman: known.row.woman, id: known.id }
}

/** The square of a rank, a file in people/badges. */
export const badge = async (name, ground = '#27405a') => (await import(`../../../people/badges/${name}.mjs`)).default(ground)
