import { offer } from '../../core/ops'
import { backToCourt } from './back-to-court'
import { liubuAppoint, liubuPick, liubuShowAllToggle } from './board-picker'
import { askToClear, LIUBU_BONUS, liubuClear, showLiubu } from './boards'
import { commandBlock, shoujunAsk, shoujunDo, shoujunRecall } from './command'
import { appoint } from './first-post'
import { appointPick } from './places'
import { appointDo, appointDoP } from './posting'
import { postingBlock } from './posting-block'
import { appointRole } from './posts'
import { showTingjianTe } from './special-selection'

// The emperor gives offices: in the six ministries, and out in the provinces.

const operations = {
  showLiubu,
  liubuPick,
  liubuAppoint,
  askToClear,
  liubuClear,
  liubuShowAllToggle,
  LIUBU_BONUS,
  postingBlock,
  appoint,
  appointPick,
  appointRole,
  appointDo,
  appointDoP,
  backToCourt,
  commandBlock,
  shoujunAsk,
  shoujunDo,
  shoujunRecall,
  showTingjianTe,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
