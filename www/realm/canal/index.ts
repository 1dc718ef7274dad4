import { offer } from '../../core/ops'
import { _cy, canalGrainK } from './canal'
import { caoyunAct } from './deeds'
import { caoyunRenDo } from './governor'
import { caoyunTick } from './quarter'
import { showCaoyun } from './screen'

// The Grand Canal: the southern grain on its way to the capital, and whoever lives by it.

const operations = { _cy, canalGrainK, showCaoyun, caoyunAct, caoyunRenDo, caoyunTick }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
