import { offer } from '../../core/ops'
import { fulfilOmen, rollOmenKey, yearForecast } from './omens'
import { heavenSeasonCheck } from './portents'
import { tryHeavenModal } from './questions'
import { tryQirang } from './rain-prayer'

// What heaven sends: the omen of each year, and portents.

const operations = { rollOmenKey, fulfilOmen, yearForecast, tryQirang, heavenSeasonCheck, tryHeavenModal }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
