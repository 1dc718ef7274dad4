import { S } from '../../core/state'
import { forgetEmperor } from '../../officials/voices/memory'

/** What was his alone, and neither binds nor spares whoever sits there after him: his strength, how he rested and where he was seen,
 * what he decided this quarter, left to others, signed himself or promised, who plotted against him, his family's affairs before the
 * court, his choice of ladies and of an heir and the quarrels about it, and how long he has sat there. */
export function forgetLateEmperor(): void {
  S.tire = 0
  S.bodyTier = 0
  for (const official of S.officials) forgetEmperor(official)
  const { flags } = S
  for (const his of ['dajian', 'slowCure', 'illYear', 'jingshe', 'abdicateWarn20', 'abdicateForceShown'] as const) delete flags[his]
  for (const his of ['tangyaoQ', 'jingyangYear', '_mifuExposed', '_wzStreak', '_wzWarned', '_jkQinbi'] as const) delete flags[his]
  for (const his of ['taizi', 'taiziNJ', '_njId', 'successionHeat', 'yichuCount', 'gongbianRisk', '_princeBack'] as const) delete flags[his]
  for (const his of ['gbOut', 'gbGroom', 'grandSelAt', '_neixiang', '_neixiangBoom'] as const) delete flags[his]
  delete S.arcs.arc_gb // the lessons of his eldest son
  delete flags._sjLog
  if (flags._seasonSnap) flags._seasonSnap = { lost: flags._seasonSnap.lost } // how the realm stood was his; what it has lost is still news
  if (flags._ccIssues) flags._ccIssues = flags._ccIssues.filter(({ men, done }) => done || men !== '宫闱')
}
