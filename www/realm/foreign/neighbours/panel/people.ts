import { html, type Markup } from '../../../../core/markup'
import { southernScenario } from '../../../../core/reign/south'
import { portrait } from '../../../../core/shell/pictures'
import { own, S } from '../../../../core/state'
import { FOREIGN_MEN, FOREIGN_MEN_NM, type ForeignFigure } from '../../figures'
import { faceNamed } from '../faces'
import type { Known } from './known'

// 彼邦人物: who else matters there, as far as anybody has found out.

function listed(land: string): ForeignFigure[] {
  const men = (southernScenario() && own(FOREIGN_MEN_NM, land)) || own(FOREIGN_MEN, land) || []
  const dead = new Set(S.officials.filter((official) => official.dead).map(({ name }) => name))
  const caught = S.flags.nmErchenCaught ?? {}
  return men.filter(({ n, to }) => S.year <= to && !dead.has(n) && !own(caught, n))
}

export function figures({ name, tier }: Known): Markup | false {
  const men = listed(name)
  if (!men.length) return false
  if (tier === 1)
    return html`<h4>彼邦人物</h4><div class="strangers">${men.slice(0, 3).map(() => html`<i class="mist" aria-hidden="true">某</i>`)}<p class="note">细作未入其国——彼邦君臣底细未详。欲知之，当振厂卫、遣缇骑。</p></div>`
  if (tier === 2)
    return html`<h4>彼邦人物<small>（探报约略）</small></h4>
      <div class="strangers">${men.slice(0, 3).map(({ n }) => portrait(faceNamed(n), n))}<p><b>${men
        .slice(0, 3)
        .map(({ n }) => n)
        .join('、')}</b>${men.length > 3 && '……等'}<span class="note">厂卫粗备——探得其名，未详其能。</span></p></div>`
  return html`<h4>彼邦人物<small>（厂卫探实）</small></h4>
    <ul class="people">${men.map(({ n, t }) => html`<li class="person">${portrait(faceNamed(n), n)}<strong>${n}</strong><span>${t}</span></li>`)}</ul>`
}
