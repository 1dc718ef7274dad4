import { adviceOnce } from '../reign/once'
import { inSouth } from '../reign/south'
import { adviseInTurn } from '../shell/in-turn'
import { reigning, S } from '../state'
import { LESSONS } from './lessons'

/** One lesson in plain words for each of a reign's first three quarters. */
export function _earlyGuide(): void {
  if (!reigning() || inSouth() || S.year !== 1627 || S.quarter > 3) return
  const lesson = `q${S.quarter}` as keyof typeof LESSONS
  if (adviceOnce(lesson)) adviseInTurn(LESSONS[lesson], 5200)
}
