import { barred, html, type Markup, on } from '../../../core/markup'
import { toPlace } from '../../../core/shell/mentions'
import { _fuDisp } from '../../../realm/map/prefecture-list'
import { FU_META } from '../../../realm/map/prefectures'
import { raidedPrefectures, raiderIn, retakingOdds, whyNoRetaking } from './retaking'

// The cities that raiders hold, as the war office lists them.

export function fallenPrefectures(): Markup | false {
  const fallen = raidedPrefectures()
  if (!fallen.length) return false
  return html`<h4>府县沦陷 · ${fallen.length} 处</h4><ul class="rows">${fallen.map(row)}</ul>
    <p class="note">克复一府，须本省驻军逾一万五千、银五万。</p>`
}
function row(prefecture: string): Markup {
  const holder = raiderIn(prefecture) === 'qing' ? '北骑据守' : '流寇踞城'
  const odds = retakingOdds(prefecture)
  return html`<li><p><b>${toPlace(FU_META[prefecture]!.parent, _fuDisp(prefecture))}</b><br><small>${FU_META[prefecture]!.parent} · ${holder}</small></p>
    <button class="btn" ${on('fuRaidRecover', prefecture)} ${barred(whyNoRetaking(prefecture))}>兴师克复${odds && html`<small>${odds}</small>`}</button></li>`
}
