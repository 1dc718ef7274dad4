import { S } from '../../core/state'
import { byAbility } from '../fills/placing'
import { _isWuOfficial, isForeigner } from '../register/calling'
import { dufuBusy } from '../register/duty'
import { frontierBusy } from '../register/frontier'
import type { OfficialRecord } from '../register/official'
import { isFree, whyAtRest } from '../register/out-of-office'
import { pinOf } from '../register/ranks'

// Whom the court may nominate. The dossier, where the emperor sends one man by himself, has rules of its own.

const isEligible = (official: OfficialRecord): boolean =>
  isFree(official) && !whyAtRest(official) && !/贡士|观政/.test(official.pos ?? '') && !official.campaign && !frontierBusy(official.id)

/** A man of letters with no duty away from court. */
const isAtCourt = (official: OfficialRecord): boolean => {
  const { id, faction, post, genProv, genDom, xianDom } = official
  return (
    isEligible(official) &&
    !!faction &&
    !/宦/.test(faction) &&
    !(post || genProv || genDom || xianDom) &&
    !_isWuOfficial(official) &&
    !isForeigner(official) &&
    !dufuBusy(id)
  )
}

const byMerit = (a: OfficialRecord, b: OfficialRecord): number => (b.merit ?? 0) - (a.merit ?? 0)
/** With fewer of the third rank, those of the fourth are spoken of too. */
const ENOUGH = 4

export function viceroyCandidates(): OfficialRecord[] {
  const civil = S.officials.filter((official) => (official.ability ?? 0) >= 72 && isAtCourt(official)).sort(byAbility)
  const high = civil.filter((official) => pinOf(official) <= 3)
  const next = high.length < ENOUGH ? civil.filter((official) => pinOf(official) === 4) : []
  return [...high, ...next, ...S.officials.filter(isProvenGeneral).sort(byMerit)]
}
const isProvenGeneral = (official: OfficialRecord): boolean =>
  (official.merit ?? 0) >= 50 &&
  (official.ability ?? 0) >= 62 &&
  _isWuOfficial(official) &&
  pinOf(official) <= 3 &&
  !Object.values(S.govGen).includes(official.id) &&
  isEligible(official)

export const governorCandidates = (): OfficialRecord[] =>
  S.officials.filter((official) => (official.ability ?? 0) >= 55 && isAtCourt(official) && pinOf(official) <= 4)
