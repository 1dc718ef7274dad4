import { type CityScene, PORTS } from '../form'

// 码头、营盘

export const DOCKS_AND_CAMPS: readonly CityScene[] = [
  // 洋船卸火药和炮 · 记下货色，交市舶司 · 当场买下全部火药（六万两，不够便买不成）
  {
    id: 'mt_01',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { army: 2 }, price: 6, say: '' },
    ],
  },
  // 北边逃来的一船人 · 付船钱，安顿他们 · 开仓煮粥
  {
    id: 'mt_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { grain: -1, people: 2 }, say: '' },
    ],
  },
  // 夜里有米船往北去 · 扣船，米入官仓 · 不惊动，看是谁的米
  {
    id: 'mt_03',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, grain: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 水手的规矩：见落水的必救，哪一边的都救 · 问他们海上还守什么 · 喝一碗走
  {
    id: 'mt_04',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 水手讲海上有座岛，岛上还用旧历 · 托他们带信带米 · 问那岛在何处
  {
    id: 'mt_05',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, zhengtong: 1, intel: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 鱼市牙人抽头 · 叫人把抽头的规矩贴出来 · 替渔户付了今日这一抽
  {
    id: 'mt_06',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 2 }, say: '' },
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
    ],
  },
  // 城外的伤兵 · 派医官，查营中药局 · 坐下来替他们换药
  {
    id: 'jy_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, army: 3 }, say: '' },
      { t: '', fx: { army: 2 }, say: '' },
    ],
  },
  // 茶摊上一个逃兵 · 听他说为什么逃 · 叫人拿他
  {
    id: 'jy_02',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { authority: 2, army: -1 }, say: '' },
    ],
  },
  // 校场比箭 · 添个彩头 · 自己射一箭
  {
    id: 'jy_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, army: 2 }, say: '' },
      { t: '', fx: { army: 2 }, say: '' },
    ],
  },
  // 兵的妻子们缝军衣 · 工钱当场发足 · 问工钱到手几成
  {
    id: 'jy_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 溃兵要卖孩子 · 给钱，送他们还乡 · 收他回营，孩子安在营后
  {
    id: 'jy_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2 }, say: '' },
      { t: '', fx: { treasury: -1, people: 1, army: 1 }, say: '' },
    ],
  },
  // 清晨点名，有一个名字没人应，众人替他应 · 一起应一声 · 悄悄走开
  {
    id: 'jy_06',
    text: '',
    choices: [
      { t: '', fx: { army: 1, zhengtong: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
