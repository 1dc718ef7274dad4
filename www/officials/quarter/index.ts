import { later, offer } from '../../core/ops'
import { pleaToRetire, releaseElder, sootheElder } from './pleas'
import { officialsExpSeason } from './quarter'
import { answerMissingMen, missingMen } from './recommendation'

// What a quarter brings to everyone on the books: the Ministry of Personnel acts, terms are completed, old men ask to go.

const operations = { officialsExpSeason }
offer(operations)

const kept = { pleaToRetire, sootheElder, releaseElder, missingMen, answerMissingMen }
later(kept)

type Operations = typeof operations
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
