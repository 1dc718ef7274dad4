import { html, type Markup, on, rich } from '../markup'
import { southernScenario } from '../reign/south'
import { modal } from '../shell/windows'
import { reigning, S } from '../state'
import { type Guide, MAIN_GUIDE } from './guide/main'
import { southernGuide } from './guide/southern'

// The whole game in chapters. The title opens it too, when no reign is loaded.

let page = 0

export function showGuide(): void {
  page = 0
  drawGuide()
}
export function turnGuide(to: number): void {
  page = to
  drawGuide()
  const text = document.querySelector('#window .body')
  if (text) text.scrollTop = 0
}

function drawGuide(): void {
  const { heading, chapters }: Guide = reigning() && southernScenario() ? southernGuide(S.nmRegime ?? '', !S.flags.nm_rivalDead) : MAIN_GUIDE
  const { title, framed, paragraphs } = chapters[page]!
  const next = chapters[page + 1]
  modal({
    kind: 'guide',
    title: heading.split(' · ')[0]!,
    label: heading,
    look: 'guide',
    fresh: true,
    tabs: html`${chapters.map((chapter, i) => html`<button role="tab" aria-selected="${String(i === page)}" ${on('turnGuide', i)}>${chapter.title}</button>`)}`,
    body: html`<article class="${framed && 'framed'}"><h3>${title}</h3>${paragraphs.map(paragraph)}</article>
      ${next && html`<p class="next"><button class="link" ${on('turnGuide', page + 1)}>下一章 · ${next.title}</button></p>`}`,
  })
}
const paragraph = (text: string): Markup => html`<p class="read">${rich(text)}</p>`
