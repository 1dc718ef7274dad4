import { beTaken } from './leaving'
import type { OfficialRecord } from './official'

/** The only way to die: every seat of his falls vacant, and prison lets him go. Returns what he has left by name. The title
 * that he died with stays his. */
export function die(official: OfficialRecord, cause: string): string[] {
  if (official.dead) return []
  const { pos } = official
  official.dead = true // before he leaves his seats: what a noble house holds is his heir's
  const left = beTaken(official, '其人既殁')
  Object.assign(official, { deathCause: cause, pos })
  for (const kept of ['jailed', 'jailQ', '_oldPost', '_oldPostRole', '_loyBeforeJail'] as const) delete official[kept]
  return left
}
