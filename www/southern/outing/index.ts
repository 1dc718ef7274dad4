import { offer } from '../../core/ops'
import { _nmMilu } from './secret-record'
import { nmMifu } from './trip'

// The cities of the southern courts in disguise.

const operations = { nmMifu, _nmMilu }
offer(operations)
type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
