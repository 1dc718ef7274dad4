// The secret police takes an official by night, and what becomes of him behind the walls.
import { offer } from '../../core/ops'
import { zhaoyuJail, zhaoyuJailGo } from './arrest'
import { zhaoyuTick } from './custody'
import { _czZhengJailRate, zhaoyuJailZhengGo } from './sea-lord'
import { _nmZhengJailRate, _nmZhengJailRule } from './southern-clan'

const operations = {
  zhaoyuJail,
  zhaoyuJailGo,
  zhaoyuJailZhengGo,
  zhaoyuTick,
  _czZhengJailRate,
  _nmZhengJailRate,
  _nmZhengJailRule,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
