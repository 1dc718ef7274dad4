import { _q4Now } from '../core/calendar'
import { flagsHold } from '../core/saves/check'
import { loadMeta, saveMeta } from '../core/saves/record'
import { mark, register } from '../core/saves/shapes'
import { afterVideo } from '../core/shell/decision'
import { tip } from '../core/shell/notice'
import { refreshQuestion } from '../core/shell/questions'
import { forgetWith, reigning, S } from '../core/state'

// A reign pays talent points for each of its chapters once, however often it is loaded and ended again: `zx`, `zx2` and
// `zx3` for the three victories after which it goes on, `final` for whatever closes it. The record that outlives all
// reigns holds how much each chapter has paid. Only a reign that a video called back is paid for its end a second time.

/** the points that the ending or victory on screen shows */
interface Prize {
  chapter: string
  won: number
  points: number
  banked: number
  /** paid for an earlier end */
  before: number
  doubled?: true
}
let prize: Prize | null = null
forgetWith(() => {
  prize = null
})

/** What the screen of an ending or victory shows. The first time it pays; drawn again it is the same, or doubled since. */
export function pointsOnShow(chapter: string, earned: () => number): number {
  if (prize?.chapter !== chapter || prize.won !== _q4Now()) {
    const before = paidChapters()[chapter] ?? 0
    const secondEnd = chapter === 'final' && calledBack()
    const points = before && !secondEnd ? 0 : Math.max(0, earned() - before)
    prize = { chapter, won: _q4Now(), points, banked: 0, before }
    if (prize.points && S.flags._guestSave) tip('客籍之档——此局天赋点不结（要荣誉，请开自己的局）。', 4200)
    bankPts(chapter)
  }
  return prize.points
}

/** Pays what is on show and not paid yet. False for a guest's reign, which earns nothing here. */
export function bankPts(chapter = 'final'): boolean {
  if (prize?.chapter !== chapter || prize.points <= prize.banked) return true
  if (S.flags._guestSave) return false
  const record = loadMeta()
  record.claimed[S.runId] = { ...paidChapters(), [chapter]: prize.before + prize.points }
  record.points += prize.points - prize.banked
  prize.banked = prize.points
  saveMeta()
  return true
}

/** Older records only know that a reign was paid: for its first victory and its end. */
function paidChapters(): Record<string, number> {
  const paid = loadMeta().claimed[S.runId]
  return paid === 1 ? { zx: 1, final: 1 } : (paid ?? {})
}
export const runRewardClaimed = (chapter = 'final'): boolean => reigning() && !!paidChapters()[chapter]

/** From its end, by a video. */
export const calledBack = (): boolean => !!(S.flags._rewound || S.flags._minxinAdN || S.flags.adReviveUsed)
/** It will have another end. */
export function reopenEnd(): void {
  prize = null
  delete S.flags._endedRun
  delete S.flags._endedKeys?.final
}

/** True when this reign has shown the chapter before; otherwise from now on. */
export function _endingSeal(chapter = 'final'): boolean {
  if (!reigning()) return false
  const { _endedKeys, _endedRun } = S.flags
  if (_endedKeys?.[chapter] || (chapter === 'final' && _endedRun)) return true
  S.flags._endedKeys = { ..._endedKeys, [chapter]: 1 }
  if (chapter === 'final') S.flags._endedRun = 1
  return false
}

export const whyNotDouble = (): string => {
  if (prize?.doubled) return '已倍之。'
  return prize?.points && !S.flags._guestSave ? '' : '此局之赏已入册，无点可倍。'
}
const VIDEO = { slot: '轮回追忆 · 天赋加倍', unwatched: '广告未观毕，加倍作废。' }

export function doublePts(): void {
  if (whyNotDouble()) return tip(whyNotDouble())
  const shown = prize!
  afterVideo(1, VIDEO, () => {
    if (shown !== prize || shown.doubled) return
    Object.assign(shown, { points: 2 * shown.points, doubled: true })
    bankPts(shown.chapter)
    refreshQuestion()
    tip(`天赋点已倍之：${shown.points} 点。`)
  })
}

flagsHold({ _endedKeys: register(mark) })
declare module '../core/state' {
  interface Flags {
    /** the chapters whose screen has been shown; older saves only know that of the last one */
    _endedKeys: Record<string, 1>
    _endedRun: 1
  }
}
