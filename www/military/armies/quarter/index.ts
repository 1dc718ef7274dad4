import { offer } from '../../../core/ops'
import { silverFromProvinces } from './officials'
import { resolveRecruitQueue } from './recruits'
import { updateForces } from './update'

// What a quarter brings the armies: recruits first, and late in the settlement everything else.

const operations = { resolveRecruitQueue, updateForces, silverFromProvinces }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
