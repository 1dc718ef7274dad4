import { offer } from '../../core/ops'
import { doJingyan, jingyanAuto, showJingyan } from './screen'

const operations = { showJingyan, doJingyan, jingyanAuto }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
