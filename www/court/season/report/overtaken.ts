import type { Line } from '../../../core/report'
import { S } from '../../../core/state'
import { landsToldOf } from '../../../realm/map/spoken-of'
import { placesLost } from './quarter-start'

// The report is written while the quarter goes on. What an early line says of a land or a man may no longer be so at its end.

/** They tell the loss itself, and whatever follows from it. */
const OF_LOSS = /讣闻|殉|陷|失守|易帜|降|弃|逃|溃|败/

/** Without what is told of a land as ours that has fallen since, and of a man who has died since. */
export function withoutOvertaken(lines: readonly Line[]): Line[] {
  const fallen = placesLost().filter((place) => place in S.provinces)
  const isOfFallen = ({ text, ids = [] }: Line): boolean => {
    const named = ids.filter((id) => id in S.provinces)
    const lands = named.length ? named : landsToldOf(text)
    return lands.length > 0 && lands.every((land) => fallen.includes(land)) && !OF_LOSS.test(text)
  }
  const isOfDead = ({ ids = [] }: Line, at: number): boolean =>
    ids.length > 0 && ids.every((id) => lines.findIndex((later) => later.text.includes('讣闻') && later.ids?.includes(id)) > at)
  return lines.filter((line, at) => line.kind === 'warning' || !((fallen.length > 0 && isOfFallen(line)) || isOfDead(line, at)))
}
