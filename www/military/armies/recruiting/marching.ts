import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { isSilent } from '../../../core/reign/lands'
import { PROV_DATA } from '../../../core/reign/provinces'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { menByProvince } from '../../register/counting'
import { _seedProvGarrisons } from '../../register/garrisons'

// From where shall troops march? A lost province is among them: whoever still stands there can be called out.

export function marchFrom(): void {
  _seedProvGarrisons()
  const men = menByProvince()
  const manned = new Set(S.forces.ming.filter((unit) => unit.men >= 0.5).map(({ prov }) => prov))
  const provinces = Object.keys(PROV_DATA).filter((name) => manned.has(name) && !isSilent(name))
  const lands = Object.keys(S.dominions).filter((name) => manned.has(name) && !provinces.includes(name))
  if (!provinces.length && !lands.length) return tip('各地无可调之兵——可先征兵。')
  const place = (name: string): Markup =>
    html`<button class="deed" ${on('showTroopMove', name)}><b>${name}</b><small>驻军约 ${fmtN(men[name])} 万</small></button>`
  modal({
    kind: 'march-places',
    title: '择地移防',
    size: 'wide',
    look: 'recruiting',
    back: () => ops.showForces(),
    refresh: marchFrom,
    body: html`<p class="note">点选有驻军之地，再定去处与人数。路远耗粮，下季末抵达。</p>
      <h4>行省</h4>${provinces.length ? html`<div class="sites">${provinces.map(place)}</div>` : html`<p class="note">暂无</p>`}
      ${lands.length > 0 && html`<h4>新附 / 藩属</h4><div class="sites">${lands.map(place)}</div>`}`,
  })
}
