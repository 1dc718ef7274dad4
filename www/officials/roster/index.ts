import { offer } from '../../core/ops'
import { czChoose, czRemove, czSearch, czTurn, showChuzhi } from './in-office'
import { officialPick, officialPickDo, officialPickDo2, officialPickPage, officialPickSort } from './picker'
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
  // one of them
  officialPick,
  officialPickSort,
  officialPickPage,
  officialPickDo,
  officialPickDo2,
  // those in office
  showChuzhi,
  czSearch,
  czTurn,
  czChoose,
  czRemove,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
