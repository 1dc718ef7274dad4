import type { CityScene } from '../form'

// 手艺人、渡口、粥棚

export const AT_WORK: readonly CityScene[] = [
  // 铁匠打枪头 · 多定一批 · 替他拉一会儿风箱
  {
    id: 'bb_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 替人带信过两军阵前的脚夫 · 付他一季的脚钱，信不收费 · 问他走哪条路
  {
    id: 'bb_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 雨里说书，只剩一个听众 · 包一场 · 做第二个听众
  {
    id: 'bb_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1, zhengtong: 1 }, say: '' },
    ],
  },
  // 渡船太挤 · 添一条船 · 让老人先上
  {
    id: 'bb_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 糕饼摊，方子是南宋行在传下来的 · 定一担送各衙门 · 问那时候的人怎么过
  {
    id: 'bb_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 挑夫歇脚 · 修个歇脚棚 · 试试他的担子
  {
    id: 'bb_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 皮匠点灯缝甲 · 送灯油和工钱 · 替他穿针
  {
    id: 'bb_07',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 1 }, say: '' },
      { t: '', fx: { army: 1 }, say: '' },
    ],
  },
  // 画像的，专画失散的人，凭家人口说 · 替没钱的人付画资 · 请他教两个徒弟
  {
    id: 'bb_08',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -2, wenguan: 1, people: 2 }, say: '' },
    ],
  },
  // 城墙下守兵和菜贩下棋 · 替输家支一着 · 看完
  {
    id: 'bb_09',
    text: '',
    choices: [
      { t: '', fx: { people: 1, army: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 粥棚 · 添米 · 掌一会儿勺
  {
    id: 'bb_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
]
