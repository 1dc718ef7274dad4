import { fmtN } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { _isWuOfficial } from '../register/calling'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'

// What a man has earned in war: a word for it, and the military ladder that it carries him up.

const WORDS = [
  [80, '功高震主'],
  [60, '功勋卓著'],
  [40, '屡建劳绩'],
  [20, '小有劳绩'],
] as const
export const meritText = (merit = 0): string => WORDS.find(([least]) => merit >= least)?.[1] ?? '微劳'

export const MIL_RANKS: readonly (readonly [merit: number, title: string])[] = [
  [4, '千总'],
  [8, '守备'],
  [15, '游击将军'],
  [25, '参将'],
  [40, '副将'],
  [60, '总兵官'],
  [80, '都督同知'],
]

/** Won in the field, where a man sent there to atone is cleared of his charge. */
export function creditMerit(official: OfficialRecord | undefined, points: number, why = ''): void {
  if (!official || official.dead || points <= 0) return
  const name = nameOf(official)
  if (official._daizui) atone(official, name)
  gain(official, 'merit', points)
  if (why) S.log.push(`${name}功勋+${fmtN(points)}（${why}）`)
  if (_isWuOfficial(official)) climb(official, name)
}
function atone(official: OfficialRecord, name: string): void {
  delete official._daizui
  Object.assign(official, { crime: '', pos: '候任京师' })
  moveLoyalty(official, 10)
  cvAdd(official, '戴罪立功，一战自雪')
  S.log.push(`${name}戴罪立功，一战自雪`)
  tip(`露布至：${name} 军前力战有功——诏雪其罪，仍候简用。其人北向号哭：「陛下再造之恩！」（忠+10）`, 4800)
}
function climb(official: OfficialRecord, name: string): void {
  const before = official.milRank ?? 0
  const reached = MIL_RANKS.filter(([least]) => (official.merit ?? 0) >= least).length
  if (reached <= before) return
  const rank = MIL_RANKS[reached - 1]![1]
  official.ability ??= 60
  Object.assign(official, { milRank: reached, rank })
  gain(official, 'ability', 1, 95)
  moveLoyalty(official, 4)
  S.log.push(`${name}以军功晋${rank}`)
  tip(`军功擢升：<b>${name}</b>晋<b>${rank}</b>——战阵磨砺，才具益进（才+1），其人感奋思报（忠+4）。`, 4200)
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the title of the last step on the military ladder */
    rank?: string
    /** sent to the army to atone for a charge */
    _daizui?: 1
  }
}
