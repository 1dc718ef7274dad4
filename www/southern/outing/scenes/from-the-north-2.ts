import type { CityScene } from '../form'

// 北边的消息（下）

export const FROM_THE_NORTH_TOO: readonly CityScene[] = [
  // 逃难的人带着一包家乡的土 · 给他一块地，把土撒进去 · 问他从哪里过来
  {
    id: 'b2_10',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1, intel: 2 }, say: '' },
    ],
  },
  // 有人要卖孩子，孩子在给自己讲价 · 给钱，不要人 · 送母子去做工
  {
    id: 'b2_11',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
    ],
  },
  // 逃难书生卖书 · 买下 · 劝他从军
  {
    id: 'b2_12',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, wenguan: 2 }, say: '' },
      { t: '', fx: { troops: 0.2 }, say: '' },
    ],
  },
  // 货郎卖针，针法是北边军中的 · 拿下 · 买针，记住他的路线
  {
    id: 'b2_13',
    text: '',
    choices: [
      { t: '', fx: { intel: 1, authority: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 有人贩马过江，卖给北边 · 扣马 · 问北边出什么价
  {
    id: 'b2_14',
    text: '',
    choices: [
      { t: '', fx: { authority: 2, zhengtong: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 米贩子说，卖给谁都是卖 · 记下他的买主 · 出价买他这一船，平价散了
  {
    id: 'b2_15',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
    ],
  },
  // 辽东老兵，听见打雷就数炮 · 请他去教炮手 · 陪他数完
  {
    id: 'b2_16',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 上游漂下来的人，渔户一个个捞 · 出棺木钱 · 记下身上的东西，等人来认
  {
    id: 'b2_17',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 从北边逃来的小校 · 问他军中虚实 · 劝他归降
  {
    id: 'b2_18',
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { troops: 0.3, zhengtong: 1 }, say: '' },
    ],
  },
  // 替人赎俘的牙人 · 由官府开赎局 · 听他讲价
  {
    id: 'b2_19',
    text: '',
    choices: [
      { t: '', fx: { treasury: -3, people: 2, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 扶棺还乡，家乡已过不去 · 出一块寄葬的地 · 送一程
  {
    id: 'b2_20',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, zhengtong: 1 }, say: '' },
      { t: '', fx: { zhengtong: 2 }, say: '' },
    ],
  },
  // 放回来的俘妇，不说话，只干活 · 给她一间屋和一架织机 · 不问
  {
    id: 'b2_21',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2, zhengtong: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 一封送不到的家信 · 不拆，放回去 · 收下，等那座城回来
  {
    id: 'b2_22',
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { zhengtong: 2 }, say: '' },
    ],
  },
  // 北营逃来的伙夫，会做一千人的饭 · 问一千人吃几日 · 送他进营掌灶
  {
    id: 'b2_23',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { treasury: -0.2, army: 1 }, say: '' },
    ],
  },
  // 锦州老炮手教孩子看风 · 带守城的兵来一起学 · 听一会儿
  {
    id: 'b2_24',
    text: '',
    choices: [
      { t: '', fx: { army: 1, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 难民把家乡的城隍抬来了，没有庙 · 借一间屋给他 · 替他们抬
  {
    id: 'b2_25',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 有人运盐到北边 · 严查，没收 · 跟着盐走
  {
    id: 'b2_26',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, treasury: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 北方人学说本地话，从买菜学起 · 请个先生，办个夜课 · 跟着学一句
  {
    id: 'b2_27',
    text: '',
    choices: [
      { t: '', fx: { treasury: -2, people: 2, zhengtong: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 姐妹两个，只凑够赎一个的钱 · 补足另一份 · 问人押在何处
  {
    id: 'b2_28',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 1 }, say: '' },
      { t: '', fx: { intel: 2 }, say: '' },
    ],
  },
  // 南边种不活的枣树，老汉年年种 · 给他一片向阳的坡 · 帮他浇水
  {
    id: 'b2_29',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 学北方口音的人，学得太像 · 叫他去听北边的客商 · 夸他学得像
  {
    id: 'b2_30',
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
