import { offer } from '../../core/ops'
import { nmExpTick } from './battles'
import './campaign'
import { nmMopUp } from './mop-up'
import { nmMoveCourt } from './moving'
import { showNmWar } from './office'
import { _nmAttackGo, nmAttack, nmRecall, whyNoMarch } from './orders'
import { nmQingRaid } from './raids'
import { nmRivalFallCheck } from './rival-fall'
import { nmBoloBattle, nmBoloLost, nmBoloSea } from './river'
import { nmSeatDefense } from './seat-battle'
import { nmJinjiao, sweepers } from './sweep'

// The southern war: what the court orders, and what comes over its borders.

const operations = {
  ...{ nmWhyNoMarch: whyNoMarch, nmSweepers: sweepers },
  ...{ showNmWar, nmAttack, _nmAttackGo, nmRecall, nmExpTick, nmRivalFallCheck, nmMopUp, nmJinjiao, nmQingRaid },
  ...{ nmBoloBattle, nmBoloLost, nmBoloSea, nmSeatDefense, nmMoveCourt },
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
