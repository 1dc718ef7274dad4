import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { loadMeta, saveMeta } from '../../core/saves/record'
import { modal } from '../../core/shell/windows'
import { reigning, S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { CATEGORIES, type CodexPage, PAGES } from '../../outing/codex/pages'
import { known } from '../../outing/codex/unlock'
import { finds, showCodex, toTitle } from './codex'

// What the streets of the capital have taught in any reign. On the title it is a collection like the others, in a reign a window.

type Category = CodexPage['cat']
const isCategory = (name?: string): name is Category => CATEGORIES.some((category) => category === name)
let shown: Category = CATEGORIES[0]

export function mifuCodex(category?: string): void {
  if (isCategory(category)) shown = category
  const meta = loadMeta()
  if (meta.mifuNew) {
    delete meta.mifuNew
    saveMeta()
  }
  const found = known()
  const heading = `（${found.length} / ${PAGES.length}）`
  if (reigning()) inReign(found, heading)
  else
    showCodex(
      'streets',
      html`<h1>风 物 图 鉴</h1><p>${heading}</p><div class="pick" role="group" aria-label="门类">${CATEGORIES.map(
        (name) => html`<button aria-pressed="${String(name === shown)}" ${on('mifuCodex', name)}>${name}</button>`,
      )}</div>`,
      leaf(found),
      toTitle,
    )
}
function inReign(found: readonly CodexPage[], heading: string): void {
  modal({
    kind: 'city codex',
    owner: shown,
    title: '风物图鉴',
    size: 'wide',
    look: 'streets',
    back: () => ops.mifuCity(),
    refresh: () => mifuCodex(),
    tabs: html`${CATEGORIES.map((name) => html`<button role="tab" aria-selected="${String(name === shown)}" ${on('mifuCodex', name)}>${name}</button>`)}`,
    body: html`<p class="note">${heading}</p>${leaf(found)}`,
    acts: html`${!S.mifu.adQ.codex && ifVideos(html`<button class="btn" ${on('mifuAdCodex')}>残页补遗（广告 · 随机启一词条）</button>`)}
      <button class="btn main" ${on('mifuCity')}>合 卷</button>`,
  })
}

function leaf(found: readonly CodexPage[]): Markup {
  return finds(
    PAGES.filter(({ cat }) => cat === shown).map((page) => ({
      name: page.name,
      clue: page.cat === '营造掌故' ? '大工程修成其处，方知其详。' : '微服街市间偶遇之，方知其详。',
      told: found.includes(page) ? html`<span class="stamp">已历</span><p>${page.text}</p>` : undefined,
    })),
    '？？？',
  )
}
