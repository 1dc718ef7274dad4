import { offer } from '../../core/ops'
import { kaochengPlan, showKcPlan, whyNoPlan } from './plan'

// The yearly review of everybody who serves in a province.

const operations = { kaochengPlan, showKcPlan, whyNoPlan }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
