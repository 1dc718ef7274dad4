import { type _histDeathOf, officialAge } from '../../core/reign/age'
import { flagsHold } from '../../core/saves/check'
import { mark, number, register } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { _inArms } from './duty'
import type { OfficialRecord } from './official'
import { lifeTerms } from './physicians'

// The year in which a historical figure dies. The emperor can put it off.

export type Fate = NonNullable<ReturnType<typeof _histDeathOf>>

/** Who comes to court long after his year, or is kept out of the battle that killed him, is given these years more. */
const GRACE = 4

export const limitOf = ({ n, y }: Fate): number => (S.flags._chimu?.[n] ?? y) + yearsGiven({ n })
export const yearsGiven = ({ n }: Pick<Fate, 'n'>): number => S.flags._diming?.[n] ?? 0
export const hasGrace = ({ n }: Fate): boolean => S.flags._chimu?.[n] !== undefined

export function giveGrace({ n }: Fate): void {
  S.flags._chimu = { ...S.flags._chimu, [n]: S.year + GRACE }
}
/** His year had passed before he came, and nobody has put it off since. */
export const cameLate = (fate: Fate): boolean => !hasGrace(fate) && !yearsGiven(fate) && fate.y <= S.year - 2

/** who has missed his battle dies of nothing else before */
export const OLD = 60
/** His battle has passed without him, and by his next year he will be old: he dies in his bed, at court too. */
export const diesInBed = (official: OfficialRecord, fate: Fate): boolean =>
  !!fate.foe && hasGrace(fate) && !_inArms(official) && officialAge(official) + limitOf(fate) - S.year >= OLD

export function prolong(fate: Fate, years: number): void {
  if (cameLate(fate)) giveGrace(fate)
  S.flags._diming = { ...S.flags._diming, [fate.n]: Math.min(lifeTerms().most, yearsGiven(fate) + years) }
}

declare module '../../core/state' {
  interface Flags {
    /** by name: the year that took the place of history's, and the years that physicians have added */
    _chimu: Record<string, number>
    _diming: Record<string, number>
    /** by id: whom the famous healer has seen */
    _qlin: Record<string, 1>
  }
}
flagsHold({ _chimu: register(number), _diming: register(number), _qlin: register(mark) })
