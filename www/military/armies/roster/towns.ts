import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { provHeld } from '../../../core/reign/lands'
import { toPerson } from '../../../core/shell/mentions'
import { S } from '../../../core/state'
import { FRONTIER_TOWNS, type FrontierTown, isCut, isGivenUp } from '../../../officials/register/frontier'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { menByProvince } from '../../register/counting'

// The frontier towns at a glance: who commands them, and how many men stand behind them. When none is left, the fleet in the south
// remains.

export const openTowns = (): FrontierTown[] => FRONTIER_TOWNS.filter((town) => !isCut(town) && !isGivenUp(town))

export function frontier(): Markup | false {
  const men = menByProvince()
  const towns = openTowns()
  const lord = seaLord()
  if (!towns.length) return lord && html`<ul class="rows twos">${lord}</ul>`
  const rows = towns.map((town) => {
    const strength = fmtN(town.provs.reduce((sum, province) => sum + (men[province] ?? 0), 0))
    return town.needLiao && !S.flags.liaoRetaken
      ? html`<li><p><b>${town.name}</b>（辽左未复，俟光复复镇）<small>镇将：— · 防区：${town.provs.join('、')}</small></p>—</li>`
      : html`<li><p><b>${town.name}</b><small>镇将：${general(town)} · 防区：${town.provs.map((province) => (provHeld(province) ? province : `${province}（陷）`)).join('、')}</small></p><b class="${strength < 1 && 'down'}">${strength} 万</b></li>`
  })
  return html`<details id="forceTowns"><summary>九边戍镇一览（点此收展——镇将与防区驻兵；将弁设罢在【军务▾·九边】）</summary>
    <ul class="rows twos">${rows}${lord}</ul>
    <p class="note">驻兵＝防区诸省卫所与驻军之合计。欲调边兵：上方【行省移防】，或卫所行内【调兵】；某镇空虚，则移防补之。</p></details>`
}

function general({ id }: FrontierTown): Markup {
  const { zb, fb } = S.garrisons[id] ?? {}
  const commander = zb && freeOfficial(zb)
  if (commander) return toPerson(commander.id, commander.name)
  const deputy = fb && freeOfficial(fb)
  return deputy ? html`${toPerson(deputy.id, deputy.name)}（副将摄事）` : html`<b class="down">缺将</b>`
}

function seaLord(): Markup | false {
  const lord = freeOfficial('zheng')
  if (!lord) return false
  if (S.flags.zhengOutlaw)
    return html`<li><p><b>闽海巨寇（郑氏）</b><small class="down">郑芝龙逋海为寇，巨舰剽掠近洋——厚赐招安，或耳目既周（≥55）锁拿归案，海患方息。</small></p><b class="down">逋海</b></li>`
  if (!(ops.zhengInMin?.() ?? true)) return false
  return html`<li><p><b>闽粤舟师（郑氏）</b><small>郑芝龙总闽海舟师——海课三分之水师份即其军资；非朝廷号令所能轻动。其人离心则私掠又起，厂卫耳目既周可【锁拿】收其兵。</small></p>2 万</li>`
}
