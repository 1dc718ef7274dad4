import { offer } from '../../../core/ops'
import { barterAutoTg, barterBatchGo, barterExec, barterExecBuy, barterExecBuyGo, barterExecGo, barterSelTg } from './barter/fair'
import { barterLook, showBarterBatch } from './barter/fair-screen'
import { hasTraded } from './barter/market'
import { barterDo, closeMarket, openBarter } from './barter/window'
import { haifenTick } from './coast/quarter'
import { tradeOpen } from './office/opening'
import { showTrade } from './office/screen'
import { haiFenAdj, tradeCapitalSet, tradeGood, tradeTariff } from './office/settings'
import { shiboAppoint, shiboPick } from './office/superintendent'
import { FOREIGN_POP } from './population'

// The sea: the office that opens it and taxes it, the markets of foreign lands, and who robs the coast.

const operations = {
  FOREIGN_POP,
  // the markets
  openBarter,
  barterDo,
  closeMarket,
  showBarterBatch,
  barterLook,
  barterExecGo,
  barterExecBuyGo,
  barterSelTg,
  barterAutoTg,
  barterBatchGo,
  barterExec,
  barterExecBuy,
  hasTraded,
  // the office
  showTrade,
  tradeOpen,
  shiboPick,
  shiboAppoint,
  tradeCapitalSet,
  haiFenAdj,
  tradeGood,
  tradeTariff,
  haifenTick,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
