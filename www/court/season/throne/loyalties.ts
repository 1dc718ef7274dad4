import { S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { dlgPersona } from '../../../officials/voices/persona'

// Every change of loyalty, wherever it came from, is settled once a quarter by what kind of man he is.

export function _loyPersonaSettle(): void {
  const iron = S.diff === 'iron'
  for (const official of S.officials.filter(isFree)) {
    const now = official.loyalty ?? 50
    const start = official._loySnap ?? now
    official.loyalty = settled(official, start, now - start, iron)
    official._loySnap = undefined // a thousand records that had something deleted take twice as long to save
    if (official._hardPunish) delete official._hardPunish
  }
}

function settled(official: OfficialRecord, start: number, moved: number, iron: boolean): number {
  const persona = dlgPersona({ ...official, loyalty: start })
  const grudging = persona === 'yuan' || persona === 'jian'
  let change = moved
  if (grudging && change > 0) change = Math.round(change / 2)
  if (persona === 'zhong' && change > 0) change += 1
  if (iron) change = Math.round(change * (change > 0 ? 0.6 : 1.3))

  let loyalty = start + change
  if (grudging) loyalty = Math.min(60, loyalty)
  if (persona === 'zhong' && !official._hardPunish) loyalty = Math.max(62, loyalty)
  return Math.min(100, Math.max(0, loyalty))
}

/** What the next quarter's change is measured from. */
export function noteLoyalties(): void {
  for (const official of S.officials) if (isFree(official)) official._loySnap = official.loyalty ?? 50
}

declare module '../../../officials/register/official' {
  interface OfficialRecord {
    /** his loyalty when the quarter began */
    _loySnap?: number
  }
}
