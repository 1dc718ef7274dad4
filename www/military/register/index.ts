import { offer } from '../../core/ops'
import { KIND_META } from './kinds'
import { _vetOf, _zhanliOf, ZHANLI_TIERS } from './quality'

// The army register: what kinds of units there are, and what each is worth.

const operations = { KIND_META, ZHANLI_TIERS, _vetOf, _zhanliOf }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
