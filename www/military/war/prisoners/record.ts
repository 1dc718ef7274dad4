import type { QuarterStamp } from '../../../core/calendar'
import { flagsHold, holds } from '../../../core/saves/check'
import { list, mark, oneOf, record, register } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { PERSONAE_ALL } from '../../../officials/personae/ledger'

// Enemy generals who were taken in battle and wait in the capital.

export interface PrisonerRecord {
  name: string
  ab: number
  note: string
  /** the war in which he was taken, by its name */
  from: string
  /** when he was last asked to change sides; 0 for never */
  triedQ: QuarterStamp | 0
  /** he led the enemy */
  chief?: 1
  /** he can teach cannon, or muskets */
  coach?: 'pao' | 'huo' | ''
}

export function capture(prisoner: PrisonerRecord): void {
  S.prisoners = [...(S.prisoners ?? []), prisoner]
}
export function letGo(prisoner: PrisonerRecord): void {
  S.prisoners = S.prisoners?.filter((held) => held !== prisoner)
}
/** He is a Han who went over to the Later Jin. */
export const isTurncoat = ({ name }: PrisonerRecord): boolean => PERSONAE_ALL.some((one) => one.name === name && one.side === 'qing')
export const prisonerNamed = (name: string): PrisonerRecord | undefined => S.prisoners?.find((held) => held.name === name)

holds({
  prisoners: list(record<PrisonerRecord>({ name: '', ab: 50, note: '', from: '', triedQ: 0 }, { chief: mark, coach: oneOf('pao', 'huo', '') })),
})
flagsHold({ _deadFoes: register(mark) })
declare module '../../../core/state' {
  interface GameState {
    prisoners?: PrisonerRecord[]
  }
  interface Flags {
    /** enemy generals who were executed, by name */
    _deadFoes: Record<string, 1>
  }
}
