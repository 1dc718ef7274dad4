import './beside'
import './court.css'
import type { QuarterStamp } from '../../core/calendar'
import { later, offer } from '../../core/ops'
import { whenFree } from '../../core/shell/questions'
import { defaults } from '../../core/state'
import { arcTick } from './arcs'
import { courtLiuzhong, readOn as courtReadOn } from './deciding'
import { openCourt } from './opening'
import { FIRST_COURT, JIANYAN, MEMORIALS, URGENTS } from './pool'
import './rests'
import { courtAnswer, courtApprove, nextMemorial, showRedOptions } from './screens'
import { advance, goWhereHePromised } from './sitting'

// The memorial court: once a quarter the emperor reads what the offices send, and decides each.

whenFree(advance)
whenFree(goWhereHePromised)

const kept = { openCourt }
later(kept)
type Kept = typeof kept
const operations = {
  openCourt,
  nextMemorial,
  showRedOptions,
  courtApprove,
  courtAnswer,
  courtLiuzhong,
  courtReadOn,
  arcTick,
  MEMORIALS,
  FIRST_COURT,
  URGENTS,
  JIANYAN,
}
offer(operations)

defaults(() => ({ usedMem: [], usedUrg: [], memCool: {} }))

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
declare module '../../core/state' {
  interface GameState {
    /** titles drawn so far: of the pool, and of the urgent reports */
    usedMem: string[]
    usedUrg: string[]
    /** when a title was last heard, or a text of the library */
    memCool: Record<string, QuarterStamp>
  }
}
