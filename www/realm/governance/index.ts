import { offer } from '../../core/ops'
import { _calamityTick } from './calamities'
import { _dibao } from './gazette'
import { diffZK } from './governed'
import { _minjianTick } from './happenings'
import { showLocalGovernance, v314InspectProv, v314NationalAudit } from './inspection'
import { localSeason } from './local'
import { _princeFactionTick } from './princes'
import { _shihuaTick, zsHouhua } from './review'
import { MINJIAN_EVENTS } from './scenes/folk'
import { GUANYUAN_EVENTS } from './scenes/officialdom'
import { _changweiPassive, _mizheTick } from './secret-reports'
import { zsProvTaxK, zsStrikeAct } from './strike'
import { _strikeTick } from './strike-quarter'
import { doWeifu, showWeifu } from './tour'
import { _dominionUnrestTick } from './vassals'

// What makes a large realm hard to rule: tax strikes, cold vassals, calamities, and all that the reports leave out.

const operations = {
  diffZK,
  _strikeTick,
  zsStrikeAct,
  zsProvTaxK,
  _dominionUnrestTick,
  _calamityTick,
  _minjianTick,
  MINJIAN_EVENTS,
  GUANYUAN_EVENTS,
  _dibao,
  _mizheTick,
  _changweiPassive,
  _shihuaTick,
  zsHouhua,
  _princeFactionTick,
  localSeason,
  showLocalGovernance,
  v314InspectProv,
  v314NationalAudit,
  // for the emperor's walks
  showWeifu,
  doWeifu,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
