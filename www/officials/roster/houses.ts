import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { NobleHouse } from '../../military/nobles/house'

// The hereditary houses. They are no officials, so their errands are given with the armies; here they are only named.

export function nobleHouses(): Markup | false {
  ops._seedNobles()
  const living = (S.nobles ?? []).filter(({ dead }) => !dead)
  if (!living.length) return false
  return html`<h4>五军府世臣（${living.length}）<small>——世家自有家册，兼任流官者另列于下；出镇、提督、差遣（监军/奉使/督漕/随征副将）皆在【兵马】页勋臣区</small></h4>
    <div class="btns">${living.map(noble)}</div>`
}

function noble(house: NobleHouse): Markup {
  const { mil, adm, loy } = house
  const weak = mil < 40 && adm < 40
  const hint = `武略${mil} · 干才${adm}${weak ? '——纨绔之性，恐不堪大任' : ''}`
  return html`<button class="btn" title="${hint}" ${on('gotoNobles')}>${house.house}·${house.name} ${ops.whereIsHouse(house, true)} · 忠${loy}</button>`
}
