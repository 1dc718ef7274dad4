import type { CityScene } from '../form'

// 寻常日子（上）

export const EVERYDAY: readonly CityScene[] = [
  // 当中有孔的饼，当年是挂在兵脖子上的 · 买一串分给街上的孩子 · 吃一个
  {
    id: 'rc_01',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.5, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 做木盆的，嫁妆盆和洗菜盆一样做 · 定一只送给今日出嫁的 · 问哪家嫁女
  {
    id: 'rc_02',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.3, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 骤雨，一屋檐的人 · 同他们说话 · 看雨
  {
    id: 'rc_03',
    text: '',
    choices: [
      { t: '', fx: { intel: 1, people: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 夜里睡不着 · 上街走一圈 · 回去睡
  {
    id: 'rc_04',
    text: '',
    choices: [
      { t: '', fx: { authority: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 偷米的孩子被捉住，手里只有一把 · 替他付了，给他找份活 · 看掌柜怎么办
  {
    id: 'rc_05',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 乞丐们轮流坐向阳的那块石头 · 叫人再搬一块来 · 买几个饼
  {
    id: 'rc_06',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { treasury: -0.1 }, say: '' },
    ],
  },
  // 蒙童逃学钓鱼，先生也在钓 · 坐下，把今日的书在河边讲了 · 看谁先钓着
  {
    id: 'rc_07',
    text: '',
    choices: [
      { t: '', fx: { wenguan: 2, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 渡口下棋，船来了不肯走 · 看半局 · 支一着
  {
    id: 'rc_08',
    text: '',
    choices: [
      { t: '', fx: { energy: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 卖豆花的哑巴，甜咸看手势 · 请一条凳的人吃 · 学个手势
  {
    id: 'rc_09',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.2, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 两家合用一口井，吵了三代 · 断一断，早晚轮着用 · 问头一回为什么吵
  {
    id: 'rc_10',
    text: '',
    choices: [
      { t: '', fx: { authority: 1, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 午后满街打盹，猫看着鱼摊 · 替鱼贩看一会儿摊 · 听谁在说梦话
  {
    id: 'rc_11',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 城墙下的棋，老人从不认输 · 看 · 下一盘，让他赢
  {
    id: 'rc_12',
    text: '',
    choices: [
      { t: '', fx: { energy: 1 }, say: '' },
      { t: '', fx: { intel: 1, people: 1 }, say: '' },
    ],
  },
  // 破烂换麦芽糖，孩子把锅拿来了 · 买糖 · 把锅送回他家
  {
    id: 'rc_13',
    text: '',
    choices: [
      { t: '', say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 新婚三日丈夫便入营，新娘天天在城门口卖茶 · 把茶都买了送营里 · 问她等到几时
  {
    id: 'rc_14',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', fx: { zhengtong: 1 }, say: '' },
    ],
  },
  // 小偷追着人还荷包：里头太少 · 叫他去当更夫，别人的荷包归他看 · 笑着放他走
  {
    id: 'rc_15',
    text: '',
    choices: [
      { t: '', fx: { authority: 1 }, say: '' },
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 菜贩收摊，剩菜留给一个从不问价的老人 · 把明日的也付了 · 帮着收摊
  {
    id: 'rc_16',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 全城唱得最差的人 · 街坊收工都等他开嗓 · 他病了三日，人人睡不着
  {
    id: 'rc_17',
    text: '桥头有个补锅的，收了工便唱，没有一句在调上。你皱眉，旁边卖菜的劝：「忍忍，他唱完，大家就收摊了。」',
    choices: [
      { t: '点一支，再请大家喝茶', fx: { treasury: -0.2, people: 1 }, say: '他高兴，多唱了两支。一条街的人捧着茶碗，等着收摊。' },
      { t: '跟着他唱', fx: { people: 1 }, say: '两个人都不在调上，倒合到了一处。卖菜的听了一会儿，把秤放下，也来了一句。' },
    ],
  },
  // 补鞋的，看鞋底知道人从哪里来 · 补一双，替后头的人也付了 · 让他猜自己
  {
    id: 'rc_18',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, people: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 城墙边放风筝，守兵看呆了 · 同守兵说话 · 看风筝
  {
    id: 'rc_19',
    text: '',
    choices: [
      { t: '', fx: { people: 1, army: 1 }, say: '' },
      { t: '', fx: { energy: 1 }, say: '' },
    ],
  },
  // 编竹篮的双胞胎，编到一半换手 · 请他们教街上的孩子 · 买一只
  {
    id: 'rc_20',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 弹棉花，满屋像下雪 · 弹几床给没有被子的 · 问棉花从哪里来
  {
    id: 'rc_21',
    text: '',
    choices: [
      { t: '', fx: { treasury: -0.1, people: 1 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 斗蟋蟀，输家把蟋蟀放了生 · 夸他 · 押几文
  {
    id: 'rc_22',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
  // 兵在河边洗衣，互相不认得自己的 · 给各营添肥皂荚和衣裳 · 问他们哪里调来
  {
    id: 'rc_23',
    text: '',
    choices: [
      { t: '', fx: { treasury: -1, army: 2 }, say: '' },
      { t: '', fx: { intel: 1 }, say: '' },
    ],
  },
  // 雨后街上有鱼，满街卷裤腿 · 一起捉 · 看着笑
  {
    id: 'rc_24',
    text: '',
    choices: [
      { t: '', fx: { people: 1 }, say: '' },
      { t: '', say: '' },
    ],
  },
]
