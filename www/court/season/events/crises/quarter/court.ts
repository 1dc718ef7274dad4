import { change } from '../../../../../core/effects'
import type { Report } from '../../../../../core/report'
import { loss, S } from '../../../../../core/state'
import { unitOf } from '../../../../../military/register/doors'
import { campaignsDrawn } from '../../../../../military/register/strength'
import { _czK, _czOn, _czPeace, _czQingAlive, _czRebMen } from '../signs'

/** In peace the court fights itself; danger makes it hold its tongue. */
export function quarrel(report: Report): void {
  if (!_czOn('N10')) return
  if (_czPeace()) {
    const hushed = S.flags._qingyiQ === report.quarter
    change({ partyHeat: 3.2 * _czK() * (hushed ? 0.5 : 1) })
    if (report.quarter % 10 === 1) {
      report.line('【承平之渐】近来弹章比塘报厚：诸臣腾出手来，便彼此相攻。京察黜其尤者，召对平其意气，皆可解之。', 'notice')
    }
  } else if (S.authority < 40 || _czRebMen() > 10 || (_czQingAlive() && S.enemyRate > 0.8)) change({ partyHeat: -3 })
}

/** An army that reads the court's quarrels in every dispatch loses heart. */
export function wearyField(): void {
  if (_czOn('N7') && S.partyHeat > 70) dishearten(1)
}
export function dishearten(by: number): void {
  for (const id of new Set(campaignsDrawn().flatMap(Object.keys))) {
    const unit = unitOf(id)
    if (unit) loss(unit, 'morale', by, 5)
  }
}
