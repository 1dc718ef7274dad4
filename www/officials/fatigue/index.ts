// How duties wear the officials out, and how they are relieved.
import { offer } from '../../core/ops'
import { fatigueSeason } from './quarter'
import { fatigueBlock, relieving } from './relief'

const operations = { ...relieving, fatigueBlock, fatigueSeason }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
