import type { GameState } from '../www/core/state'
import { ops, reign } from './player'

/** A reign in its first quarter whose opening is over, with whatever the case needs. No examination is asked for in it, and
 * the ministers want nothing and do not quarrel, and heaven no answer. Nobody gossips, and nothing odd befalls the court. */
export async function rule(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  localStorage.setItem('mzcz_pension_v203', '1') // the gift that every device gets once
  const { installState } = await import('../www/core/state')
  const { newState } = await import('../www/core/reign/new-state')
  const fresh = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
  const { year = fresh.year, quarter = fresh.quarter } = changes
  const asleep = {
    _quanbuSnooze: 9999,
    _jcImpQ: 9999,
    _jcQtQ: 9999,
    heavenModalAt: 99999,
    stormAt: 99999,
    haremEvAt: 99999,
    _czFromQ: 99999,
    pressAt: 99999,
    _gossipY: 9999,
    _jkQ: 99999,
  }
  Object.assign(fresh.flags, { _onboarded: 1, _dengjiPick: 'none', tutOff: 1, _kjDeferQ: year * 4 + quarter, ...asleep }, flags)
  for (const lesson of ['q1', 'q2', 'q3']) Object.assign(fresh.flags, { [`_guide_${lesson}`]: 1 })
  installState({ ...fresh, wei: 'dead', ...changes })
  ops().showMain()
}

/** What the settlement will do for the court. */
export async function turnQuarter(): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().arcTick(report)
  const state = reign()
  state.quarter = (state.quarter % 4) + 1
  if (state.quarter === 1) state.year++
  state.courtDone = false
  delete state.courtSnap
  return report.lines.map((line) => line.text)
}
