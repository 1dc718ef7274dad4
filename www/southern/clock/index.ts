import { offer } from '../../core/ops'
import { showBaishi } from './anecdotes/screen'
import { nmSeasonTick } from './clock'
import { nmDingLiao } from './milestones'
import './offers'
import { _nmQingCap, _nmQingDrain } from './qing'
import { nmRivalTick } from './rival/quarter'
import './rival/scenes'

// The quarter of a southern court.

const operations = { nmSeasonTick, _nmQingCap, _nmQingDrain, nmRivalTick, nmDingLiao, showBaishi }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
