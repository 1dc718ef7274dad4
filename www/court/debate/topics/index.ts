import { offer } from '../../../core/ops'
import { _ccGenIssues } from './issues'
import { _ccMem } from './memory'
import { _ccScriptFor } from './routes'
import { unsettled } from './settled'

export { _hostEval, _hostStance } from './carrier'
export { castOf, spokenOf } from './cast'
export { _ccGenIssues } from './issues'
export { _ccMemAdd, FC } from './memory'
export { isFromLibrary } from './rotation'
export { _ccScriptFor } from './routes'
export { entrust, settle, unsettled, unsettledTopic } from './settled'
export type { CourtTopic } from './topic'

// What the regular court has before it: which matters, whose debate, and who could carry them out.

const operations = { _ccGenIssues, _ccScriptFor, _ccMem, unsettled }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
