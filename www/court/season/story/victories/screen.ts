import { barred, html, type Markup, on } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { illuBanner } from '../../../../core/shell/pictures'
import { modal } from '../../../../core/shell/windows'
import { ifVideos } from '../../../../core/videos/offered'
import { whyNotDouble } from '../../../../endings/paying'
import { type Chapter, VICTORIES } from './stages'

/** The reign is won and may go on. Closing the page loses nothing: what it pays is paid when it opens. */
export function victoryScreen(chapter: Chapter): void {
  const victory = VICTORIES[chapter]
  const ending = victory.ending()
  const points = ops.pointsOnShow(chapter, victory.points)
  const [temple, title, verdict] = victory.honours()
  modal({
    kind: 'victory',
    owner: chapter,
    title: victory.heading,
    look: 'ending handed-on',
    fresh: true,
    speaker: illuBanner('zhongxing'),
    body: html`<p class="read">${victory.opening}</p>
      ${victory.deeds().map((deed) => deed && html`<p class="entry">◆ ${deed}</p>`)}
      ${ops.lifetimeHtml()}
      <p class="draft"><b>${victory.historians}</b>庙号「<strong>${temple}</strong>」 · 谥曰「<strong>${title}</strong>」</p>
      <section class="verdict">${verdict && html`<p class="read">${verdict}</p>`}${ops.endEpicHtml(ending)}</section>
      ${ops.shiyueHtml(ending)}
      ${ops._reviewEntryHtml()}`,
    acts: html`<p class="note">${victory.prize} <b class="down">${points}</b> 点${!points && html`<small>此赏已随前次入册，不再重发。</small>`}${victory.closing && html`<br>${victory.closing}`}</p>
      ${ifVideos(way('看广告 · 天赋倍之', html`${on('doublePts')} ${barred(whyNotDouble())}`))}
      ${way('战报晒图 · 告慰同好', on('warCard', ending))}
      ${way('功成身退', on('victoryRetire', chapter))}
      <button class="btn main" ${on('victoryContinue', chapter)}>继续执政</button>`,
  })
}
const way = (words: string, does: Markup): Markup => html`<button class="btn" ${does}>${words}</button>`
