import { offer } from '../../core/ops'
import { _ccOfficers, _inOffice, _yangfengK, avgGraft, avgLoyalty, graftK, intelTier } from './at-court'
import { neigeYuanList } from './cabinet'
import { _liubuBest, _liubuOfficer, _liubuShiOfficer } from './ministries'
import {
  _diK,
  _newBloodFaction,
  dominantFac,
  factionPower,
  NM_PARTY_LIST,
  PARTY_LIST,
  partyEnemyOf,
  partyListNow,
  partyShares,
  partyStat,
} from './parties'
import { diDangShare, factionPowerScore, factionPowerShare, factionPowerTop } from './power'
import { senderOf } from './sender'
import { syncLiubu } from './sync'
import { _diFuxinList, trustedPower as _diFuxinScore, daipiHolder } from './trusted'

// Who runs which office, and which party is how strong.

const operations = {
  _ccOfficers,
  avgGraft,
  avgLoyalty,
  graftK,
  intelTier,
  _inOffice,
  _yangfengK,
  neigeYuanList,
  _liubuOfficer,
  _liubuShiOfficer,
  _liubuBest,
  syncLiubu,
  partyStat,
  PARTY_LIST,
  NM_PARTY_LIST,
  partyListNow,
  partyEnemyOf,
  factionPower,
  factionPowerScore,
  factionPowerShare,
  factionPowerTop,
  diDangShare,
  partyShares,
  dominantFac,
  _newBloodFaction,
  _diK,
  _diFuxinList,
  _diFuxinScore,
  daipiHolder,
  senderOf,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
