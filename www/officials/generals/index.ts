// Who commands in a province or a new land, by nomination of the court.
import { offer } from '../../core/ops'
import { domGeneral, provGeneralDo, showGeneralPick } from './nomination'

const operations = { domGeneral, showGeneralPick, provGeneralDo }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
