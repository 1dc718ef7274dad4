import type { CityScene } from '../form'

// 街上的营生

export const TRADES: readonly CityScene[] = [
  // 染坊，蓝布卖不动，白布卖光 · 定一批蓝布 · 问白布谁买的
  {
    id: 'b5_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 棺材铺的学徒怕黑 · 出钱做几口义棺 · 陪他坐到掌柜回来
  {
    id: 'b5_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 铁匠，两家铺子合用一只砧 · 再送一只 · 问谁收走了铁
  {
    id: 'b5_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 当铺里当得最多的是什么 · 看死当的架子，赎几件 · 问哪条街来得勤
  {
    id: 'b5_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, intel: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 脚夫扛得最重的那个是女人 · 付双份脚钱 · 让路
  {
    id: 'b5_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 砌城的石匠，发给他的是坏砖 · 查砖从哪里来 · 先买好砖补上这一段
  {
    id: 'b5_06',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, intel: 1 }, say: '' },
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
    ],
  },
  // 卖包子的孤儿，馅自己从来不吃 · 买下一笼，同他一起吃 · 夸他的包子
  {
    id: 'b5_07',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 补伞的，一把伞补了二十年 · 请他给摊贩们搭雨棚 · 听他认各家的伞
  {
    id: 'b5_08',
    text: '',
    choices: [
      { t: '', fx: { people: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 篾匠编盾牌 · 定一批 · 试试结不结实
  {
    id: 'b5_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 磨剪子的，走遍全城 · 磨一把 · 问哪家剪子磨得勤
  {
    id: 'b5_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 磨镜子的，说如今人不爱照镜子 · 磨一面送给守寡的邻妇 · 照一照
  {
    id: 'b5_11',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 箍桶匠，水桶忽然好卖 · 定几十只放在巷口防火 · 问谁一次买了二十只
  {
    id: 'b5_12',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 代写书信的，有几句话从不收钱 · 替他付一月的纸墨 · 帮他写一封
  {
    id: 'b5_13',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 2 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 接骨的师傅，手比刀稳 · 请他到营里坐诊 · 看他接一回
  {
    id: 'b5_14',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 锔碗的，锔一只北方带来的粗碗 · 付锔钱 · 看他下最后一只钉
  {
    id: 'b5_15',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 搓缆绳的，一条巷子正好一根缆长 · 买一根给渡口 · 问谁定的长缆
  {
    id: 'b5_16',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 蜡烛铺，整支卖不动，卖半支 · 买一箱给夜读的人 · 闻一闻
  {
    id: 'b5_17',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 纸马铺，今年糊的都是船 · 买一只，烧给没有坟的人 · 帮着糊帆
  {
    id: 'b5_18',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 接生婆，一夜跑三家 · 叫更夫夜里替她打灯 · 问今年生的多不多
  {
    id: 'b5_19',
    text: '',
    choices: [
      { t: '', fx: { people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 卖水的占着井 · 叫井归众人 · 买一担
  {
    id: 'b5_20',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
