import type { Line } from '../../../core/report'
import { S } from '../../../core/state'
import { landsToldOf } from '../../../realm/map/spoken-of'
import { placesLost } from './quarter-start'

// The report is written while the quarter goes on. What an early line says of a land or a man may no longer be so at its end.

/** They tell the loss itself, and whatever follows from it. */
const OF_LOSS = /讣闻|殉|陷|失守|易帜|降(?!了半帆)|弃(?!械)|逃|溃|败/

/** Warnings of what has now happened. */
const OF_BANDS = /^流寇窜扰【|之众盘踞不去/
/** It was over, and has come back. */
const RELIEVED = /水患得解/

const WIN_BACK = '本省驻军逾一万五千，即可自【军务】兴师克复。'
const LASTS = /[^。]+未退（[^）]*），来季仍须留意。/

/** No garrison is left to win a town back in a land that has fallen, and a disaster may have changed since help was sent. */
function asItIs(line: Line, fallen: readonly string[]): Line {
  const land = line.ids?.find((id) => id in S.provinces) ?? landsToldOf(line.text)[0] ?? ''
  const { disaster, disasterLv = '较轻' } = S.provinces[land] ?? {}
  const text = line.text.replace(LASTS, disaster ? `${disaster}未退（${disasterLv}），来季仍须留意。` : '')
  return { ...line, text: fallen.includes(land) ? text.replace(WIN_BACK, '') : text }
}

/** He has died, or left his city to the enemy. */
const isGone = (id: string, { text, ids }: Line): boolean =>
  (text.includes('讣闻') && !!ids?.includes(id)) || (text.includes('弃城逃归') && S.officials.some((one) => one.id === id && text.includes(one.name)))

/** Without what is told of a land as ours that has fallen since, and of a man who is gone since. */
export function withoutOvertaken(lines: readonly Line[]): Line[] {
  const fallen = placesLost().filter((place) => place in S.provinces)
  const isOfFallen = ({ text, ids = [] }: Line): boolean => {
    const named = ids.filter((id) => id in S.provinces)
    const lands = named.length ? named : landsToldOf(text)
    return lands.length > 0 && lands.every((land) => fallen.includes(land)) && !OF_LOSS.test(text)
  }
  const isOfGone = ({ ids = [] }: Line, at: number): boolean =>
    ids.length > 0 && ids.every((id) => lines.findIndex((later) => isGone(id, later)) > at)
  const hungrier = lines.some(({ text }) => text.includes('陕乱+'))
  const isUndone = ({ text }: Line): boolean =>
    (RELIEVED.test(text) && landsToldOf(text).some((land) => S.provinces[land]?.disaster)) || (hungrier && text.includes('陕乱稍解'))
  const isOld = ({ text }: Line): boolean => OF_BANDS.test(text) && landsToldOf(text).some((land) => fallen.includes(land))
  return lines
    .filter((line, at) =>
      line.kind === 'warning' ? !isOld(line) : !((fallen.length > 0 && isOfFallen(line)) || isOfGone(line, at) || isUndone(line)),
    )
    .map((line) => asItIs(line, fallen))
}
