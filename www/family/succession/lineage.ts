import { eraTextYear } from '../../core/calendar'
import { html, type Markup } from '../../core/markup'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import type { LineageEntry } from '../person'
import { TABLETS } from './texts'

/** Every reign of this run that is over, and the one that is not. */
export function showZongmiao(): void {
  const { lineage, generation = 0, eraName = '崇祯' } = S
  modal({
    kind: 'lineage',
    title: '宗 庙 世 系',
    size: 'wide',
    refresh: showZongmiao,
    body: html`<p class="read">${TABLETS}</p>
      ${
        lineage.length
          ? html`<table class="ledger"><thead><tr><th>年号</th><th>庙谥</th><th>御极</th></tr></thead><tbody>${lineage.map(row)}</tbody></table>`
          : html`<p class="empty"><span>太庙尚无新主入祔——本朝仍在今上（${eraName}）之世。禅位或善终之后择【传位继位】，新君即可续此世系。</span></p>`
      }
      <p class="entry">今上：<b>${eraTextYear(S.year)}</b>（第${generation ? ` ${generation + 1} ` : '一'}世）。</p>`,
  })
}
/** Whoever has retired is called so one day. */
const row = ({ gen, era, miao, shi, y0, y1, verdict }: LineageEntry): Markup =>
  html`<tr><th><b>${era}</b></th><td>${gen === S.flags.taishang?.gen && '他日'}庙号「${miao}」 谥曰「${shi}」</td><td>${y0}–${y1}年 <small>在位${y1 - y0 + 1}年</small></td></tr>
    <tr class="why"><td colspan="3">${verdict}</td></tr>`
