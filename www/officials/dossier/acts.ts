import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import type { OfficialRecord } from '../register/official'
import { pinOf } from '../register/ranks'
import { isAtSea } from '../register/sea-lord'
import { deedFor, inShort } from './deed'
import { isLocked } from './locks'
import { whyNoDemotion, whyNoPromotion } from './promotion'

/** What stays at hand however far the dossier is scrolled. */
export function acts(official: OfficialRecord): Markup {
  const { id, retired, pos } = official
  const home = pinOf(official) <= 3 && !retired && !pos?.includes('致仕') && deedFor('yourongRetire', official)
  const kept = isLocked(official, 'keep')
  const stays = isLocked(official, 'liu')
  const notUp = whyNoPromotion(official)
  const notDown = whyNoDemotion(official)
  const unheard = ops.whyNoAudience(official)
  return html`${!isAtSea(official) && order('召对奏事', on('zhaodui', id), inShort(unheard) || '精力-2 · 每季一人一次——观其人格，温谕、切责、试探、许诺随心', unheard)}
    ${order('特擢进品', on('pinPromote', id), inShort(notUp) || '精力-2 · 皇威≥30——破格之恩，其人感泣；躐升三品以上则清议侧目', notUp)}
    ${order('左迁示惩', on('pinDemote', id), inShort(notDown) || '降品一级，其人忠心-5——薄惩以儆，勿令怨气成仇；贬罚四等即到底，再究惟廷杖、革职', notDown)}
    <button class="btn" title="重检此人档册——官职品级若与现状不符，点此即正" ${on('recheckOfficial', id)}>重 检</button>
    <button class="btn" aria-pressed="${String(kept)}" title="留京锁：圈定之后，通铨天下、行取拔擢皆不动此人——枢要之臣，留备大用" ${on('keepJingToggle', id)}>留京 · ${kept ? '已' : '未'}锁</button>
    <button class="btn" aria-pressed="${String(stays)}" title="留任锁：圈定之后，吏部自迁不升他、品望逾秩不奏他、岁终考成不撵他——你要他一辈子当县令，他就一辈子当县令" ${on('liurenToggle', id)}>留任 · ${stays ? '已' : '未'}锁</button>
    ${home && order(home.name, on('yourongRetire', id), home.whyNot || home.hint, home.whyNot || '')}`
}
const order = (name: string, does: Markup, says: string, why: string): Markup =>
  html`<button class="btn told" ${does} ${barred(why)}>${name}<small>${says}</small></button>`
