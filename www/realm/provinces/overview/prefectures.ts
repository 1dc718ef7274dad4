import { isLost } from '../../../core/reign/lands'
import './overview.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { ensureFuOff } from '../../../officials/register/prefects'
import { isOurCity, placeHeld } from '../../map/held'
import { isProvince } from '../../map/holders'
import { plainName } from '../../map/names'
import { FU_META } from '../../map/prefectures'
import { whyNoFarming } from '../../prefectures/farming'
import { ensureFuData } from '../../prefectures/record'

// Every prefecture of the realm by province, with its prefect, and the way to its card.

export function zhoufuView(): void {
  for (const prefecture of Object.keys(FU_META)) if (isProvince(FU_META[prefecture]!.parent)) ensureFuData(prefecture)
  showRegister()
}
function showRegister(): void {
  const parents = new Map<string, string[]>()
  for (const [prefecture, { parent }] of Object.entries(FU_META))
    if (isProvince(parent)) parents.set(parent, [...(parents.get(parent) ?? []), prefecture])
  const all = [...parents.values()].flat()
  const seats = ensureFuOff()
  const vacant = all.filter((prefecture) => !own(seats, prefecture)?.name)
  const lost = vacant.filter((prefecture) => !placeHeld(prefecture)).length // nobody can be sent there
  modal({
    kind: 'prefectures',
    title: '天下州府一览',
    size: 'wide',
    look: 'zhoufu',
    refresh: showRegister,
    body: html`<p class="note">两京十三省，府凡 <b>${all.length}</b>${vacant.length > 0 && html`，知府出缺 <b class="down">${vacant.length}</b> 员${lost > 0 && `，其中 ${lost} 员之地已陷`}`}。府者，省之肢也：劝农、赈灾、缉盗、修学，皆自府始。点「府志」即入其府详览治理；铨补更代在【知府名录】。</p>
      <div class="all">${[...parents.keys()].sort().map((province) => provinceOf(province, parents.get(province)!.sort()))}</div>`,
    acts: html`<button class="btn" ${on('junxianView')}>返郡县一览</button><button class="btn" ${on('fuQuanNongAll')} ${barred(whyNoFarming())}>通饬诸府劝农</button><button class="btn main" ${on('showFuOffList')}>知府名录 · 铨补更代</button>`,
  })
}
function provinceOf(province: string, prefectures: readonly string[]): Markup {
  const record = own(S.provinces, province)
  const lost = !!record && (isLost(record) || !!record.lostAtStart)
  return html`<section class="${lost && 'lost'}"><h4>${plainName(province)}${lost && html`<span class="down">（沦陷）</span>`}</h4>
    <table class="ledger"><thead><tr><th>府</th><th>知府</th><th>户(万)</th><th>岁产(万石)</th><th></th></tr></thead>
    <tbody>${prefectures.map((prefecture) => row(prefecture, lost))}</tbody></table></section>`
}
function row(prefecture: string, lost: boolean): Markup {
  const disp = FU_META[prefecture]!.disp
  const prefect = own(ensureFuOff(), prefecture)
  const { pop, grain } = own(S.fuData, prefecture) ?? {}
  return html`<tr><th>${disp}</th><td>${prefect?.name ? `${prefect.name}·${prefect.trait}` : html`<span class="down">出缺${!isOurCity(prefecture) && '（城陷）'}</span>`}</td><td>${pop ?? '—'}</td><td>${grain ?? '—'}</td>
    <td>${!lost && html`<button class="btn" aria-label="府志：${disp}" ${on('showFuZhi', prefecture)}>府志</button>`}</td></tr>`
}
