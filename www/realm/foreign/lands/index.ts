// Lands that have joined the realm: how they are governed, what they become, and how they are lost.
import { offer } from '../../../core/ops'
import { alarmNeighbours } from './alarm'
import { annexing } from './deeds/annexing'
import { showDomBuild } from './deeds/building'
import { civilising } from './deeds/civilising'
import { domEnfeoffDo, domFiefAct, enfeoffing } from './deeds/fiefs'
import { domAppointDo, governing } from './deeds/governor'
import { magistrates } from './deeds/magistrate'
import { pacifying } from './deeds/pacifying'
import { caring } from './deeds/people'
import { founding } from './deeds/province'
import { askJianzhou } from './jianzhou'
import { loseDominion } from './leaving'
import { migrateDominions } from './migrating'
import { selectDominion } from './panel/panel'
import { v314CensusDo, v314Shanhou, v314ShanhouList, v314ShanhouMove } from './panel/settling'
import { landsDue } from './quarter/income'
import { settleDominions } from './quarter/settling'
import { dominionTick } from './quarter/watch'
import { _warRollbackFor } from './rollback'
import { _domProvRef } from './standing'

const operations = {
  selectDominion,
  settleDominions,
  landsDue,
  migrateDominions,
  loseDominion,
  _warRollbackFor,
  _domProvRef,
  alarmNeighbours,
  askJianzhou,
  ...annexing,
  ...civilising,
  ...pacifying,
  ...founding,
  ...caring,
  ...enfeoffing,
  domEnfeoffDo,
  domFiefAct,
  ...governing,
  domAppointDo,
  ...magistrates,
  showDomBuild,
  dominionTick,
  v314ShanhouList,
  v314Shanhou,
  v314ShanhouMove,
  v314CensusDo,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
