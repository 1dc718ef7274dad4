import { offer } from '../../core/ops'
import { nmZhengCard, showZheng } from './clan'
import { _nmWangfengCands, nmDefect, nmDefectGo } from './garrisons'
import { nmErchenPunish, nmHuntErchen } from './hunting'
import { nmAutumn } from './reckoning'
import { showNmProvRevenue } from './revenue'
import { showErchen } from './turncoat-list'
import { NM_ERCHEN_LIST, nmErchenCatchable } from './turncoats'

// Men whom the southern court fears, buys or hunts.

const operations = {
  ...{ showZheng, nmZhengCard, nmDefect, nmDefectGo, _nmWangfengCands, showNmProvRevenue },
  ...{ showErchen, nmHuntErchen, nmErchenPunish, nmAutumn, NM_ERCHEN_LIST, nmErchenCatchable },
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
