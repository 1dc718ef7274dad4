import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { plainName } from '../../map/names'
import { isBuilt, raiseInCity, whyNoHands, whyNotCity } from './build'
import { CITY_BLD, type CityBuilding, type CityKind, paysLater, SITES } from './table'

/** The four sites of one provincial capital. */
export function cityBldAsk(province: string): void {
  const crowded = whyNoHands()
  modal({
    kind: 'city',
    owner: province,
    title: `省城营造 · ${plainName(province)}`,
    look: 'city',
    lit: province,
    refresh: () => cityBldAsk(province),
    body: html`<p class="read">省城者，一省之枢。营造之位有四，各耗太仓，功成则其利岁岁不绝。</p>
      ${crowded && html`<p class="entry red">${crowded}</p>`}
      ${SITES.map((site) => siteRow(province, site))}`,
    acts: html`<button class="btn" ${on('closeModal')}>且退</button><button class="btn main" ${on('cityBldAllAsk', province)}>通饬营建 · 天下一体</button>`,
  })
}
function siteRow(province: string, site: CityBuilding): Markup {
  const { name, cost, txt } = CITY_BLD[site]
  if (isBuilt(province, site)) return html`<p class="deed"><b>✓ ${name}</b><small>已建——${txt}</small></p>`
  return html`<button class="deed" ${on('cityBldDo', province, site)} ${barred(whyNotCity(province, site))}><b>${name}</b><small>太仓-${cost}万 → ${txt}</small></button>`
}

export function cityBldDo(province: string, site: CityBuilding): void {
  const kind = own<CityKind>(CITY_BLD, site)
  if (!kind) return
  const why = whyNotCity(province, site)
  if (why) return tip(why)
  const { name, cost, txt } = kind
  S.treasury -= cost
  raiseInCity(province, site)
  S.log.push(`${province}省城营建${name}`)
  tip(`${province}省城营建 <b>${name}</b>——${txt}。（太仓-${cost}万${paysLater(site) && `，${paysLater(site)}`}）`, 3800)
  clamp()
  ops.save?.()
  ops.drawPanel?.()
  cityBldAsk(province)
}
