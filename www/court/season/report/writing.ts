import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { type Report, standing } from '../../../core/report'
import { S } from '../../../core/state'
import { lostLand, traceOfQuarter } from './quarter-start'
import type { SeasonReport } from './record'
import { urgentMatters } from './urgent'

/** Written when everything else of the quarter is settled, so that every figure is the one the player goes on with. */
export function writeReport(report: Report): void {
  const { before, books, lines } = report
  const after = standing()
  const decisions = S.flags._sjLog ?? []
  const written: SeasonReport = {
    year: S.year,
    quarter: S.quarter,
    before,
    after,
    books,
    lines,
    shame: before.authority - after.authority >= 6 ? reasonsForShame() : [],
    urgent: guard('urgent', () => urgentMatters(report.quarter)) ?? [],
    trace: guard('trace', traceOfQuarter),
    decisions: { count: decisions.length, last: decisions.slice(-10) },
    thought: guard('shengxinLine', () => ops.shengxinLine?.()) ?? '',
  }
  S.flow.report = written
}

function reasonsForShame(): string[] {
  const reasons = [
    (S.flags.yuanyu ?? 0) >= 60 && '冤狱之气盈朝（诏狱冤滥，朝士离心）',
    S.partyHeat >= 75 && '党争炽盛，政令壅滞',
    lostLand() && '失地丧师，国威受挫',
    S.flags.caseWake && '大案余波未平',
  ].filter((reason): reason is string => !!reason)
  return reasons.length ? reasons : ['廷议弹章与诸政之耗——小事盈庭，皆损天威（细则见上方季报诸行）']
}

declare module '../../../core/state' {
  interface Flags {
    /** how much wrong the secret prisons have done */
    yuanyu: number
    /** a grand case still troubles the court */
    caseWake: number | boolean
  }
}
