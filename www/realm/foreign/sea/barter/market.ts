import { isLost } from '../../../../core/reign/lands'
import { flagsHold } from '../../../../core/saves/check'
import { number, text } from '../../../../core/saves/shapes'
import { own, S } from '../../../../core/state'
import { silkShips } from '../../../buildings/trade/silk-ships'
import { domKey } from '../../names'

// What every market shares: one deal with a land in a quarter, a few ships for silk, and the price of grain.

const quarterNow = () => `${S.year}_${S.quarter}` as const
/** An island has two names on the map, and one market. */
const markOf = (land: string) => `barter_${domKey(land)}_${quarterNow()}` as const

export const hasTraded = (land: string): boolean => !!S.flags[markOf(land)]
export function noteTraded(land: string): void {
  S.flags[markOf(land)] = true
}

// ---- silk

export const shipsSent = (): number => (S.flags.silkQ === quarterNow() ? (S.flags.silkN ?? 0) : 0)
export const shipsLeft = (): number => Math.max(0, silkShips() - shipsSent())
export function sendShip(): void {
  const sent = shipsSent() + 1
  Object.assign(S.flags, { silkQ: quarterNow(), silkN: sent })
}

const USUAL = 9
const SILK_GAIN: Readonly<Record<string, number>> = {
  ...{ 日本: 22, 莫卧儿: 16, 波斯: 14, 奥斯曼: 14, 暹罗: 12, 安南: 10, 吕宋: 8, 渤泥: 6, 爪哇: 6 },
  ...{ 苏门答腊: 5, 满剌加: 5, 丹老: 5, 琉球: 4, 台湾: 4 },
}
/** These three send their own agents to the fair, and pay as they would at home. */
const AGENTS: Readonly<Record<string, number>> = { 西班牙: 18, 葡萄牙: 14, 英吉利: 16 }

export function silkGain(land: string, atFair = false): number {
  if (land === '日本' && S.flags.nihonTrade) return 26
  return own(SILK_GAIN, land) ?? (atFair ? own(AGENTS, land) : undefined) ?? USUAL
}

// ---- grain, by the thirty loads

export interface GrainPrices {
  sell: number
  buy: number
  /** what drives them up */
  famine: boolean
}
/** The fair looks at the provinces alone; in a land itself one also hears of those that have joined the realm. From what is lost nobody
 * buys grain here. */
export function grainPrices(atFair = false): GrainPrices {
  const famine = Object.values(S.provinces).some((province) => province.disaster && !isLost(province) && !(atFair && province._dominion))
  const tenths = 10 + (famine ? 5 : 0) + (S.quarter === 4 ? 2 : 0)
  return { sell: Math.round((12 * tenths) / 10), buy: Math.round((15 * tenths) / 10), famine }
}

flagsHold({ silkQ: text, silkN: number })
declare module '../../../../core/state' {
  interface Flags {
    /** a land has had its deal: name, year and quarter */
    [traded: `barter_${string}_${number}_${number}`]: true
    /** the quarter whose silk ships are counted, as year_quarter, and how many have sailed */
    silkQ: string
    silkN: number
  }
}
