import { offer } from '../../core/ops'
import { neigeRankOf, neigeSuccession } from './cabinet'
import { _abCap, _canCrossWenWu, _canLeadArmy, _eunuchInPost, _isVillain, _isWuOfficial, isTrueEunuch } from './calling'
import { cvAdd } from './career'
import { die } from './death'
import { _fuwenTag, deathTag } from './death-words'
import { _dutyExclusive, _dutyTag, _inArms, _inSpecialDuty, dufuBusy, neigeHas } from './duty'
import { _milSeatCap, FRONTIER_TOWNS, FRONTIER_VICEROYS, frontierBusy, SLOT_NAME, townOfProv } from './frontier'
import { _demoteLoyHit, moveHearts } from './hearts'
import { _effPosRaw, effPos, postOf } from './holding'
import { _xingquVacate, vacateOffice } from './leaving'
import { FU2PROV, jiguanBlockTip, jiguanOf } from './native-place'
import { _bornAssign } from './origin'
import { _pinActive, _posIdle } from './out-of-office'
import { _countyListOfFu, seat } from './posting'
import { _fuMeta, _fuOffName, _fuOffNew, ensureFuOff, FU_TRAIT_TXT, keepPrefects } from './prefects'
import { _jailLoy, jail, release } from './prison'
import { _vacancyTotal, provGovernable } from './provinces'
import { _entryPin, _pinBand, _pinDisplay, _pinOfRaw, PIN_CAPS, PIN_TXT, pinCapFull, pinGateTip, pinOf, storeRank } from './ranks'
import { _inGuozijian, _quanSkipWhy, _quanStudyWhy } from './readiness'
import { _retireCost, _retirePhrase } from './retirement-grant'
import { _offLine, _offShown } from './revealed'
import { PIN_GATE } from './roles'
import './secret-file'
import { _specOf, SPEC_META } from './specialty'
import { keepOfficials } from './upkeep'

// Everyone who can hold office, every seat, and the rules by which the two meet. Nothing here opens a window or shows a
// notice: a rule returns what happened, and the screen that asked tells it.

const operations = {
  cvAdd,
  deathTag,
  _fuwenTag,
  _offShown,
  _offLine,
  // who he is
  _isWuOfficial,
  isTrueEunuch,
  _canCrossWenWu,
  _canLeadArmy,
  _isVillain,
  _eunuchInPost,
  _abCap,
  _specOf,
  SPEC_META,
  _bornAssign,
  jiguanOf,
  jiguanBlockTip,
  FU2PROV,
  // his rank
  pinOf,
  _pinOfRaw,
  storeRank,
  _pinDisplay,
  _entryPin,
  _pinActive,
  pinCapFull,
  pinGateTip,
  _pinBand,
  PIN_TXT,
  PIN_CAPS,
  PIN_GATE,
  // what he holds, and whether he can be moved
  postOf,
  effPos,
  _effPosRaw,
  _dutyExclusive,
  _dutyTag,
  _inArms,
  _inSpecialDuty,
  _posIdle,
  _inGuozijian,
  _quanStudyWhy,
  _quanSkipWhy,
  neigeHas,
  neigeRankOf,
  dufuBusy,
  frontierBusy,
  // seats
  provGovernable,
  _vacancyTotal,
  _milSeatCap,
  townOfProv,
  FRONTIER_TOWNS,
  FRONTIER_VICEROYS,
  SLOT_NAME,
  _countyListOfFu,
  // prefects
  ensureFuOff,
  keepPrefects,
  _fuOffNew,
  _fuOffName,
  _fuMeta,
  FU_TRAIT_TXT,
  // in, out and elsewhere
  seat,
  vacateOffice,
  _xingquVacate,
  neigeSuccession,
  die,
  jail,
  release,
  _jailLoy,
  _retireCost,
  _retirePhrase,
  // in the course of things
  moveHearts,
  _demoteLoyHit,
  keepOfficials,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
