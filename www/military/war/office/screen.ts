import './office.css'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { guideOnce } from '../../../core/reign/once'
import { southernScenario } from '../../../core/reign/south'
import { modal } from '../../../core/shell/windows'
import { forgetWith, S } from '../../../core/state'
import { border, loudBorders } from '../../raids/border/leaf'
import { isFighting } from '../../register/field'
import { armies } from '../expedition'
import { whyNoArmy } from '../plan/price'
import type { WarTarget } from '../targets'
import { whyNoWar } from '../targets/gates'
import { foePower, mingPower } from '../targets/strength'
import { inField } from './armies'
import { atHome, troubles } from './lands'
import { captives } from './prisoners'
import { begun, farAway, isDone, landOf, listed, progress, reconcileWars } from './state'

// 军务: the wars that can be fought, the armies in the field, and what is lost at home.

interface Leaf {
  name: string
  count?: number
  body: () => Markup
}
export type WarLeaf = 'armies' | 'wars' | 'home' | 'border' | 'envoys' | 'captives' | 'far'
let leaf: WarLeaf | undefined
let chosen = ''
forgetWith(() => {
  leaf = undefined
  chosen = ''
})

const leaves = (): Partial<Record<WarLeaf, Leaf | false>> => ({
  armies: armies().length > 0 && { name: '王师在野', count: armies().length, body: inField },
  wars: { name: '征伐', body: () => wars(listed()) },
  home: { name: '疆土', count: troubles(), body: atHome },
  border: { name: '边情', count: loudBorders(), body: border },
  envoys: { name: '四裔', body: ops.missions },
  captives: !!S.prisoners?.length && { name: '战俘', count: S.prisoners.length, body: captives },
  far: !!S.flags.liaoRetaken && { name: '绝域', body: () => html`<p class="note">${FAR}</p>${wars(farAway())}` },
})
const FAR = '四夷宾服，绝域可至：漠北既定则北及罗刹，西域既通则波斯、身毒次第可征。路远费巨，所得多是一道贺表。'

/** Without a leaf it opens where something goes on. */
export function showWar(asked?: WarLeaf): void {
  if (southernScenario()) return ops.showNmWar?.()
  reconcileWars()
  const open = leaves()
  if (asked) leaf = asked
  const now = leaf && open[leaf] ? leaf : armies().length ? 'armies' : 'wars'
  const page = open[now] as Leaf
  const target = now === 'wars' || now === 'far' ? chosenOf(now === 'far' ? farAway() : listed()) : undefined
  modal({
    kind: 'war',
    title: '五军都督府 · 军务',
    size: 'wide',
    look: 'flanked war-office',
    lit: target && landOf(target),
    refresh: showWar,
    tabs: html`${(Object.keys(open) as WarLeaf[]).map((key) => tab(key, open[key], now))}`,
    body: html`${guideOnce('junwu', LESSON, now)}${page.body()}`,
    acts: html`${target ? about(target) : means()}`,
  })
}
const LESSON = '出征须与敌境相接；渡海须水师充裕。誓师之后，每点一回【季末结算】，大军走一程、打一仗。镇将在【军务▾·九边】。'

const tab = (key: WarLeaf, page: Leaf | false | undefined, now: WarLeaf): Markup | false =>
  !!page &&
  html`<button role="tab" aria-selected="${String(key === now)}" ${on('showWar', key)}>${page.name}${!!page.count && html`<small>${page.count}</small>`}</button>`

// ---- the wars

const chosenOf = (targets: readonly WarTarget[]): WarTarget | undefined =>
  targets.find(({ id }) => id === chosen) ?? targets.find((target) => !isDone(target)) ?? targets[0]
export function warChoose(id: string): void {
  chosen = id
  showWar()
}

function wars(targets: readonly WarTarget[]): Markup {
  const now = chosenOf(targets)
  return html`<div class="choice wars">${targets.map((target) => {
    const { id, name } = target
    return html`<button class="btn" aria-pressed="${String(target === now)}" ${on('warChoose', id)}><b>${name.replace('问罪之师·', '')}</b><small>${standing(target)}</small></button>`
  })}</div>
    <h4>整军</h4>${orders()}
    <p class="note">征兵下季末入伍；移防跨省调兵。亦可点舆图行省侧栏。</p>
    <p class="note">凡出一师，帑银与精力俱费；胜则拓土，败则丧师损威。海外与塞外小邦的问罪、遣使、互市，点舆图上其国即是，此处不列。</p>`
}
function standing(target: WarTarget): string {
  if (isDone(target)) return target.id.startsWith('punish_') ? '宾 服' : '已 定'
  if (isFighting(target.id)) return '王师在野'
  if (whyNoWar(target)) return '道 阻'
  return `${begun(target.id) ? '交战中 · ' : ''}敌战力 ${fmtN(foePower(target))}`
}

function about(target: WarTarget): Markup {
  const { id, name, desc, need, stages } = target
  const done = isDone(target)
  const gate = done ? '' : whyNoWar(target)
  const why = gate || whyNoArmy(id)
  return html`<div class="chance"><b>${name}</b>
      <dl class="rowed"><dt>敌方战力</dt><dd>${done ? '—' : foePower(target).toFixed(1)}</dd><dt>明军总战力</dt><dd>${mingPower().toFixed(1)}</dd>
        <dt>总兵力</dt><dd>${fmtN(S.troops)} 万</dd><dt>粮饷（国库）</dt><dd>${fmtN(S.treasury)} 万两</dd>
        <dt>阶段</dt><dd>${done ? '已奏凯' : progress(id)}${!done && stages.length > 1 && ` 共 ${stages.length} 战`}</dd></dl>
      ${gate && html`<p class="down">道阻：${gate}</p>`}
      <p>所需：${need}</p><p class="note">${desc}</p></div>
    ${!done && html`<div class="give"><button class="btn main" ${on('warAttack', id)} ${barred(why)}>${begun(id) ? '进 兵' : '誓 师 出 征'}${!gate && why && html`<small>${why.split('——')[0]}</small>`}</button></div>`}`
}

// ---- what gets the armies ready

const means =
  (): Markup => html`<div class="chance"><b>战力对比</b><dl class="rowed"><dt>明军总战力</dt><dd>${mingPower().toFixed(1)}</dd><dt>总兵力</dt><dd>${fmtN(S.troops)} 万</dd><dt>粮饷（国库）</dt><dd>${fmtN(S.treasury)} 万两</dd></dl>
  <p>兵马 × 士气 × 补给 + 军心 + 格致。兵事日费万金，慎之。</p></div>${orders()}`
const orders = (): Markup =>
  html`<div class="links"><button ${on('pickRecruitProv')}>行省征兵</button><button ${on('pickMarchProv')}>行省移防</button><button ${on('showHuishi')} title="诸路同发，刻期会合">传诏会师</button><button ${on('showForces')}>兵马·发粮发饷</button><button ${on('showArsenal')} title="武库存积 · 战船 · 购马购炮">军械局</button></div>`
