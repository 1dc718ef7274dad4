import { type Price, whyNotPaid } from '../../../core/shell/deed'
import { type Priced, type PriceList, priceList } from '../../../core/shell/price-list'
import { S } from '../../../core/state'

// What a decree for many lands costs, before it is given; any of them may be struck from it.

export type Cost = Required<Omit<Price, 'neichu'>>
type Bill = Pick<PriceList, 'kind' | 'title' | 'brings' | 'deed' | 'does' | 'back'> & {
  unit?: string
  entries: () => readonly Omit<Priced, 'prices'>[]
  price: (count: number) => Cost
}

/** A quarter that ends with less than this wears the emperor out: nothing that comes near it is proposed. */
const TIRED = 25
export const isBorne = (price: Cost): boolean => !whyNotPaid(price) && S.energy - price.energy >= TIRED
export const accounts = (): PriceList['accounts'] => [
  { name: '国库', unit: '万', held: S.treasury },
  { name: '漕粮', unit: '万石', held: S.grain },
  { name: '精力', held: S.energy },
]

/** Those whom the accounts do not bear are struck off, until the player says otherwise. */
export function bill({ entries, price, unit = '省', ...words }: Bill): void {
  const open = entries().filter(({ why }) => !why)
  const borne = open.filter((_, i) => isBorne(price(i + 1))).length
  const spared = new Set(whyNotPaid(price(1)) ? [] : open.slice(borne).map(({ id }) => id))
  const { treasury: silver, grain } = price(1)
  priceList(() => ({
    ...words,
    unit,
    accounts: accounts(),
    entries: entries().map((entry) => ({ ...entry, prices: [silver, grain], spared: spared.has(entry.id) })),
    total(chosen) {
      const sum = price(chosen.length)
      return [sum.treasury, sum.grain, sum.energy]
    },
  }))
}
