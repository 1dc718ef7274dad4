import '../core/look/leaves.css'
import './ending.css'
import { later, offer } from '../core/ops'
import { askAbdication, canAbdicate, confirmAbdicate, confirmAbdicateTaishang, showAbdicate } from './abdication'
import { ENDINGS, POSTHUMOUS } from './annals'
import { warCard } from './card/window'
import { noteDeeds, shiyueHtml } from './deeds'
import { nmGameOver, showAbdicateEnd, showGameOver, unsealReign } from './ending'
import { _reviewEntryHtml, endEpicHtml, leaveReview } from './historians'
import { finishRebirth, goTree } from './leaving'
import { _facShareGE } from './party-share'
import { _endingSeal, bankPts, doublePts, pointsOnShow } from './paying'
import { showEnding } from './screen'
import { enterNanming, NM_LOST_PROVS } from './southern-court'
import { lifetimeHtml } from './summary'
import './videos'

// How reigns end, what they are worth, and the ways out of them.
const kept = { showEnding }
later(kept)
type Kept = typeof kept

const operations = {
  showGameOver,
  unsealReign,
  nmGameOver,
  showAbdicateEnd,
  showEnding,
  // the throne is given away
  canAbdicate,
  showAbdicate,
  askAbdication,
  confirmAbdicate,
  confirmAbdicateTaishang,
  finishRebirth,
  goTree,
  enterNanming,
  NM_LOST_PROVS,
  // what the screens of victories and endings are made of
  pointsOnShow,
  bankPts,
  doublePts,
  _endingSeal,
  lifetimeHtml,
  endEpicHtml,
  _reviewEntryHtml,
  leaveReview,
  shiyueHtml,
  noteDeeds,
  warCard,
  // tables
  ENDINGS,
  POSTHUMOUS,
  _facShareGE,
}
offer(operations)
type Operations = typeof operations
declare module '../core/ops' {
  interface Ops extends Kept {}
  interface Ops extends Operations, Kept {}
}
