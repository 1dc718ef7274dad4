import { flagsHold, holds } from '../../../core/saves/check'
import { number, record, text } from '../../../core/saves/shapes'
import { defaults, S } from '../../../core/state'

// What the emperor has ordered about sea trade.

export const TARIFFS = [
  { name: '薄课招商', factor: 0.75 },
  { name: '常关正课', factor: 1 },
  { name: '重关榷利', factor: 1.3 },
] as const
export const tariff = (): (typeof TARIFFS)[number] => TARIFFS[S.tariff] ?? TARIFFS[1]
/** heavy duties bring smugglers, and those who rob them */
export const isHeavy = (): boolean => S.tariff === 2

/** How the silver is shared, in percent: the fleet's own fund, the treasury, the privy purse. */
interface Shares {
  shui: number
  ku: number
  nei: number
}
const EVEN: Shares = { shui: 33, ku: 34, nei: 33 }
export const shares = (): Shares => S.flags._haiFen ?? EVEN

defaults(() => ({ tariff: 1, tradeCapital: 0 }))
holds({ tradeGood: text })
flagsHold({ _haiFen: record<Shares>(EVEN), _shuiZiyang: number })
declare module '../../../core/state' {
  interface GameState {
    /** 0 low, 1 regular, 2 heavy */
    tariff: number
    /** silver sent out with the ships every quarter */
    tradeCapital: number
    /** what most of them carry */
    tradeGood?: string
  }
  interface Flags {
    _haiFen: Shares
    /** the fleet's own fund */
    _shuiZiyang: number
  }
}
