import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { done } from './seating'

// The censors travel through the realm for a year.

const SILVER = 6
const EFFORT = 2
const QUARTERS = 4
export const quartersOut = (): number => Math.max(0, S.flags.duchaXun ?? 0)
export const whyNoTour = (): string =>
  (quartersOut() > 0 && '御史巡按在外，尚未还朝。') || (S.treasury < SILVER && '国库不足六万——巡按盘费、俸给所出。') || tired(EFFORT) || ''

export function duchaSend(): void {
  const why = whyNoTour()
  if (why) return tip(why)
  change({ treasury: -SILVER, energy: -EFFORT })
  gain(S, 'wenguan', 1)
  S.flags.duchaXun = QUARTERS
  S.log.push('遣都察院御史巡按十三道')
  const said = '十三道监察御史衔命出京，分道巡按——科道之官，代天子巡狩。凡四季，所至察吏治、问疾苦，墨吏闻之风敛。'
  done(ops.showDucha, said, 4600)
}
