import { _q4Now } from '../../core/calendar'
import { provHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { own, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { hasDoneWell, isCensured } from '../register/done-well'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { ROLES } from '../register/roles'

/** Whoever serves where the enemy has just come in has other cares, if he lives. */
export const stands = (post: string): boolean => !own(S.provinces, post) || provHeld(post)

/** At the turn of the year he may be called to court, or the review removes him: then nobody says that he stays. */
const mayLeave = (official: OfficialRecord): boolean => S.quarter === 4 && (isCensured(official) || hasDoneWell(official, _q4Now() + 1))

/** Tells whose rank is above his post. Nobody is moved by it. */
export function tellOutgrown(report: Report): void {
  const outgrown = S.officials
    .filter((official) => isFree(official) && !official._liuren && official.post && stands(official.post) && ROLES[official.postRole ?? '']?.min)
    .filter((official) => !mayLeave(official))
    .map((official) => ({ official, rank: pinOf(official) }))
    .filter(({ official, rank }) => rank < ROLES[official.postRole!]!.min!)
    .sort((a, b) => a.rank - b.rank)
  if (!outgrown.length) return
  const first = outgrown.slice(0, 5).map(({ official }) => `${nameOf(official)}（${plainName(official.post!)}·${official.postRole}）`)
  const named = first.join('、') + (outgrown.length > 5 ? ' 等' : '')
  report.line(`吏部铨法：今季品望逾秩者 <b>${outgrown.length}</b> 员——${named}。诸员仍留原任，陛下欲内召则于【官员】页升调，欲长留则【留任】锁之。`)
}
