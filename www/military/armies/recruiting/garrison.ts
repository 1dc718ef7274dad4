import { fmtN } from '../../../core/reign/figures'
import { P } from '../../../core/reign/lands'
import { S } from '../../../core/state'
import type { ArmyUnit, UnitKind } from '../../register/army'
import { unitOf } from '../../register/doors'
import { _parseProvTroopChunks, garrisonId } from '../../register/garrisons'

// Recruits who stay in their province: its households can man twice the old garrison.

/** The garrison that they join. One that was driven out stands in another province, and takes nobody here. */
export function _toGarUnit(name: string, kind: UnitKind): ArmyUnit | undefined {
  const first = unitOf(garrisonId(name, kind))
  return first?.prov === name ? first : S.forces.ming.find((unit) => unit.prov === name && unit.kind === kind && unit._garrison)
}

/** Why it cannot take so many; nothing when it can. */
export function _toGarCheck(name: string, kind: UnitKind, men: number): string {
  const unit = _toGarUnit(name, kind)
  const written = _parseProvTroopChunks(P(name)?.troops).filter((piece) => piece.kind === kind)
  const old = written.reduce((sum, piece) => sum + piece.men, 0) || unit?.cap || 1.5
  const most = Math.min(8, Math.max(2, fmtN(old * 2)))
  const now = fmtN(unit?.men)
  if (now + men <= most + 0.05) return ''
  return `本省戍军之额至多 ${most} 万（现 ${now} 万）——卫所军户有限，逾额则粮饷不继、屯田不支。欲益兵，请入本省行伍或预备营。`
}
