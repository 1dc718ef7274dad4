import { _q4, _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { marked } from '../../../../core/marks'
import { chance, pick } from '../../../../core/random'
import { southernScenario } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { flagsHold } from '../../../../core/saves/check'
import { list, text } from '../../../../core/saves/shapes'
import { gain, loss, S } from '../../../../core/state'
import { neigeYuanList } from '../../../../officials/offices/cabinet'
import { partyOf } from '../../../../officials/offices/parties'
import { isFree } from '../../../../officials/register/out-of-office'
import { isBehind } from '../../../../realm/map/spoken-of'
import { casesOfReign, type PendingGrandCase, pendingCase, rowOf } from './pending'

const SEASONS_TO_DECIDE = 3

/** A case that nobody decides breaks open; where parties fight, the next one is not far. */
export function settleGrandCase(report: Report): void {
  const pending = pendingCase()
  if (pending && _q4Now() > _q4(pending.dl)) {
    const title = rowOf(pending)?.title ?? '大案'
    loss(S, 'guoben', 8)
    gain(S, 'partyHeat', 10)
    loss(S, 'wenguan', 5)
    const words = '久拖不决，物议沸腾——两造皆疑陛下偏袒，激愤交章：国本-8、烈度+10、文官-5。大案悬而不决，甚于失断。'
    report.line(`【${title}】${words}`, 'warning')
    S.grandCase = null
  }
  if (!S.grandCase && S.partyHeat >= 65 && chance(0.18)) breakOut(report)
}

/** The courts of the south brought few men along: a party may have none there, and nobody whom it could have recommended. */
const isAtCourt = (party: string): boolean => S.officials.some((official) => isFree(official) && partyOf(official) === party)

function breakOut(report: Report): void {
  const seen = S.flags.casesSeen ?? []
  const open = casesOfReign().filter(({ id, settled = [] }) => !seen.includes(id) && !marked(...settled))
  const isCabinetEmpty = !S.neigeId && !neigeYuanList().length
  const left = open.filter((row) => (southernScenario() ? isAtCourt(row.fac) : !isBehind(row)) && !(row.ofCabinet && isCabinetEmpty))
  if (!left.length) return
  const { id, alarm, title } = pick(left)
  const pending: PendingGrandCase = { cid: id, dl: (_q4Now() + SEASONS_TO_DECIDE) as QuarterNumber }
  S.grandCase = pending
  S.flags.casesSeen = [...seen, id]
  report.line(`${alarm}——【${title}】已发。限期三季，拖则两伤。（顶栏「大案未决」随时处置）`, 'warning')
}

flagsHold({ casesSeen: list(text) })
declare module '../../../../core/state' {
  interface Flags {
    /** every grand case of this reign; none comes twice */
    casesSeen: string[]
  }
}
