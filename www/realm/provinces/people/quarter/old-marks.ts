import { _q4Now } from '../../../../core/calendar'
import { S } from '../../../../core/state'
import { REMEMBERED } from '../../land/relieved'

const MARK = /^(?:fmD?_.+_|relieved_|clan_.+_|clanSeize_)(\d{4})_?([1-4])$/

/** What was done in a province in some quarter is noted under that quarter's name. Nobody asks for it two quarters later,
 * but for relief. */
export function forgetMarks(): void {
  for (const key of Object.keys(S.flags)) {
    const [, year, quarter] = MARK.exec(key) ?? []
    if (year && _q4Now() - (Number(year) * 4 + Number(quarter)) >= (key.startsWith('relieved_') ? REMEMBERED : 2))
      delete S.flags[key as keyof typeof S.flags]
  }
}
