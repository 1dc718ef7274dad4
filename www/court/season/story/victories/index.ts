import { RESTORED_FROM } from '../../../../core/desk/favour'
import { call, later, offer, ops } from '../../../../core/ops'
import { fledSouth, southernScenario } from '../../../../core/reign/south'
import { regEnding } from '../../../../core/saves/record'
import { tip } from '../../../../core/shell/notice'
import { ask } from '../../../../core/shell/questions'
import { closeModal } from '../../../../core/shell/windows'
import { S } from '../../../../core/state'
import { noteWhoLeaves } from '../../../../endings/abdication/handing-over'
import { jinBroken } from '../../../../military/raids/later-jin'
import { avgGraft } from '../../../../officials/offices/at-court'
import { askFeat, newLands } from './feats'
import { victoryScreen } from './screen'
import { type Chapter, namesOnPage, VICTORIES } from './stages'

// A reign need not end to be won.

const DONE = { zx: 'zxDone', zx2: 'zx2Done', zx3: 'zx3Done' } as const

function askVictory(): boolean {
  const inTime = fledSouth() ? !!S.flags.beifa : S.year >= RESTORED_FROM
  return inTime && !!S.flags.liaoRetaken && S.shaanxi < 1 && win('zx')
}
function askSecondVictory(): boolean {
  const { zxDone, koreaFreed, chahar } = S.flags
  return !!zxDone && jinBroken() && !!koreaFreed && !!chahar && S.seaOpen >= 3 && win('zx2')
}
function askThirdVictory(): boolean {
  return !!S.flags.zx2Done && newLands() >= 8 && S.treasury >= 800 && S.people >= 80 && avgGraft() < 20 && win('zx3')
}

/** Once in a reign; false when there is nothing to show. The southern scenario is won in a way of its own. */
function win(chapter: Chapter): boolean {
  if (S.flags[DONE[chapter]] || southernScenario()) return false
  S.flags[DONE[chapter]] = true
  regEnding(VICTORIES[chapter].ending())
  if (ops._endingSeal(chapter)) return false
  ask(call('victoryScreen', chapter))
  ops.save?.()
  return true
}

function victoryContinue(chapter: Chapter): void {
  ops.bankPts(chapter)
  closeModal()
  ops.save?.()
  tip('中兴已成。主界面【禅位】可随时功成身退、本局收束。', 4500)
  ops.showMain?.()
}
function victoryRetire(chapter: Chapter): void {
  ops.bankPts(chapter)
  closeModal()
  noteWhoLeaves()
  ops.showAbdicateEnd('陛下功成身退，禅位于储，退养大内。史官书曰：中兴之主，知进退。', 'chanwei')
}

const kept = { victoryScreen }
later(kept)
type Kept = typeof kept
const operations = {
  namesOnPage,
  askFeat,
  askVictory,
  askSecondVictory,
  askThirdVictory,
  victoryScreen,
  victoryContinue,
  victoryRetire,
}
offer(operations)
type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations, Kept {}
}
declare module '../../../../core/state' {
  interface Flags {
    zxDone: boolean | 1
    zx2Done: boolean | 1
    zx3Done: boolean | 1
    /** the capital was retaken from the south */
    beifa: boolean | 1
  }
}
