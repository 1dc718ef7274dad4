import { _q4Now } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { lettersOf } from '../../../core/markup'
import { hashOf } from '../../../core/reign/age'
import { type Line, type Report, standing } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { defaults, S } from '../../../core/state'
import { shengxinLine } from '../events/thoughts'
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
    lines: together(lines).map(told),
    shame: before.authority - after.authority >= 6 ? reasonsForShame() : [],
    urgent: guard('urgent', () => urgentMatters(report.quarter)) ?? [],
    trace: guard('trace', traceOfQuarter),
    decisions: { count: decisions.length, last: decisions.slice(-10) },
    thought: guard('shengxinLine', shengxinLine) ?? '',
  }
  S.flow.report = written
  forgetOldWords()
}

/** The same news of several provinces is one line. Where it has figures, they are each province's own. */
function together(lines: readonly Line[]): Line[] {
  const news = new Map<string, Line[]>()
  for (const line of lines) {
    const [place = '', ...others] = line.ids ?? []
    const words = line.text.replace(place, HERE)
    const alike = place in S.provinces && !others.length && words !== line.text && !words.includes(place) && !/\d/.test(words)
    const key = alike ? `${line.kind}${words}` : String(news.size)
    news.set(key, [...(news.get(key) ?? []), line])
  }
  return [...news.values()].map(([first, ...more]) => {
    if (!more.length) return first!
    const places = [first!, ...more].flatMap(({ ids = [] }) => ids)
    const names = `${places.slice(0, MOST_PLACES).join('、')}${places.length > MOST_PLACES ? ` 等 ${places.length} 处` : ''}`
    return { ...first!, text: first!.text.replace(places[0]!, names), ids: places }
  })
}
const HERE = '\n'
const MOST_PLACES = 4

// ---- what has been told already

const YEAR = 4
/** Lines that report an event of one place or man are news each time, and so is danger. */
const maySettle = ({ kind, ids }: Line): boolean => kind === 'lasting' || ((!kind || kind === 'news' || kind === 'notice') && !ids)

/** The same words with other figures say nothing new. */
function told(line: Line): Line {
  if (!maySettle(line)) return line
  const words = String(hashOf(lettersOf(line.text).replace(/[\d.]+/g, '')))
  const before = S.told[words]
  S.told[words] = _q4Now()
  return before !== undefined && before < _q4Now() && _q4Now() - before <= YEAR ? { ...line, again: 1 } : line
}
function forgetOldWords(): void {
  for (const words in S.told) if (_q4Now() - S.told[words]! > YEAR) delete S.told[words]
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
