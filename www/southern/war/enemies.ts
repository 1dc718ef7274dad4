import { marked } from '../../core/marks'
import { html, type Markup } from '../../core/markup'
import { pathTo } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import { own, S } from '../../core/state'
import { faceNamed } from '../../realm/foreign/neighbours/faces'
import { NM_QING_GENS, type QingGeneral } from '../beginning/qing-generals'

/** Who leads the enemy's armies, without those who have come over or were caught. */
export function enemies(): Markup {
  const caught = S.flags.nmErchenCaught ?? {}
  const left = NM_QING_GENS.filter(({ id, name }) => !marked(`nmdefect_${id}`) && !own(caught, name))
  return html`<details id="enemies"><summary>清方将帅 · ${left.length} 员</summary><ul class="people">${left.map(
    (general) => html`<li class="person">${face(general)}<strong>${general.name}</strong> ${titleOf(general)}<span>${general.note}</span></li>`,
  )}</ul></details>`
}
/** He commands a garrison only where they hold the land. */
function titleOf({ pos, defectable, stands = defectable }: QingGeneral): string {
  return stands && !S.provinces[stands]?.occupied ? pos.split('·')[0]! : pos
}
const face = ({ name, pic }: QingGeneral): Markup => portrait(pic ? pathTo(pic) : faceNamed(name), name)
