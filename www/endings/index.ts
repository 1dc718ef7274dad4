import '../core/look/leaves.css'
import './ending.css'
import { later, offer } from '../core/ops'
import { askAbdication, canAbdicate, confirmAbdicate, confirmAbdicateTaishang, showAbdicate } from './abdication'
import { ENDINGS, POSTHUMOUS } from './annals'
import { warCard } from './card/window'
import { failureWhyHtml } from './causes'
import { noteDeeds, shiyueHtml } from './deeds'
import { nmGameOver, showAbdicateEnd, showGameOver, unsealReign } from './ending'
import { FATE_COLORS, FIG_BOARDS } from './figure-boards'
import { _endingPh, _reviewEntryHtml, endEpicHtml, leaveReview } from './historians'
import { _archivePrevLife, finishRebirth, goTree } from './leaving'
import { _facShareGE } from './party-share'
import { _endingSeal, bankPts, doublePts, pointsOnShow, runRewardClaimed } from './paying'
import { showEnding } from './screen'
import { _WAR_CARD_NM, _WAR_CARD_STYLE, _WAR_CARD_VICTORY, cardStyleOf } from './share-card'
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
  _archivePrevLife,
  enterNanming,
  NM_LOST_PROVS,
  // what the screens of victories and endings are made of
  pointsOnShow,
  bankPts,
  doublePts,
  runRewardClaimed,
  _endingSeal,
  lifetimeHtml,
  failureWhyHtml,
  _endingPh,
  endEpicHtml,
  _reviewEntryHtml,
  leaveReview,
  shiyueHtml,
  noteDeeds,
  warCard,
  // tables
  ENDINGS,
  POSTHUMOUS,
  _WAR_CARD_STYLE,
  _WAR_CARD_VICTORY,
  _WAR_CARD_NM,
  cardStyleOf,
  FIG_BOARDS,
  FATE_COLORS,
  _facShareGE,
}
offer(operations)
type Operations = typeof operations
declare module '../core/ops' {
  interface Ops extends Kept {}
  interface Ops extends Operations, Kept {}
}
