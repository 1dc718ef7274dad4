import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import { saltIncome } from '../revenue'
import { shownDeed } from './deeds'

const STATE_OF_TRADE = [
  '盐引虚滥、窝本占窝，课入多归豪姓',
  '引目稍清，然窝本未革、豪商仍踞',
  '窝本既革，纲法未立、内使犹截引羡余',
  '纲法既立，商盐畅行——课入为开国之冠',
]

export const salt =
  (): Markup => html`<p class="note">盐课现每季入太仓 <b>${saltIncome()}</b> 万。${STATE_OF_TRADE[S.flags.saltLv ?? 0]}。整饬分三段，每段盐课 +4/季，另有羡余一笔入库；士绅不乐。</p>
  ${(S.flags.saltLv ?? 0) >= 3 ? html`<p class="note">✓ 三段俱毕——纲法既立，盐课 +16 万/季，为太仓支柱之一。</p>` : nextStage()}`

function nextStage(): Markup | undefined {
  const done = S.flags.saltLv ?? 0
  const stage = ops.SALT_STAGES?.[done]
  if (!stage) return
  const { name, need, gentry, surplus, text } = stage
  return html`<div class="twos">${shownDeed(on('saltReform'), {
    name: `整饬盐政 · ${name}（${done + 1}/3）`,
    hint: `皇威≥${need} · 精力−3 → 盐课+4/季、羡余+${surplus}万入库；士绅${gentry}${done === 2 ? '、宦官−2' : ''}——${text}`,
    whyNot: (S.authority < need && `皇威不足 ${need}——盐商豪姓盘根错节，令不行。`) || (S.energy < 3 && '精力不济。'),
  })}</div>`
}

interface SaltStage {
  name: string
  /** the authority that it needs */
  need: number
  /** change of the gentry's favour, below 0 */
  gentry: number
  /** silver, once */
  surplus: number
  text: string
}
declare module '../../../core/ops' {
  interface Coming {
    SALT_STAGES: readonly SaltStage[]
    saltReform: () => void
  }
}
