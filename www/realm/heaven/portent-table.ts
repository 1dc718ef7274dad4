import type { Change } from '../../core/effects'
import { marked } from '../../core/marks'
import { provHeld } from '../../core/reign/lands'
import { S } from '../../core/state'

// What heaven sends without asking: calamities over several provinces, misfortunes of one or two, and blessings.

export interface Portent {
  id: string
  t: string
  provs?: readonly string[]
  cond?: () => boolean
  /** what it does to each of the provinces */
  unrest?: number
  morale?: number
  fort?: number
  /** the share of the people who are left */
  survive?: number
  /** the disaster that it leaves in one of them */
  leaves?: readonly [province: string, disaster: string, level: '较轻' | '严重']
  change?: Change
  /** said of the provinces that a calamity has struck */
  phrase?: string
}

const CAPITAL = '京师(北直隶)'

export const HEAVEN_REGIONAL: readonly Portent[] = [
  {
    id: 'huabei_han',
    provs: [CAPITAL, '山西', '山东', '河南'],
    t: '北地大旱，自京畿至河南，田苗寸许而枯。两村争渠，各推一位老人守闸；水没有来，二老同锅吃饭已半月。',
    unrest: 8,
    phrase: '灾氛并起',
    leaves: ['河南', '旱灾', '严重'],
    change: { grain: -12, people: -2 },
  },
  {
    id: 'shanjin_ji',
    provs: ['陕西', '山西'],
    cond: () => provHeld('陕西'),
    t: '秦晋大饥。陕西禁粮出境，山西亦禁；界上两处巡检各扣下一车，拆开来，都是榆皮。',
    unrest: 10,
    phrase: '饥馑连片，户口流散',
    survive: 0.98,
    leaves: ['陕西', '饥馑', '严重'],
    change: { grain: -8, people: -3 },
  },
  {
    id: 'jianghuai_hong',
    provs: ['南直隶', '浙江', '江西', '湖广'],
    cond: () => S.quarter !== 4,
    t: '江淮诸水同涨，沿江圩田尽没。报灾的驿船出不得城，缆绳系在府学明伦堂的匾上。',
    unrest: 6,
    phrase: '水患并作',
    leaves: ['南直隶', '水灾', '严重'],
    change: { grain: -14 },
  },
  {
    id: 'huangchong',
    provs: [CAPITAL, '山东', '河南', '陕西'],
    cond: () => S.quarter < 3, // the report bears the name of the season that follows
    t: '飞蝗自北而南，过处如剃。官府许以一斗蝗易一升米，次日午后，各县的仓还是满的，只是不再是米。',
    unrest: 5,
    phrase: '飞蝗过境',
    leaves: ['山东', '蝗灾', '严重'],
    change: { grain: -10, people: -1 },
  },
  {
    id: 'minguang_feng',
    provs: ['福建', '广东'],
    cond: () => S.quarter === 2,
    t: '飓风挟潮入闽广，滨海盐场漂没十九处。潮退，一艘海船端端正正停在城隍庙前，庙祝不敢收它的泊钱。',
    unrest: 4,
    phrase: '风潮为灾',
    change: { grain: -6 },
  },
]

const liaodongOurs = (): boolean => {
  const { 辽东: land } = S.provinces
  return !!land && !land.lostTo && !land._dominion && !!S.flags.liaoRetaken
}

export const HEAVEN_BAD: readonly Portent[] = [
  {
    id: 'huanghe',
    provs: ['河南', '山东'],
    cond: () => S.quarter !== 4,
    t: '黄河决口，浊流自河南直下山东。岁修银三月便已报销，决处捞起来的埽料，里头裹的是旧草鞋。',
    unrest: 10,
    leaves: ['河南', '水灾', '严重'],
    change: { grain: -15, people: -3 },
  },
  {
    id: 'dizhen',
    provs: ['山西'],
    t: '山西地震，声如千车过桥，城堞多圮。县狱四壁独完，狱卒说，那是囚徒自己砌的。',
    unrest: 8,
    fort: -1,
    leaves: ['山西', '震灾', '严重'],
    change: { people: -2 },
  },
  {
    id: 'liaohe',
    provs: ['辽东'],
    cond: () => S.quarter < 3 && liaodongOurs(),
    t: '辽河溢，新垦屯田没者二百顷。屯户攀在屋脊上候船，船到了，先递下来的是一袋麦种。',
    unrest: 9,
    leaves: ['辽东', '水灾', '较轻'],
    change: { grain: -6 },
  },
  {
    id: 'liaoxue',
    provs: ['辽东'],
    cond: () => S.quarter === 4 && liaodongOurs(),
    t: '辽东大雪没檐，戍卒自窗中出入。驿道以长竿为记，驿使数着竿子走，数到第九百根，才知是绕着城走。',
    unrest: 6,
    leaves: ['辽东', '雪灾', '较轻'],
    change: { grain: -4 },
  },
  {
    id: 'jianghan',
    provs: ['湖广'],
    cond: () => S.quarter !== 4,
    t: '江汉并涨，湖广诸垸一夜漫通。渔人在田上撒网，起得界石一方，两姓为它争讼了三十年。',
    unrest: 7,
    leaves: ['湖广', '水灾', '较轻'],
    change: { grain: -10 },
  },
  {
    id: 'daxue',
    provs: ['山西'],
    cond: () => S.quarter > 2,
    t: '九边大雪，山西诸堡粮道断了十一日。雪霁点验军器，大炮一位不少，炮车都已烧了取暖。',
    unrest: 5,
    change: { grain: -10, army: -3 },
  },
  {
    id: 'yunhe',
    provs: ['山东'],
    cond: () => !marked('haiYun'),
    t: '运河淤于山东，粮船首尾相衔，七十里不动。岸上新添了一条米市，天黑才开秤，货都是湿的。',
    unrest: 4,
    change: { grain: -8, treasury: -8 },
  },
  {
    id: 'zhangyi',
    provs: ['广东', '广西'],
    t: '岭南瘴疫，两广城门昼闭。药铺头一日涨价，第二日每人只卖一帖，第三日掌柜也没有起来。',
    morale: -6,
    unrest: 5,
  },
  {
    id: 'liumin',
    provs: ['南直隶'],
    t: '江北流民渡江就食，南直隶沿江一日添数千口。舟子不收船钱，只留下各家的锄头作押，舱里已放不下了。',
    unrest: 6,
    change: { grain: -6, people: -2 },
  },
]

export const HEAVEN_GOOD: readonly Portent[] = [
  {
    id: 'jiangnan',
    provs: ['南直隶', '浙江'],
    cond: () => provHeld('南直隶') && !['南直隶', '浙江'].some((name) => S.provinces[name]?.disaster),
    t: '苏松嘉湖米足价平，仓场门外排起长队。往年排队的是买米的，今年是卖米的。',
    morale: 5,
    change: { grain: 22, treasury: 12 },
  },
  {
    id: 'taihu',
    provs: ['南直隶'],
    t: '太湖鱼市大旺，鱼行三更便点灯。鱼多筐少，有人家把摇篮也借了出去。',
    change: { grain: 10, people: 2 },
  },
  {
    id: 'haishi',
    t: '登州海上见蜃楼，城郭人马历历，半日乃散。守台老卒照例入册，末了添上一行：那边城头也有一人，在望我。',
    change: { authority: 1, foreign: 1 },
  },
  {
    id: 'haiping',
    cond: () => !!S.flags.nihonTrade,
    t: '海不扬波，东洋诸舶并集。通事喊哑了嗓子，两边比着手指，也把买卖做成了。',
    change: { treasury: 8, foreign: 2 },
  },
]

declare module '../../core/state' {
  interface Flags {
    /** Japan has opened its trade */
    nihonTrade: 1 | boolean
  }
}
