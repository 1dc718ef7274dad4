import { type Change, change } from '../../../../core/effects'
import { bump } from '../../../../core/keepers'
import { fmtN } from '../../../../core/reign/figures'
import { S } from '../../../../core/state'
import { whyNoHorses } from '../../../buildings/arsenal/buying'
import { silkShips } from '../../../buildings/trade/silk-ships'
import { noteTraded, sendShip, shipsLeft } from './market'

// Everything that can be traded with a foreign land: what it needs and what it changes.

export type DealKind = 'sell' | 'buy' | 'horse' | 'ginseng' | 'sable' | 'silk' | 'secret'

/** What a deal is worth in silver where the market decides it. */
interface Deal {
  change: (silver: number) => Change
  whyNot: () => string | false
  also?: () => void
}
const poor = (silver: number) => S.treasury < silver && '国库不足。'
const hungry = () => S.grain < 30 && '漕粮不足三十万石。'

/** A police that sleeps lets the enemy grow fat. */
export const isWatched = (): boolean => S.intel >= 40

const DEALS: Readonly<Record<DealKind, Deal>> = {
  sell: { change: (silver) => ({ grain: -30, treasury: silver }), whyNot: hungry },
  buy: { change: (silver) => ({ treasury: -silver, grain: 30 }), whyNot: () => false },
  horse: { change: () => ({ treasury: -15, army: 3, fanbu: 4 }), whyNot: () => whyNoHorses() || poor(15) },
  ginseng: { change: () => ({ treasury: -10, energy: 4, foreign: 2 }), whyNot: () => poor(10) },
  sable: { change: () => ({ grain: -10, treasury: 8, foreign: 1 }), whyNot: () => S.grain < 10 && '粮不足十万石。' },
  silk: {
    change: (silver) => ({ treasury: silver, foreign: 2 }),
    whyNot: () => !shipsLeft() && `本季丝绸船已尽发${silkShips()}艘——风浪与船料所限，船户不肯再出。`,
    also: sendShip,
  },
  secret: {
    change: () => ({ grain: -30, treasury: 22, wenguan: -2 }),
    whyNot: hungry,
    also() {
      if (!isWatched()) S.enemyRate += 0.02
    },
  },
}

/** `silver`: what the market gives or asks. */
export const whyNoDeal = (kind: DealKind, silver = 0): string => (kind === 'buy' && poor(silver)) || DEALS[kind].whyNot() || ''

export function trade(land: string, kind: DealKind, silver = 0): void {
  const deal = DEALS[kind]
  change(deal.change(silver))
  deal.also?.()
  S.treasury = fmtN(S.treasury)
  S.grain = fmtN(S.grain)
  noteTraded(land)
  bump('barter')
}
