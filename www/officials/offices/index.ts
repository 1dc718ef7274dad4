import { offer } from '../../core/ops'
import { _ccOfficers, _inOffice, _yangfengK, avgGraft, avgLoyalty, graftK, intelTier } from './at-court'
import { neigeYuanList } from './cabinet'
import { _liubuBest, _liubuOfficer, _liubuShiOfficer } from './ministries'
import { _diK, _newBloodFaction, dominantFac, factionPower, partyShares } from './parties'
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
  factionPower,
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
