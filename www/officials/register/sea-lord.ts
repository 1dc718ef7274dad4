import { ops } from '../../core/ops'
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

/** With fewer eyes the secret police never reach him. */
export const EYES = 55
export const howToSeize = (): string => (S.intel < EYES ? '俟厂卫耳目至五十五以上锁拿归案' : '遣缇骑锁拿归案')

/** In the south his house feeds the army that guards the court: only the secret police can take one of its heads. */
export const feedsCourt = ({ id }: OfficialRecord): boolean => southernScenario() && !!ops._nmZhengJailRule(id)

/** He has ships to flee to. Posted elsewhere, he is treated like anyone. */
export const isAtSeaOrInFujian = (official: OfficialRecord): boolean =>
  feedsCourt(official) || (official.id === SEA_LORD && !southernScenario() && (!!S.flags.zhengOutlaw || zhengInMin()))

/** what a man takes gladly from whomever he fears */
const WELCOME = ['特擢', '诊治']
/** While he is an outlaw no edict finds him. `order` names it. */
export function outOfReach(official: OfficialRecord, order: string): string {
  if (isAtSea(official)) return `其人已逋逃入海——${order}之旨安能及于沧波？宜招安，或锁拿归案。`
  if (!feedsCourt(official) || WELCOME.includes(order)) return ''
  return `其人握着闽海的兵与饷，${order}之旨动不了他——须先由厂卫【锁拿】，或诱其入朝。`
}

declare module '../../core/state' {
  interface Flags {
    /** he has gone back to sea as a pirate */
    zhengOutlaw: 1 | 0
  }
}
