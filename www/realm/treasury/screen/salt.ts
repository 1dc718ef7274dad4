import { html, type Markup, on } from '../../../core/markup'
import { fledSouth } from '../../../core/reign/south'
import { shownDeed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { reformSalt } from '../acts/salt'
import { saltIncome } from '../revenue'

const STATE_OF_TRADE = [
  '盐引虚滥、窝本占窝，课入多归豪姓',
  '引目稍清，然窝本未革、豪商仍踞',
  '窝本既革，纲法未立、内使犹截引羡余',
  '纲法既立，商盐畅行——课入为开国之冠',
]

export function salt(): Markup {
  const next = reformSalt()
  return html`<p class="note">盐课现每季入太仓 <b>${saltIncome()}</b> 万${fledSouth() && '（南渡以来，到库六成）'}。${STATE_OF_TRADE[S.flags.saltLv ?? 0]}。整饬分三段，每段盐课 +4/季，另有羡余一笔入库；士绅不乐。</p>
  ${next ? html`<div class="twos">${shownDeed(on('saltReform'), next)}</div>` : html`<p class="note">✓ 三段俱毕——纲法既立，盐课 +16 万/季，为太仓支柱之一。</p>`}`
}
