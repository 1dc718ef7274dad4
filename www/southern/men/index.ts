import { offer } from '../../core/ops'
import { nmZhengCard, showZheng } from './clan'

// Men whom the southern court fears, buys or hunts.

const operations = { showZheng, nmZhengCard }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
