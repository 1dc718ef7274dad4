import { S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree, leftCourt } from '../../officials/register/out-of-office'

// What the southern war is measured by. The whole army fights, under the ablest of those who hold a command.

const COMMANDS = /督师|都督|总兵|御营/
const talent = ({ ability = 50 }: OfficialRecord): number => ability
export function commander(): OfficialRecord | undefined {
  const pool = S.officials.filter((official) => isFree(official) && COMMANDS.test(official.pos ?? '') && !leftCourt(official.pos))
  return pool.reduce<OfficialRecord | undefined>((best, official) => (best && talent(best) >= talent(official) ? best : official), undefined)
}

/** its men, as far as they have heart */
export const spirited = (): number => S.troops * (0.75 + (S.army ?? 46) / 250)
export const led = (): number => spirited() + (commander()?.ability ?? 55) * 0.05

/** What hunger, fear and bad arms leave of it, 0.25 to 1.2. */
export function fitness(): number {
  const { ming } = S.forces
  const mean = (meter: 'supply' | 'morale'): number => (ming.length ? ming.reduce((sum, unit) => sum + (unit[meter] ?? 0), 0) / ming.length : 45)
  const readiness = (mean('supply') / 85) * 0.4 + (mean('morale') / 85) * 0.4 + ((S.armsQ ?? 55) / 85) * 0.2
  return 0.25 + 0.95 * Math.min(1, readiness)
}

export const qingMen = (unknown = 10): number => S.forces.qing?.men ?? unknown

/** The odds of two armies, within bounds: nobody is ever sure. */
export const odds = (ours: number, theirs: number, least: number, most: number): number =>
  Math.min(most, Math.max(least, ours / (ours + theirs || 1)))
