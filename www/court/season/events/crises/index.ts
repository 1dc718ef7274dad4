import { offer } from '../../../../core/ops'
import { crisisTick } from './quarter'
import { _refugeeAdd, refugeeTick } from './refugees'
import { tryCrisisEvent } from './windows'
import { _sanxiangYi } from './windows/levies'

// The late reign's ten troubles: what they cost each quarter, and what they ask of the emperor.

const operations = { crisisTick, refugeeTick, _refugeeAdd, tryCrisisEvent, _sanxiangYi }
offer(operations)

type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations {}
}
