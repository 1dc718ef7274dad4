import type { CityScene } from '../form'

// 义举；行在的角落

export const GOOD_WORKS_AND_COURT_CORNERS: readonly CityScene[] = [
  // 义渡，摆渡的从不收钱，船板快烂了 · 换船板 · 替他撑一趟
  {
    id: 'b9_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { people: 2 }, say: '' },
    ],
  },
  // 义学，先生收学生的柴 · 送柴和书 · 代一堂课
  {
    id: 'b9_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 1 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 义诊，郎中只看穷人，富人装穷来看 · 添药 · 帮着抓药
  {
    id: 'b9_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 村仓，借米不写名字，还的比借的多 · 添一囤 · 看一看
  {
    id: 'b9_04',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 水龙会，救火的都是卖豆腐的 · 送一架水龙 · 传一阵水桶
  {
    id: 'b9_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 收葬队，替每个无名的人起一个名 · 出钱买地立碑 · 替一个人想名字
  {
    id: 'b9_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, zhengtong: 1, people: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 育婴堂，门口的摇篮夜里铃响 · 出乳母钱 · 买十床小被
  {
    id: 'b9_07',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
    ],
  },
  // 茶亭施茶，有人顺便讲书 · 供一季茶 · 喝一碗
  {
    id: 'b9_08',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 冬衣会，把旧旗改成棉袄 · 添棉花，营里也发 · 帮着拆线
  {
    id: 'b9_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2, army: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 盲人修路，凭脚知道哪里坏 · 出石料 · 走一走新铺的
  {
    id: 'b9_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 孩子翻行宫的墙捡风筝 · 替他捡出来 · 告诉守兵哪里的墙矮
  {
    id: 'b10_01',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { authority: 1 }, say: '' },
    ],
  },
  // 邸报墙前，一人念，众人听 · 替他念完下半张 · 听众人说什么
  {
    id: 'b10_02',
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1, wenguan: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 死了的战马，马夫不肯卖肉 · 出钱葬马，另买肉给营里 · 问一月死几匹
  {
    id: 'b10_03',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, army: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 江防夜里的渔火，是渔人替兵守着 · 记下哪里灯少 · 在江边站到半夜
  {
    id: 'b10_04',
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 血书递不进衙门 · 带他从正门进去 · 看是谁拦的
  {
    id: 'b10_05',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 军属排队领米，替死了的也领 · 照旧发给他们 · 帮着背米
  {
    id: 'b10_06',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 1, army: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 城门盘查，鸡也要翻看 · 叫他们只查该查的 · 看谁不用查
  {
    id: 'b10_07',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 营里分饭，伙长最后吃，常常没有 · 加一成米 · 同他们一起吃
  {
    id: 'b10_08',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, army: 1 }, say: '' },
      { t: '', fx: { intel: 2, army: 1 }, say: '' },
    ],
  },
  // 仪仗里的伞是向戏班借的，今晚戏班要用 · 买一把新的 · 准时还给戏班
  {
    id: 'b10_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { authority: 1 }, say: '' },
    ],
  },
  // 行在的更夫，把五更敲成六更 · 给他添双鞋 · 听一夜更
  {
    id: 'b10_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', fx: { energy: -1 }, say: '' },
    ],
  },
  // 弃城的知县在街上卖字 · 带他去都察院自首 · 问他那一夜怎么走的
  {
    id: 'b10_11',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', fx: { intel: 2, wenguan: 1 }, say: '' },
    ],
  },
  // 空驿站，只剩一个喂马的，没有马 · 补两匹马 · 叫附近村子轮着送信，免他们的役
  {
    id: 'b10_12',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, intel: 1 }, say: '' },
      { t: '', fx: { authority: 1, people: 2 }, say: '' },
    ],
  },
  // 新降的兵，睡觉还抱着鞋 · 发一样的衣裳和饷 · 坐下来同他们说话
  {
    id: 'b10_13',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 2 }, say: '' },
      { t: '', fx: { intel: 1, army: 1 }, say: '' },
    ],
  },
  // 老太监记得宫里每一扇门的声音 · 接他进行宫 · 请他学一学那几扇门
  {
    id: 'b10_14',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 给行宫送菜的妇人，总多放一把葱 · 问她家里几口人 · 把菜钱先结清
  {
    id: 'b10_15',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
]
