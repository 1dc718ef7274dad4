import { offer } from '../../core/ops'
import { FORCES_INIT } from '../../core/reign/forces'
import { _effectiveTroops, _mingMenByKind } from './counting'
import { _changeArmy } from './doors'
import { _rebFog } from './enemy'
import { _CORE_FORCE_IDS, _parseProvTroopChunks, _seedProvGarrisons } from './garrisons'
import { _genPool } from './generals'
import { KIND_META } from './kinds'
import { _migrateForceKinds, _splitCapitalArmy, forceSanitize } from './mending'
import { _forceNameBanned } from './names'
import { _armyTier, _vetDemote, _vetOf, _vetPromote, _wangpaiMen, _zhanliAdd, _zhanliDilute, _zhanliOf, ghostQuarter, realMen } from './quality'
import { _haijinShuiMsg, _provGarrisonNeed, _provKinds, COAST_PROVS, FRONTIER_PROVS } from './raising'
import { _forceCap, _forceLack } from './strength'

// The army register: what kinds of units there are, how strong each is and what it is worth. Men change units through the doors
// alone; see `doors.ts`.

const operations = {
  KIND_META,
  COAST_PROVS,
  FRONTIER_PROVS,
  FORCES_INIT,
  // how many
  _forceCap,
  _forceLack,
  _mingMenByKind,
  _effectiveTroops,
  _provGarrisonNeed,
  _rebFog,
  // what they are worth
  _vetOf,
  _vetPromote,
  _vetDemote,
  _wangpaiMen,
  _zhanliOf,
  _zhanliAdd,
  _zhanliDilute,
  _armyTier,
  realMen,
  ghostQuarter,
  // what changes them
  _changeArmy,
  _seedProvGarrisons,
  _parseProvTroopChunks,
  _CORE_FORCE_IDS,
  _provKinds,
  _haijinShuiMsg,
  _genPool,
  _forceNameBanned,
  _migrateForceKinds,
  _splitCapitalArmy,
  forceSanitize,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
