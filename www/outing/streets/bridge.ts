import type { StreetEvent } from '../form'
import { hardTimes, inWarmth } from '../when'

// 天桥：把式卖艺、三教九流

export const BRIDGE: readonly StreetEvent[] = [
  // 半扇磨 · 一家人推着逃荒进城 · 另外半扇留在老家，给不肯走的那一房
  {
    id: 'mj12',
    zone: ['tianqiao', 'shuntian'],
    w: 7,
    when: hardTimes(1635, 50),
    text: '',
    choices: [
      { t: '', fx: { neichu: -2, qi: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 耍猴的 · 猴饿得翻不动跟头 · 他把锣交给猴，自己翻
  {
    id: 'mj24',
    zone: ['tianqiao', 'zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1 }, say: '' },
      { t: '', fx: { qi: -1 }, say: '' },
    ],
  },
  // 空钟 · 竹筒抖起来会哭 · 老师傅隔着半条街，听出哪一只裂了
  {
    id: 'bs08',
    zone: ['tianqiao', 'zhengyang'],
    w: 7,
    when: inWarmth,
    text: '',
    choices: [
      { t: '', fx: { qi: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 高跷 · 绑上便坐不下来，渴了从二楼窗口讨水 · 那扇窗里年年备着一碗
  {
    id: 'bs16',
    zone: ['tianqiao', 'zhengyang'],
    w: 7,
    text: '',
    choices: [{ t: '', page: ['fw_shuahui'], say: '' }],
  },
  // 卖蛇药的 · 先叫蛇咬自己一口 · 今日换了条新蛇，他不知道
  {
    id: 'bs20',
    zone: ['tianqiao', 'liuli'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { know: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 口技 · 一幅布后头藏着二十年前的一条街 · 人堆里有人听见他死了的爹在叫卖
  {
    id: 'bs21',
    zone: ['tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 3 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 中幡 · 三丈的竿顶在额上 · 起风了，看客不用人说，都站到上风口去挡
  {
    id: 'pk_zhongfan',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { fan: 1, qi: 1 }, page: ['fw_shuahui'], say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 鼓词 · 唱到要紧处停下收钱，今日收不上来 · 他等了等，自己接着唱了
  {
    id: 'pk_guci',
    zone: ['tianqiao'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { fan: 1 }, page: ['fw_guci'], say: '' },
      { t: '', say: '' },
    ],
  },
  // 收「风钱」的 · 说他站在上风口，替全街挡了沙子 · 今日没有风
  {
    id: 'pk_bawang',
    zone: ['tianqiao'],
    w: 8,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, yl: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 哑巴捏的泥哨 · 他听不见响 · 他看孩子的腮帮子，知道响不响
  {
    id: 'pk_yaren',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { neichu: -1, qi: 1, ry: 2 }, say: '' },
      { t: '', fx: { people: -1 }, say: '' },
    ],
  },
  // 石锁 · 卖艺的一只手举三回 · 营里不收他，嫌他饭量大
  {
    id: 'pk_jiaoshou',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { army: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 六月雪 · 台上撒的是鹅毛 · 演监斩官的卸了妆不敢出门，台下有人等着打他
  {
    id: 'pk_doue',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      { t: '', fx: { fan: 1, qi: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 渔鼓 · 竹筒是鼓，也是枕头、饭碗和钱匣 · 唱的是散财，倒出来分给了听唱的乞儿
  {
    id: 'pk_daoqing',
    zone: ['tianqiao'],
    w: 5,
    text: '',
    choices: [
      { t: '', fx: { ry: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
