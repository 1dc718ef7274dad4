import { _q4 } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance } from '../../core/random'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { afresh, aside } from '../../core/wordings'
import { _isVillain } from '../register/calling'
import { die } from '../register/death'
import { moveLoyalty } from '../register/hearts'
import { isPrisoner } from '../register/prison'
import { matesOf } from './taking'

const UNPITIED = [
  '不怜其人，只问其狱',
  '不替他说话，只问何以不审',
  '说他该死，又问罪名定在哪一条',
  '没有一句惋惜，只问案卷还在不在',
  '骂了他半日，末了骂到问官头上',
  '不提其人，只数牢里还有几位',
  '叹的是狱，不是人',
  '只有一句话：早该审的',
]
const UNTRIED = ['系狱不决，亦失国体', '镇抚司说，案卷还没有抄完', '狱卒报的是空出一间']
/** Whoever waits a year for his sentence may not live to hear it, and his friends are counting. */
export function zhaoyuTick(report: Report): void {
  for (const prisoner of S.officials) {
    if (!isPrisoner(prisoner)) continue
    prisoner.jailQ ??= report.quarter
    const span = _q4(report.quarter) - _q4(prisoner.jailQ)
    if (span >= 4 && chance(0.08)) {
      const pitied = !_isVillain(prisoner) && !prisoner.faction?.startsWith('阉') && !/^(谋逆|聚众为寇)/.test(prisoner.crime ?? '')
      die(prisoner, '瘐死')
      change({ wenguan: -2 })
      const verdict = pitied ? '怜之' : afresh('不怜', UNPITIED)
      report.line(`${prisoner.name}久系诏狱，瘐死狱中——清议${verdict}，文官-2${aside('瘐死', UNTRIED)}。`, 'warning', [prisoner.id])
    } else if (span >= 2) for (const mate of matesOf(prisoner).slice(0, 3)) moveLoyalty(mate, -1)
  }
}
