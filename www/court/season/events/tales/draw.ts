import { _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { guard } from '../../../../core/guard'
import { random, shuffle } from '../../../../core/random'
import { southernScenario } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { flagsHold } from '../../../../core/saves/check'
import { number } from '../../../../core/saves/shapes'
import { raise } from '../../../../core/shell/scene'
import { loss, S } from '../../../../core/state'
import { isFresh } from '../../../../core/wordings'
import { CHILDREN } from './children'
import { AT_COURT } from './history-court'
import { IN_THE_REALM } from './history-realm'
import { LIGHTER } from './lighter'
import { dueNow, sceneOf, type Tale } from './tale'

// One such thing in two quarters at most. A successor's reign hears more of them than history's own.

const REST = 2
const ANY_REIGN: Record<string, Tale> = { ...LIGHTER, ...CHILDREN }
const LATER: Record<string, Tale> = { ...AT_COURT, ...IN_THE_REALM, ...ANY_REIGN }

export function tryJiakongEvent(): boolean {
  const now = _q4Now()
  const later = (S.generation ?? 0) >= 1
  if (S.dead || southernScenario() || now - (S.flags._jkQ ?? 0) < REST) return false
  const due = Object.entries(later ? LATER : ANY_REIGN).flatMap(([id, tale]) => {
    const about = guard(id, () => dueNow(tale))
    return about ? [{ id, about, w: tale.w ?? 1 }] : []
  })
  if (!due.length || random() < (later ? 0.35 : 0.55)) return false
  const tale = shuffle(due.flatMap((one) => Array<typeof one>(one.w).fill(one))).find(({ id }) => isFresh(sceneOf(id)))
  if (!tale) return false
  S.flags._jkQ = now
  return raise(sceneOf(tale.id), ...tale.about)
}

/** He has taken the vermilion brush back, and signs everything himself for a while. */
export function jiakongTick(report: Report): void {
  const left = S.flags._jkQinbi ?? 0
  if (S.dead || left <= 0) return
  S.flags._jkQinbi = left - 1
  loss(S, 'energy', 2)
  report.line('陛下亲揽批红——朱笔盈案，宵衣旰食（精力-2）。天子之劳，无可假手。')
}

flagsHold({ _jkQ: number, _jkQinbi: number })
declare module '../../../../core/state' {
  interface Flags {
    /** the quarter of the last one */
    _jkQ: QuarterNumber
    /** quarters in which he still signs everything himself */
    _jkQinbi: number
  }
}
