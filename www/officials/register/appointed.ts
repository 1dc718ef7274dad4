import { bump } from '../../core/keepers'
import { ops } from '../../core/ops'
import { isSettling } from '../../core/shell/questions'
import type { OfficialRecord } from './official'

/** He has been given a post. What the ministry does by itself, in the settlement, is no appointment of the emperor's. Returns what the
 * player reads when this keeps a promise. */
export function appointed(official: OfficialRecord): string {
  if (!isSettling()) bump('appoint')
  return ops.zdFulfill(official, 'ren')
}
