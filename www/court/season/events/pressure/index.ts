// What tightens as a reign grows old: famine, raids and scandals while the war lasts, and what comes after it is won.
import { offer } from '../../../../core/ops'
import { pressureTick, troublesDue, tryPressureEvent } from './after-peace/tick'
import { yaliTick } from './curve/tick'

const operations = { yaliTick, pressureTick, troublesDue, tryPressureEvent }
offer(operations)

type Operations = typeof operations
declare module '../../../../core/ops' {
  interface Ops extends Operations {}
}
