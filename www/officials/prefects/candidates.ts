import { S } from '../../core/state'
import { noteCall } from '../register/at-disposal'
import { _isWuOfficial } from '../register/calling'
import { isSeated } from '../register/duty'
import { readSeats } from '../register/holding'
import { _xingquVacate } from '../register/leaving'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'
import { pinGateTip, pinOf, rankName } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { _offShown } from '../register/revealed'

// Who can be sent to a prefecture or county: civil officials who wait for a post and have the rank for it.

export function candidatesFor(role: string): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter((official) => {
    const { post, pos = '', faction = '' } = official
    if (!isFree(official) || post || _posIdle(pos) || pos.includes('贡士') || faction.includes('宦') || _isWuOfficial(official)) return false
    return !pinGateTip(official, role) && !_quanSkipWhy(official, role) && !isSeated(official, sitting)
  })
}

export function candidateLine(official: OfficialRecord): string {
  const { pos, faction } = official
  const figures = [`才${_offShown(official, 'ability')}`, `贪${_offShown(official, 'graft')}`]
  return [pos || '候任', rankName(pinOf(official)), ...figures, faction?.split('·')[0] || '中立'].join(' · ')
}

/** He leaves his post, and waits at court for another: not in the province that he has just left. */
export function callBack(official: OfficialRecord): void {
  if (official.post) noteCall(official)
  _xingquVacate(official)
  official.pos = '候任'
}
