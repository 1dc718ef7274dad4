import { flagsHold } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import type { EnemyArmy } from '../../../military/register/army'

// The rebels of the interior, as history speaks of them. A leader who was slain or taken never leads again.

const isDown = ({ leader = '' }: EnemyArmy): boolean => leader in (S.flags.deadRebels ?? {})

const _liveRebName = (): string | undefined => Object.values(S.forces.rebels).find((band) => band.men > 0 && band.leader && !isDown(band))?.leader

const FIRST = '李自成'
/** A text that was written for the first of them tells of whoever leads in his place. */
export function _rebSub(text: string): string {
  const heir = S.flags.deadRebels?.[FIRST] ? _liveRebName() : undefined
  return heir ? text.split(FIRST).join(heir) : text
}

flagsHold({ deadRebels: register(number) })
declare module '../../../core/state' {
  interface Flags {
    /** leaders who were slain or taken, and in which year */
    deadRebels: Record<string, number>
  }
}
