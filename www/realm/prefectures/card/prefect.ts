import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { _poolPick, FAC_POOLS, portraitSrc } from '../../../core/reign/portraits'
import { toPerson } from '../../../core/shell/mentions'
import { S } from '../../../core/state'
import { type PrefectRecord, type PrefectTrait, prefectOf } from '../../../officials/register/prefects'
import { way } from './orders'
import { traitWord } from './trait'

// Who governs the prefecture, what the guards know of him, and what the emperor can do with him.

const DEEDS: Readonly<Record<PrefectTrait, string>> = {
  清: '民歌召杜——母省民心渐长',
  循: '奉法循理，郡事粗安',
  庸: '尸位素餐，郡事日弛',
  贪: '敲扑日闻——母省动乱渐长、民心渐损',
}
/** of the guards' eyes: from here on they see what a prefect hides */
const SEEN = 30

export function prefect(prefecture: string): Markup {
  const sitting = prefectOf(prefecture)
  if (!sitting) {
    return html`<p class="entry">知府 <b class="down">出缺</b>——候任文臣可于知府名录铨补 <button class="link" ${on('fuOffPick', prefecture, 'card')}>铨补</button></p>`
  }
  const { oid, name, trait, faction, ability } = sitting
  const guilty = trait === '贪' && S.intel >= SEEN
  return html`<div class="person prefect">
      <i class="face" data-first="${name[0]}"><img src="${faceOf(sitting)}" alt=""></i>
      <span><strong>${oid ? toPerson(oid, name) : name}</strong> <em>知府</em> ${traitWord(trait, DEEDS[trait])}</span>
      <span>${faction} · 才<b>${Math.round(ability)}</b>　${DEEDS[trait]}</span>
      ${guilty && html`<span class="down">${report(sitting)}</span>`}
    </div>
    <div class="btns">${guilty && html`<button class="btn danger" ${on('fuOffArrestAsk', prefecture)}>厂卫锁拿<small>精力2</small></button>`}
      ${way('撤换', '精力2', 'fuOffReplace', prefecture, 'card')}${way('内召回京', '精力1', 'fuOffRecall', prefecture)}</div>`
}
function faceOf({ oid, name }: PrefectRecord): string {
  return oid ? portraitSrc(oid) : `assets/portraits/${_poolPick(FAC_POOLS.wen_m, name)}.webp`
}
function report(sitting: PrefectRecord): string {
  const account = ops._fuSeizeCalc?.(sitting)
  if (!account) return `（厂卫密报：贪墨${Math.round(sitting.graft)}）`
  return `（厂卫密报：赃私约${account.gross}万——缇骑过手，实入约${account.seize}万）`
}

declare module '../../../core/ops' {
  interface Coming {
    /** Whom to make prefect there. Asked from its card, it leads back to it. */
    fuOffPick: (prefecture: string, from?: 'card') => void
    /** another in place of the one who sits there */
    fuOffReplace: (prefecture: string, from?: 'card') => void
    fuOffArrestAsk: (prefecture: string) => void
    /** he comes to court, and waits there for a post */
    fuOffRecall: (prefecture: string) => void
    /** what his arrest would bring: all he has taken, and what of it arrives */
    _fuSeizeCalc: (prefect: PrefectRecord) => { gross: number; seize: number; skim: number; chainK: number }
  }
}
