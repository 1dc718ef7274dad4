import { provHeld } from '../../core/reign/lands'
import type { Price } from '../../core/shell/deed'
import { own, S } from '../../core/state'
import { PROV_ADJ } from '../../military/armies/falling/neighbours'
import { rivalLands } from '../clock/rival/mind'
import { nmOwnerOf } from '../owners'
import { qingMen } from './strength'

// Whom the court can march against, and what it takes.

export type Foe = 'qing' | 'daxi' | 'rival'

/** The enemy's home beyond the pass is taken in one march or by a proclamation, and never besieged like a province. */
export const BEYOND = '辽东'

/** Who must be driven out of a province, or nobody. */
export function foeIn(name: string): Foe | undefined {
  const owner = own(S.provinces, name) && name !== BEYOND ? nmOwnerOf(name) : null
  return owner === 'qing' || owner === 'daxi' || owner === 'rival' ? owner : undefined
}
export const heldBy = (foe: Foe): string[] => Object.keys(S.provinces).filter((name) => foeIn(name) === foe)
export const isContested = (name: string): boolean => !!own(S.provinces, name) && nmOwnerOf(name) === 'watcher'

/** The army can reach it without flying over anybody's land. */
export const isInReach = (name: string): boolean =>
  !!own(PROV_ADJ, name)?.some((next) => provHeld(next) && ['own', 'watcher'].includes(nmOwnerOf(next) ?? ''))

interface Kind {
  price: Required<Omit<Price, 'neichu'>>
  /** how strong those behind the walls are */
  defence: () => number
  /** who is beaten in the field, and where his remains go */
  beaten: string
  /** the deed in the chronicle, in the oath's title and on the button */
  log: (name: string) => string
  oath: (name: string) => string
  order: string
  /** how a campaign under way is called */
  cause: string
}
export const KINDS: Readonly<Record<Foe, Kind>> = {
  qing: {
    price: { grain: 30, treasury: 15, energy: 6 },
    defence: () => 2.5 + 0.27 * qingMen(),
    beaten: '清军外垒尽拔，退守孤城',
    log: (name) => `誓师光复${name}`,
    oath: (name) => `誓师 · 光复${name}`,
    order: '誓 师 光 复',
    cause: '光复',
  },
  daxi: {
    price: { grain: 25, treasury: 12, energy: 6 },
    defence: () => 2.2,
    beaten: '贼军外垒尽拔，退守孤城',
    log: (name) => `誓师讨逆·${name}`,
    oath: (name) => `誓师 · 讨逆${name}`,
    order: '誓 师 讨 逆',
    cause: '讨逆',
  },
  rival: {
    price: { grain: 25, treasury: 12, energy: 6 },
    defence: () => 2 + 0.3 * rivalLands().length,
    beaten: '彼军外垒尽拔，敛兵入城',
    log: (name) => `兴师争正统·${name}`,
    oath: (name) => `兴师 · 争正统${name}`,
    order: '兴师 · 争正统',
    cause: '争正统',
  },
}
