import '../../core/look/leaves.css'
import './legacy.css'
import { offer } from '../../core/ops'
import { whenFree } from '../../core/shell/questions'
import { MZCZ_ACH, sendOwed } from './achievements'
import { mifuCodex } from './city-codex'
import { leavePage } from './codex'
import { type DivinationVideos, divination } from './divination/screen'
import { showEndings } from './endings-codex'
import { figures } from './figures/screen'
import { shiguLine, shizaiLine } from './history-hall/annals'
import { fileOwedCard, sgUnlock } from './history-hall/filing'
import { showShiguan } from './history-hall/screen'
import { buyTalent, showTree } from './talents/screen'
import { TALENT_TREE } from './talents/tree'

// What remains after a reign: its ending in the codex, talents, signs, achievements; and the hall that remembers its deeds.

sendOwed()
whenFree(fileOwedCard)

const operations = {
  MZCZ_ACH,
  showEndings,
  mifuCodex,
  showTree,
  buyTalent,
  TALENT_TREE,
  ...divination,
  ...figures,
  showShiguan,
  sgUnlock,
  shizaiLine,
  shiguLine,
  leavePage,
}
offer(operations)
type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations, DivinationVideos {}
}
