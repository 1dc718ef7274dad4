import { barred, html, type Markup, on } from '../../core/markup'
import type { OfficialRecord } from '../register/official'
import { pinOf } from '../register/ranks'
import { outOfReach } from '../register/sea-lord'
import { deedFor } from './deed'
import { isLocked } from './locks'

/** What stays at hand however far the dossier is scrolled. */
export function acts(official: OfficialRecord): Markup {
  const { id, pin, _pinPenalty, retired, pos } = official
  const rank = pinOf(official)
  const highest = outOfReach(official, '特擢') || ((pin ?? rank) <= 1 ? '其人已位极人臣——再无可擢。' : '')
  const lowest = outOfReach(official, '左迁') || (rank >= 9 || (_pinPenalty ?? 0) >= 4 ? '衔无可再贬——再究惟廷杖、革职耳。' : '')
  const home = rank <= 3 && !retired && !pos?.includes('致仕') && deedFor('yourongRetire', official)
  const kept = isLocked(official, 'keep')
  const stays = isLocked(official, 'liu')
  return html`<button class="btn told" ${on('pinPromote', id)} ${barred(highest)}>特擢进品<small>精力-2 · 皇威≥30——破格之恩，其人感泣；躐升三品以上则清议侧目</small></button>
    <button class="btn told" ${on('pinDemote', id)} ${barred(lowest)}>左迁示惩<small>降品一级，其人忠心-5——薄惩以儆，勿令怨气成仇；贬罚四等即到底，再究惟廷杖、革职</small></button>
    <button class="btn" title="重检此人档册——若官职品级与现状不符，点此即刷新" ${on('openOfficial', id)}>刷 新</button>
    <button class="btn" aria-pressed="${String(kept)}" title="留京锁：圈定之后，一键通铨、行取拔擢皆不动此人——枢要之臣，留备大用" ${on('keepJingToggle', id)}>留京 · ${kept ? '已' : '未'}锁</button>
    <button class="btn" aria-pressed="${String(stays)}" title="留任锁：圈定之后，吏部自迁不升他、品望逾秩不奏他、岁终考成不撵他——你要他一辈子当县令，他就一辈子当县令" ${on('liurenToggle', id)}>留任 · ${stays ? '已' : '未'}锁</button>
    ${home && html`<button class="btn told" ${on('yourongRetire', id)} ${barred(home.whyNot || '')}>${home.name}<small>${home.whyNot || home.hint}</small></button>`}`
}
