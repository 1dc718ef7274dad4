import { guard } from '../../../../../core/guard'
import { southernScenario } from '../../../../../core/reign/south'
import type { Report } from '../../../../../core/report'
import { S } from '../../../../../core/state'
import { isSpared, type Turn } from '../turn'
import { spreadAwe } from './awe'
import { loseChahar } from './chahar'
import { uncoverRing } from './corruption-ring'
import { strikeLateYears } from './disaster-years'
import { followFamine } from './famine'
import { reviewFees } from './fees'
import { raidCapital } from './great-raid'
import { raiseHeirs } from './heirs-of-the-slain'
import { impeachChief } from './impeachment'
import { surveyLand } from './land-survey'
import { hardenJin } from './later-jin'
import { plotInPalace } from './palace-plot'
import { oweSalaries } from './salaries'

/** In this order: whoever comes first is heard first. */
const STEPS: Readonly<Record<string, (turn: Turn) => void>> = {
  yaliQingAge: hardenJin,
  yaliCrisis: followFamine,
  yaliWeijia: spreadAwe,
  jsDaRuSai: raidCapital,
  jsFengQian: oweSalaries,
  jsChahar: loseChahar,
  jsDisasterWave: strikeLateYears,
  jsSecondReb: raiseHeirs,
  jsChaotang219(turn) {
    impeachChief(turn)
    plotInPalace(turn)
    uncoverRing(turn)
    reviewFees(turn)
    surveyLand(turn)
  },
}

/** Once a quarter the middle and the late years press harder on the throne. */
export function yaliTick(report: Report): void {
  if (S.dead || southernScenario() || isSpared()) return
  const turn: Turn = { report, taken: false }
  for (const [label, step] of Object.entries(STEPS)) guard(label, () => step(turn))
}
