import { offer } from '../../core/ops'
import { dieAsInHistory, warnOfDeaths } from './as-in-history'
import { yourongRetire } from './honourable-retirement'
import { illCure, illnessBlock, illRest, whyNoRest } from './illness'
import { dimingAct, lifespanBlock } from './lifespan'
import { dieOfAge } from './of-age'
import { areOldOrSick, sangyuBatchDo, sangyuRing, showSangyuBatch } from './old-and-sick'
import { posthumAct, posthumousActs } from './posthumous'

// Sickness, old age and death, and what the emperor can do about them.

const operations = {
  warnOfDeaths,
  dieAsInHistory,
  dieOfAge,
  lifespanBlock,
  dimingAct,
  illnessBlock,
  illRest,
  whyNoRest,
  illCure,
  areOldOrSick,
  showSangyuBatch,
  sangyuRing,
  sangyuBatchDo,
  yourongRetire,
  posthumousActs,
  posthumAct,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
