import { fmtN } from '../../core/reign/figures'
import { S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { lose } from '../../military/register/doors'
import { takeArms } from '../../military/register/moving'
import { strikeOff } from '../../military/register/striking'
import { die } from '../../officials/register/death'
import { freeOfficial } from '../../officials/register/out-of-office'

/** A dead man betrays nobody, nor does a prisoner. */
export const isAtLarge = (id: string): boolean => !!freeOfficial(id)

/** He goes over to the enemy with his whole army, and it keeps its arms. For the court he is dead; he can still be hunted.
 * Returns how many men he has taken along. */
export function goesOver(id: string, army: ArmyUnit | undefined): number {
  const official = S.officials.find((other) => other.id === id)
  if (official) {
    die(official, '降敌')
    official.pos = '附逆逋逃'
  }
  if (!army) return 0
  const gone = fmtN(army.men)
  takeArms(army)
  if (!strikeOff(army)) lose(army, army.men) // on the road
  return gone
}
