import { ops } from '../../ops'
import { reigning, S } from '../../state'
import { loadMeta, saveMeta } from './record'

/** The level of a branch of the talent tree; a pledged reign gets nothing from it. */
export function tlv(branch: string): number {
  if (reigning() && S.flags.baishen) return 0
  return loadMeta().tree[branch] ?? 0
}

const GREAT_VICTORIES = ['fuliao', 'mobeijing', 'zx', 'zxnm']

/** Enters an ending in the codex. */
export function regEnding(ending: string): void {
  const { endings } = loadMeta()
  const pledged = reigning() && S.flags.baishen && !S.flags._guestSave
  if (pledged && GREAT_VICTORIES.includes(ending)) endings.liwan = true
  const isNew = !endings[ending]
  endings[ending] = true
  saveMeta()
  if (isNew) ops.MZCZ_ACH?.track('ach_ending')
}
