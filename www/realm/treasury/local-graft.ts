import { S } from '../../core/state'
import { avgGraft } from '../../officials/offices/at-court'
import { isFree } from '../../officials/register/out-of-office'

// What a province's own officials keep of its taxes.

const COLLECTORS = /巡抚|布政使|知府/

/** The grafts of those who collect the taxes, by province: read once for all provinces. */
export type Collectors = ReadonlyMap<string, readonly number[]>
export function readCollectors(): Collectors {
  const collectors = new Map<string, number[]>()
  for (const official of S.officials) {
    const { post, postRole, graft } = official
    if (!post || !COLLECTORS.test(postRole ?? '') || !isFree(official)) continue
    const others = collectors.get(post)
    if (others) others.push(graft ?? 25)
    else collectors.set(post, [graft ?? 25])
  }
  return collectors
}

/** The mean graft of those who collect the taxes there; where nobody does, that of all officials. */
export function _provGraft(province: string, collectors = readCollectors()): number {
  const grafts = collectors.get(province)
  return grafts ? grafts.reduce((sum, graft) => sum + graft, 0) / grafts.length : avgGraft()
}

/** How much of it they dare to keep under the eyes of the secret police. */
export function _graftSkimK(): number {
  if (S.intel >= 80) return 0.45
  return S.intel >= 55 ? 0.72 : 1
}
