import { stampOf } from '../../core/calendar'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import type { Report } from '../../core/report'
import { nmBaishiTick } from './anecdotes/collecting'
import { closeWindows, deathOfWesternKing, fallOfGuangzhou, fallOfJiangyin, risingOfDatong, takeTribute, watchRiver } from './dated'
import { watchSeat } from './flight'
import { calmContested, fadeWithoutLand, riseForCourt } from './land'
import { nmMilestoneCheck } from './milestones'
import { pressSouth } from './push'
import { followMerchants, refillQing } from './qing'
import { sourRival } from './rival/quarter'
import { watchRiverGeneral } from './river-general'
import { betrayalOfSeaLord, driftSeaLord } from './sea-lord'
import { raidFromWest } from './western-raids'

const FIRST_QUARTER = stampOf(1645, 3)

// What a quarter does to a southern court unasked. The order is a rule of the game. Each step fails for itself; once one has noted
// the end of the reign, the rest is left out.

const CLOCK: Readonly<Record<string, (report: Report) => void>> = {
  warnOfFirstDeaths,
  refillQing,
  followMerchants,
  nmExpTick: (report) => ops.nmExpTick?.(report),
  nmQingRaid: (report) => ops.nmQingRaid?.(report),
  calmContested,
  risingOfDatong,
  watchRiver,
  driftSeaLord,
  sourRival,
  fadeWithoutLand,
  fallOfJiangyin,
  deathOfWesternKing,
  raidFromWest,
  pressSouth,
  takeTribute,
  fallOfGuangzhou,
  closeWindows,
  nmMilestoneCheck,
  nmBaishiTick,
  riseForCourt,
  betrayalOfSeaLord,
  watchRiverGeneral,
  watchSeat,
}

/** The reign begins in autumn, and the turn of the year would be too late. */
function warnOfFirstDeaths(report: Report): void {
  if (report.quarter === FIRST_QUARTER) ops.warnOfDeaths(report)
}

export function nmSeasonTick(report: Report): void {
  for (const name in CLOCK) {
    if (report.ending) return
    guard(name, () => CLOCK[name]!(report))
  }
}
