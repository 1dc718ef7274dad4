import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { factionPower, isPartisan, partyOf } from './parties'

/** Raising a member of a weak party shows that the throne belongs to none. */
export function _appointFactionBonus(official: OfficialRecord | undefined): void {
  if (!official?.faction || !isPartisan(official)) return
  const power = factionPower()
  const total = Object.values(power).reduce((sum, n) => sum + n, 0) || 1
  if ((power[partyOf(official)] ?? 0) / total >= 0.15) return
  const given = S.flags._apptBonusY === S.year ? (S.flags._apptBonusN ?? 0) : 0
  if (given >= 2) return
  S.authority = Math.min(100, S.authority + 1)
  S.flags._apptBonusN = given + 1
  S.flags._apptBonusY = S.year
}
