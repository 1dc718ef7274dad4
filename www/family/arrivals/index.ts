// Who comes to court by the calendar of history.
import { offer } from '../../core/ops'
import { _v296Seasonal } from './arrivals'
import { bearHistoricPrinces } from './princes'

const operations = { _v296Seasonal, bearHistoricPrinces }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
