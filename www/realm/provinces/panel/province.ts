import { guard } from '../../../core/guard'
import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { P } from '../../../core/reign/lands'
import { S } from '../../../core/state'
import { _seedProvGarrisons } from '../../../military/register/garrisons'
import { jcTutor, jcView } from '../../../officials/trust/reports'
import { setSelected } from '../../map/pick'
import type { ProvinceRecord } from '../province'
import { _ensureProv } from '../relief/record'
import { deedGrid, isLost, summary } from './deeds'
import { facts } from './facts'
import { figures } from './figures'
import { ownerOf } from './owner'
import { sidePanel } from './shell'

// A province: how it fares, what is known of it, and everything that can be ordered for it.

export function selectProvince(name: string): void {
  if (name === '辽东' && !S.flags.liaoRetaken) return ops.selectForeign?.(name)
  if (!P(name)) return
  guard('garrisons', _seedProvGarrisons)
  setSelected(name)
  drawProvince(name)
  if (jcView(name)?.src === 'sugar') jcTutor(name)
}

function drawProvince(name: string): void {
  const province = _ensureProv(name)
  if (!province) return
  const orders = summary(name, province)
  sidePanel({
    kind: 'province',
    land: name,
    title: name === '京师(北直隶)' ? '北直隶' : name,
    refresh: () => drawProvince(name),
    body: html`<p class="note">所属政权 · ${ownerOf(name, province)}</p>
      ${figures(name, province)}
      ${loss(province)}${roaming(province)}
      <h4>基本信息</h4>
      ${facts(name, province)}
      ${province.desc && html`<h4>区域描述</h4><p class="read">${province.desc}</p>`}
      ${orders && html`<p class="entry note">省政一览：${orders}。</p>`}
      <p class="note">此处是一省之民心，赈抚得宜、守令得人则升。全国民心在右侧「天下大势」里。二者相关但不是同一个数。</p>`,
    acts: deedGrid(name, province),
  })
}

function loss(province: ProvinceRecord): Markup | false {
  if (!isLost(province)) return false
  const why =
    province.lostTo === 'qing'
      ? '此地陷于建州——诏令不出山海关，政令不行。'
      : province.daxi
        ? '此地陷于献贼伪朝——政令不行。'
        : '此地陷于贼——政令不行，吏民呼号望救。'
  return html`<p class="entry red">${why}先【兴师收复】，再言施治；讨贼之师自【平叛】【移防】进出，不在此限。</p>`
}
function roaming({ refugees = 0 }: ProvinceRecord): Markup | false {
  if (refugees <= 0) return false
  const count = fmtN(refugees)
  const way = refugees < 1 ? '其势尚散，赈之即安。' : '或赈中【招抚】：编义兵、授屯田，皆安身之策。迟则此辈尽为贼资。'
  return html`<section class="entry red"><h4>流民 ${count} 万</h4><p>旱蝗兵疫之后，流民 ${count} 万啸聚道路——冬则饿殍，散则为盗。速【赈灾】活之。${way}</p></section>`
}
