import { offer } from '../../../../core/ops'
import { crisisTick } from './quarter'
import { leviesDue } from './quarter/levies'
import { _refugeeAdd, refugeeTick } from './refugees'
import { tryCrisisEvent } from './windows'
import { askForBattle } from './windows/north'
import { pressArmy } from './windows/throne'

// The late reign's ten troubles: what they cost each quarter, and what they ask of the emperor.

const operations = { crisisTick, leviesDue, refugeeTick, _refugeeAdd, tryCrisisEvent, askForBattle, pressArmy }
offer(operations)

type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations {}
}
