import { html, on } from '../../core/markup'
import { loadMeta } from '../../core/saves/record'
import { ENDINGS } from '../annals'
import { finds, showCodex, toTitle } from './codex'

/** Every ending that any reign has reached, and by which sign the others may be known. */
export function showEndings(): void {
  const { endings } = loadMeta()
  const reached = ENDINGS.filter(({ id }) => endings[id]).length
  const pages = ENDINGS.map(({ id, name, verse, hint }) => ({
    name,
    clue: `谶曰：${hint}`,
    told:
      endings[id] &&
      html`<span class="stamp">已历</span><p>${verse}</p><button class="link" aria-label="战报晒图：${name}" ${on('warCard', id, true)}>战报晒图</button>`,
  }))
  showCodex(
    'endings',
    html`<h1>结 局 图 鉴</h1><p>历世轮回，种种归宿。已历 <b>${reached} / ${ENDINGS.length}</b> 种结局
      ${reached < ENDINGS.length && html`<br>？？？？　此结局尚未历经——轮回之中，自有分晓。`}</p>`,
    finds(pages, '？？？？'),
    toTitle,
  )
}
