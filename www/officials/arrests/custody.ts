import { _q4 } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance } from '../../core/random'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { _isVillain } from '../register/calling'
import { die } from '../register/death'
import { moveLoyalty } from '../register/hearts'
import { isPrisoner } from '../register/prison'
import { matesOf } from './taking'

/** Whoever waits a year for his sentence may not live to hear it, and his friends are counting. */
export function zhaoyuTick(report: Report): void {
  for (const prisoner of S.officials) {
    if (!isPrisoner(prisoner)) continue
    prisoner.jailQ ??= report.quarter
    const span = _q4(report.quarter) - _q4(prisoner.jailQ)
    if (span >= 4 && chance(0.08)) {
      const pitied = !_isVillain(prisoner) && !prisoner.faction?.startsWith('阉')
      die(prisoner, '瘐死')
      change({ wenguan: -2 })
      report.line(`${prisoner.name}久系诏狱，瘐死狱中——清议${pitied ? '怜之' : '不怜其人，只问其狱'}，文官-2。系狱不决，亦失国体。`, 'warning', [
        prisoner.id,
      ])
    } else if (span >= 2) for (const mate of matesOf(prisoner).slice(0, 3)) moveLoyalty(mate, -1)
  }
}
