import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fledSouth, southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import type { ProvinceRecord } from '../province'

// Who rules there.

const FALLEN: Readonly<Record<string, string>> = {
  qing: '清占（北骑窃据，号令不行）',
  daxi: '大西（张献忠伪号）',
  holland: '荷据（红毛筑城大员，化外）',
}
const COURTS: Readonly<Record<string, string>> = { longwu: '隆武行朝', luwang: '鲁监国行在' }

export function ownerOf(name: string, province: ProvinceRecord): Markup {
  if (province.lostTo) return html`<b class="down">沦陷（${province.lostTo === 'qing' ? '建州' : '流寇'}窃据，号令不行）</b>`
  if (southernScenario()) return southernOwner(ops.nmOwnerOf?.(name) ?? 'own')
  return province.occupied && fledSouth() ? html`<b class="down">沦陷（非大明号令所及）</b>` : html`<b>大明</b>`
}
function southernOwner(owner: string): Markup {
  const own = COURTS[S.nmRegime ?? ''] ?? ops.NM_REGIMES?.[S.nmRegime ?? '']?.name ?? '行在'
  if (FALLEN[owner]) return html`<b class="down">${FALLEN[owner]}</b>`
  if (owner === 'watcher') return html`<b class="amber">拉锯（北骑入寇、郡县震动——仍听行在号令，课税半入）</b>`
  if (owner === 'rival') return html`<b>大明 · ${ops.NM_RIVAL?.[S.nmRival ?? '']?.name ?? '彼朝'}（敌体——赋税不入，政令不行）</b>`
  return html`<b>大明 · ${own}${owner === 'nominal' && '（遥领——赋税三成半）'}</b>`
}

declare module '../../../core/state' {
  interface GameState {
    nmRival?: string
  }
}
