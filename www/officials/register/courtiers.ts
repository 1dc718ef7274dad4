import { S } from '../../core/state'
import type { OfficialRecord } from './official'
import { _posIdle, freeOfficial, isFree } from './out-of-office'

/** Whom an event may ask, accuse or quote: neither behind walls nor dismissed, exiled or gone home. */
export const courtiers = (): OfficialRecord[] => S.officials.filter((official) => isFree(official) && !_posIdle(official.pos))
/** One of them who was drawn before: while the question waited he may have left. */
export function courtier(id: string | undefined): OfficialRecord | undefined {
  const official = freeOfficial(id)
  return official && !_posIdle(official.pos) ? official : undefined
}
