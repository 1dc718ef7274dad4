import { offer } from '../../../core/ops'
import { milSysSwitch } from './changing'
import { formShenjiDo, shenjiTick } from './firearms'
import './new-army'
import { milSysTick } from './quarter'
import { _garNameDisp, MILSYS, milSysOf } from './systems'

// How the realm keeps soldiers, and the two corps of a new kind.

const operations = { MILSYS, milSysOf, milSysSwitch, milSysTick, _garNameDisp, formShenjiDo, shenjiTick }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
