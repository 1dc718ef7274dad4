import { offer } from '../../../core/ops'
import { _ccAcct } from './account'
import { _ccHostSettle } from './settle'

export { _ccAcct, _ccApplyAcct } from './account'
export { _ccHostSettle } from './settle'

// What settling a topic of the regular court does, at once or at the end of the quarter.

const operations = { _ccAcct, _ccHostSettle }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
