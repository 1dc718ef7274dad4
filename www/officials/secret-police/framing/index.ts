import { offer } from '../../../core/ops'
import { luozhiPick } from './targets'

// The Depot forges a case against whomever the emperor names.

export { framingSection } from './targets'

const operations = { luozhiPick }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
