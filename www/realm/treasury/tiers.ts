import { defaults, S } from '../../core/state'

/** One of the five ways to tax the realm. */
export interface TaxTier {
  name: string
  /** factors on the revenue, and on the people from quarter to quarter */
  revenue: number
  growth: number
  hint: string
  danger?: true
  /** the day it is decreed */
  decreed: { change: { people?: number; gentry?: number; wenguan?: number }; said: string }
  /** every quarter while it is in force; a light tier lifts the people's favour no higher than 95 */
  quarter?: {
    people: number
    gentry?: number
    /** so many provinces grow more or less restless */
    unrest?: { by: number; provinces: number }
    /** so many officials take more */
    graft?: { by: number; officials: number }
    told: string
  }
}

export const TAX_TIERS: readonly TaxTier[] = [
  {
    name: '轻徭薄赋',
    revenue: 0.72,
    growth: 1.003,
    hint: '岁入×0.72 · 民心+2/季 · 户口渐蕃 · 动乱渐息——藏富于民，太仓须先有余粮',
    decreed: {
      change: { people: 2 },
      said: '诏轻徭薄赋——除加派，蠲逋欠，与民休息。四海喁喁，咸颂圣德。岁入虽大减，民心自此渐附，户口渐蕃。（民心+2）',
    },
    quarter: {
      people: 2,
      unrest: { by: -1, provinces: 3 },
      told: '轻徭薄赋：催科不亟，乡间渐苏，流亡稍归——民心+2，数省动乱渐息，户口渐蕃。',
    },
  },
  {
    name: '减赋恤民',
    revenue: 0.88,
    growth: 1.001,
    hint: '岁入×0.88 · 民心+1/季 · 户口稍蕃——与民休息',
    decreed: {
      change: { people: 1 },
      said: '诏减赋恤民——减火耗、缓逋征。田夫野老闻诏，有泣下者。岁入虽减，民心自此渐苏。（民心+1）',
    },
    quarter: { people: 1, told: '减赋恤民：乡间稍苏，催科不亟——民心渐附。' },
  },
  {
    name: '常赋正额',
    revenue: 1,
    growth: 1,
    hint: '祖制正额，不增不减——天下相安',
    decreed: { change: {}, said: '诏复常赋——加派悉罢，一归祖制正额。朝野称便。' },
  },
  {
    name: '加派济饷',
    revenue: 1.18,
    growth: 0.999,
    hint: '岁入×1.18 · 即日民心−4、士绅−3 · 此后民心−2/季、数省动乱暗长——竭泽而渔，救急非久计',
    danger: true,
    decreed: {
      change: { people: -4, gentry: -3 },
      said: '诏加派天下田赋——户部奉行，催科之使四出。太仓岁入自此增一成八；然民间已有怨声：辽饷未已，新饷又加。（民心−4、士绅−3，此后每季民心渐损、动乱暗长）',
    },
    quarter: {
      people: -2,
      unrest: { by: 2, provinces: 3 },
      told: '税则行加派济饷，催科四出——民心渐损（-2/季），数省动乱暗长。民力非不竭也，用之不可不节。',
    },
  },
  {
    name: '横征暴敛',
    revenue: 1.38,
    growth: 0.997,
    hint: '岁入×1.38 · 即日民心−6、士绅−4、文官−3 · 此后民心−5/季、五省动乱暗长 · 墨吏借催科中饱——亡国之音，非存亡之秋不可用',
    danger: true,
    decreed: {
      change: { people: -6, gentry: -4, wenguan: -3 },
      said: '诏下，榷税之使四出，矿监税使复见于天下——太仓岁入自此增三成八；然州县骚然，哭于道者相属。六科封还敕书，陛下留中不发。（民心−6、士绅−4、文官−3，此后每季民心大损、户口流散、动乱暗长、墨吏中饱）',
    },
    quarter: {
      people: -5,
      gentry: -2,
      unrest: { by: 2, provinces: 5 },
      graft: { by: 2, officials: 3 },
      told: '横征暴敛：榷使四出，鸡犬不宁——民心大损（−5/季），五省动乱暗长，户口流散，墨吏借催科中饱（贪墨暗长）。史臣笔曰：竭泽而渔，明年无鱼。',
    },
  },
]
const COMMON = 2

export const taxTier = (): TaxTier => TAX_TIERS[S.taxRate] ?? TAX_TIERS[COMMON]!

defaults(() => ({ taxRate: COMMON }))
declare module '../../core/state' {
  interface GameState {
    /** the tier in force */
    taxRate: number
  }
}
