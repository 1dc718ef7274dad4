// What the throne keeps up in each land quarter by quarter: schools, granaries, poorhouses and dispensaries.
import { offer } from '../../core/ops'
import { welfareDue, welfareTick } from './quarter'
import { showMinzheng, v314Shecha, v314WelfareAllSet, v314WelfareSet, v314Xuezu } from './screen'

const operations = { showMinzheng, v314WelfareAllSet, v314WelfareSet, v314Xuezu, v314Shecha, welfareDue, welfareTick }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
