import '../../look/leaves.css'
import './beginning.css'
import { later, offer } from '../../ops'
import { whenFree } from '../../shell/questions'
import { somethingOpen } from '../../shell/windows'
import { counsel, showWeiCase, weiCase, weiChoice } from './accession'
import { pensionCheck, takePension } from './gift'
import { chooseDiff, toggleBaishen } from './levels'
import { cancelSwapTalent, confirmTalents, drawGoodLots, moreRerolls, reroll, swapTalentSlot } from './lots-screen'
import { _dengjiMingchen, _dengjiPick, threeMinisters } from './ministers'
import { onboardNext, onboardStep } from './onboarding'
import { adTalentPick, buyTalentPick, pickTalentShop } from './picking'
import { introNext, startIntro } from './story'
import './videos'

// The road into a reign: story, level, three lots; then, over the new desk, what opens the reign.
const OPENING = [showWeiCase, onboardStep, _dengjiMingchen, pensionCheck]
whenFree(() => {
  for (const open of OPENING) {
    open()
    if (somethingOpen()) return
  }
})

const kept = { weiCase, weiChoice, counsel, threeMinisters, _dengjiPick }
later(kept)
type Kept = typeof kept
const operations = {
  startIntro,
  introNext,
  toggleBaishen,
  chooseDiff,
  reroll,
  swapTalentSlot,
  cancelSwapTalent,
  confirmTalents,
  moreRerolls,
  drawGoodLots,
  pickTalentShop,
  buyTalentPick,
  adTalentPick,
  onboardNext,
  takePension,
}
offer(operations)
type Operations = typeof operations
declare module '../../ops' {
  interface Ops extends Operations, Kept {}
}
