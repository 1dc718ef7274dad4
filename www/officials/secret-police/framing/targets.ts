import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { southernScenario } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { _nmZhengJailRule } from '../../arrests/southern-clan'
import type { OfficialRecord } from '../../register/official'
import { leftCourt } from '../../register/out-of-office'
import { pinOf, rankName } from '../../register/ranks'
import { _offShown } from '../../register/revealed'
import { isAtSeaOrInFujian } from '../../register/sea-lord'
import { canBeSuspected } from '../../register/secret-file'
import { luozhiConfirm, riskOf, whyNoFraming } from './case'

// Whom the Depot could frame: everyone at court whom it can reach.

const HINT = '厂卫≥35 · 精力−4 · 内帑−3 → 嗾使番役诬构朝臣，锻炼成狱——去一政敌于弹指；然冤狱之气日积，败露则皇威大损、忠良寒心'
export function framingSection(): Markup {
  const why = whyNoFraming()
  return html`<button class="answer" ${on('luozhiPick')} ${barred(why)}><b class="red">罗织成狱</b><small>${why || HINT}</small></button>`
}

const withinReach = (official: OfficialRecord): boolean =>
  canBeSuspected(official) &&
  !official.campaign &&
  !isAtSeaOrInFujian(official) &&
  !leftCourt(official.pos) &&
  !_nmZhengJailRule(official.id) &&
  !(southernScenario() && ops._nmReachOff?.(official))

export function luozhiPick(): void {
  const why = whyNoFraming()
  if (why) return tip(why)
  if (!S.officials.some(withinReach)) return tip('朝班无可构之人。')
  ops.officialPick({
    title: '罗织成狱 · 择人',
    desc: `厂公俯耳：「陛下欲去谁？」——<b>此千古骂名之事也。</b>诬构一成，其人立系诏狱；然纸里包不住火，事或败露。冤狱之气日积（今 ${Math.round(S.flags.yuanyu ?? 0)}），朝士将以陛下为桀纣。`,
    list: () => S.officials.filter(withinReach),
    sort: 'pin',
    hint: standing,
    onPick: luozhiConfirm,
    back: () => ops.showChangwei(),
  })
}
function standing(official: OfficialRecord): string {
  const { pos, post, faction } = official
  const rank = pinOf(official)
  const at = post && !pos?.includes(post) ? `（${post}）` : ''
  return `${pos || '在朝'}${at} · ${faction || '无党'} · ${rankShown(rank)} · 忠 ${_offShown(official, 'loyalty')} · 败露之险约 ${Math.round(100 * riskOf(official, rank))}%`
}
function rankShown(rank: number): string {
  if (rank === 0) return '内臣'
  return rank <= 3 ? rankName(rank) : '末僚'
}
