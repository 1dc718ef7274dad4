import { S } from '../../core/state'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { isFree, leftCourt } from '../register/out-of-office'

// Whom a policy reaches.

export const atLarge = (): OfficialRecord[] => S.officials.filter(isFree)
const serving = (): OfficialRecord[] => atLarge().filter(({ pos }) => !leftCourt(pos))

/** The able, the best first. */
export const ableMen = (): OfficialRecord[] =>
  serving()
    .filter(({ ability = 0 }) => ability >= 70)
    .sort((a, b) => b.ability - a.ability)

/** The greediest of those whom an evaluation reaches: eunuchs, nobles and soldiers have other judges. */
export const greediest = (): OfficialRecord | undefined =>
  serving()
    .filter((official) => !isTrueEunuch(official) && !_isWuOfficial(official) && official.faction !== '勋贵')
    .reduce<OfficialRecord | undefined>((worst, official) => ((official.graft ?? 0) > (worst?.graft ?? -1) ? official : worst), undefined)
