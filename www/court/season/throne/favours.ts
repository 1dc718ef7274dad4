import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'

// The five groups at court come back by themselves from the bottom, slowly, and tire of their luck at the top. After a
// heavy blow they stay where they are for some quarters.

const GROUPS = [
  ['wenguan', '外廷元气稍复——文官'],
  ['eunuch', '内廷差遣略备——宦官'],
  ['xungui', '勋贵观望稍解——勋贵'],
  ['gentry', '缙绅怨气略缓——士绅'],
  ['harem', '六宫稍安——后宫'],
] as const
type Group = (typeof GROUPS)[number][0]

const LOW = 34

export function driftFavours(report: Report): void {
  for (const [group, words] of GROUPS) {
    const chill = S.flags[`chill_${group}`] ?? 0
    if (chill > 0) {
      S.flags[`chill_${group}`] = chill - 1
      if (S[group] > 80) loss(S, group, 1)
    } else if (drift(group)) {
      report.line(`${words}偶有自稳（+1）。`)
    }
  }
}

/** True when its recovery is worth a word: once while it stays low. */
function drift(group: Group): boolean {
  const favour = S[group]
  if (favour >= LOW) {
    delete S.flags[`low_${group}`]
    if (favour > 85) loss(S, group, 2)
    else if (favour > 70) loss(S, group, 1)
    return false
  }
  const atBottom = favour < 8
  if (!atBottom && !chance(0.4)) return false
  gain(S, group, 1)
  if (atBottom || S.flags[`low_${group}`]) return false
  S.flags[`low_${group}`] = 1
  return true
}

declare module '../../../core/state' {
  interface Flags {
    /** the group's slow recovery has been told */
    [low: `low_${string}`]: 1
  }
}
