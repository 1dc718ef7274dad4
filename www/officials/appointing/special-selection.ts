import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { toPerson } from '../../core/shell/mentions'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { _isWuOfficial } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { _offShown } from '../register/revealed'

// Which soldiers could exchange the sword for a ministry. The choice itself is made on the page of the ministries.

const MERIT = 60
const ABILITY = 65
const AUTHORITY = 55
const NEAR = 6

export function showTingjianTe(): void {
  const soldiers = S.officials.filter((official) => isFree(official) && _isWuOfficial(official) && !official.pos?.includes('世职'))
  const fit = soldiers.filter(({ merit = 0, ability = 50 }) => S.authority >= AUTHORITY && merit >= MERIT && ability >= ABILITY)
  const near = soldiers
    .filter((official) => !fit.includes(official) && ((official.merit ?? 0) >= 30 || (official.ability ?? 50) >= 60))
    .slice(0, NEAR)
  modal({
    kind: 'special-selection',
    title: '廷简特典 · 弃武就文',
    back: () => ops.openOfficials(),
    refresh: showTingjianTe,
    body: html`<p class="read">祖制文武分途。行伍欲入六部文铨，须勋≥60、才≥65、皇威≥55——特典一开，文官−4、皇威−2。兵部尚书/侍郎门槛稍宽（勋30·才55·威40）。</p>
      <p class="note">在【官员·六部任免】点「简任」——合例武将以【行伍特典】标出。</p>
      ${fit.length ? html`<p class="entry">今合例可特典者：${named(fit)}。</p>` : html`<p class="entry">目下朝中尚无合例之将——须勋高才优、皇威足者。可先于其详页积勋，或待皇威稍振。</p>`}
      ${!fit.length && near.length > 0 && html`<p class="entry">近例：${named(near)}——勋或才未足。</p>`}`,
    acts: html`<button class="btn" ${on('openOfficials')}>返回朝班</button>${fit.length > 0 && html`<button class="btn main" ${on('showLiubu')}>赴六部廷简</button>`}`,
  })
}
const named = (officials: readonly OfficialRecord[]): Markup =>
  html`${officials.map(
    (official, i) =>
      html`${i > 0 && '、'}${toPerson(official.id, official.name)}（勋${Math.round(official.merit ?? 0)}·才约 ${_offShown(official, 'ability')}）`,
  )}`
