import { shuffle } from '../core/random'
import { S } from '../core/state'
import type { Kind, StreetChoice } from './form'

// The ghost market: goods without an origin, sold in the dark. Half of them are what they are called.

const GOODS: readonly (readonly [kind: Kind, price: number, name: string, doubt: string])[] = [
  ['瓷器', 1.5, '「柴窑」天青盏', '底足沾着新泥，摸着还潮'],
  ['书画', 1, '「赵子昂」洗马图', '题款的墨，比马身上的还黑'],
  ['刀剑', 1, '「戚家军」长刀', '刀鞘是新的，血槽里的锈却舔得出咸味'],
  ['金玉', 1.5, '「杨妃」玉搔头', '该是凉的，摊主一直揣在怀里焐着'],
  ['瓷器', 1.5, '「成窑」鸡缸杯', '母鸡领着小鸡，数来数去多一只脚'],
  ['书画', 1, '「东坡」手札半幅', '说的是借米，没有写哪日还'],
  ['金玉', 1, '「大内」累丝凤钗', '凤少一只眼，摊主说是哭掉的'],
  ['西洋奇器', 0.6, '「利玛窦」千里镜', '看得是远，只是人都倒着走'],
]
const ORDER = ['一', '二', '三']

export function layOut(): undefined {
  S.mifu._ghostItems = shuffle(GOODS.map((_, row) => row)).slice(0, ORDER.length)
}
const stall = () => (S.mifu._ghostItems ?? []).map((row) => GOODS[row]!).filter(Boolean)

export const onTheStall = (): string =>
  stall()
    .map(([, price, name, doubt], i) => `【${ORDER[i]}】${name}——${doubt}。（要价 ${price} 万）`)
    .join('\n')

/** One answer for each of them. */
export const toBuy = (poor: string, say: string): StreetChoice[] =>
  stall().map(([kind, price, name], i) => ({
    t: `要【${ORDER[i]}】${name}`,
    ...{ price, poor, say },
    page: ['fw_guishi'],
    curio: { kind, name, odds: 0.5 },
  }))
