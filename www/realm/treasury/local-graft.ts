import { S } from '../../core/state'
import { avgGraft } from '../../officials/offices/at-court'
import { isFree } from '../../officials/register/out-of-office'

// What a province's own officials keep of its taxes.

const COLLECTORS = /巡抚|布政使|知府/

/** The mean graft of those who collect the taxes there; where nobody does, that of all officials. */
export function _provGraft(province: string): number {
  const collectors = S.officials.filter((o) => isFree(o) && o.post === province && COLLECTORS.test(o.postRole ?? ''))
  if (!collectors.length) return avgGraft()
  return collectors.reduce((sum, official) => sum + (official.graft ?? 25), 0) / collectors.length
}

/** How much of it they dare to keep under the eyes of the secret police. */
export function _graftSkimK(): number {
  if (S.intel >= 80) return 0.45
  return S.intel >= 55 ? 0.72 : 1
}
