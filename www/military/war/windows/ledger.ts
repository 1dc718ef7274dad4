import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { hundredths } from '../../register/strength'
import type { Expedition } from '../expedition'

/** Ten thousands, or fewer than that by the man. */
export function headcount(men = 0): string {
  if (men >= 1) return `${fmtN(men)} 万`
  return men > 0 ? `${Math.round(men * 10000)} 人` : '无'
}

/** What both sides have lost since the army set out. */
export function _warLedgerHtml(army: Expedition | null | undefined): Markup | false {
  const { myDead = 0, myWound, foeDead = 0, foeWound, foeCap = 0, _drafted = 0, _meritSum = 0, round } = army ?? {}
  if (!(myDead > 0 || foeDead > 0)) return false
  const battle = round?.battle?.won ? round.battle : undefined
  return html`<div class="note"><b>【战功簿 · 本路兴师以来】</b>
    <p>我军阵亡 ${headcount(myDead)}、伤残 ${headcount(myWound)}；阵斩敌 ${headcount(foeDead)}、击伤 ${headcount(foeWound)}、生擒 ${headcount(hundredths(foeCap + _drafted))}。</p>
    ${battle && html`<p>【本役】敌阵约 ${headcount(battle.foe)}——阵斩 ${headcount(battle.dead)}、击伤 ${headcount(battle.wound)}、生擒 ${headcount(battle.cap)}。</p>`}
    ${_meritSum > 0 && html`<p>【叙功】兴师以来，随征将士累功 ${_meritSum} 点——班师之日，兵部按簿论赏。</p>`}</div>`
}
