import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { S } from '../../../core/state'
import { campName } from '../../register/garrisons'
import { _kindLabel } from '../../register/kinds'
import { _reserveCap, _reserveTotal, inPool, RESERVE_KINDS } from '../camp/reserve'
import { FOR_CAMP, type ForAll } from './order'
import { buttonForAll } from './shown'

// The reserve camp: once it has held anybody, it keeps its place in the roster.

export function inCamp(): number {
  const held = fmtN(_reserveTotal())
  if (held > 0) S.flags._resSeen = 1
  return held
}

export function reserveCamp(): Markup | undefined {
  const held = inCamp()
  if (!S.flags._resSeen) return
  const pools = RESERVE_KINDS.flatMap((kind): [string, number, number][] => [
    [_kindLabel(kind), inPool(kind, 'ok'), inPool(kind, 'raw')],
    ['重骑', inPool(kind, 'okZ'), inPool(kind, 'rawZ')],
  ])
  const trained = pools.reduce((sum, [, ok]) => sum + ok, 0)
  const raw = pools.reduce((sum, [, , untrained]) => sum + untrained, 0)
  const rows = pools.filter(([, ok, untrained]) => ok > 0 || untrained > 0)
  return html`<details id="forceCamp" open><summary>${campName()}（点此收展） · <b>${held}万 / 额${_reserveCap()}万</b></summary>
    ${
      rows.length
        ? html`<ul class="twos">${rows.map(([kind, ok, untrained]) => html`<li>${kind} 训成 <b>${fmtN(ok)}</b> 万 · 屯训 ${fmtN(untrained)} 万</li>`)}</ul>`
        : html`<p>营中暂无囤卒——征募时选「${campName()}」，或破贼收降，皆可入营屯训。</p>`
    }
    <p>未训 ${fmtN(raw)} 万 · <b class="up">训成 ${fmtN(trained)} 万</b>——编练新军/混成军只用训成之卒</p>
    <p class="note">营中之卒支半饷，每季出自太仓，账上另列一笔。新募可直入此营，降寇也送来这里。训成之后随时补进诸军缺额：不费粮，银只要募补的一半。</p>
    <div class="twos">${(Object.entries(FOR_CAMP) as [ForAll, string][]).map(([name, word]) => buttonForAll(name, word))}</div></details>`
}

declare module '../../../core/state' {
  interface Flags {
    /** the reserve camp has held men */
    _resSeen: 1
  }
}
