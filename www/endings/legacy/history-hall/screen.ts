import { html, type Markup, on } from '../../../core/markup'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { finds } from '../codex'
import { CATEGORIES, type Category, SG_CARDS } from './cards'

const isFiled = ({ id }: { id: string }): boolean => !!S.shiguan?.includes(id)

export function showShiguan(): void {
  modal({
    kind: 'history hall',
    title: '史 馆',
    size: 'wide',
    body: html`<p class="note">国可灭，史不可灭——陛下在位之大事，史官逐一秉笔，藏之金匮石室。已藏 <b>${SG_CARDS.filter(isFiled).length} / ${SG_CARDS.length}</b> 卷；集齐一部，有一部之赏。</p>
      ${CATEGORIES.map(shelf)}`,
    acts: html`<button class="btn" ${on('showFigures')}>明季人物志</button><button class="btn main" ${on('closeModal')}>收起</button>`,
  })
}
function shelf(cat: Category): Markup {
  const cards = SG_CARDS.filter((card) => card.cat === cat)
  const pages = cards.map((card) => ({
    name: card.name,
    clue: `${card.hint}——史馆虚位以待。`,
    told: isFiled(card) ? html`<p>${card.txt}</p>` : undefined,
  }))
  return html`<h4>${cat} · ${cards.filter(isFiled).length}/${cards.length}${S.sgCatDone?.[cat] && '（已集齐）'}</h4>${finds(pages, '？？？')}`
}
