import { offer } from '../../core/ops'
import { nobleSection } from './cards'
import { fuAppoint, fuDismiss, qjAppoint, qjDismiss } from './commissions'
import { zhenshouAsk, zhenshouDo } from './defenders'
import { nbChaiAsk, nbChaiDo, nbChaiRecall } from './errands'
import { nobleAct, nobleJing } from './favours'
import { forcesFeastXun, forcesReview, wjHuishao } from './gatherings'
import { errandName } from './house'
import { qingouJunhu, qinjunBuild } from './household'
import { jueStripBatch } from './merit'
import { jianjunAsk } from './monitor-window'
import { jianjunDo, jianjunRemove } from './monitors'
import { settleWujun } from './officers-quarter'
import { noblePost, noblePostDo, nobleRecall, noblesAtCourt } from './posting'
import { nbPowerToggle } from './power'
import { noblePunishAsk, noblePunishDo } from './punishment'
import { settleNobles } from './quarter'
import { gotoNobles, toHouses } from './roster'
import { _seedNobles } from './seeding'
import { whereabouts } from './whereabouts'
import { showWujun, wujunLeaf, wujunSeat } from './wujun'

// The hereditary nobles and what they are used for: provinces, errands, the five commissions, the palace guard; and the monitors
// whom the throne sends to its armies.

const operations = {
  _seedNobles,
  nobleSection,
  toHouses,
  gotoNobles,
  errandName,
  whereIsHouse: whereabouts,
  noblesAtCourt,
  // one house
  noblePost,
  noblePostDo,
  nobleRecall,
  nbChaiAsk,
  nbChaiDo,
  nbChaiRecall,
  nobleJing,
  nobleAct,
  nbPowerToggle,
  noblePunishAsk,
  noblePunishDo,
  // all of them
  forcesFeastXun,
  forcesReview,
  wjHuishao,
  // commissions and guards
  showWujun,
  wujunLeaf,
  wujunSeat,
  fuAppoint,
  fuDismiss,
  qjAppoint,
  qjDismiss,
  qinjunBuild,
  qingouJunhu,
  jueStripBatch,
  // armies and provinces under watch
  jianjunAsk,
  jianjunDo,
  jianjunRemove,
  zhenshouAsk,
  zhenshouDo,
  // the quarter
  settleNobles,
  settleWujun,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
