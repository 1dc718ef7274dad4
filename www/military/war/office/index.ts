import { offer } from '../../../core/ops'
import { warRecover, warSuppress } from './lands'
import { showWar, warChoose } from './screen'

const operations = { showWar, warChoose, warRecover, warSuppress }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
