import { _jueHaoPick } from '../../../officials/honours/title-names'
import { _juePinGate, EARL, JUE_RANKS, meritOf } from '../../../officials/honours/titles'
import type { OfficialRecord } from '../../../officials/register/official'
import { pinOf } from '../../../officials/register/ranks'
import { isSoldier } from '../../nobles/commissions'

/** The title that a fallen man had earned, and was too low to be given while he lived. */
export function _zhuiShou(official: OfficialRecord): { rank: string; hao: string } | undefined {
  if (official.jue) return
  const merit = meritOf(official)
  const earned = isSoldier(official) ? JUE_RANKS.filter(({ need }) => merit >= need).pop() : merit >= EARL.civil ? EARL : undefined
  if (!earned || pinOf(official) <= _juePinGate(earned.rank)) return
  const [hao] = _jueHaoPick([], 1)
  return hao ? { rank: earned.rank, hao } : undefined
}
