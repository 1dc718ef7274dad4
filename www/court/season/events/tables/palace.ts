import { hasEmpress } from '../../../../family/person'
import type { QuietRow } from '../court/palace'
import { hasFavourite, hasSon, isNeglected } from './present'

export const HAREM_EVENTS: readonly QuietRow[] = [
  {
    id: 'he_land',
    title: '贵妃外家求田',
    text: '贵妃外家求京郊田三十顷，说是种菜，好给宫里送时鲜。所附田图上，菜地正中画着一条街，铺面已编了号。',
    if: hasFavourite,
    choices: [
      { t: '折银不准田', hint: '田留在百姓手里，外家带着银子走', effect: { neichu: -10, harem: 2, wenguan: 1 } },
      { t: '薄赐数顷', hint: '只许种菜；那里原有人种菜', effect: { harem: 5, people: -3 } },
      { t: '严拒', hint: '宫里有人推说不饿，科道有人添饭', effect: { harem: -6, wenguan: 3 } },
    ],
  },
  {
    id: 'he_rival',
    title: '中宫与贵妃失和',
    text: '中宫与贵妃同日传太医，太医院只有一顶小轿。轿夫在夹道里站了半个时辰，往哪边抬都是得罪。',
    if: () => hasEmpress() && hasFavourite(),
    choices: [
      { t: '召二人温谕', hint: '陪坐到三更，两边都有了台阶', effect: { energy: -5, harem: 3 } },
      { t: '抑贵妃以尊中宫', hint: '名分是现成的，念一遍就是', effect: { harem: 1, authority: 1 } },
      { t: '不问家事', hint: '轿夫还得站着', effect: { harem: -4 } },
    ],
  },
  {
    id: 'he_heir',
    title: '皇嗣不安之忧',
    text: '皇子三夜不曾安睡，太医开了安神汤。守夜的内侍低声说：不是病，是宫人夜夜在窗下念经求他平安，吵的。',
    if: hasSon,
    choices: [
      { t: '赦天下死罪一等祈福', hint: '狱里有人活命，太仓出一笔祭银', effect: { people: 3, treasury: -15, harem: 2 } },
      { t: '静养，毋事张扬', hint: '先请窗下的人散了', effect: { harem: 2 } },
      { t: '责太院加意诊视', hint: '方子要亲自看，一味一味问', effect: { energy: -3, harem: 1 } },
    ],
  },
  {
    id: 'he_san',
    title: '三大案旧档重翻',
    place: '京师(北直隶)', // the papers were left there
    text: '文书房晒旧档，梃击、红丸、移宫三案并排放着。别的卷上积灰一指厚，独红丸一函，干净得能照见人。',
    choices: [
      { t: '诏：往事不论', hint: '案子合上，有人的文章便白写了', effect: { authority: 2, wenguan: -2 } },
      { t: '交史官存照，不许借题', hint: '史官只管写，旁人只许看', effect: { wenguan: 2, energy: -3 } },
      { t: '严查谁翻旧案', hint: '厂卫去认指印，认出谁都不好看', effect: { intel: -2, eunuch: 1 } },
    ],
  },
  {
    id: 'he_favor',
    title: '帝久不御中宫',
    text: '坤宁宫每晚照例温一碗粥，等到三更才倒。尚膳监今日来问，可否省去这一例。皇后说：再温一晚。',
    if: isNeglected,
    choices: [
      { t: '即日进中宫', hint: '粥还是热的，皇后记在心里', effect: { energy: -6, harem: 6 }, storm: 'favorZhou' },
      { t: '赐物慰之', hint: '东西到了，人没有到', effect: { neichu: -8, harem: 2 } },
      { t: '国事方殷，勿扰', hint: '那碗粥，可以省了', effect: { harem: -5 } },
    ],
  },
  {
    id: 'he_witch',
    title: '巫蛊流言',
    text: '御花园掘出一匣头发，满宫都说是厌胜。梳头宫人跪着发抖：皇爷的落发，照规矩要埋，规矩没说埋在哪里。',
    choices: [
      { t: '厂卫穷治', hint: '匣子只有一个，牵出的人不会只有一个', effect: { intel: -4, harem: -5, energy: -5 } },
      { t: '焚物，不许再言', hint: '一把火烧了，谁也不必再埋', effect: { harem: 1, authority: 1 } },
      { t: '罪启事者', hint: '管掘地的内侍，原是来领赏的', effect: { eunuch: -2 } },
    ],
  },
]
