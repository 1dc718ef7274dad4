import { offer } from '../../core/ops'
import {
  libuAutoToggle,
  lockShown,
  offAllElders,
  offAllSick,
  offFilter,
  offMargin,
  offSearch,
  offSort,
  offTab,
  offUnfold,
  openOfficials,
} from './roster'

const operations = {
  openOfficials,
  offSearch,
  offTab,
  offFilter,
  offSort,
  offUnfold,
  offMargin,
  offAllElders,
  offAllSick,
  libuAutoToggle,
  lockShown,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
