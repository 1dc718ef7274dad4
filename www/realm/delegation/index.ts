import { offer } from '../../core/ops'
import { zhaoAnBang } from './amnesty'
import { impeachBotchers } from './botchers'
import { erodeFavour, leakEndorsements, remindOfGenerals, yieldReforms } from './drift'
import { delegationDue, payDelegation, relieveByMinistry, teachByMinistry } from './quarter'
import { stirRetiredEmperor } from './retired-emperor'
import { showWeizheng, weizhengToggle } from './screen'

// What runs by itself in a long reign: tasks that the ministries have taken over, and what grows while nobody looks.

const operations = {
  showWeizheng,
  weizhengToggle,
  zhaoAnBang,
  // the quarter
  payDelegation,
  relieveByMinistry,
  teachByMinistry,
  delegationDue,
  stirRetiredEmperor,
  remindOfGenerals,
  leakEndorsements,
  erodeFavour,
  yieldReforms,
  impeachBotchers,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
