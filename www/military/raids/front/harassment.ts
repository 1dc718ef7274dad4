import type { QuarterStamp } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { chance, pick } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { _wzFlipFu, canKeepCities } from '../prefectures/seizing'

// Strong bands of rebels harry the provinces around them.

const RIM = ['陕西', '山西', '河南', '四川', '湖广']

const HARRIED = [
  '焚掠堡寨，裹挟饥民',
  '过一村，便添一村的人',
  '牵走耕牛，牛的主人也跟着去了',
  '架在堡墙外的梯子，是本乡木匠打的',
  '寨门没有破，寨里的人自己开了',
  '烧了大户的田契，举火的是佃户',
  '当铺的门板卸去铺了浮桥',
  '村口的磨盘滚到路上，也没有拦住',
]
export function harassRim(report: Report): void {
  const men = Object.values(S.forces.rebels).reduce((sum, band) => sum + (band.men > 0.5 ? band.men : 0), 0)
  if (men < 4 || southernScenario() || S.flags._wzKouAt === report.quarter || !chance(0.4)) return
  S.flags._wzKouAt = report.quarter
  const held = RIM.filter(provHeld)
  if (!held.length) return
  const province = pick(held)
  gain(S.provinces[province]!, 'unrest', 8)
  const { grain = 0 } = change({ grain: -4 })
  S.log.push(`流寇窜扰${province}`)
  const toll = grain ? `、粮${grain}万石` : ''
  report.line(
    `流寇窜扰【${province}】——${afresh('窜扰', HARRIED)}，民乱+8${toll}。${S.flags._autoJiao?.[province] ? '' : '贼势未衰，宜早督师剿之。'}`,
    'warning harry',
    [province],
  )
  if (men >= 6 && chance(0.35) && canKeepCities(province)) _wzFlipFu(province, 'lost', 1, report)
}

declare module '../../../core/state' {
  interface Flags {
    /** when the rebels last harried a province */
    _wzKouAt: QuarterStamp
  }
}
