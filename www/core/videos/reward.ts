import { log } from '../guard'
import { clamp } from '../keepers'
import { offer, ops, type Plain } from '../ops'
import { tip } from '../shell/notice'
import { refreshQuestion } from '../shell/questions'
import { stageOpen } from '../shell/stage'
import { refreshWindow, somethingOpen, windowShown, windowsOpened } from '../shell/windows'
import { reigning, S } from '../state'
import { dropOwed, noteOwed, noteWatched } from './owed'
import { noteAll } from './undo'

// What a watched video gives is a row, in the folder whose things it gives. One runner plays them all: it pays once, the whole
// or nothing, and only to the window, reign and quarter that asked.

export interface RewardPoint {
  /** what the video is asked for as; no other reward has the same */
  slot: string
  /** said when it was not watched to its end */
  unwatched: string
  /** an iron reign regrets it */
  iron?: true
}
export interface Reward extends RewardPoint {
  /** why it cannot be had now */
  whyNot?: (...about: never[]) => string | false
  /** gives it, notes its limit and says so; without this the answers that name the row give something by themselves */
  grant?: (...about: never[]) => void
  /** the same after a restart, in words that say so; what only makes sense on the spot has none */
  late?: (...about: never[]) => void
  /** it needs no reign, and gives to what outlives them all */
  anywhere?: true
}
type Granted<R> = {
  [K in keyof R as R[K] extends { grant: unknown } ? K : never]: R[K] extends { grant: (...about: infer A) => void } ? (...about: A) => void : never
}
type Give = (...about: Plain[]) => void

export const AD_POINTS: Record<string, Reward> = {}

/** Offers each row that grants something under its name. */
export function rewards<R extends Record<string, Reward>>(rows: R): Granted<R> {
  Object.assign(AD_POINTS, rows)
  const offered: Record<string, Give> = {}
  for (const [name, row] of Object.entries(rows)) if (row.grant) offered[name] = (...about) => takeReward(row, about)
  offer(offered)
  return offered as Granted<R>
}

function takeReward(row: Reward, about: Plain[]): void {
  if (!reigning() && !row.anywhere) return
  const refused = whyNotReward(row, about)
  if (refused) return tip(refused, 3600)
  watchVideo(row, () => (row.grant as Give)(...about), about)
}
export const whyNotReward = (row: Reward | undefined, about: Plain[] = []): string =>
  (row?.whyNot as ((...about: Plain[]) => string | false) | undefined)?.(...about) || ''

let asking: (() => boolean) | null = null

/** Asks for one video and pays when it has been watched to its end. */
export function watchVideo(point: Reward, pay: () => void, about: Plain[] = []): void {
  const videos = ops.MZCZ_ADS
  if (videos._busy) return ops._adFailTip('busy', '')
  if (reigning() && !S.dead) ops.save?.(true) // a host may reclaim the page while the video covers it
  const stillHere = whereHeIs()
  const owed = point.late && noteOwed(point.slot, about, point.anywhere)
  asking = stillHere
  videos.rewarded(point.slot, (watched, reason) => {
    asking = null
    if (watched && owed) noteWatched(owed)
    if (watched && stillHere()) payWhole(point, pay, owed?.t0)
    else if (!watched) {
      if (owed) dropOwed()
      ops._adFailTip(reason, point.unwatched)
    }
  })
}
/** Who has closed the window that asked, turned the quarter or left the reign no longer wants the video that still loads. */
export function callOffVideo(): void {
  if (asking?.() === false) ops.MZCZ_ADS.cancel()
}
function whereHeIs(): () => boolean {
  const reign = S
  const { year, quarter } = S
  const { screen } = document.body.dataset
  const asked = windowShown() && windowsOpened()
  return () =>
    S === reign &&
    S.year === year &&
    S.quarter === quarter &&
    document.body.dataset.screen === screen &&
    (!asked || (!!windowShown() && windowsOpened() === asked))
}

const FAILED = '赏格未能发出，已记在案——不计次数，可再点一回。'

/** A reward that fails half way changes nothing. `video` names the one that pays for it, where it could be claimed again. */
export function payWhole(point: RewardPoint, pay: () => void, video?: number): void {
  const putBack = noteAll()
  const before = windowShown() && windowsOpened()
  try {
    pay()
    if (point.iron) _markIronAd()
    if (video && reigning()) S.flags._adPaid = video
  } catch (error) {
    putBack()
    log(point.slot, error)
    return tip(FAILED, 4200)
  }
  const living = reigning() && !S.dead
  if (living) clamp()
  const saved = !living || ops.save?.(true)
  if (video && saved) dropOwed()
  if (before && before === (windowShown() && windowsOpened())) {
    if (windowShown()!.question) refreshQuestion()
    else refreshWindow()
  } else if (stageOpen()) stageOpen()!.refresh?.()
  else if (living && !somethingOpen() && document.body.dataset.screen === 'desk') ops.showMain?.()
}

export function _markIronAd(): void {
  if (reigning() && S.diff === 'iron') S.flags.ironAdUsed = 1
}

declare module '../state' {
  interface Flags {
    /** the last video that was paid for although the record of it may still stand */
    _adPaid: number
  }
}
