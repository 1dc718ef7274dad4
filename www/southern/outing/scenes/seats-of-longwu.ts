import { withSeaLord } from '../../memorials/when'
import type { CityScene } from '../form'

// 福州、赣州、广州

export const SEATS_OF_LONGWU: readonly CityScene[] = [
  // 登山望海，满海是郑家的帆 · 数帆 · 朝北望
  {
    id: 'fz_01',
    zone: ['福州'],
    when: withSeaLord,
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 洋人的教堂，墙上一张大地图 · 看航路 · 看本朝画得多大
  {
    id: 'fz_02',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 闽江口的港，潮来时船一齐掉头 · 看谁家的船进出 · 看潮
  {
    id: 'fz_11',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 鼓山寺里躲着的读书人 · 送米送纸 · 同他们论学
  {
    id: 'fz_12',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, wenguan: 2 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 坊巷里空了的大宅，花还开着 · 登记看守，等主人回来 · 隔墙看花
  {
    id: 'fz_03',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 海神庙求签，签筒里上上签被磨短了 · 求一签 · 替别人解签
  {
    id: 'fz_04',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 海商说，海盗也记账（说航路） · 问航路 · 买一包胡椒
  {
    id: 'fz_05',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 抬轿上山的女脚夫 · 加工钱 · 自己走
  {
    id: 'fz_06',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 本地戏班，唱的是戚家军 · 赏戏班 · 看一折
  {
    id: 'fz_07',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1, zhengtong: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 天没亮的鱼市，价钱在袖子里捏 · 伸手进去捏一回 · 买一条鱼
  {
    id: 'fz_08',
    zone: ['福州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1 }, say: '' },
    ],
  },
  // 城上老兵，记得修城的那位督师 · 在城上祭一祭 · 听他说怎么守
  {
    id: 'gz_01',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, zhengtong: 2, army: 1 }, say: '' },
      { t: '', fx: { army: 1, intel: 1 }, say: '' },
    ],
  },
  // 纤夫拉官粮上滩 · 加工钱 · 跟着喊一段号子
  {
    id: 'gz_02',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 十八滩的滩师，闭着眼认石头 · 养着他们的家人 · 请他说哪一滩最险
  {
    id: 'gz_11',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 台上看两江合流，一清一浊 · 题名 · 听老儒讲稼轩
  {
    id: 'gz_12',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { zhengtong: 1 }, say: '' },
      { t: '', fx: { wenguan: 1 }, say: '' },
    ],
  },
  // 围屋收留外姓难民 · 送米 · 看围屋怎么守
  {
    id: 'gz_03',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 盐路，挑盐的一年走坏十双鞋 · 请他们顺路带军粮 · 看他们歇脚
  {
    id: 'gz_04',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1, army: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 药市 · 定官价收药 · 认几味药
  {
    id: 'gz_05',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 城上旧炮，炮口里住着燕子 · 请匠人修 · 问老炮手打得多远
  {
    id: 'gz_06',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, army: 1 }, say: '' },
      { t: '', fx: { intel: 1, army: 1 }, say: '' },
    ],
  },
  // 夜里为马帮点灯的巷子 · 问马帮从哪里来 · 看灯
  {
    id: 'gz_07',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 屠城里逃出来的人，睡觉不关门 · 安置到军屯 · 给他们饭吃
  {
    id: 'gz_08',
    zone: ['赣州'],
    text: '',
    choices: [
      { t: '', fx: { people: 1, troops: 0.2 }, say: '' },
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
    ],
  },
  // 珠江画舫 · 下船来同摇橹的说话 · 叫船主助饷
  {
    id: 'gzs_01',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { treasury: 2 }, say: '' },
    ],
  },
  // 十三行外的洋货，卖货的自己也不知怎么用 · 问船从哪里来 · 买一件猜一猜
  {
    id: 'gzs_11',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 2 }, say: '' },
      { t: '', fx: { treasury: -0.3, intel: 1 }, say: '' },
    ],
  },
  // 江上花艇，唱得极难听的一位，生意最好 · 问客人都是谁 · 听完
  {
    id: 'gzs_02',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 织外洋绸的机房，花样是洋人画的龙 · 定一批自家的花样 · 看织工笑
  {
    id: 'gzs_03',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 光孝寺施粥 · 添米 · 帮着洗碗
  {
    id: 'gzs_04',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 码头脚夫，有几个是逃兵 · 劝他们归营 · 听他们唱号子
  {
    id: 'gzs_05',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { intel: 1, troops: 0.2 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 洋人的铸炮坊 · 买两门，教本地匠人铸 · 记下价钱，再等等
  {
    id: 'gzs_06',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -5, army: 3 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 市舶司前，货单比船长 · 叫他们当面丈量 · 看谁的船不用量
  {
    id: 'gzs_07',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { authority: 1, intel: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 凉茶铺，苦得没有人说话 · 请全铺喝一碗 · 喝完
  {
    id: 'gzs_08',
    zone: ['广州'],
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
