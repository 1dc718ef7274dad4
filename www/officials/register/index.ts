import { offer } from '../../core/ops'
import { isTrueEunuch } from './calling'
import { cvAdd } from './career'
import { die } from './death'
import { _dutyExclusive, _dutyTag } from './duty'
import { FRONTIER_TOWNS, SLOT_NAME, townOfProv } from './frontier'
import { moveHearts } from './hearts'
import { effPos, postOf } from './holding'
import { vacateOffice } from './leaving'
import { FU2PROV, jiguanBlockTip, jiguanOf } from './native-place'
import { _posIdle } from './out-of-office'
import { seat } from './posting'
import { _fuMeta, ensureFuOff, keepPrefects } from './prefects'
import { jail, release } from './prison'
import { _entryPin, PIN_CAPS, pinCapFull, pinGateTip, pinOf, storeRank } from './ranks'
import { _quanSkipWhy } from './readiness'
import { _retireCost } from './retirement-grant'
import { _offLine, _offShown } from './revealed'
import { PIN_GATE } from './roles'
import './secret-file'
import { _specOf, SPEC_META } from './specialty'
import { keepOfficials } from './upkeep'

// Everyone who can hold office, every seat, and the rules by which the two meet. Nothing here opens a window or shows a
// notice: a rule returns what happened, and the screen that asked tells it.

const operations = {
  cvAdd,
  _offShown,
  _offLine,
  // who he is
  isTrueEunuch,
  _specOf,
  SPEC_META,
  jiguanOf,
  jiguanBlockTip,
  FU2PROV,
  // his rank
  pinOf,
  storeRank,
  _entryPin,
  pinCapFull,
  pinGateTip,
  PIN_CAPS,
  PIN_GATE,
  // what he holds, and whether he can be moved
  postOf,
  effPos,
  _dutyExclusive,
  _dutyTag,
  _posIdle,
  _quanSkipWhy,
  // seats
  townOfProv,
  FRONTIER_TOWNS,
  SLOT_NAME,
  // prefects
  ensureFuOff,
  keepPrefects,
  _fuMeta,
  // in, out and elsewhere
  seat,
  vacateOffice,
  die,
  jail,
  release,
  _retireCost,
  // in the course of things
  moveHearts,
  keepOfficials,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
