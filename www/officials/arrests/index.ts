// The secret police takes an official by night, and what becomes of him behind the walls.
import { offer } from '../../core/ops'
import { zhaoyuJail, zhaoyuJailGo } from './arrest'
import { zhaoyuTick } from './custody'
import './sea-lord'
import { _nmZhengJailRule } from './southern-clan'

const operations = {
  zhaoyuJail,
  zhaoyuJailGo,
  zhaoyuTick,
  _nmZhengJailRule,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
