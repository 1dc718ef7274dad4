import { S } from '../../core/state'
import type { OfficialRecord } from './official'

// What the player may see of an official. The rules always use the true figures.

/** 0 barely known … 3 seen through */
export type RevealLevel = 0 | 1 | 2 | 3
export type Stat = 'ability' | 'loyalty' | 'graft'

export interface Estimate {
  text: string
  /** the text is the true figure */
  exact: boolean
  value: number
}
export interface OfficialView extends Record<Stat, Estimate> {
  level: RevealLevel
  line: string
}

/** an official, or a prefect who was never seen at court */
type Judged = Partial<Pick<OfficialRecord, Stat | 'dead' | 'exp' | '_knownQ'>>

/** The secret police, a talent, his long service and a strict personnel ministry each lift a veil. */
export function revealLevel(official: Judged | undefined): RevealLevel {
  if (!official) return 0
  if (official.dead) return 3
  let lifted = 0
  if (S.intel >= 30) lifted++
  if (S.intel >= 70) lifted++
  if (S.talents.some((talent) => talent.id === 'zhiren')) lifted++
  if ((official.exp ?? 0) >= 45 || (official._knownQ ?? 0) >= 4) lifted++
  if (S.minPol?.吏?.id === 'kaocheng') lifted++
  return Math.min(3, lifted) as RevealLevel
}

/** how far off an estimate of his ability is, from the least known */
const WIDTH = [22, 12, 5]
const WORDS = {
  graft: ['未详', '难测', '大致可辨'],
  loyalty: ['未详', '难测', '略可辨'],
}

export function estimate(official: Judged, stat: Stat, level: RevealLevel): Estimate {
  const value = trueValue(official, stat)
  if (level === 3 || official.dead) return { text: String(Math.round(value)), exact: true, value }
  if (stat !== 'ability') return { text: WORDS[stat][level]!, exact: false, value }
  const low = Math.max(0, Math.floor((value - WIDTH[level]!) / 5) * 5)
  const high = Math.min(100, Math.ceil((value + WIDTH[level]!) / 5) * 5)
  return { text: `${low}～${high}`, exact: false, value }
}
const trueValue = (official: Judged, stat: Stat): number => official[stat] ?? (stat === 'loyalty' ? 50 : 0)

export function officialView(official: OfficialRecord): OfficialView {
  const level = revealLevel(official)
  const ability = estimate(official, 'ability', level)
  const loyalty = estimate(official, 'loyalty', level)
  const graft = estimate(official, 'graft', level)
  const tired = (official.fatigue ?? 0) >= 40 ? ` · ${fatigueBand(official.fatigue!)}` : ''
  return { level, ability, loyalty, graft, line: `${_offLine(official, 'ability', 'loyalty', 'graft')}${tired}` }
}
export function fatigueBand(fatigue: number): string {
  if (fatigue >= 75) return '危殆'
  return fatigue >= 40 ? '劳累' : '正常'
}

/** One stat as every list and picker writes it: a figure, a range or a word. */
export const _offShown = (official: Judged, stat: Stat): string => estimate(official, stat, revealLevel(official)).text

const LABELS = { ability: '才', loyalty: '忠', graft: '墨' } as const
/** Several, as in 才63 · 忠71. */
export function _offLine(official: OfficialRecord, ...stats: Stat[]): string {
  const level = revealLevel(official)
  return stats.map((stat) => LABELS[stat] + estimate(official, stat, level).text).join(' · ')
}
