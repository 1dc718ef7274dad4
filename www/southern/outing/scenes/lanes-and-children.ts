import type { CityScene } from '../form'

// 街市与孩子

export const LANES_AND_CHILDREN: readonly CityScene[] = [
  // 义塾书声，有一句全念错了 · 送书本 · 站在窗外听完
  {
    id: 'yx_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 1 }, say: '' },
      { t: '', fx: { zhengtong: 2 }, say: '' },
    ],
  },
  // 孩子在沙地上打仗，没有人肯当北兵 · 自己去当 · 教他们两边轮着来
  {
    id: 'yx_02',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1, zhengtong: 2 }, say: '' },
    ],
  },
  // 小孩卖手抄邸报 · 全买下 · 教他认一个不认得的字
  {
    id: 'yx_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 童谣唱着要收复祖陵 · 赏糖，叫他们再唱 · 问是谁教的
  {
    id: 'yx_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1, people: 2 }, say: '' },
    ],
  },
  // 米铺前排长队 · 官仓借米给铺子平价卖 · 排在队里听
  {
    id: 'js_01',
    text: '',
    choices: [
      { t: '', fx: { grain: -2, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 书生当砚台 · 替他赎了 · 同他谈字
  {
    id: 'js_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 1 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 雨里的更夫 · 给更夫们置蓑衣 · 跟着走一更
  {
    id: 'js_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { authority: 1 }, say: '' },
    ],
  },
  // 时疫过后的药铺 · 设官药局 · 查药价，不许抬
  {
    id: 'js_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -3, people: 3 }, say: '' },
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
    ],
  },
  // 庙会 · 替戏台添油 · 跟着人群拜一拜
  {
    id: 'js_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 南北杂货铺，北货只剩半罐枣 · 买下分给北来的人 · 问掌柜留着等什么
  {
    id: 'js_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1, people: 1 }, say: '' },
    ],
  },
]
