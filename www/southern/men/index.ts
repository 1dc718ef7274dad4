import { offer } from '../../core/ops'
import { nmZhengCard, showZheng } from './clan'
import { _nmWangfengCands, nmDefect, nmDefectGo } from './garrisons'

// Men whom the southern court fears, buys or hunts.

const operations = { showZheng, nmZhengCard, nmDefect, nmDefectGo, _nmWangfengCands }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
