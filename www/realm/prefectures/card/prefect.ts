import { barred, html, type Markup, on } from '../../../core/markup'
import { toPerson } from '../../../core/shell/mentions'
import { S } from '../../../core/state'
import { _fuSeizeCalc } from '../../../officials/prefects/account'
import { whyNotArrested } from '../../../officials/prefects/arrest'
import { faceOf, traitWord } from '../../../officials/prefects/looks'
import { whyNotFilled, whyNotReplaced } from '../../../officials/prefects/prefect'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { type PrefectRecord, type PrefectTrait, prefectOf } from '../../../officials/register/prefects'
import { _offShown } from '../../../officials/register/revealed'
import { whyTired } from '../persons/deputy'
import { whyNotObeyed } from '../standing'
import { deedButton } from './orders'

// Who governs the prefecture, what the guards know of him, and what the emperor can do with him.

const DEEDS: Readonly<Record<PrefectTrait, string>> = {
  清: '民歌召杜——本省民心渐长',
  循: '奉法循理，郡事粗安',
  庸: '尸位素餐，郡事日弛',
  贪: '敲扑日闻——本省动乱渐长、民心渐损',
}
/** of the guards' eyes: from here on they see what a prefect hides */
const SEEN = 30

export function prefect(prefecture: string): Markup {
  const sitting = prefectOf(prefecture)
  if (!sitting) {
    return html`<p class="entry">知府 <b class="down">出缺</b>——候任文臣可于知府名录铨补 <button class="link" ${on('fuOffPick', prefecture, 'card')} ${barred(whyNotFilled(prefecture))}>铨补</button></p>`
  }
  const { oid, name, trait, faction } = sitting
  const guilty = trait === '贪' && S.intel >= SEEN
  return html`<div class="person prefect">
      <i class="face" data-first="${name[0]}"><img src="${faceOf(sitting)}" alt=""></i>
      <span><strong>${oid ? toPerson(oid, name) : name}</strong> <em>知府</em> ${traitWord(trait, DEEDS[trait])}</span>
      <span>${faction} · 才<b>${_offShown(freeOfficial(oid) ?? sitting, 'ability')}</b>　${DEEDS[trait]}</span>
      ${guilty && html`<span class="down">${report(sitting)}</span>`}
    </div>
    <div class="btns">${guilty && html`<button class="btn danger" ${on('fuOffArrestAsk', prefecture)} ${barred(whyNotArrested(prefecture))}>厂卫锁拿<small>精力2</small></button>`}
      ${deedButton({ name: '撤换', terms: '精力2', hint: '罢归现任，另择候任文臣：文官−1、本省民心−2', whyNot: whyNotReplaced(prefecture) }, on('fuOffReplace', prefecture, 'card'))}
      ${deedButton({ name: '内召回京', terms: '精力1', hint: '入朝候任，其府另铨', whyNot: whyNotObeyed(prefecture) || whyTired() }, on('fuOffRecall', prefecture))}</div>`
}
function report(sitting: PrefectRecord): string {
  const { gross, seize } = _fuSeizeCalc(sitting)
  return `（厂卫密报：赃私约${gross}万——缇骑过手，实入约${seize}万）`
}
