import { offer } from '../../core/ops'
import { ensureFuData } from './record'

// The land below the provinces: one prefecture at a time.

const operations = { ensureFuData }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
