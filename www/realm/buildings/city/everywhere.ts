import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { priceList } from '../../../core/shell/price-list'
import { modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { plainName } from '../../map/names'
import { _cityBldProvs, allBuilt, isBuilt, lacking, raiseInCity, whyNoHands } from './build'
import { CITY_BLD, type CityBuilding, type CityKind, paysLater, SITES } from './table'

// One kind of building for every provincial capital that lacks it: first which, then the bill, from which any province may be struck.

export function cityBldAllAsk(from: string): void {
  modal({
    kind: 'cities',
    owner: from,
    title: '通饬营建 · 天下一体',
    look: 'cities',
    refresh: () => cityBldAllAsk(from),
    back: () => ops.cityBldAsk(from),
    body: html`<p class="read">择一营造，诏诸省一体起建——空位之省皆动工，总费一次结清。其利自下季起每季见账。</p>
      ${SITES.map((site) => everywhere(from, site))}`,
  })
}
function everywhere(from: string, site: CityBuilding): Markup {
  const { name, cost, txt } = CITY_BLD[site]
  const names = lacking(site)
  if (!names.length) return html`<p class="deed"><b>✓ ${name}</b><small>${allBuilt(site)}——无待建之省</small></p>`
  const crowded = whyNoHands()
  const why = crowded || (S.treasury < cost ? '国库不足。' : '')
  return html`<button class="deed" ${on('priceCities', from, site)} ${barred(why)}><b>${name} · 通饬 ${names.length} 省</b><small>太仓-${cost * names.length}万（每省 ${cost} 万）→ ${txt}${
    crowded && html`<br>天下大工并兴已极——俟一处告竣再营`
  }<br>待建：${names.slice(0, 8).map(plainName).join('、')}${names.length > 8 && ' 等'}</small></button>`
}

export function priceCities(from: string, site: CityBuilding): void {
  const kind = own<CityKind>(CITY_BLD, site)
  if (!kind) return
  const { name, cost, txt } = kind
  const paid = lacking(site).slice(0, Math.floor(S.treasury / cost)) // the others are struck off until the player says otherwise
  priceList(() => ({
    kind: `cities-${site}`,
    title: `通饬营建 · ${name}`,
    unit: '省',
    accounts: [{ name: '太仓', unit: '万', held: S.treasury }],
    entries: _cityBldProvs().map((province) => ({
      id: province,
      name: plainName(province),
      prices: [cost],
      why: isBuilt(province, site) ? '已建' : undefined,
      spared: !paid.includes(province),
    })),
    brings: `每省 ${txt}`,
    deed: '一体营建',
    does: (provinces) => on('cityBldAllDo', site, from, provinces),
    back: () => cityBldAllAsk(from),
  }))
}

/** `chosen`: only these of the provinces that lack it */
export function cityBldAllDo(site: CityBuilding, from: string, chosen?: readonly string[]): void {
  const kind = own<CityKind>(CITY_BLD, site)
  if (!kind) return
  const provinces = lacking(site).filter((name) => !chosen || chosen.includes(name))
  const { name, cost, txt } = kind
  const total = cost * provinces.length
  const why = whyNoHands() || (!provinces.length && `${allBuilt(site)}。`) || (S.treasury < total && `国库不足 ${total} 万两。`)
  if (why) return tip(why)
  S.treasury -= total
  for (const province of provinces) raiseInCity(province, site)
  S.log.push(`通饬营建·${name}（${provinces.length}省）`)
  tip(`通饬天下营建 <b>${name}</b>：${provinces.length} 省一体动工——太仓-${total} 万。${txt}。${paysLater(site) && `（${paysLater(site)}）`}`, 4600)
  clamp()
  ops.save?.()
  ops.drawPanel?.()
  cityBldAllAsk(from)
}
