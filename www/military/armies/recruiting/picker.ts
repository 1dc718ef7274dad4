import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { _kindLabel } from '../../register/kinds'
import { _provKinds } from '../../register/raising'
import { calmest, planEverywhere, unrestOf } from './everywhere'
import { isPending, landsToRecruit, restOf } from './places'

// Where shall men be raised? The calmest provinces first, and one word for several of them.

export function places(): void {
  const lands = landsToRecruit()
  const { orders, whyNot } = planEverywhere()
  const sum = (what: 'silver' | 'grain' | 'energy' | 'peopleHit'): number => orders.reduce((all, [, levy]) => all + levy[what], 0)
  const names = orders.map(([name, { men }]) => `${name}约${men}万`).join('、')
  modal({
    kind: 'recruit-places',
    title: '择地征兵',
    size: 'wide',
    look: 'flanked recruiting',
    back: () => ops.showForces(),
    refresh: places,
    body: html`<p class="note">点选行省下达征募令。耗银粮精力，<b>下季末入伍</b>；在途征募以三路为限${S.recruitQueue.length > 0 && `，今已有${['一', '二', '三'][S.recruitQueue.length - 1] ?? '三'}路`}。</p>
      <h4>行省</h4><div class="sites">${calmest().map(place)}</div>
      ${lands.length > 0 && html`<h4>新附直辖</h4><div class="sites">${lands.map(place)}</div>`}`,
    acts: html`<p class="note">兵部择安静之省并征步军，银粮一次拨足，仍不逾三路。</p>
      ${!whyNot && html`<div class="chance"><p>${names}</p><dl class="rowed"><dt>国库</dt><dd>${fmtN(S.treasury)}→${fmtN(S.treasury - sum('silver'))} 万两</dd><dt>漕粮</dt><dd>${fmtN(S.grain)}→${fmtN(S.grain - sum('grain'))} 万石</dd><dt>精力</dt><dd>${fmtN(S.energy)}→${fmtN(S.energy - sum('energy'))}</dd><dt>民心</dt><dd>${fmtN(S.people)}→${fmtN(Math.max(0, S.people - Math.abs(sum('peopleHit'))))}</dd></dl></div>`}
      <button class="btn main told" ${on('recruitAllProvinces')} ${barred(whyNot)}>通饬天下征兵 · 征书并下${whyNot && html`<small>${whyNot}</small>`}</button>`,
  })
}

const CLAIMS: Readonly<Record<string, string>> = { watcher: '拉锯', nominal: '遥领' }
function place(name: string): Markup {
  const claim = southernScenario() ? CLAIMS[ops.nmOwnerOf?.(name) ?? ''] : undefined
  const rest = restOf(name)
  const state = isPending(name) ? '征募中' : rest > 0 && `休整${rest}季`
  const why = isPending(name) ? '征募在途，新兵未集' : rest > 0 ? '休整中，暂不可征' : ''
  const kinds = _provKinds(name).map((kind) => _kindLabel(kind))
  const hint = [kinds.join('/'), claim, state || `动乱${Math.round(unrestOf(name))}`]
  return html`<button class="deed" ${on('showProvRecruit', name)} ${barred(why)}><b>${name}</b><small>${hint.filter(Boolean).join(' · ')}</small></button>`
}
