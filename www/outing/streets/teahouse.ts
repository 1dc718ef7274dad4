import { S } from '../../core/state'
import { suspectTraders } from '../cases'
import type { StreetEvent } from '../form'
import { inCold, inQuarter } from '../when'

// 茶馆

export const TEAHOUSE: readonly StreetEvent[] = [
  // 剃头挑子 · 手按着头皮认人，说骨头比脸老实 · 按到你额上那道冠痕，手停了一停
  {
    id: 'bs01',
    zone: ['chaguan'],
    w: 9,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, meets: ['titou', '剃头匠'], say: '' },
      { t: '', fx: { know: 3 }, meets: ['titou', '剃头匠'], say: '' },
    ],
  },
  // 茶碗盖 · 议到朝政，谁的声音高了，掌柜便把他的碗盖扣上 · 今日满桌的盖都扣着
  {
    id: 'bs13',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 2 }, say: '' },
      { t: '', fx: { people: -1 }, say: '' },
    ],
  },
  // 新茶 · 头一泡卖给官，二泡卖给商，三泡归说书的 · 懂茶的专等三泡
  {
    id: 'bs19',
    zone: ['chaguan'],
    w: 7,
    when: inQuarter(2),
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 茶碗 · 茶钱没有涨，碗小了一圈 · 老客从怀里掏出旧年的碗
  {
    id: 'pk_chajia',
    zone: ['chaguan'],
    w: 8,
    when: () => S.grain < 350,
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { qi: 1, ry: 1 }, say: '' },
    ],
  },
  // 醒木 · 说到关公走麦城，有人出钱叫他不走 · 关公已经在路口站了三日
  {
    id: 'pk_shuhai',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { wen: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 测字先生 · 拢共认得四十个字 · 客人写什么，他都拆到那四十个上去
  {
    id: 'pk_cezi',
    zone: ['chaguan'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { know: 2, wen: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 早茶客 · 京官穿着便服来说闲话，等着人听 · 邻桌按句给钱，茶博士记数
  {
    id: 'pk_chaoguan',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { yl: 2 }, say: '' },
    ],
  },
  // 骆驼 · 山西客人运茶出口外，去时的蹄印比货重得多 · 茶砖当中是铁
  {
    id: 'pk_jinshang',
    zone: ['chaguan'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, also: suspectTraders, say: '' },
      { t: '', fx: { intel: 2, yl: 1 }, say: '' },
    ],
  },
  // 白菜 · 城外两文一棵，进了宫门五钱 · 菜农说：许是老爷们剥得只剩心了
  {
    id: 'pk_caigou',
    zone: ['chaguan'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { intel: 3 }, say: '' },
      { t: '', fx: { qi: 1, yl: 4 }, say: '' },
    ],
  },
  // 倒扣的缸 · 茶馆按凳子收钱，卖柴的老农站着喝热水 · 伙计翻过一只缸来：这个不算凳子
  {
    id: 'pk_nongfu',
    zone: ['chaguan'],
    w: 6,
    when: inCold,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', fx: { qi: 1, ry: 1 }, say: '' },
    ],
  },
]
