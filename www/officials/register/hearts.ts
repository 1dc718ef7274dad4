import { _q4Now } from '../../core/calendar'
import { change } from '../../core/effects'
import { gain, S } from '../../core/state'
import type { OfficialRecord } from './official'
import { isFree, livingOfficial } from './out-of-office'

// What the emperor's decisions do to the hearts of officials, and what time does.

/** One man, or a party with its wings; the party's opposite is moved the other way. */
export interface LoyaltyShift {
  id?: string
  faction?: string
  opposite?: string
  delta: number
}
export interface Hearts {
  loy?: LoyaltyShift
  loyB?: LoyaltyShift
  /** change of party heat */
  _heat?: number
}

export function moveHearts({ loy, loyB, _heat }: Hearts): void {
  const man = loy?.id && livingOfficial(loy.id)
  if (loy && man) moveLoyalty(man, loy.delta)
  for (const official of loy?.faction || loyB?.faction ? S.officials.filter(isFree) : []) {
    if (belongs(official, loy?.faction)) moveLoyalty(official, loy!.delta)
    if (belongs(official, loy?.opposite)) moveLoyalty(official, -loy!.delta)
    if (belongs(official, loyB?.faction)) moveLoyalty(official, loyB!.delta)
  }
  if (_heat) change({ partyHeat: _heat })
}
const belongs = (official: OfficialRecord, party: string | undefined): boolean => !!party && !!official.faction?.startsWith(party)

export function moveLoyalty(official: OfficialRecord, by: number): void {
  official.loyalty = Math.min(100, Math.max(0, (official.loyalty ?? 50) + by))
}

/** Time makes an upright man careless, never corrupt. */
export const mostGraft = ({ persona }: OfficialRecord, others = 95): number => (persona === 'martyr' ? 45 : others)

/** His graft rises by itself at most once a quarter, whoever asks first. */
export function _graftNatUp(official: OfficialRecord | undefined, most = 92): boolean {
  if (!official || !isFree(official) || official._gq === _q4Now()) return false
  official._gq = _q4Now()
  official.graft ??= 25
  gain(official, 'graft', 1, mostGraft(official, most))
  return true
}

/** What a step down costs a man's loyalty: the upright bear it, the corrupt and the resentful don't. */
export function _demoteLoyHit(official: OfficialRecord | undefined, base = 12): number {
  return Math.max(1, Math.round(base * (official ? takenAs(official) : 1)))
}
function takenAs({ persona, loyalty = 50, graft = 0 }: OfficialRecord): number {
  if (['able', 'scholar', 'martyr'].includes(persona) || loyalty >= 70) return 0.45
  if (persona === 'jian' || graft >= 50) return 1.15
  return loyalty < 40 ? 1.2 : 1
}
