import { fmtN } from '../../core/reign/figures'
import { FORCES_INIT } from '../../core/reign/forces'
import { S } from '../../core/state'
import type { ArmyUnit } from './army'

// How strong a unit is: the men in its camp, those of them who are in the field, and how many it may have.

export const hundredths = (men: number): number => Math.round(men * 100) / 100

/** Whom each campaign has drawn, by unit. Men whose unit is gone meanwhile stand under their kind, see `striking.ts`. */
export type Drawn = Record<string, number>
export const campaignsDrawn = (): Drawn[] => [S.expedition?.drawn, S.expedition2?.drawn].filter((drawn) => !!drawn)

/** how many of its men are in the field */
export const _forceDrawn = (id: string | undefined): number =>
  id ? hundredths(campaignsDrawn().reduce((sum, drawn) => sum + (drawn[id] ?? 0), 0)) : 0

/** all who stand in its book, in camp or in the field */
export const _forceBookMen = (unit: ArmyUnit | undefined): number => (unit ? hundredths(unit.men + _forceDrawn(unit.id)) : 0)

/** How many it may have. Men in the field keep their places; while everyone is at home, whoever is there has one. */
export function _forceCap(unit: ArmyUnit): number {
  const places = unit.cap ?? firstCap(unit, _forceBookMen(unit))
  return _forceDrawn(unit.id) > 0 ? places : Math.max(places, unit.men)
}
/** what it begins with, given the men in its book */
export const firstCap = ({ id }: ArmyUnit, men: number): number => Math.max(men, FORCES_INIT.ming.find((unit) => unit.id === id)?.men ?? 0, 1)

/** how many it lacks, in tenths */
export const _forceLack = (unit: ArmyUnit | undefined): number => (unit ? fmtN(Math.max(0, _forceCap(unit) - _forceBookMen(unit))) : 0)

/** A unit that marches whole keeps its place in the register. Until it arrives it stands nowhere, and nobody can cut it, merge
 * it or draw from it. */
export const onRoad = ({ id }: ArmyUnit): boolean => S.marchQueue.some(({ unit }) => unit === id)
/** who can leave a watch behind and march */
export const atHome = (): ArmyUnit[] => S.forces.ming.filter((unit) => unit.men > 0.2 && !onRoad(unit))
