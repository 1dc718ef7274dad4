import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// New graduates watch how a ministry works for two quarters; then they wait for a post like everyone else.

const TERM = 2

export function finishTraining(report: Report): void {
  const now = _q4Now()
  const finished: OfficialRecord[] = []
  for (const official of S.officials) {
    if (!isFree(official) || !official.pos?.includes('观政')) continue
    official._gzQ ??= now
    if (now - _q4(official._gzQ) < TERM) continue
    delete official._gzQ
    official.pos = '候任京师'
    official.ability ??= 50
    gain(official, 'ability', 2, 92)
    finished.push(official)
  }
  if (finished.length)
    report.line(
      `观政期满结业：${finished.map(nameOf).join('、')}——沉潜既久，其才渐进，归【官员·候任】听铨。`,
      'terms',
      finished.map(({ id }) => id),
    )
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the settlement that first saw him watching */
    _gzQ?: QuarterNumber
  }
}
