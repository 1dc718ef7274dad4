import { change } from '../../../core/effects'
import { chance } from '../../../core/random'
import { guards, inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { unitOf } from '../../register/doors'

// What the armies say of those who lead and feed them.

export function followNobles(report: Report): void {
  if (S.xungui >= 65) {
    for (const unit of S.forces.ming) gain(unit, 'morale', 1)
    report.line('五军府用命，诸军稍知奋励（士气+1）。')
  } else if (S.xungui <= 20) {
    const capital = unitOf('jingying')
    if (capital) loss(capital, 'morale', 3, 5)
    report.line(`勋贵怨望，${guards()}将校观望不用命——五军府之心，不可不察。`, 'warning')
  }
}

/** The armies that the realm stands on say it aloud when they starve. */
export function complain(report: Report): void {
  const [capital, frontier, islands] = ['jingying', 'guanning', 'dongjiang'].map(unitOf)
  if (capital && capital.supply < 25 && chance(0.3)) {
    loss(capital, 'morale', 6, 5)
    change({ army: -2 })
    report.line(`${guards()}欠饷日久，士卒沿街卖儿卖女，已有鼓噪之兆！`, 'warning')
  }
  if (frontier && frontier.supply < 30) report.line('关宁军饷匮，辽人已有怨言——宁远旧事，不可不鉴。', 'warning')
  if (islands && islands.supply < 25) {
    loss(islands, 'morale', 3, 5)
    report.line(
      freeOfficial('mao')?.pos?.startsWith('东江')
        ? '东江军断饷，毛文龙上疏诉苦，辞气渐骄。'
        : `东江军断饷，${inSouth() ? '营中' : '岛上守军'}汹汹，几欲生变。`,
    )
  }
}
