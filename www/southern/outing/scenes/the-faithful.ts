import type { CityScene } from '../form'

// 故国的人与物

export const THE_FAITHFUL: readonly CityScene[] = [
  // 老人仍穿旧日衣冠上街 · 陪他走一段 · 叫裁缝照样再做几身
  {
    id: 'ym_01',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -0.5, zhengtong: 1 }, say: '' },
    ],
  },
  // 孙女来当祖父的官袍 · 赎回来，送到她家 · 问她祖父的名字，记入史馆
  {
    id: 'ym_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1, wenguan: 1 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 孝陵陵户的后人，会唱开门的口令 · 给他一份看门的差事 · 请他唱一遍
  {
    id: 'ym_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 秀才在文庙里哭 · 坐下听他说 · 叫他去写祭文，有润笔
  {
    id: 'ym_04',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 1, zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -2, wenguan: 2 }, say: '' },
    ],
  },
  // 老宫人在街上卖针线 · 接她去养老 · 把针线都买下
  {
    id: 'ym_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
    ],
  },
  // 一座题满思乡诗的亭子 · 题一句 · 修好漏雨的角
  {
    id: 'ym_06',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
    ],
  },
  // 几个人自己出钱收葬无主的死者 · 出钱添一块地 · 帮着抬一程
  {
    id: 'ym_07',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 京师来的老镖师，走不动镖了 · 请他教各营认路夜行 · 请他喝一杯
  {
    id: 'ym_08',
    text: '',
    choices: [
      { t: '', fx: { army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 剃头摊子，没有人敢坐 · 坐下，只修面 · 走过去
  {
    id: 'tf_01',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 从北边逃来的剃头匠，不肯再拿刀 · 给他本钱，改卖梳子 · 听他说
  {
    id: 'tf_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 孩子问：头发为什么值一条命 · 答他 · 问他爹怎么说
  {
    id: 'tf_03',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 2 }, say: '' },
      { t: '', fx: { people: 1, zhengtong: 2 }, say: '' },
    ],
  },
  // 裁缝铺里悄悄问：要不要先备一身北边的衣裳 · 定做一身旧式的，挂在门口 · 叫掌柜只管照旧裁
  {
    id: 'tf_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 一家有丧，儿子不肯剃发死了 · 送奠仪，记名 · 替他弟弟安排去处
  {
    id: 'tf_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 1, people: 1 }, say: '' },
      { t: '', fx: { treasury: -2, people: 1, army: 1 }, say: '' },
    ],
  },
  // 生人打听营里吃多少米 · 告诉他一个假数 · 叫随从跟住，拿下
  {
    id: 'jx_01',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { intel: 1, authority: 1 }, say: '' },
    ],
  },
  // 街上都说朝廷要出海 · 开仓平粜，叫人看见米还在 · 查话从哪里起
  {
    id: 'jx_02',
    text: '',
    choices: [
      { t: '', fx: { grain: -2, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 算命的说天命在北 · 请他算自己几时收摊 · 问谁付他的钱
  {
    id: 'jx_03',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, zhengtong: 2 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 货郎担里夹着假路引 · 连人带版拿下 · 买一张，看他还卖给谁
  {
    id: 'jx_04',
    text: '',
    choices: [
      { t: '', fx: { intel: 2, authority: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 茶馆里一位客人，什么都知道，句句说没有指望 · 问他怎么知道的 · 叫人请他去说清楚
  {
    id: 'jx_05',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { authority: 1, intel: 2 }, say: '' },
    ],
  },
]
