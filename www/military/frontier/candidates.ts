import { S } from '../../core/state'
import { byAbility, soldiersFirst } from '../../officials/fills/placing'
import { _isWuOfficial, isEunuch } from '../../officials/register/calling'
import { dufuBusy } from '../../officials/register/duty'
import { frontierBusy } from '../../officials/register/frontier'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { pinOf } from '../../officials/register/ranks'
import { _quanSkipWhy } from '../../officials/register/readiness'
import type { Slot } from './towns'

// Whom the court may nominate for a post at the frontier.

/** the career that a post belongs to, where it belongs to one */
export const ROLE: Readonly<Partial<Record<Slot, string>>> = { zb: '总兵', fb: '副将', bd: '道台' }

const OUT = /革职闲住|逆案|流戍|致仕归田/
const isCivil = (official: OfficialRecord): boolean => !isEunuch(official) && !_isWuOfficial(official)
const reaches = ({ ability = 0 }: OfficialRecord, least: number): boolean => ability >= least
/** With fewer men of the rank, those of the next one are spoken of too. */
const ENOUGH = 4

export function poolOf(slot: Slot): OfficialRecord[] {
  const men = S.officials.filter(
    (official) =>
      isFree(official) &&
      !OUT.test(official.pos ?? '') &&
      !frontierBusy(official.id) &&
      !dufuBusy(official.id) &&
      !_quanSkipWhy(official, ROLE[slot]),
  )
  return POOLS[slot](men)
}
const POOLS: Readonly<Record<Slot, (men: readonly OfficialRecord[]) => OfficialRecord[]>> = {
  zb: (men) => men.filter((man) => _isWuOfficial(man) && reaches(man, man.persona === 'martyr' ? 60 : 68)).sort(soldiersFirst),
  fb: (men) => men.filter((man) => _isWuOfficial(man) && reaches(man, 55)).sort(soldiersFirst),
  nc: (men) => men.filter(isEunuch).sort(byAbility),
  bd(men) {
    const able = men.filter((man) => isCivil(man) && !man.post && !man.postRole && reaches(man, 55)).sort(byAbility)
    const fit = able.filter((man) => [4, 5].includes(pinOf(man)))
    return fit.length < ENOUGH ? [...fit, ...able.filter((man) => pinOf(man) === 6)] : fit
  },
  du(men) {
    const able = men.filter((man) => isCivil(man) && reaches(man, 70)).sort(byAbility)
    const high = able.filter((man) => pinOf(man) <= 3)
    return high.length < ENOUGH ? [...high, ...able.filter((man) => pinOf(man) === 4)] : high
  },
}
