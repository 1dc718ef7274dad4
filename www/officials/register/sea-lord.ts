import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { seatsOf } from './holding'
import type { OfficialRecord } from './official'
import { _posIdle, freeOfficial } from './out-of-office'

// One man holds the coast of Fujian with ships of his own. Where he is decides whom he obeys.

export const SEA_LORD = 'zheng'
export const COAST = '福建'

export const seaLord = (): OfficialRecord | undefined => freeOfficial(SEA_LORD)

/** He is at home with his fleet: with no post, or none away from the coast. */
export function zhengInMin(): boolean {
  const lord = seaLord()
  if (!lord || S.flags.zhengOutlaw || _posIdle(lord.pos)) return false
  return seatsOf(lord).every(({ kind, key }) => key === COAST || kind.loose === 'free')
}

/** An outlaw: no edict reaches him; a present does, and is an offer of amnesty. */
export const isAtSea = ({ id }: OfficialRecord): boolean => id === SEA_LORD && !!S.flags.zhengOutlaw

/** He has ships to flee to. Posted elsewhere, he is treated like anyone. */
export const isAtSeaOrInFujian = ({ id }: OfficialRecord): boolean =>
  id === SEA_LORD && !southernScenario() && (!!S.flags.zhengOutlaw || zhengInMin())

/** While he is an outlaw no edict finds him. `order` names it. */
export const outOfReach = (official: OfficialRecord, order: string): string =>
  isAtSea(official) ? `其人已逋逃入海——${order}之旨安能及于沧波？宜招安，或锁拿归案。` : ''

declare module '../../core/state' {
  interface Flags {
    /** he has gone back to sea as a pirate */
    zhengOutlaw: 1 | 0
  }
}
