import { pathTo } from '../../core/reign/portraits'
import './men.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { southernScenario } from '../../core/reign/south'
import { shownPrice, whyNotPaid } from '../../core/shell/deed'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { inShort } from '../../officials/dossier/deed'
import { paintingOf } from './faces'
import { HUNT, luck, whyNoHunt } from './hunting'
import { isDue, whyNoReckoning } from './reckoning'
import { hasReturned, isCaught, isInPrison, NM_ERCHEN_LIST, nmErchenCatchable, type Turncoat } from './turncoats'

// 贰臣榜: who went over, and who of them can be fetched.

export function showErchen(): void {
  if (!southernScenario()) return
  const proclaimed = S.flags.nm_erchan === 1
  const listed = NM_ERCHEN_LIST.filter(({ cond }) => cond?.() ?? true)
  modal({
    kind: 'turncoats',
    title: '贰 臣 榜',
    size: 'wide',
    look: 'dealings',
    refresh: showErchen,
    body: html`<p class="read">${proclaimed ? '榜已颁行天下——弃明者知身后之名，观望者知回头有岸。' : '尚未颁行。都察院奏请立榜——立，则正气伸；缓，则反正之门不闭。'}</p>
      <ul class="people">${listed.map(row)}</ul>
      ${listed.some(({ name }) => nmErchenCatchable(name)) && html`<p class="note">遣缇骑往缉一人：${shownPrice(HUNT)}，成败系于厂卫情报（情报 ${S.intel ?? 30}）；失手则歇两季。</p>`}
      ${listed.some(isFar) && html`<p class="note">诸獠逋逃敌境，缇骑难近——待敌势既衰（清军≤8万），方可遣缇骑往缉。</p>`}
      ${!isDue() && html`<p class="note">光复南京（里程碑·饮马长江）后，秋后算账大典开启。</p>`}`,
    acts: isDue() ? reckoning() : undefined,
  })
}
function reckoning(): Markup {
  const why = whyNoReckoning()
  return html`<button class="btn main" ${on('nmAutumn')} ${barred(why)}>开 · 秋后算账大典<small>${why || (NM_ERCHEN_LIST.some(({ name }) => isInPrison(name)) ? '在押诸犯，该过堂了' : '狱中尚无一人；大典只有一回，不妨再等')}</small></button>`
}

function row(man: Turncoat): Markup {
  const { name, was, did, tier } = man
  const painting = paintingOf(man)
  const face = portrait(painting && pathTo(painting), name)
  const fate = own(S.flags.nmErchenCaught ?? {}, name)
  return html`<li class="person ${isCaught(name) && 'dead'}">${face}<strong>${name}</strong> <b class="down">${tier}</b>${fate && html` <b class="tag red">${isInPrison(name) ? '在狱候审' : '已伏法'}</b>`}
    <span>${was}——${did}</span>${!fate && (nmErchenCatchable(name) ? hunt(name) : html`<span>${whyNobodyHunts(man)}</span>`)}</li>`
}
function hunt(name: string): Markup {
  const why = whyNoHunt(name)
  const title = `缇骑潜入敌境锁拿此獠——内帑−6 · 精力−4 · 成败系于厂卫情报（情报 ${S.intel ?? 30}）`
  return html`<button class="btn danger" title="${title}" ${on('nmHuntErchen', name)} ${barred(why)}>厂卫缉拿<small>${why ? whyNotPaid(HUNT) || inShort(why) : `成算约 ${luck()}%`}</small></button>`
}
/** The enemy is still strong enough to guard him. */
const isFar = (man: Turncoat): boolean => !man.left && !isCaught(man.name) && !nmErchenCatchable(man.name) && !hasReturned(man)
function whyNobodyHunts(man: Turncoat): string {
  if (hasReturned(man)) return '已反正归朝，前罪不问。'
  return man.left ? '其尚未叛逃，或已锁拿。' : ''
}
