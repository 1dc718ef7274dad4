import { offer } from '../../../core/ops'
import { _pickRecruitUnit } from './joining'
import { silverFromProvinces } from './officials'
import { resolveRecruitQueue } from './recruits'
import { _rebFlow } from './spreading'
import { updateForces } from './update'

// What a quarter brings the armies: recruits first, and late in the settlement everything else.

const operations = { resolveRecruitQueue, _pickRecruitUnit, updateForces, _rebFlow, silverFromProvinces }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
