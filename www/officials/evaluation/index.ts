// How the officials are graded.
import { offer } from '../../core/ops'
import { _jingchaMemorial } from './capital-evaluation'

const operations = { _jingchaMemorial }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
