import { _q4Now } from '../core/calendar'
import { southernScenario } from '../core/reign/south'
import { S } from '../core/state'
import { isSuccession } from './annals'

// What a whole reign is worth in talent points. Long and hard ones bring more, and how it ended counts a little.
const MOST = 45
const FIRST_QUARTER = 1627 * 4 + 1
const FIRST_SOUTHERN_QUARTER = 1645 * 4 + 3

const LEVELS: Readonly<Record<string, number>> = { normal: 1, hard: 2, iron: 3 }
/** On the hardest level a rescue that a video paid for costs every honour. */
export const hasRegret = (): boolean => S.diff === 'iron' && !!S.flags.ironAdUsed
const levelBonus = (): number => (hasRegret() ? 0 : (LEVELS[S.diff] ?? 0))

const MANNER: Readonly<Record<string, number>> = {
  jingui: 3,
  shoucheng: -1,
  guming: -1,
  neiting: -1,
  pijia: -1,
  xuezhao: -3,
  nm_dzx: 8,
  nm_zz: 4,
  nm_pianan: 2,
}
const AFTER_RESTORATION: Readonly<Record<string, number>> = { chanwei: 3, jingui: 5 }

/** since the southern scenario began */
export const southernQuarters = (): number => _q4Now() - FIRST_SOUTHERN_QUARTER

export function pointsOfReign(eid: string): number {
  const restored = !!S.flags.zxDone
  const manner = (restored && AFTER_RESTORATION[eid]) || MANNER[eid] || 0
  const quarters = southernScenario() ? southernQuarters() : _q4Now() - FIRST_QUARTER
  const least = isSuccession(eid) ? 2 : 1
  const points = Math.min(MOST, Math.max(least, Math.floor(quarters / 3)) + levelBonus()) + manner
  return Math.min(MOST, Math.max(eid === 'xuezhao' ? 1 : least, points))
}

/** The historians' score. */
export function scoreOf(base: number, points: number): number {
  const hardship = levelBonus() >= 2 ? levelBonus() : 0
  return Math.min(99, base + Math.min(6, points) + hardship)
}

declare module '../core/state' {
  interface Flags {
    /** the hardest level was eased by a video */
    ironAdUsed: 1
  }
}
