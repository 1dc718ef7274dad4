import { offer } from '../../core/ops'
import { onLand } from '../audience/favours'
import { deeds } from '../dossier/deed'
import { addedTitles } from './added-titles'
import { honoursBlock, overmightyBlock } from './blocks'
import { _meritGen, warMeritFinalN, warMeritMult, warMeritStageN } from './campaign-merit'
import { _jinchenTick, _zhiyuAdd } from './confidants'
import { titleByGrace } from './grace'
import { jueActWj, titleForMerit } from './granting'
import { MIL_RANKS, meritText } from './merit'
import { ennobleActWj, houseOfHisOwn } from './new-house'
import { settleMerit, stipendsDue } from './quarter'
import { meritAct, meritCanNanjing, robeAndSon } from './rewards'
import { loseTitle } from './stripping'
import { _jueHaoPick } from './title-names'
import { _jueEligible, _jueNearPin, _juePinGate, JUE_RANKS, jueRankOf } from './titles'
import { jueBatch, jueBatchDo } from './together'

// What a man has earned, and what the throne gives him for it: silver, robes, an office in the south, a noble title.

const operations = {
  honoursBlock,
  overmightyBlock,
  // merit
  meritText,
  MIL_RANKS,
  settleMerit,
  stipendsDue,
  _meritGen,
  warMeritStageN,
  warMeritFinalN,
  warMeritMult,
  meritCanNanjing,
  meritAct,
  // favour
  _zhiyuAdd,
  _jinchenTick,
  // titles
  JUE_RANKS,
  _juePinGate,
  _jueEligible,
  _jueNearPin,
  _jueHaoPick,
  jueRankOf,
  jueActWj,
  jueBatch,
  jueBatchDo,
  ennobleActWj,
  ...deeds({
    govMeritAct: robeAndSon,
    jueAct: onLand(titleForMerit),
    jueGrace: onLand(titleByGrace),
    ennobleAct: onLand(houseOfHisOwn),
    jueStrip: onLand(loseTitle),
    jiaxianAct: onLand(addedTitles),
  }),
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
