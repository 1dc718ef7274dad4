import { offer } from '../../core/ops'
import { _ccOfficers, _inOffice, _yangfengK, avgGraft, avgLoyalty, graftK, intelTier } from './at-court'
import { neigeYuanList } from './cabinet'
import { _liubuBest, _liubuOfficer } from './ministries'
import { _newBloodFaction, dominantFac, factionPower, NM_PARTY_LIST, PARTY_LIST, partyShares, partyStat } from './parties'
import { senderOf } from './sender'
import { syncLiubu } from './sync'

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
  _liubuBest,
  syncLiubu,
  partyStat,
  PARTY_LIST,
  NM_PARTY_LIST,
  factionPower,
  partyShares,
  dominantFac,
  _newBloodFaction,
  senderOf,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
