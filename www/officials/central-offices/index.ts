// The censorate and the other offices of the capital.
import { offer } from '../../core/ops'
import { _tanheMemorial } from './victor'

const operations = { _tanheMemorial }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
