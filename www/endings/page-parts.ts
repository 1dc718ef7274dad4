import { html, type Markup } from '../core/markup'
import type { Honours } from './annals'
import { _endingPh, endEpicHtml } from './historians'
import { pointsOfReign, scoreOf } from './points'

/** What the historians call the emperor, and how they rate him: once, whatever of it has been paid. */
export function honours(eid: string, fallback?: Honours): Markup {
  const [temple, title, base, verdict] = _endingPh(eid, fallback)
  return html`<p class="draft"><b>史 官 定 谥</b>庙号「<strong>${temple}</strong>」 · 谥曰「<strong>${title}</strong>」</p>
    <section class="verdict"><p class="read">${verdict}</p>${endEpicHtml(eid)}<p>史评 <b>${scoreOf(base, pointsOfReign(eid))}</b> 分</p></section>`
}
/** one of the ways on */
export const way = (words: string, does: Markup): Markup => html`<button class="btn" ${does}>${words}</button>`
