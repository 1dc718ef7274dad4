import { offer } from '../../../core/ops'
import { zhaoyuAct, zhaoyuDo } from './verdict'

// The imperial prison: who sits there, and what becomes of him.

export { prisoners } from './prisoners'
export { prisonSection } from './verdict'

const operations = { zhaoyuAct, zhaoyuDo }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
