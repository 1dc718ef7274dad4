import { offer } from '../../core/ops'
import { fillMilitary } from './military'
import { fillPromoted } from './promoted'
import { fillAll, fillProvince } from './provinces'
import { raiseStuck } from './stuck'
import { postWaiting } from './waiting'

// The Ministry of Personnel fills empty posts by the dozen. A fill returns whom it placed and why it stopped.

const operations = { fillProvince, fillAll, fillPromoted, fillMilitary, postWaiting, raiseStuck }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
