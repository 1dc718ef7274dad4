import type { CityScene } from '../form'

// 茶馆、酒肆、书坊

export const TEAHOUSES_AND_BOOKS: readonly CityScene[] = [
  // 两家争地界，在茶桌上断 · 替两家添茶，劝他们各让一尺 · 听里老怎么断
  {
    id: 'ch_01',
    text: '',
    choices: [
      { t: '', fx: { people: 1, authority: 1 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 说书人讲先帝殉国 · 站着听完 · 赏钱，请他换一段守城的
  {
    id: 'ch_02',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -0.2 }, say: '' },
    ],
  },
  // 酒肆里士子联句，卡住了 · 接一句 · 替他们会账
  {
    id: 'ch_03',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -1, wenguan: 1 }, say: '' },
    ],
  },
  // 夜里的歌船 · 请唱一支北地的曲子 · 问船娘近来江上都是什么船
  {
    id: 'ch_04',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 北边来的行商 · 细问一路所见 · 赠他盘缠
  {
    id: 'ch_05',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
    ],
  },
  // 兵在赌桌上输掉了刀 · 替他们把刀赎回来 · 看完这一把
  {
    id: 'ch_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, army: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 茶馆老板娘拿茶碗算米价 · 叫官仓平价放米 · 听她算完
  {
    id: 'ch_07',
    text: '',
    choices: [
      { t: '', fx: { grain: -2, people: 1, intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 两个伤残老兵合用一双鞋 · 请他们说那一仗 · 送一副拐杖到营里，照样多做
  {
    id: 'ch_08',
    text: '',
    choices: [
      { t: '', fx: { army: 1, zhengtong: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 偷印的禁书，记南都旧事 · 买下，分送各学 · 劝他把版藏好
  {
    id: 'sf_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 一家三代刻字匠 · 定刻一部书 · 看小孙女刻头一个字
  {
    id: 'sf_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 老儒卖书换米 · 买下，书仍寄在他家 · 留下米钱，书不要
  {
    id: 'sf_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, wenguan: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
    ],
  },
  // 印诏书邸报的铺子 · 指出一个错字 · 买一张走
  {
    id: 'sf_04',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1, wenguan: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 穷孩子站着抄兵书 · 买来送他 · 替他付纸笔钱，明日再来抄
  {
    id: 'sf_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, army: 1 }, say: '' },
      { t: '', fx: { treasury: -1, wenguan: 1 }, say: '' },
    ],
  },
  // 老先生们辩南宋何以撑了一百五十年 · 坐下来辩 · 只听
  {
    id: 'sf_06',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1, wenguan: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
]
