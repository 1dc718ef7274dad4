import './seats.css'
import { html, type Markup, on } from '../../core/markup'
import { portraitSrc } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import type { OfficialRecord } from '../register/official'
import { _offLine, _offShown } from '../register/revealed'

/** A seat and who sits there. A press chooses it; what can be done with it stands beside the list. */
export function seatCard(title: string, official: OfficialRecord | undefined, chosen: boolean, choose: Markup): Markup {
  const holder = official
    ? html`${portrait(portraitSrc(official.id, official), '', 'face', official.id)}<strong>${official.name}</strong><span class="figures">才${_offShown(official, 'ability')}<br>忠${_offShown(official, 'loyalty')}</span>`
    : html`<i class="gap">阙</i>`
  return html`<li><button class="post" aria-pressed="${String(chosen)}" ${choose}><small>${title}</small>${holder}</button></li>`
}

/** Who sits on the chosen seat, and the way to his dossier. */
export function holderLine(official: OfficialRecord | undefined): Markup {
  if (!official) return html`<b class="down">缺 官</b>`
  return html`<button class="link" ${on('openPerson', official.id)}>${official.name}</button> ${_offLine(official, 'ability', 'loyalty')}`
}
