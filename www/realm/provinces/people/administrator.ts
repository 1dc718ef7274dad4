import { S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'

/** Each province's 布政使, the first in the register. */
export function administrators(): Map<string, OfficialRecord> {
  const found = new Map<string, OfficialRecord>()
  for (const official of S.officials) {
    const { post, postRole, pos } = official
    if (post && !found.has(post) && isFree(official) && (postRole || pos || '').includes('布政使')) found.set(post, official)
  }
  return found
}
export const isAble = (official: OfficialRecord | undefined): boolean => !!official && (official.ability ?? 50) >= 75
