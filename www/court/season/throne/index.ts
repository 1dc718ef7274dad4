import { offer } from '../../../core/ops'
import { driftAuthority } from './authority'
import { settleGrandCase } from './cases/breaking-out'
import { grandCaseDo } from './cases/deciding'
import { GRAND_CASES } from './cases/rows'
import { openGrandCase } from './cases/window'
import { followEdicts, policyFollowup } from './edicts'
import { testEndings } from './endings'
import { _garrisonGrain } from './far-garrisons'
import { driftFavours } from './favours'
import { factionGrudge, forgetGrudges } from './grudges'
import { judgeHealth } from './health'
import { _loyPersonaSettle, noteLoyalties } from './loyalties'
import { _assignWuTemper, _wuLifeTick, _wuPromoteTick } from './officers'
import { earnSciencePoint, warnOfEmptyCabinet } from './offices'
import { _facOverReaction, countPeace, dampForeign } from './peace'
import { boundPeople, followProvinces } from './people'
import './videos'

// The throne: how edicts fared, offices and parties, favours and grudges, the emperor's health and the ends of a reign.

const operations = {
  followEdicts,
  policyFollowup,
  // offices and parties
  warnOfEmptyCabinet,
  earnSciencePoint,
  settleGrandCase,
  openGrandCase,
  grandCaseDo,
  GRAND_CASES,
  // how the court feels
  driftFavours,
  driftAuthority,
  forgetGrudges,
  factionGrudge,
  // the emperor
  judgeHealth,
  testEndings,
  // in the new quarter
  boundPeople,
  followProvinces,
  countPeace,
  _facOverReaction,
  dampForeign,
  _assignWuTemper,
  _wuLifeTick,
  _loyPersonaSettle,
  noteLoyalties,
  _wuPromoteTick,
  // far lands
  _garrisonGrain,
}
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
