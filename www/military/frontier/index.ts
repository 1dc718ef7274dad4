import { offer } from '../../core/ops'
import { FRONTIER_PAY } from '../../officials/register/frontier'
import { tiqiListHtml, tiqiOrder, tiqiRecall, tiqiSend } from './agents'
import { tiqiTick } from './agents-quarter'
import { frontierAppoint, frontierDismiss, frontierRecall } from './appointing'
import { _frontierWarBonus, _sanbianVicBonus } from './bonuses'
import { poolOf } from './candidates'
import { frontierCut, frontierCutDo, frontierRestore, frontierRestoreDo } from './cutting'
import { frontierFillWu } from './filling'
import { frontierPick } from './nomination'
import { garrisonTick } from './quarter'
import { frontierAskDismiss, frontierChoose, showFrontier } from './screen'
import { frontierPay } from './towns'

// The nine towns of the northern frontier, and the guards whom the emperor posts in single prefectures.

const operations = {
  FRONTIER_PAY,
  frontierPay,
  _frontierWarBonus,
  _sanbianVicBonus,
  garrisonTick,
  showFrontier,
  frontierChoose,
  poolOf,
  frontierPick,
  frontierAppoint,
  frontierFillWu,
  frontierAskDismiss,
  frontierDismiss,
  frontierRecall,
  frontierCut,
  frontierCutDo,
  frontierRestore,
  frontierRestoreDo,
  tiqiOrder,
  tiqiSend,
  tiqiRecall,
  tiqiListHtml,
  tiqiTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
