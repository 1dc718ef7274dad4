import { barred, html, type Markup, on } from '../../../core/markup'
import { asHere } from '../../../core/reign/in-exile'
import { own, S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _offShown } from '../../../officials/register/revealed'
import { whyNoDeputy, whyTired } from '../persons/deputy'
import type { PrefectureRecord } from '../record'

// Who commands in a prefecture for its prefect.

/** One who is dead, jailed or posted elsewhere holds the place no longer. */
export function forgetDeputy(prefecture: string): void {
  const data = own(S.fuData, prefecture)
  if (data?.shoubei && freeOfficial(data.shoubei.oid)?.shoubeiFu !== prefecture) delete data.shoubei
}

export function deputyRow(prefecture: string, { shoubei }: PrefectureRecord): Markup {
  return html`<dt>分守</dt><dd>${
    shoubei
      ? html`${shoubei.name}（军门 · 才${_offShown(freeOfficial(shoubei.oid) ?? shoubei, 'ability')}）——偏裨分守此府，弹压地方：本省动乱每季−0.3 <button class="link" ${on('fuShoubeiRecall', prefecture)} ${barred(whyTired())}>${asHere('撤员回京')} · 精力1</button>`
      : html`未设——可遣军门闲员一员分守此府：弹压地方，本省动乱每季−0.3 <button class="link" ${on('fuShoubeiAsk', prefecture)} ${barred(whyNoDeputy(prefecture))}>遣员分守 · 精力1</button>`
  }</dd>`
}
