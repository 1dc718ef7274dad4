import type { CityScene } from '../form'

// 街上看得见的军旅

export const ARMY_IN_THE_STREET: readonly CityScene[] = [
  // 募兵的桌子，没有人来 · 先发安家银 · 问为什么没人来
  {
    id: 'b4_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 抓夫 · 叫他们放人 · 看抓来的送到哪里
  {
    id: 'b4_02',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 铳管有砂眼，兵自己拿蜡补 · 换一批 · 问哪一局造的
  {
    id: 'b4_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, army: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 征来的渔船，船主蹲在岸上 · 给租钱 · 问征了多少，用了多少
  {
    id: 'b4_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 饷车过街，箱子响声不对 · 当街开箱点数 · 跟到营里
  {
    id: 'b4_05',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 校场，鼓手不够，木匠来敲 · 站进去练一趟 · 数有多少人
  {
    id: 'b4_06',
    text: '',
    choices: [
      { t: '', fx: { army: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 伤兵自己排了换药的次序 · 添药 · 坐着说话
  {
    id: 'b4_07',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, army: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 逃兵在娘家门口不敢进 · 写条子准他三日假 · 问营里几日没开饭
  {
    id: 'b4_08',
    text: '',
    choices: [
      { t: '', fx: { people: 2, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 粮台小吏的算盘，少一颗珠 · 叫他当面重算 · 抄下这一页
  {
    id: 'b4_09',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 烽火台缺柴，守兵烧自己的床 · 送柴和被子 · 一起坐一会儿
  {
    id: 'b4_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 割草喂马的孩子，草割到坟上了 · 出钱买草 · 问营里还有几匹马
  {
    id: 'b4_11',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 江上水师操练，有条船总是掉队 · 上那条船看看 · 岸上喝彩
  {
    id: 'b4_12',
    text: '',
    choices: [
      { t: '', fx: { army: 2, intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 老兵当了刀，天天来看它还在不在 · 替他赎 · 请他教新兵使刀
  {
    id: 'b4_13',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, army: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 寡妇们打草鞋，打得比军需的结实 · 定三千双 · 买一双
  {
    id: 'b4_14',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 兵来借门板渡河，说好明日还 · 叫营里打借条 · 问夜里要渡哪里
  {
    id: 'b4_15',
    text: '',
    choices: [
      { t: '', fx: { authority: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
]
