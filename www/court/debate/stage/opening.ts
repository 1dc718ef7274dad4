import { stampNow } from '../../../core/calendar'
import { html, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { BGM, sfx } from '../../../core/shell/sound'
import { closeStage } from '../../../core/shell/stage'
import { S } from '../../../core/state'
import { toCome } from '../../memorials/session'
import { noteHeard } from '../heard'
import { _ccGenIssues, FC, unsettled } from '../topics'
import { _ccPickOpen } from './agenda'
import { endDebate } from './debate'
import { drawState, offerAnswers, onStage, openHall, openPage, type Page, say, turnTo } from './frame'
import { lineUpHighest, stepForth } from './ranks'
import { BRUSHES, closeIfSettled, holdCourt } from './rulings'

// The regular court opens once a quarter. Who leaves it finds the same matters and brushes when he comes back.

export function showChangchao(): void {
  if (S.flags._ccQ === stampNow()) return tip('本季已常朝——一季一朝，过季再议。')
  const convened = S.flags._ccSessQ === stampNow() && !!S.flags._ccIssues?.length
  if (!convened) convene()
  else if (closeIfSettled()) return tip('本季议题俱已批毕——过季再议。')
  if (S.flags.ccMode !== 'simple') return enter()
  if (!convened) tip('鸿胪寺唱班：「有事出班早奏——」', 2600)
  ops._ccSimpleList()
}
/** Saved at once: a killed app may not buy him other matters. */
function convene(): void {
  for (const { cast, debate, _debated } of S.flags._ccIssues ?? []) if (cast && debate && !_debated) noteHeard(debate) // he has read of it
  Object.assign(S.flags, { _ccSessQ: stampNow(), _ccZhu: BRUSHES, _ccIssues: _ccGenIssues() })
  ops.save?.()
}

function enter(): void {
  BGM.playOnce('linchao')
  sfx('bianzhong', 0.5)
  asked = false
  openHall(ccRise)
  drawState()
  lineUpHighest()
  turnTo({
    draw() {
      stepForth('内')
      say(
        html`<p class="who"><span class="tag" style="--c:${FC.内廷}">内廷</span> <b>司礼监太监</b></p><p class="read">「有事出班早奏，无事卷帘退朝——」</p><p class="note">——唱班 · 点【奏事】开议</p>`,
        '奏 事 ›',
      )
    },
    onward: _ccPickOpen,
  })
}

// ---- and ends

let asked = false
export function unread(): string {
  const many = toCome()
  return `皇爷，案上的奏疏${many ? `还有 ${many} 道` : ''}没有批。这会儿宣了退朝，本季的朝会便算开过，奏疏也不再进呈。`
}
/** 退朝, the back key: whoever has only looked in is asked once, for his memorials would be gone. */
export function ccRise(): void {
  if (S.courtDone) return _ccExitFull()
  if (asked) return ccStepOut()
  asked = true
  before = openPage()
  turnTo({
    draw() {
      stepForth('内')
      say(html`<p class="who"><span class="tag" style="--c:${FC.内廷}">内廷</span> <b>司礼监太监</b></p><p class="read">${unread()}</p>`)
      offerAnswers(html`<h2 tabindex="-1">退 朝 ？</h2>
        <button class="answer" ${on('_ccExitFull')}><b>宣退朝</b><small>本季奏疏一并作罢</small></button>
        <button class="answer" ${on('ccStepOut')}><b>先回御案批奏疏</b><small>诸题候着，批毕再来临朝</small></button>
        <button class="answer" ${on('ccStay')}><b>且慢</b><small>接着临朝</small></button>`)
    },
    back: ccStay,
    debating: before?.debating,
  })
}
let before: Page | null = null
export function ccStay(): void {
  if (before) turnTo(before)
}
/** Back to the desk, as if he had never come. */
export function ccStepOut(): void {
  leave()
  tip('奏疏在御案上候着，批毕再来临朝。')
}

export function _ccExitFull(): void {
  const left = unsettled().length
  holdCourt()
  closeIfSettled()
  leave()
  tip(left ? `退朝。余 ${left} 题未决——本季再开常朝可接着议，或点【奏事】页底「内阁票拟」一页办结。` : '退朝。诸题议毕。', 2600)
}
function leave(): void {
  if (onStage()) {
    endDebate()
    closeStage()
  }
  ops.save?.(true)
  ops.showMain?.()
}
