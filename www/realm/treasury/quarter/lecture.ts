import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { gain, S } from '../../../core/state'
import { _liubuBest } from '../../../officials/offices/ministries'
import { courtGain } from '../../../officials/trust/trust'

const COST = 2

/** The classics are read to the emperor every quarter, unless he forbids it or has nothing left to listen with. */
export function lecture(): string | undefined {
  const wanted = S.flags._jyAuto ?? 1
  if (!wanted || S.flags._jyQ === stampNow() || S.energy <= COST) return
  S.flags._jyQ = stampNow()
  S.energy -= COST
  const lecturer = _liubuBest('礼')?.o
  const favour = 1 + (lecturer ? 1 : 0) + (lecturer && lecturer.ability >= 70 ? 1 : 0)
  gain(S, 'wenguan', favour)
  if (lecturer) gain(lecturer, 'loyalty', 2)
  courtGain(1, '经筵礼遇儒臣——君臣同寅')
  S.log.push('经筵日讲（如仪自讲）')
  return `经筵日讲如仪·文官+${favour}${lecturer ? `（${lecturer.name}侍讲）` : ''}`
}

declare module '../../../core/state' {
  interface Flags {
    /** the lecture of itself: on unless switched off; and the quarter of the last one */
    _jyAuto: 0 | 1
    _jyQ: QuarterStamp
  }
}
