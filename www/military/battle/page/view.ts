import { draw } from '../../../core/draw'
import { barred, html, type Markup, NOTHING, on } from '../../../core/markup'
import { DIFFS } from '../../../core/reign/battle-levels'
import { forceRatio } from '../rules/armies'
import { armyMor, type BattleState, type Cell, menOf, placed, tenths } from '../rules/battle'
import { ordersOf } from '../rules/bout'
import { cellName, FORMATIONS } from '../rules/formation'
import type { Blow, Line } from '../rules/happening'
import { reportText } from '../rules/intents'
import { type BattleUnit, TIERS } from '../rules/kinds'
import { foeLook } from '../rules/skins'
import { verdict } from '../rules/verdict'
import { FIGURES } from './figures'
import { marching } from './sounds'
import { foeCell, ourCell } from './spoken'

// The battle as it is seen: a board, beside it what was reported, and the orders.

export interface View {
  battle: BattleState
  /** the boards as far as the bout has been shown */
  mine: readonly Cell[]
  foes: readonly Cell[]
  blows: readonly Blow[]
  /** the latest first */
  log: readonly Line[]
  /** chosen on the bench, and on the board */
  picked: number | null
  chosen: number | null
  /** the cell that the arrows have reached */
  at: string
  /** the player has tapped once to leave */
  leaving: boolean
}

export function renderAll(view: View): void {
  const { battle } = view
  const parts = { ledge: ledge(view), board: board(view), side: battle.bout ? chronicle(view) : bench(view), acts: renderOps(view) }
  for (const [id, part] of Object.entries(parts)) draw(document.getElementById(id)!, part)
}

// ---- what hangs above the field

const titleOf = ({ embed, bn, mode }: BattleState): string =>
  bn || (embed ? { sea: '海疆会战', land: '边关会战' } : { sea: '料罗湾海战', land: '广宁之战' })[mode]
const foeName = ({ embed, fn, mode }: BattleState): string => fn || (embed ? { sea: '番寇', land: '敌骑' } : { sea: '红夷', land: '后金' })[mode]

function phase(battle: BattleState): string {
  const { gen, bout, over } = battle
  if (over) return `战罢 · ${verdict(battle).title}`
  return bout ? `交战中 · 主帅：${gen.name}` : `战前 · 布阵（主帅：${gen.name}·${gen.trait}）`
}

function ledge({ battle, mine, foes, leaving }: View): Markup {
  const { diff, mode, wind, upwind, bout, over, myStart, foeStart } = battle
  const leave = bout ? (mode === 'sea' ? '收兵退泊' : '鸣金收兵') : '收兵回营'
  return html`<h1>${titleOf(battle)}</h1>
    <p>${phase(battle)}<br />难度·${DIFFS[diff].label} · ${mode === 'sea' && `风·${wind}${upwind ? '·我占上风' : ''} · `}第 ${battle.over ? bout - 1 : bout} 合</p>
    ${updateBars('我军', mode, mine, myStart)}${updateBars(foeName(battle), mode, foes, foeStart, 'foes')}
    <button class="chip" ${on('toggleChuzheng')} aria-pressed="${String(marching())}">♪ 出征乐·${marching() ? '闻鼓' : '关'}</button>
    ${!over && html`<button class="btn" ${on('leaveField')}>${leaving ? '确定收兵？' : leave}</button>`}`
}
function updateBars(name: string, mode: BattleState['mode'], cells: readonly Cell[], start: number, side = ''): Markup {
  const men = menOf(placed(cells).filter(({ rout }) => !rout))
  const strength = mode === 'sea' ? `${tenths(men)}百` : `${tenths(men / 10000)}万`
  const share = Math.max(0, Math.min(100, (men / (start || men || 1)) * 100))
  return html`<div class="strength ${side}"><span>${name} <b>${strength}</b> 士气${Math.round(armyMor(cells))}</span><p class="meter" style="--v:${share.toFixed(0)}%"></p></div>`
}

// ---- the field

function board(view: View): Markup {
  const { battle, mine, foes } = view
  const stormed = battle.bout > 0 && !battle.over && ['flank', 'encir', 'allin'].includes(battle.shown)
  return html`${[4, 3, 2, 1, 0, 9, 8, 7, 6, 5].map((cell) => foes[cell] && foeCellHtml(view, foes[cell]!, cell))}
    <div class="report">${battle.bout ? report(battle) : counsel(battle)}</div>
    ${mine.map((unit, cell) => myCellHtml(view, unit, cell))}
    ${stormed && html`<svg class="strokes" viewBox="0 0 100 100" preserveAspectRatio="none" aria-hidden="true"><path d="${ROUND_OUR_WINGS}" /></svg>`}`
}
const ROUND_OUR_WINGS =
  'M2.4 38C.3 44 .1 58 .4 70 .7 80 1.4 84 3.6 86.5L3.2 83 8 88.5 3.2 93 3.4 89.5C1.6 88 .6 84 .2 78-.2 62-.3 46 2 37z M97.6 38C99.7 44 99.9 58 99.6 70 99.3 80 98.6 84 96.4 86.5L96.8 83 92 88.5 96.8 93 96.6 89.5C98.4 88 99.4 84 99.8 78 100.2 62 100.3 46 98 37z'

/** Every two letters of a banner stand apart. */
const banner = (name: string): string => [...name].join(' ')

function report(battle: BattleState): Markup {
  const { diff, over, mode } = battle
  if (over) return html`<p>${verdict(battle).title}</p>`
  return html`<b>${banner(foeName(battle) + (mode === 'sea' ? '舰队' : '阵'))}</b>
    <p><small>${DIFFS[diff].deceit ? '敌营侦报（真伪难辨）：' : '敌军动向：'}</small>${reportText(battle)}</p>`
}
/** What is worth knowing while the units are placed. */
function counsel(battle: BattleState): Markup {
  const ratio = forceRatio(battle)
  const rule =
    battle.mode === 'sea'
      ? '舟师有制：沙船众多易溃 · 福船为主力 · 火船敢死 · 炮舰携红夷火炮　|　风向不定，抢占上风者得利'
      : '兵种贵贱有别：卫所卒羸弱易溃 · 边军尚可一战 · 家丁/铁骑/神机为精锐　|　寡不敌众者，军心逐合而泄'
  return html`<p class="steps">①点<span class="below">下方</span>兵符 ②点阵中空格落子 ③${battle.mode === 'sea' ? '升帆' : '鸣鼓'}开战</p>
    ${battle.foes.some((unit) => unit?.fog) && html`<small class="fogged">「？」为未探明之敌——敌情有蔽，鸣鼓开战后自现形。</small>`}
    ${ratio && html`<p class="${ratio.tone}">${ratio.text}</p>`}
    <small>${rule}</small>`
}

/** Where nobody was placed in front, the unit behind has stepped forward. His left is our right. */
function foeCellHtml(view: View, unit: BattleUnit, cell: number): Markup {
  const row = cell > 4 || !view.foes[cell + 5] ? 2 : 1
  const id = `foe-${cell}`
  return html`<button id="${id}" class="unit iron ${marks(view, unit, 'foes', cell)}" style="grid-area:${row}/${5 - (cell % 5)}" data-at="${row},${5 - (cell % 5)}"
    tabindex="${view.at === id ? 0 : -1}" aria-disabled="true" aria-label="${foeCell(view.battle, unit, cell)}">${pcHtml(view, unit, 'foes', cell)}</button>`
}
function myCellHtml(view: View, unit: Cell, cell: number): Markup {
  const { battle, chosen, at } = view
  const id = `cell-${cell}`
  const [row, column] = [4 + Math.floor(cell / 5), 1 + (cell % 5)]
  return html`<button id="${id}" class="unit ${unit ? marks(view, unit, 'mine', cell) : 'void'}" style="grid-area:${row}/${column}" data-at="${row},${column}"
    tabindex="${at === id ? 0 : -1}" ${chosen === cell && html`aria-pressed="true"`} aria-label="${ourCell(battle, unit, cell)}"
    ${on('pickCell', cell)}>${unit ? pcHtml(view, unit, 'mine', cell) : cellName(battle, cell)}</button>`
}
function marks({ blows }: View, { rout }: BattleUnit, side: Blow['side'], cell: number): string {
  const struck = blows.some((blow) => blow.side === side && blow.cell === cell)
  return `${rout ? 'routed' : ''} ${struck ? 'struck' : ''}`
}

const strengthOf = ({ men }: BattleUnit, { mode }: BattleState): string => (mode === 'sea' ? `${tenths(men)}百` : `${tenths(men / 1000)}千`)

function pcHtml({ battle, blows }: View, unit: BattleUnit, side: Blow['side'], cell: number): Markup {
  if (unit.fog && !battle.bout) return html`<b class="unknown">？</b><span>未探明</span><i class="meter" style="--v:0%"></i>`
  const [name, sub] = side === 'foes' ? foeLook(battle.foeSkin, unit.t) : [TIERS[unit.t].name, TIERS[unit.t].sub]
  const morale = Math.max(0, Math.round(unit.mor))
  const lost = blows.reduce((sum, blow) => sum + (blow.side === side && blow.cell === cell ? blow.lost : 0), 0)
  return html`${figure(unit)}<b>${name}</b><span class="${sub.length > 7 && 'tight'}">${sub}</span><span>${strengthOf(unit, battle)} 士气${morale}</span>
    <i class="meter${morale < 45 && ' down'}" style="--v:${Math.min(100, morale)}%"></i>
    ${lost > 0 && html`<em>折${Math.max(1, Math.round(lost * (battle.mode === 'sea' ? 100 : 1)))}</em>`}`
}
const figure = ({ t }: BattleUnit): Markup => html`<svg viewBox="-1 -2 48 42" aria-hidden="true"><path d="${FIGURES[t]}" /></svg>`

// ---- beside it: who waits, or what was reported

function bench({ battle, picked }: View): Markup {
  const units = battle.bench.map(
    (unit, i) =>
      unit &&
      html`<button class="unit" ${on('pickBench', i)} ${picked === i && html`aria-pressed="true"`}>${figure(unit)}
        <b>${TIERS[unit.t].name} <i>${battle.mode === 'sea' ? `${unit.men}百` : strengthOf(unit, battle)}</i></b><span>${TIERS[unit.t].sub}</span></button>`,
  )
  return html`<div class="bench" role="group" aria-label="兵符">${units.some(Boolean) ? units : html`<p class="empty">兵符尽出。</p>`}</div>`
}
const chronicle = ({ log }: View): Markup =>
  html`<ol class="chronicle" aria-label="军报" tabindex="0">${log.map(({ tone, text }) => html`<li class="${tone}">${text}</li>`)}</ol>`

// ---- the orders

function renderOps({ battle }: View): Markup {
  const { mode, bout, over, moved } = battle
  if (over) return NOTHING
  if (!bout) {
    return html`<div class="formations">${Object.entries(FORMATIONS[mode]).map(([id, { name }]) => html`<button class="btn" ${on('preset', id)}>${name}</button>`)}</div>
      <button class="btn main" ${on('startBattle')}>${mode === 'sea' ? '升 帆 开 战' : '鸣 鼓 开 战'}</button>`
  }
  return html`<p>每合可先变阵一次（点己方子→点相邻格），再下军令${moved && '　·　本合已变阵'}</p>
    ${ordersOf(battle).map((order) => {
      const hint = order.hint(battle)
      return html`<button class="answer" ${on('cmd', order.id)} ${barred(order.barred?.(battle) ? hint : '')}><b>${order.label}</b>${hint && html`<small>${hint}</small>`}</button>`
    })}`
}
