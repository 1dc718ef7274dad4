import './issue'
import './rewards'
import './muster'
import './garrisons'
import './grades'
import './arms'
import './naming'
import { offer } from '../../../core/ops'
import { forcePayAll, forcePayPlus } from './issue'

// How the emperor keeps his armies between battles: fed, paid, armed, counted and in good heart.

const operations = { forcePayAll, forcePayPlus }
offer(operations)
type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
