import { fmtN } from '../../../core/reign/figures'
import { S } from '../../../core/state'
import type { Arms, ArmyUnit, UnitKind } from '../../register/army'
import { _hunMix, cavalryOf } from '../../register/kinds'
import { hundredths } from '../../register/strength'

// How many arms a unit needs, and how well it is armed.

export const KINDS = ['jia', 'huo', 'ma'] as const satisfies readonly (keyof Arms)[]

const HEAVY: Arms = { jia: 1.2, huo: 0.1, ma: 1.2 }
const LIGHT: Arms = { jia: 1, huo: 0.15, ma: 0.9 }
const NAVY: Arms = { jia: 0.6, huo: 0.45, ma: 0 }
const FOOT: Arms = { jia: 1, huo: 0.35, ma: 0.15 }

/** what ten thousand of its men need */
export function _equipRatio(unit: ArmyUnit): Arms {
  if (unit.kind === 'qi') return cavalryOf(unit) === 'zhong' ? HEAVY : LIGHT
  if (unit.kind === 'shui') return NAVY
  if (unit.kind !== 'hun') return FOOT
  const { bu, qi, pao } = _hunMix(unit)
  return {
    jia: hundredths(bu + qi + pao * 0.8),
    huo: hundredths(bu * 0.35 + qi * 0.15 + pao * 0.5),
    ma: hundredths(bu * 0.15 + qi * 0.9 + pao * 0.4),
  }
}
/** what recruits take from the arsenal */
export const armourFor = (kind: UnitKind, men: number): number => fmtN(men * (kind === 'shui' ? 0.5 : 1))
/** a handful of men is armed like five thousand */
export const neededBy = (unit: ArmyUnit, kind: keyof Arms): number => Math.max(0.5, unit.men) * _equipRatio(unit)[kind]
export const lackOf = (unit: ArmyUnit, kind: keyof Arms): number => fmtN(Math.max(0, neededBy(unit, kind) - (unit.equip?.[kind] ?? 0)))

const covered = (have: number, need: number): number => (need > 0 ? Math.min(1, have / need) : 1)

/** how well it is armed, 0 to 1 */
export function _armyEquipFill(unit: ArmyUnit | undefined): number {
  if (!unit?.equip) return 0
  const { equip } = unit
  const [jia, huo, ma] = KINDS.map((kind) => covered(equip[kind], neededBy(unit, kind))) as [number, number, number]
  return hundredths(0.5 * jia + 0.25 * huo + 0.25 * ma)
}

/** How well an expedition is armed, 0 to 1, by what it has least of. With a `need`, `extra` is all that it carries; without one
 * the arsenal arms it too. */
export function _equipAssess(men: number, kinds: { qi?: number; pao?: number }, extra: Partial<Arms> = {}, need?: Arms) {
  const asked: Arms = need ?? { jia: fmtN(men), huo: fmtN(0.6 * (kinds.pao ?? 0) + 0.12 * men), ma: fmtN(0.8 * (kinds.qi ?? 0)) }
  const have: Arms = { jia: 0, huo: 0, ma: 0 }
  for (const kind of KINDS) have[kind] = fmtN((need ? 0 : S.arms[kind]) + (extra[kind] ?? 0))
  return { need: asked, have, sat: hundredths(Math.min(...KINDS.map((kind) => covered(have[kind], asked[kind])))) }
}
