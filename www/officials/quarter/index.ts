import { later, offer } from '../../core/ops'
import { loyTick, loyTier } from './disaffection'
import { louguiTick } from './fees'
import { jueAutoTick, pinMismatchTick } from './peerages'
import { pleaToRetire, releaseElder, sootheElder } from './pleas'
import { officialsExpSeason } from './quarter'
import { answerMissingMen, missingMen } from './recommendation'
import { finishTraining } from './training'
import { tellVacated } from './vacated'

// What a quarter brings to everyone on the books: the Ministry of Personnel acts, terms are completed, old men ask to go,
// the disaffected walk out.

const operations = { officialsExpSeason, loyTick, loyTier, jueAutoTick, pinMismatchTick, louguiTick, finishTraining, tellVacated }
offer(operations)

const kept = { pleaToRetire, sootheElder, releaseElder, missingMen, answerMissingMen }
later(kept)

type Operations = typeof operations
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
