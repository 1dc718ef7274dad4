import { _q4, _q4Now } from '../../../../core/calendar'
import { barred, html, type Markup, on, paragraphs } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { tip } from '../../../../core/shell/notice'
import { modal } from '../../../../core/shell/windows'
import { S } from '../../../../core/state'
import { type Way, whyNoInquisition } from './deciding'
import { pendingCase, rowOf } from './pending'

export function openGrandCase(): void {
  const pending = pendingCase()
  const row = rowOf(pending)
  if (!pending || !row) {
    S.grandCase = null
    ops.showMain?.()
    return tip('此案已了。')
  }
  const left = Math.max(0, _q4(pending.dl) - _q4Now() + 1)
  modal({
    kind: 'grandCase',
    owner: row.id,
    title: '大案',
    label: row.title,
    look: 'memorial urgent',
    fresh: true,
    unmarked: true,
    body: html`<h3>大 案 · ${row.title}</h3>
      ${paragraphs(row.text)}
      <p class="read note">牵涉门户：${row.fac} ｜ 限期：尚余 ${left} 季——拖过期则两造皆疑，国本大伤。</p>`,
    acts: html`${answer('cha', '彻查到底', '皇威+2 · 烈度-8 · 其党魁下诏狱 · 国本-6——动摇门户，亦伤国脉')}
      ${answer('xiao', '大事化小', '国本无伤 · 民心-2 · 文官-3 · 烈度+8——清议哗然：和稀泥之讥，青史不恕')}
      ${answer('yu', '借厂卫兴大狱', INQUISITION + (whyNoInquisition() && '（厂卫不足）'), whyNoInquisition())}
      <button class="answer" ${on('closeModal')}><b>暂且搁置</b><small>再想想——限期照走，拖过期则引爆两伤</small></button>`,
  })
}
const INQUISITION = '须厂卫≥60：厂卫-10 · 皇威+5 · 烈度骤冷 · 其党二员下狱 · 文官-8 · 国本-10——雷霆手段，遗祸无穷'

const answer = (way: Way, words: string, hint: string, reason = ''): Markup =>
  html`<button class="answer" ${on('grandCaseDo', way)} ${barred(reason)}><b>${words}</b><small>${hint}</small></button>`
