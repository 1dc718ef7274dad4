import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import type { PrisonerRecord } from '../prisoners'
import { oddsOfAsking, ofTheNorth, whyNotAsked } from '../prisoners/persuading'

/** Enemy generals who were taken, and what becomes of them. */
export const captives =
  (): Markup => html`<p class="note">阵擒之将，多是旧日汉官。劝得一人，敌帐少一双眼睛；斩了一人，都中称快，而敌将从此只肯死战。</p>
  ${(S.prisoners ?? []).map(captive)}`

function captive(prisoner: PrisonerRecord, i: number): Markup {
  const { name, ab, note, from, triedQ, coach } = prisoner
  const won = `${coach ? '聘为火器教习' : '归正入军门'}${ofTheNorth(prisoner) ? '，敌势亦损' : ''}`
  const tried = whyNotAsked({ triedQ })
  const craft = coach ? ` · 通${coach === 'pao' ? '红夷大炮' : '鸟铳火器'}之术——劝降可聘教习` : ''
  return html`<section class="entry"><h4>${name} · 才${ab}</h4><p>${note}${craft}</p>
    <p>擒于【${from.replace(/之役$/, '')}】之役——遣使劝降约 ${Math.round(100 * oddsOfAsking())}% 可成${tried && '（本季已遣使）'}</p>
    <button class="deed" ${on('prisonerAct', i, 'persuade')} ${barred(tried)}><b>遣使劝降</b><small>晓以华夷之辨——成则${won}；不成则候来季</small></button>
    ${!!ops._adChanLive?.() && html`<button class="deed" ${on('prisonerAct', i, 'ad')} ${barred(tried)}><b>看广告 · 亲录劝降书</b><small>陛下亲书谕之，动之以情——劝成之望+30%</small></button>`}
    <button class="deed down" ${on('prisonerAct', i, 'execute')}><b>明正典刑</b><small>磔于西市以儆效尤——皇威+2，然敌知降则死，后益死拒（敌气焰+2）</small></button></section>`
}
