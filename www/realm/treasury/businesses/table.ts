import { provHeld } from '../../../core/reign/lands'
import { holds } from '../../../core/saves/check'
import { number, record, register } from '../../../core/saves/shapes'
import { S } from '../../../core/state'

// Three businesses into which the emperor can put silver of his own.

export interface Business {
  name: string
  desc: string
  /** what a quarter may bring, asked from the top; the last takes everything else */
  fortunes: readonly Fortune[]
}
export interface Fortune {
  /** it is this one when the draw, from 0 to 1, lies below or above */
  below?: number
  above?: number
  /** the share of the stake that is won or lost, and how much luck may add to it */
  rate: number
  luck?: number
  said?: string
  bad?: true
  /** what it costs in the people's favour */
  people?: number
}
export type BusinessKey = 'zhiju' | 'tongkuang' | 'fanbo'

export const HUANGDIAN: Readonly<Record<BusinessKey, Business>> = {
  zhiju: {
    name: '江南织局',
    desc: '苏杭织造，岁贡缎匹之余外卖民间——本小利稳，十输约其三，然亦有滞销大蚀之时。',
    fortunes: [
      { below: 0.03, rate: -0.15, bad: true, said: '苏杭缎匹大滞，积库如山——织局斩价三折求售，本钱大蚀。' },
      { below: 0.14, rate: -0.08, bad: true, said: '苏杭缎匹积压，织局折价求售——本钱小蚀。商海沉浮，皇店亦无万全。' },
      { below: 0.32, rate: -0.03 },
      { above: 0.97, rate: 0.12, said: '江南织造新样风行，南北商贾争购——织局此季大获。' },
      { rate: 0.03, luck: 0.05 },
    ],
  },
  tongkuang: {
    name: '云南铜矿',
    desc: '滇铜铸钱，利可数倍——十输约其四，矿洞有塌方之虞，矿丁死伤则民心受损。',
    fortunes: [
      { below: 0.14, rate: -0.2, bad: true, people: 1, said: '滇铜矿塌方，矿丁死伤十余人——抚恤之外，民间已有怨言（民心-1）。' },
      { below: 0.4, rate: -0.05, said: '滇铜矿脉渐竭，采冶之费浮于所出——此季小亏。' },
      { above: 0.96, rate: 0.18, said: '滇铜忽遇大脉，炉火昼夜不熄——此季利逾常岁。' },
      { rate: 0.06, luck: 0.09 },
    ],
  },
  fanbo: {
    name: '海上番舶',
    desc: '内帑附海商之舶下南洋——利最厚，风波最险，十有五不成。行情有起落，连亏几季便越发难做。须开海二重方可入股。',
    fortunes: [
      { below: 0.18, rate: -0.35, bad: true, said: '番舶遇飓风，一船折于外洋——本钱大蚀。' },
      { below: 0.3, rate: -0.15, bad: true, said: '番舶遇海盗截掠，货失其半——本钱中蚀。' },
      { below: 0.45, rate: 0, said: '番舶阻风，逾季未归——此季无盈亏，水手平安即是幸事。' },
      { above: 0.95, rate: 0.3, said: '番舶满载而归，明珠香料堆满舱板——此季利市三倍！' },
      { rate: 0.12, luck: 0.14 },
    ],
  },
}
export const BUSINESSES = Object.keys(HUANGDIAN) as BusinessKey[]

const WEAVERS = ['南直隶', '浙江']
/** Why nothing is traded now: ships wait until the sea has been opened to its second level, looms and mines for their land. */
export function whyAtRest(key: string): string {
  if (key === 'fanbo' && S.seaOpen < 2) return '开海未至二重，番舶未发。'
  if (key === 'tongkuang' && !provHeld('云南')) return '云南不在朝廷手里，滇铜不至。'
  return key === 'zhiju' && !WEAVERS.some(provHeld) ? '苏杭不在朝廷手里，织局停机。' : ''
}

export interface BusinessStake {
  /** silver, in ten-thousands */
  amt?: number
  /** quarters in a row that won, and that lost */
  wstreak?: number
  lstreak?: number
}
holds({ huangdianBiz: register(record<BusinessStake>({}, { amt: number, wstreak: number, lstreak: number })) })
declare module '../../../core/state' {
  interface GameState {
    huangdianBiz?: Record<string, BusinessStake>
  }
}
