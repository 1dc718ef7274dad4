import { _q4Now } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { hashOf } from '../../../core/reign/age'
import { type Line, type Report, standing, type Told } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { defaults, S } from '../../../core/state'
import { shengxinLine } from '../events/thoughts'
import { withoutOvertaken } from './overtaken'
import { placesLost, traceOfQuarter } from './quarter-start'
import type { SeasonReport } from './record'
import { together, withoutNames } from './together'
import { urgentMatters } from './urgent'

/** Written when everything else of the quarter is settled, so that every figure is the one the player goes on with. */
export function writeReport(report: Report): void {
  const { before, books, lines } = report
  const after = standing()
  const decisions = S.flags._sjLog ?? []
  const unnamed = withoutNames()
  const written: SeasonReport = {
    year: S.year,
    quarter: S.quarter,
    before,
    after,
    books,
    lines: together(withoutOvertaken(lines)).map((line) => told(line, unnamed)),
    shame: before.authority - after.authority >= 6 ? reasonsForShame(lines) : [],
    urgent: guard('urgent', () => urgentMatters(report.quarter, before.treasury - after.treasury)) ?? [],
    trace: guard('trace', traceOfQuarter),
    decisions: { count: decisions.length, last: greatest(decisions) },
    thought: guard('shengxinLine', shengxinLine) ?? '',
  }
  S.flow.report = written
  forgetOldWords()
}

const MOST_DECISIONS = 10
/** The folder's small answers only fill what the others leave. */
function greatest(decisions: readonly string[]): string[] {
  const isSmall = (decision: string): boolean => decision.startsWith('奏折·')
  const great = decisions.filter((decision) => !isSmall(decision)).slice(-MOST_DECISIONS)
  return [...great, ...decisions.filter(isSmall).reverse()].slice(0, MOST_DECISIONS)
}

// ---- what has been told already

const YEAR = 4
/** what is so in that many places is no event */
const MANY = 4
/** Lines that report an event of one place or man are news each time, and so is danger. */
const maySettle = ({ kind, ids }: Line): boolean =>
  kind === 'lasting' || kind === 'notice' || ((!kind || kind === 'news') && (!ids || ids.length > MANY))

/** The same words with other figures and other men say nothing new. */
function told(line: Line, unnamed: (line: Line) => string): Line {
  if (!maySettle(line)) return line
  const words = String(hashOf(matterOf(line.kind, unnamed(line).replace(/[\d.]+/g, ''))))
  const before = S.told[words]
  S.told[words] = _q4Now()
  return before !== undefined && before < _q4Now() && _q4Now() - before <= YEAR ? { ...line, again: 1 } : line
}
/** What lasts is the same thing in each quarter's new words, which stand behind the dash, and in however many places. */
const matterOf = (kind: Line['kind'], words: string): string =>
  kind === 'lasting' ? words.replace(/——.*/s, '').replace(/（[^）]*）|、|等 *处/g, '') : words
function forgetOldWords(): void {
  for (const words in S.told) if (_q4Now() - S.told[words]! > YEAR) delete S.told[words]
}

function reasonsForShame(lines: readonly Line[]): string[] {
  const tells = (what: Told): boolean => lines.some(({ tells }) => tells === what)
  const reasons = [
    (S.flags.yuanyu ?? 0) >= 60 && '冤狱之气盈朝（诏狱冤滥，朝士离心）',
    S.partyHeat >= 75 && '党争炽盛，政令壅滞',
    placesLost().length > 0 && '失地丧师，国威受挫',
    tells('defied') && '流寇势张，州县失守',
    tells('sacked') && '重镇受掠，救兵不至',
    tells('unavenged') && '永平残破，王师不出',
    S.flags.caseWake && '大案余波未平',
  ].filter((reason): reason is string => !!reason)
  return reasons.length ? reasons : ['廷议弹章与诸政之耗']
}

defaults(() => ({ told: {} }))
holds({ told: register(number) })
declare module '../../../core/state' {
  interface GameState {
    /** when the reports have last said something, by the hash of its words */
    told: Record<string, number>
  }
  interface Flags {
    /** how much wrong the secret prisons have done */
    yuanyu: number
  }
}
