import { html, on, rich } from '../../markup'
import { showPage } from '../../shell/places'
import { STORY_PAGES } from '../story-pages'
import { toTitle } from './back'
import { showDifficulty } from './levels'

// The last night of one life and the first morning of another: three leaves before a reign.
const PICTURES = [
  { src: 'assets/illu/meishan.webp', alt: '煤山上一株老槐，树下一盏灯，宫城里三处火', centre: '66% 50%' },
  { src: 'assets/illu/tianqi.webp', alt: '深夜，乾清宫灯火通明，百官候在阶下', centre: '50% 50%' },
  { src: 'assets/court-bg/huangjimen.webp', alt: '晨光里的大殿，百官分班而立', centre: '50% 50%' },
]
let leaf = 0

export function startIntro(): void {
  leaf = 0
  showLeaf()
}
export function introNext(): void {
  leaf++
  if (leaf < STORY_PAGES.length) showLeaf()
  else showDifficulty()
}
function showLeaf(): void {
  const picture = PICTURES[leaf]!
  const isLast = leaf === STORY_PAGES.length - 1
  showPage(
    'beginning',
    html`<main class="page"><img src="${picture.src}" alt="${picture.alt}" style="object-position:${picture.centre}">
      <article class="book" id="told">${STORY_PAGES[leaf]!.map((paragraph) => html`<p>${rich(paragraph)}</p>`)}</article>
      <div class="acts"><button class="btn main" aria-describedby="told" ${on('introNext')}>${isLast ? '择 鼎' : '继 续'}</button></div>${toTitle}</main>`,
  )
}
