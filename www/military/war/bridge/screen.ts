import { draw } from '../../../core/draw'
import { clamp } from '../../../core/keepers'
import { html, type Markup, NOTHING, on } from '../../../core/markup'
import { type Call, offer, ops, type Plain, run } from '../../../core/ops'
import { groundOf } from '../../../core/reign/ground'
import { tip } from '../../../core/shell/notice'
import { goOn } from '../../../core/shell/questions'
import { closeStage, stage, turnStage } from '../../../core/shell/stage'
import { forgetWith, S } from '../../../core/state'
import type { BattleRequest } from '../../raids/council-of-war'
import { targetOf } from '../targets'
import { leavesGuns } from './troops'
import './battle.css'

// Battles are fought on a page of their own, in a frame over the game. It learns everything from its address and answers with
// messages: that it stands, that it cannot, how the battle goes, or how it ended. Only the first result of a battle counts.

const PAGE = 'zhanzhen.html'
const PATIENCE = 10_000

/** How it ended: a withdrawal or a draw decides nothing. */
const ENDS = ['win', 'foeRetreat', 'draw', 'myRetreat', 'lose', 'retreat'] as const
export type End = (typeof ENDS)[number]

interface Battle {
  result: Call
  ready?: true
  /** how the battle goes: whoever closes the page brings that home */
  goes?: Parameters<typeof end>
  /** the player has tapped once to leave */
  leaving?: true
  watchdog: number
}
let fighting: Battle | null = null
forgetWith(() => {
  if (fighting) clearTimeout(fighting.watchdog)
  fighting = null
})

export interface BattleOfMine extends BattleRequest {
  /** how well the army is armed, from 0 to 1, and what its commander can do */
  eq?: number | null
  ab?: number
}

/** `result` is run once, with five more arguments: how it ended, both sides' losses in percent where they are known, whether the
 * page has failed, which else counts as a withdrawal, and whether the powder was wet. */
export function openBattleEmbedRaw(battle: BattleOfMine, result: Call): void {
  ops.putNoticeAway() // it would lie over the page's own buttons
  ops.sfx?.('zhangu', 0.55)
  ops.BGM?.stop()
  fighting = { result, watchdog: window.setTimeout(() => !fighting?.ready && end('retreat', true), PATIENCE) }
  stage({
    kind: 'battle',
    label: '战阵推演',
    body: html`<main class="stage in-battle"><header class="battle-bar">${bar()}</header>
      <iframe class="battle-page" title="战阵" allow="autoplay" src="${addressOf(battle)}"></iframe></main>`,
    dismiss: leaveBattle,
  })
  if (leavesGuns()) tip(`武库火器窳败（成色 ${Math.round(S.armsQ)}）——铳炮不堪列阵，火器符已降格为步卒！军械局开炉重铸可复。`, 5200)
}
/** Once the page stands it has a way out of its own. */
const bar = (): Markup =>
  fighting?.ready && !fighting.leaving
    ? NOTHING
    : html`<p>战阵推演${!fighting?.ready && '——若画面久候不至，点右侧收兵，改以军报推演'}</p>
  <button ${on('leaveBattle')}>${fighting?.leaving ? '确定收兵？再点一次' : '收兵回朝 ✕'}</button>`
/** The page beside it goes on, and takes the keys when the button is gone. */
function drawBar(): void {
  const root = document.querySelector<HTMLElement>('.battle-bar')
  if (!root) return
  const stoodHere = root.contains(document.activeElement)
  draw(root, bar())
  if (stoodHere && !root.firstElementChild) document.querySelector<HTMLElement>('.battle-page')?.focus()
}

function addressOf({ sea, gi, gname, bn, fn, my, foe, ff, eq, ab }: BattleOfMine): string {
  const told = new URLSearchParams({
    ...{ v: '153', embed: '1', mode: sea ? 'sea' : 'land', diff: S.diff ?? 'normal' },
    ...{ gi: String(gi), gname: gname || '督师', bn: bn || '决战', fn: fn || '敌军', my, foe },
    ...{ gr: groundOf(bn, sea, targetOf(ff ?? '')?.terr) },
    ...(ff && { ff }),
    ...(eq !== undefined && eq !== null && { eq: String(eq) }),
    ...(ab !== undefined && { ab: String(ab) }),
    ...{ mr: String(Math.round(S.army)), wq: String(S.quarter) },
  })
  return `${PAGE}?${told}`
}

/** Leaving takes two taps, or one would lose a battle. */
function leaveBattle(): void {
  if (!fighting) return
  if (fighting.leaving) return end(...(fighting.goes ?? ['retreat']))
  ops.BGM?.stop() // the first tap has begun it again
  const battle = fighting
  battle.leaving = true
  turnStage()
  drawBar()
  setTimeout(() => {
    delete battle.leaving
    drawBar()
  }, 2600)
}

// ---- what the page says

addEventListener('message', ({ source, data }) => {
  const page = document.querySelector<HTMLIFrameElement>('.battle-page')?.contentWindow
  if (!fighting || !page || source !== page || typeof data !== 'object' || !data) return
  const { type, how, myLossPct, foeLossPct, wet } = data as Record<string, unknown>
  if (type === 'mzczBattleReady') {
    fighting.ready = true
    drawBar()
  }
  if (type === 'mzczBattleFail') end('retreat', true)
  if (!ENDS.includes(how as End)) return
  const result: Parameters<typeof end> = [how as End, false, percent(myLossPct), percent(foeLossPct), wet === true]
  if (type === 'mzczBattleStand') fighting.goes = result
  if (type === 'mzczBattle') end(...result)
})
const percent = (value: unknown): number | undefined => (typeof value === 'number' && value >= 0 && value <= 100 ? value : undefined)

function end(how: End, failed = false, myLoss?: number, foeLoss?: number, wet = false): void {
  if (!fighting) return
  const { result, watchdog } = fighting
  clearTimeout(watchdog)
  fighting = null
  closeStage()
  ops.BGM?.tryPlay()
  if (failed) tip('此机战阵未能展开——已收兵，改以军报推演，大军秋毫无犯。', 4200)
  run({ ...result, args: [...result.args, how, myLoss, foeLoss, failed, wet] as Plain[] })
  clamp()
  ops.save?.()
  ops.showMain() // the map and an open province may have changed hands
  goOn()
}

offer({ leaveBattle })
declare module '../../../core/ops' {
  interface Ops {
    leaveBattle: () => void
  }
}
