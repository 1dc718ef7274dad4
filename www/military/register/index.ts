import { offer } from '../../core/ops'
import { FORCES_INIT } from '../../core/reign/forces'
import { _effectiveTroops, _mingMenByKind, _pendingRecruitMen, _provGarrison } from './counting'
import { _changeArmy } from './doors'
import { _rebFog } from './enemy'
import { _forceReturnMen } from './field'
import { _CORE_FORCE_IDS, _coreForceRemnant, _parseProvTroopChunks, _seedProvGarrisons } from './garrisons'
import { _genPool } from './generals'
import { _hunMix, _kindLabel, KIND_META } from './kinds'
import { _migrateForceKinds, _splitCapitalArmy, forceSanitize } from './mending'
import { _forceNameBanned } from './names'
import {
  _armyTier,
  _ghostOf,
  _vetDemote,
  _vetOf,
  _vetPromote,
  _wangpaiMen,
  _warPickedUnits,
  _zhanliAdd,
  _zhanliDilute,
  _zhanliOf,
  _zlUps,
  GHOST_DEFAULT,
  ghostQuarter,
  realMen,
  VET_NAME,
  ZHANLI_TIERS,
} from './quality'
import { _haijinShuiMsg, _provGarrisonNeed, _provKinds, COAST_PROVS, FRONTIER_PROVS } from './raising'
import { _forceBookMen, _forceCap, _forceDrawn, _forceLack } from './strength'
import { _forceGoneMark } from './striking'
import { _warArmsWear } from './wear'

// The army register: what kinds of units there are, how strong each is and what it is worth. Men change units through the doors
// alone; see `doors.ts`.

const operations = {
  KIND_META,
  COAST_PROVS,
  FRONTIER_PROVS,
  FORCES_INIT,
  _kindLabel,
  _hunMix,
  // how many
  _forceDrawn,
  _forceBookMen,
  _forceCap,
  _forceLack,
  _mingMenByKind,
  _pendingRecruitMen,
  _effectiveTroops,
  _provGarrison,
  _provGarrisonNeed,
  _rebFog,
  // what they are worth
  VET_NAME,
  ZHANLI_TIERS,
  _vetOf,
  _vetPromote,
  _vetDemote,
  _wangpaiMen,
  _zhanliOf,
  _zhanliAdd,
  _zhanliDilute,
  _zlUps,
  _armyTier,
  _warPickedUnits,
  GHOST_DEFAULT,
  _ghostOf,
  realMen,
  ghostQuarter,
  // what changes them
  _changeArmy,
  _forceReturnMen,
  _forceGoneMark,
  _warArmsWear,
  _seedProvGarrisons,
  _parseProvTroopChunks,
  _CORE_FORCE_IDS,
  _coreForceRemnant,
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
