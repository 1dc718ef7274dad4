import { bump } from '../../core/keepers'
import { ops } from '../../core/ops'
import { isSettling } from '../../core/shell/questions'
import type { OfficialRecord } from './official'

/** He has been given a post. Whom the ministry chooses, as it does in the settlement, the emperor has not appointed. Returns what the
 * player reads when this keeps a promise. */
export function appointed(official: OfficialRecord, byMinistry = isSettling()): string {
  if (!byMinistry) bump('appoint')
  return ops.zdFulfill(official, 'ren')
}
