import { S } from '../../core/state'
import { partyOf } from '../offices/parties'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// Some men no favour wins while their friends still stand around them.

const UNRULY = ['zheng', 'zzl', 'zuo']
const MANY = 3

export const _jiaoa = ({ id, ability = 0, loyalty = 50, graft = 0 }: OfficialRecord): boolean =>
  UNRULY.includes(id) || (ability >= 75 && loyalty < 50 && graft >= 40)

/** how many of his party stand by him */
export function _dangyuN(official: OfficialRecord): number {
  const party = partyOf(official)
  if (party === '中立') return 0
  return S.officials.filter((other) => other !== official && isFree(other) && partyOf(other) === party && (other.loyalty ?? 50) >= 55).length
}
/** He takes every favour at half its worth. */
export const isDefiant = (official: OfficialRecord): boolean => _jiaoa(official) && _dangyuN(official) >= MANY
