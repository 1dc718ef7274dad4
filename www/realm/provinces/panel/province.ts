import { guard } from '../../../core/guard'
import { html } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { P } from '../../../core/reign/lands'
import { S } from '../../../core/state'
import { _seedProvGarrisons } from '../../../military/register/garrisons'
import { jcTutor, jcView } from '../../../officials/trust/reports'
import { plainName } from '../../map/names'
import { setSelected } from '../../map/pick'
import { sidePanel } from '../../map/side-panel'
import { _provFuHtml } from '../offices/local'
import { _ensureProv } from '../relief/record'
import { capacity, description, garrison, loss, occupation, raided, rebels, roaming } from './cards'
import { deedGrid, summary } from './deeds'
import { facts } from './facts'
import { figures } from './figures'
import { ownerOf } from './owner'
import { contested, heldByOthers } from './south'

// A province: how it fares, what is known of it, and everything that can be ordered for it.

export function selectProvince(name: string): void {
  if (name === '辽东' && !S.flags.liaoRetaken) return ops.selectForeign?.(name)
  if (S.provinces[name]?._dominion) return ops.selectDominion?.(name) // only soldiers were raised there
  if (!P(name)) return
  guard('garrisons', _seedProvGarrisons)
  setSelected(name)
  drawProvince(name)
  if (jcView(name)?.src === 'sugar') jcTutor(name)
}

function drawProvince(name: string): void {
  const province = _ensureProv(name)
  if (!province) return
  const others = heldByOthers(name)
  const orders = !others && summary(name, province)
  sidePanel({
    kind: 'province',
    land: name,
    title: plainName(name),
    refresh: () => drawProvince(name),
    body: html`<p class="note">所属政权 · ${ownerOf(name, province)}</p>
      ${contested(name, province)}
      ${figures(name, province)}
      ${raided(name, province)}${loss(name, province)}${occupation(name)}${roaming(province)}
      ${name === '辽东' && html`<p class="entry">辽沈既复，宁锦与腹地连成一片——北门锁钥，宜慎守之。</p>`}
      <h4>基本信息</h4>
      ${facts(name, province)}
      ${capacity(name, province)}
      ${_provFuHtml(name, !!others)}
      ${garrison(name)}${rebels(name)}
      ${description(province, name)}
      ${orders && html`<details><summary>省政一览</summary><p class="note">${orders}。</p></details>`}
      <p class="note">这里是一省之民心，赈抚得宜、守令得人则升。天下的民心，在「天下大势」里。</p>`,
    acts: others || deedGrid(name, province),
  })
}
