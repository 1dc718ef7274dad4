import { html, type Markup, on } from '../../core/markup'
import { showPage } from '../../core/shell/places'

// What the collections between two reigns have in common.

/** One page of a collection. Without `told` it has not been found yet and keeps its clue. */
export interface Find {
  name: string
  told?: Markup
  clue: string
}
/** A grid of found and unfound pages, for a codex or a window. */
export const finds = (pages: readonly Find[], unknown: string): Markup =>
  html`<ul class="finds">${pages.map(({ name, told, clue }) =>
    told ? html`<li class="find"><h3>${name}</h3>${told}</li>` : html`<li class="find lost"><h3>${unknown}</h3><p>${clue}</p></li>`,
  )}</ul>`

/** A collection opens at its beginning: what is pressed next is not by chance one of its buttons, and the keys scroll. */
export function openCollection(name: string, page: Markup): void {
  const isOpen = document.body.dataset.screen === name
  showPage(name, page)
  const body = document.querySelector<HTMLElement>('#page .body')
  body?.setAttribute('role', 'region')
  body?.setAttribute('aria-label', document.querySelector('#page h1')?.textContent ?? '')
  if (!isOpen) body?.focus({ preventScroll: true })
}

/** A page on the night of the title. */
export function showCodex(name: string, head: Markup, body: Markup, back: Markup): void {
  openCollection(
    name,
    html`<main class="page night codex"><img src="assets/title.webp" alt="">
      <header class="head">${head}</header><div class="body" tabindex="-1">${body}</div><div class="acts">${back}</div></main>`,
  )
}
export const toTitle = html`<button class="btn main" ${on('showTitle')}>返回奉先殿</button>`

/** The system's back key and Escape press the way back of the page that is shown. */
export function leavePage(): boolean {
  const back = document.querySelector<HTMLElement>(
    `#page .codex > .acts .main, #page .tree > .acts .main, #page .portrayed > .acts .main, #page [data-on='["showTitle"]']`,
  )
  back?.click()
  return !!back
}
