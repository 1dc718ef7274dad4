// The consorts and the children of the emperor, on one page.
import { offer } from '../../core/ops'
import { haremDismiss, haremEntrone, haremFavor, haremRank } from './consorts'
import { princessMarry } from './marriage'
import { showHarem } from './screen'
import { haremRecruit, haremRecruitPick } from './selection'

const operations = { showHarem, haremFavor, haremRank, haremEntrone, haremDismiss, haremRecruit, haremRecruitPick, princessMarry }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
