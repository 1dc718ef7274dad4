import { stampNow } from '../../core/calendar'
import { guard, log, messageOf } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { call, ops } from '../../core/ops'
import { newReport, type Report } from '../../core/report'
import { _deCycle } from '../../core/saves/slim'
import { tip } from '../../core/shell/notice'
import { ask, goOn, settling } from '../../core/shell/questions'
import { sfx } from '../../core/shell/sound'
import { type GameState, installState, reigning, S } from '../../core/state'
import { beginFlow, callOffBattle, meetRaid } from './flow'
import { keepShelf } from './report/again'
import { writeReport } from './report/writing'
import { keepRewindCopy } from './rewind-copy'
import { AFTERMATH, SETTLEMENT } from './settlement'
import { own, type Step } from './steps'
import { sortWaiting } from './waiting'

// The player ends the quarter. Either all of it happens, or nothing: a step that fails puts everything back. One that
// fails again at the next press is left out, or the reign would end in a dead button.

function whyNotEnd(): string {
  if (S.courtDone) return ''
  const first = S.flags._todoFoldQ === stampNow() ? '点【事▾】里的❶听奏' : '点❶听奏'
  return `尚未临朝议政，这一季还没走完——精力自未补回。${first}，或批一道【奏折】，再点季末结算。`
}

class StepFailed extends Error {
  constructor(
    readonly step: string,
    readonly reason: unknown,
  ) {
    super(`${step}: ${messageOf(reason)}`)
  }
}
/** steps that have failed since the app was opened */
const unsound = new Set<string>()
let leftOut = new Set<string>()

export function endSeason(): void {
  if (!reigning() || S.dead) return
  if (whyNotEnd()) return tip(whyNotEnd())
  sfx('gengu', 0.5)
  const before = photograph()
  leftOut = new Set()
  while (true) {
    try {
      return _endSeasonCore()
    } catch (error) {
      log('endSeason', error)
      keepShelf(() => installState(developed(before)))
      const step = error instanceof StepFailed ? error.step : ''
      if (!unsound.has(step) || leftOut.has(step)) {
        unsound.add(step)
        return tellFailure(error)
      }
      leftOut.add(step)
    }
  }
}

/** The settlement itself, without a way back. */
function _endSeasonCore(): void {
  if (whyNotEnd()) return tip(whyNotEnd())
  settling(settle)
  if (S.dead) guard('showMain', () => ops.showMain?.()) // no report follows that would draw what has become of the land
  // The window first: it stands in the save that follows, and the player reads while that is written. Who leaves before is saved
  // by leaving.
  goOn()
  if (S.dead) store()
  else setTimeout(store, AFTER_DRAWING)
}
const AFTER_DRAWING = 50
function store(): void {
  if (!reigning()) return
  if (!S.dead) S.flags._begun = Date.now()
  const saved = guard('save', () => ops.save?.(true, !!S.dead))
  if (saved && !S.dead) guard('rewind', keepRewindCopy)
  guard('achievements', countAchievements)
}

function settle(): void {
  const report = newReport()
  beginFlow()
  for (const step of SETTLEMENT) take(step, report)
  const goesOn = !report.ending && !S.dead
  for (const step of goesOn ? AFTERMATH : []) take(step, report)
  take(own('clamp', clamp), report)
  take(own('sortWaiting', sortWaiting), report)
  if (!goesOn) return endReign(report)
  take(own('callOffBattle', callOffBattle), report)
  take(own('writeReport', writeReport), report)
  take(own('meetRaid', meetRaid), report)
  ask(call('showReport'))
}
function take({ name, run, guard, when }: Step, report: Report): void {
  if (leftOut.has(name)) return
  try {
    if (!when || when()) run(report)
  } catch (error) {
    if (!guard) throw new StepFailed(name, error)
    if (guard === 'log') log(name, error)
  }
}

/** His successor, or he himself, may yet go on with what waits. */
function endReign({ ending }: Report): void {
  S.dead = true
  if (ending) Object.assign(S, { deadWhy: ending.why, deadEid: ending.eid })
  ask(call('showEnding'))
}

function countAchievements(): void {
  if (S.year >= 1644) ops.MZCZ_ACH.track('ach_1644')
  if (S.treasury + S.neichu >= 500) ops.MZCZ_ACH.track('ach_treasury')
}

// ---- the way back

/** Field by field: of a record with hundreds of names the browser makes a text much more slowly. */
type Photograph = readonly (readonly [field: string, text: string])[]
function photograph(): Photograph {
  const textOf = (value: unknown): string => guard('photograph', () => JSON.stringify(value)) ?? JSON.stringify(_deCycle(value))
  return Object.entries(S).flatMap(([field, value]) => (value === undefined ? [] : [[field, textOf(value)] as const]))
}
const developed = (picture: Photograph): Partial<GameState> => Object.fromEntries(picture.map(([field, text]) => [field, JSON.parse(text)]))

function tellFailure(error: unknown): void {
  guard('showMain', () => ops.showMain?.())
  const words = `<b>季末结算中途出错，已退回结算前</b>——${messageOf(error).slice(0, 120)}<br><small>请截图此行发给作者；再点一次【季末结算】可重跑。</small>`
  tip(words, 9000)
}

declare module '../../core/state' {
  interface Flags {
    /** when this quarter was begun: its copy for a lost reign bears the same, and that of an undone future does not */
    _begun: number
  }
}
