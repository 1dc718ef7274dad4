import type { BattleState } from './battle'
import type { Bout } from './happening'

/** What can be ordered in a bout. */
export interface Order {
  id: string
  label: string
  /** what stands beneath it: what it does, or why it cannot be done */
  hint: (battle: BattleState) => string
  /** whether it cannot be given now */
  barred?: (battle: BattleState) => boolean
  sound?: readonly [name: string, volume: number]
  act: (bout: Bout) => void
}
/** This order was the answer to what the enemy meant to do. */
export function counter({ battle }: Bout): void {
  battle.countered = battle.intent
}
