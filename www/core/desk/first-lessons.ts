import { guideOnce } from '../reign/once'
import { reigning, S } from '../state'
import { LESSONS } from './lessons'

/** One lesson in plain words for each of a reign's first three quarters. */
export function _earlyGuide(): void {
  if (!reigning() || S.nmMode || S.nanming || S.year !== 1627 || S.quarter > 3) return
  const lesson = `q${S.quarter}` as keyof typeof LESSONS
  guideOnce(lesson, LESSONS[lesson])
}
