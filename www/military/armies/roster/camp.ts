import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { S } from '../../../core/state'
import { _kindLabel } from '../../register/kinds'
import { FOR_CAMP, type ForAll } from './order'
import { buttonForAll } from './shown'

// The reserve camp: once it has held anybody, it keeps its place in the roster.

interface Pool {
  raw: number
  ok: number
  /** heavy horse */
  rawZ?: number
  okZ?: number
}
const KINDS = ['bu', 'qi', 'shui', 'pao'] as const

export function inCamp(): number {
  const held = fmtN(ops._reserveTotal?.())
  if (held > 0) S.flags._resSeen = 1
  return held
}

export function reserveCamp(): Markup | undefined {
  const held = inCamp()
  const camp = S.flags._resSeen ? ops._reserve?.() : undefined
  if (!camp) return
  const pools = KINDS.flatMap((kind): [string, number, number][] => {
    const { raw = 0, ok = 0, rawZ = 0, okZ = 0 }: Pool = camp.kinds[kind] ?? { raw: 0, ok: 0 }
    return [
      [_kindLabel(kind), ok, raw],
      ['重骑', okZ, rawZ],
    ]
  })
  const trained = pools.reduce((sum, [, ok]) => sum + ok, 0)
  const raw = pools.reduce((sum, [, , untrained]) => sum + untrained, 0)
  const rows = pools.filter(([, ok, untrained]) => ok > 0 || untrained > 0)
  return html`<details id="forceCamp" open><summary>京师预备营（点此收展） · <b>${held}万 / 额${fmtN(camp.cap ?? 8)}万</b></summary>
    ${
      rows.length
        ? html`<ul class="twos">${rows.map(([kind, ok, untrained]) => html`<li>${kind} 训成 <b>${fmtN(ok)}</b> 万 · 屯训 ${fmtN(untrained)} 万</li>`)}</ul>`
        : html`<p>营中暂无囤卒——征募勾选「直入预备营」，或破贼收降，皆可入营屯训。</p>`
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
