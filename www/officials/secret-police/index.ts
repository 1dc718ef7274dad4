import { offer } from '../../core/ops'
import { changweiAct } from './errands'
import { tingZhang } from './flogging'
import { jinshangManual } from './merchants'
import { settleChangwei } from './quarter'
import { showChangwei } from './screen'
import { cwSearch } from './warrants'

// The Eastern Depot and the Embroidered Guard.

const operations = { showChangwei, cwSearch, changweiAct, jinshangManual, tingZhang, settleChangwei }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
