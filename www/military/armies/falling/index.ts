import { offer } from '../../../core/ops'
import { _nextRebLeader } from './leaders'
import { _provLost, _refugeProv } from './lost'
import { PROV_ADJ } from './neighbours'
import { scatterOfficialsFrom } from './officials'
import { freeGuards, routForcesFrom, routGuard } from './rout'

// What every fall of a province brings with it, whoever took it. The marks of the loss are set by the caller, before.

const operations = { PROV_ADJ, freeGuards, _provLost, _refugeProv, routForcesFrom, routGuard, scatterOfficialsFrom, _nextRebLeader }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
