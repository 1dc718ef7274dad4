import { watchAim } from '../../../core/aim'
import { html, on } from '../../../core/markup'
import { offer } from '../../../core/ops'
import type { Ground } from '../../../core/reign/ground'
import { initArmies } from '../rules/armies'
import type { Mode } from '../rules/battle'
import { begin, fight, ordersOf } from '../rules/bout'
import * as formation from '../rules/formation'
import { generalsOf } from '../rules/generals'
import type { Step } from '../rules/happening'
import { reportText } from '../rules/intents'
import { type Muster, practice } from '../rules/request'
import { verdict } from '../rules/verdict'
import { postResult, postStanding } from './messages'
import { hideOv, ov, ovOpen } from './overlay'
import { endShow, show } from './pace'
import { toggleMarch, zzSfx } from './sounds'
import { ourCell } from './spoken'
import { renderAll, type View } from './view'

let view: View | null = null
const redraw = (): void => {
  if (view) renderAll(view)
}

/** For who cannot see the board. */
function say(text: string): void {
  document.getElementById('aloud')!.textContent = text
}

// ---- the two ways into a battle

function layField(ground: Ground): void {
  document.body.style.backgroundImage = `url(assets/fields/${ground}.webp)`
}
export function deploy(muster: Muster): void {
  layField(muster.ground)
  const battle = initArmies(muster)
  const { mine, foes } = battle
  view = { battle, mine, foes, blows: [], log: [], picked: null, chosen: null, at: 'cell-2', leaving: false }
  redraw()
  say(`${standing(battle)}先点一枚兵符，再点阵中一格；或选一个阵法，全军入阵。布定，点鸣鼓开战。`)
}
const standing = (battle: View['battle']): string => {
  const cells = battle.mine.flatMap((unit, cell) => (unit ? ourCell(battle, unit, cell) : []))
  return cells.length ? `我军已入阵：${cells.join('；')}。` : '我军尚未入阵。'
}

const FIELDS = {
  land: { name: '广宁之战 · 陆战', about: '辽东原野，八旗铁骑压境——步骑车火器之阵' },
  sea: { name: '料罗湾海战 · 水战', about: '红夷夹板船勾结刘香犯我海疆，福船火船迎之' },
} as const
export function pickMode(): void {
  layField('wall')
  ov({
    title: '沙 场',
    body: html`<p class="read">何处用兵？（战阵难度随开局所选，预览可在网址后加<b>?diff=hard</b>试困难）</p>`,
    acts: html`${(['land', 'sea'] as const).map((mode) => html`<button class="answer" ${on('pickGen', mode)}><b>${FIELDS[mode].name}</b><small>${FIELDS[mode].about}</small></button>`)}`,
  })
}
function pickGen(mode: Mode): void {
  ov({
    title: '点 将',
    body: html`<p class="read">主帅特质贯彻始终，败则可能阵亡，慎之。</p>`,
    acts: html`${generalsOf(mode).map(({ name, trait, about }, i) => html`<button class="answer" ${on('startDeploy', mode, i)}><b>${name}　特质·${trait}</b><small>${about}</small></button>`)}`,
  })
}
function startDeploy(mode: Mode, general: number): void {
  deploy(practice(window.location.search, mode, general))
  hideOv()
}

// ---- before the battle

function pickBench(waiting: number): void {
  if (!view || view.battle.bout) return
  view.picked = view.picked === waiting ? null : waiting
  redraw()
}
function pickCell(cell: number): void {
  if (!view || view.battle.over) return
  view.at = `cell-${cell}`
  if (view.battle.bout) choose(view, cell)
  else place(view, cell)
  redraw()
}
function place(view: View, cell: number): void {
  const { battle, picked } = view
  if (battle.mine[cell]) formation.takeBack(battle, cell)
  else if (picked !== null) {
    formation.send(battle, picked, cell)
    view.picked = null
  }
}
function preset(id: string): void {
  if (!view) return
  formation.preset(view.battle, id)
  view.picked = null
  redraw()
  say(standing(view.battle))
}

const back = (): ReturnType<typeof html> => html`<button class="btn" ${on('deployWithdraw')}>收兵回营</button>`
const again = (words: string): ReturnType<typeof html> => html`<button class="btn" ${on('hideOv')}>${words}</button>`
const anyway = (): ReturnType<typeof html> => html`<button class="btn danger main" ${on('startBattle', 1)}>执意开战</button>`

/** Who sends too few is told so once. */
function startBattle(forced?: 1): void {
  if (!view || view.battle.bout) return
  const { battle } = view
  const count = formation.deployed(battle)
  const warn = (text: string, acts: ReturnType<typeof html>): void => ov({ title: '监军谏', body: html`<p class="read">${text}</p>`, acts })
  if (!count) return warn('阵中空空，无兵可战——先把兵符落入阵中。', html`${back()}${again('回去布阵')}`)
  if (!forced && !battle.advised && count < 5) {
    battle.advised = true
    const alone = '落子不满三，前后无继——兵单则险，折损必重。然兵机贵速，将军若执意出战，末将不敢复谏。'
    const thin = `落子仅 ${count} 部，阵势单薄——能战，然无后备可填线，一部溃则全线动。将军执意出战否？`
    return warn(count < 3 ? alone : thin, html`${back()}${again(count < 3 ? '回去布阵' : '再布一阵')}${anyway()}`)
  }
  hideOv()
  view.log = begin(battle, !!forced).reverse()
  view.picked = null
  view.leaving = false
  postIfAsked()
  redraw()
  say(`${view.log.map(({ text }) => text).join('')}${reportText(battle)}`)
}

// ---- the battle

/** One change a bout: our own unit, then the cell beside it. */
function choose(view: View, cell: number): void {
  const { battle, chosen } = view
  const unit = battle.mine[cell]
  view.chosen = null
  if (battle.moved) return
  if (chosen === null) {
    if (unit && !unit.rout) view.chosen = cell
    return
  }
  const line = chosen === cell ? undefined : formation.swap(battle, chosen, cell)
  if (!line) return
  view.log = [line, ...view.log]
  say(line.text)
}

function cmd(command: string): void {
  const fought = view
  if (!fought || fought.battle.over || !fought.battle.bout) return
  const { battle } = fought
  const sound = ordersOf(battle).find(({ id }) => id === command)?.sound
  const bout = battle.bout
  const before = { ...battle, cool: { ...battle.cool } }
  const steps = fight(battle, command)
  if (bout === battle.bout && !battle.over) return
  if (sound) zzSfx(...sound)
  postIfAsked()
  fought.chosen = null
  fought.leaving = false
  const { log } = fought
  fought.battle = before // while it is shown, what comes next is not known yet
  show(
    steps,
    (step) => showStep(fought, step),
    () => {
      const lines = steps.flatMap((step) => step.lines)
      fought.log = [...lines.reverse(), ...log]
      Object.assign(fought, { battle, mine: battle.mine, foes: battle.foes, blows: [] })
      redraw()
      if (battle.over) return endBattle()
      say(
        `${[...lines]
          .reverse()
          .map(({ text }) => text)
          .join('')}${reportText(battle)}`,
      )
    },
  )
}
function showStep(fought: View, { lines, blows, mine, foes }: Step): void {
  fought.log = [...[...lines].reverse(), ...fought.log]
  Object.assign(fought, { mine, foes, blows })
  redraw()
}

const VERDICT_AFTER = 600
function endBattle(): void {
  const ended = view
  setTimeout(() => {
    if (!ended || view !== ended) return
    const { battle } = ended
    const { title, text } = verdict(battle)
    say(`${title}。${text}`)
    const practised = '（正式版：胜负实数落账——国库、人心、主帅存亡皆有后果；出阵兵力、甲仗火器皆取自行省驻兵与兵仗局积蓄，敌亦随年月坐大。）'
    ov({
      title,
      body: html`<p class="read">${text}</p>${!battle.embed && html`<p class="note">${practised}</p>`}`,
      acts: battle.embed
        ? html`<button class="btn main" ${on('embedDone')}>军 报 还 朝</button>`
        : html`<button class="btn main" ${on('fightAgain')}>再 战 一 局</button>`,
    })
  }, VERDICT_AFTER)
}
function postIfAsked(): void {
  if (view?.battle.embed) postStanding(view.battle)
}
function embedDone(): void {
  if (view) postResult(view.battle)
}

// ---- leaving

function deployWithdraw(): void {
  if (!view || view.battle.bout) return
  if (view.battle.embed) return postResult(view.battle)
  pickMode()
}
/** It takes two taps, or one would lose a battle. */
function leaveField(): void {
  const left = view
  if (!left) return
  if (left.leaving) {
    left.leaving = false
    if (left.battle.bout) return cmd('retreat')
    redraw()
    return deployWithdraw()
  }
  left.leaving = true
  redraw()
  setTimeout(() => {
    if (!left.leaving) return
    left.leaving = false
    if (view === left) redraw()
  }, 2600)
}

function toggleChuzheng(): void {
  toggleMarch()
  redraw()
}

// ---- keys and taps

export const aim = watchAim(() => [view?.battle.bout, view?.picked, view?.chosen, view?.leaving, ovOpen()].join())
document.addEventListener(
  'click',
  (event) => {
    if (!endShow()) return
    aim.answered()
    event.stopPropagation()
    event.preventDefault()
  },
  true,
)
const WAYS: Readonly<Record<string, readonly [down: number, right: number]>> = {
  ArrowUp: [-1, 0],
  ArrowDown: [1, 0],
  ArrowLeft: [0, -1],
  ArrowRight: [0, 1],
}
document.addEventListener('keydown', (event) => {
  if (event.key === 'Escape' && ovOpen() && document.querySelector('#ov [data-on*=hideOv]')) return hideOv()
  const way = WAYS[event.key]
  const cell = (event.target as Element | null)?.closest?.('[data-at]')
  if (!way || !cell || !view) return
  event.preventDefault()
  const reached = beside(cell, way)
  if (!reached) return
  cell.setAttribute('tabindex', '-1')
  reached.tabIndex = 0
  reached.focus({ preventScroll: true })
  view.at = reached.id
})
/** The next cell that way; the strip between the fronts and gaps in the enemy's rows are stepped over. */
function beside(cell: Element, [down, right]: readonly [number, number]): HTMLElement | null {
  const [row = 0, column = 0] = cell.getAttribute('data-at')!.split(',').map(Number)
  for (let i = 1; i <= 5; i++) {
    const found = document.querySelector<HTMLElement>(`[data-at="${row + i * down},${column + i * right}"]`)
    if (found) return found
  }
  return null
}

const operations = {
  ...{ pickGen, startDeploy, pickBench, pickCell, preset, startBattle, cmd, hideOv },
  ...{ embedDone, deployWithdraw, leaveField, toggleChuzheng, fightAgain: (): void => window.location.reload() },
}
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
