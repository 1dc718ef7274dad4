import { inQuarter } from '../../../outing/when'
import { type CityScene, PORTS } from '../form'

// 节令与海

export const FEASTS_AND_THE_SEA: readonly CityScene[] = [
  // 端午龙舟，两村借不到第二条船 · 出钱再造一条 · 上船划一程
  {
    id: 'b6_01',
    when: inQuarter(2),
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 中秋，一块月饼切成十一份 · 添几担饼 · 一起看月
  {
    id: 'b6_02',
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 元宵，灯油贵，一条街只点一盏大的 · 举着灯走到街尾 · 帮小孩看灯谜
  {
    id: 'b6_03',
    when: inQuarter(1),
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 除夕爆竹，兵都站起来了 · 叫人先敲锣再放 · 回行宫守岁
  {
    id: 'b6_04',
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 2 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 清明，坟在北边的人朝北烧纸 · 立一座望乡台 · 替不识字的写名字
  {
    id: 'b6_05',
    when: inQuarter(1),
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 祭灶，灶神像贴在船上 · 送糖瓜 · 尝一块
  {
    id: 'b6_06',
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 中元放河灯，灯都往海里去 · 添一百盏无名的 · 帮着把搁住的灯推开
  {
    id: 'b6_07',
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 重阳登高 · 登到顶上 · 扶老人到半山
  {
    id: 'b6_08',
    when: inQuarter(3),
    text: '',
    choices: [
      { t: '', fx: { energy: 1, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 冬至，营里包饺子，南方兵不会包 · 送肉 · 一起包
  {
    id: 'b6_09',
    when: inQuarter(4),
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, army: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1, people: 1 }, say: '' },
    ],
  },
  // 立夏称人，大秤挂在梁上，人人比去年轻 · 添米，秋后再称 · 问轻了几斤
  {
    id: 'b6_10',
    when: inQuarter(2),
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 洋医生锯腿，先唱一支歌 · 请他教军医 · 问他随哪条船来
  {
    id: 'b8_01',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 自鸣钟，敲得比更夫准，更夫不服 · 买一座，两边对时 · 听它敲
  {
    id: 'b8_02',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 海图，空白处画着鱼 · 买一张 · 问空白处是什么
  {
    id: 'b8_03',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 南洋回来的商人，带回的种子没人认得 · 问他那边的汉人怎么过 · 问路上遇见谁的船
  {
    id: 'b8_04',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 通事，三种话都会，最会的是不翻 · 雇他一日，句句都翻 · 听他怎么不翻
  {
    id: 'b8_05',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 洋船的炮，生锈的那边朝着岸 · 带炮手来看 · 数炮
  {
    id: 'b8_06',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { army: 2, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 夜里没有灯的船 · 设卡查夜船 · 看它靠哪里
  {
    id: 'b8_07',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, treasury: 0.5 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 进香的船，妈祖脸被香熏黑了 · 添香油 · 替晕船的老妇提篮
  {
    id: 'b8_08',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 教士的书，画着天有几重 · 买一部给钦天监 · 翻一翻
  {
    id: 'b8_09',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 传说海盗要来，渔村先把鸡藏了 · 教他们敲锣为号 · 问上回是谁来
  {
    id: 'b8_10',
    zone: PORTS,
    text: '',
    choices: [
      { t: '', fx: { intel: 2, army: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
]
