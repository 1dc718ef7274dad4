import type { Effect } from '../../../../core/effects'
import { S } from '../../../../core/state'

// The night of the second winter: four decisions, then the account.

export interface Course {
  t: string
  hint: string
  effect?: Effect
  side?: Side
  next: StageKey
}
/** what the winter does to four men, and to the privy purse */
export interface Side {
  yuan?: number
  sun?: number
  zud?: number
  neichu?: number
  manFate?: 'attack' | 'hold' | 'reward'
  yuanJail?: true
  /** 孙承宗 comes back into service, if he was at home */
  sunLeads?: true
}
export type StageKey = 'alarm' | 'man' | 'jian' | 'zud' | 'after'
export interface Stage {
  from: string
  title: string
  /** without 满桂 */
  unled?: string
  text?: string
  choices?: readonly Course[]
  end?: true
}

export const JISI_STAGES: Readonly<Record<StageKey, Stage>> = {
  alarm: {
    from: '八百里加急·蓟镇',
    title: '皇太极入塞！',
    // after a lost battle before the capital he sits in 遵化 already
    get text() {
      return `北兵绕开山海关，夜里从大安口拆墙而入。那段墙前年报过坍塌，批的是「开春再修」。
${S.flags.yongping ? '据着遵化的敌兵开门接应' : '遵化一日而陷'}，沿途烽墩没有一座举火：柴是堆给上司点验的，外头一层是柴，里头是土。
通州望见北骑时，京师九门还开着。城门洞里，菜贩把白菜涨到三倍。买菜的骂他，他说：您明日再来骂。`
    },
    choices: [
      {
        t: '命蓟镇残部死守要道，急谕袁崇焕率关宁军回援',
        hint: '袁崇焕忠+5。关宁的马要跑四日，蓟镇的人得替马挡四日',
        effect: { army: -3 },
        side: { yuan: 5 },
        next: 'man',
      },
      {
        t: '起复孙承宗督师通州，与袁崇焕东西犄角',
        hint: '孙承宗忠+5。老臣六十五，旨意到门，马已备好',
        effect: { treasury: -30, army: 2 },
        side: { sun: 5, sunLeads: true },
        next: 'man',
      },
      {
        t: '闭京师九门坚壁，待其饱掠自去',
        hint: '城里安稳。城外的人，听得见门闩落下',
        effect: { people: -8, army: -5 },
        next: 'man',
      },
    ],
  },
  man: {
    from: '军门·满桂军报',
    title: '满桂勤王至京',
    unled: '援军至京',
    text: `满桂带五千骑赶到德胜门外。人先下马，马随后跪倒，再没有站起来。
当夜接战，城上开炮相助，炮子落进自家阵里。满桂背上嵌了三粒铁砂，军报里只写：「炮声甚壮。」
他向城上求两样东西：一桶热汤，一道旨意。是进是守，他等陛下一句。汤，已经吊下去了。`,
    choices: [
      { t: '促满桂出战，挫其锋锐', hint: '他一定会去。伤口还没有包好', side: { manFate: 'attack' }, next: 'jian' },
      {
        t: '命满桂稳扎城下，与袁崇焕军犄角，不许浪战',
        hint: '听不听这道旨，看他平日心里有没有朝廷',
        side: { manFate: 'hold' },
        next: 'jian',
      },
      {
        t: '发内帑二十万犒勤王诸军，令轮番袭扰敌营',
        hint: '内帑-20万，满桂忠+10。银子要赶在天亮前，送到各营手里',
        effect: { army: 5 },
        side: { manFate: 'reward', neichu: -20 },
        next: 'jian',
      },
    ],
  },
  jian: {
    from: '内廷·东厂密报',
    title: '反间',
    text: `两个被掳的太监逃了回来，跪在暖阁里，说夜里隔帐听见：督师与那边有约。
两人分开问，一字不差。北营捆人用牛皮绳，偏偏那一夜，两个绳结都松了。
你记得这一夜。上一世，你信了。此后十四年，再没有人敢对你夸口守住辽东。到了煤山，绳结倒是打得很牢。`,
    choices: [
      {
        t: '平台召对，立拿袁崇焕下诏狱',
        hint: '言路称快。关宁军在城下等他回营吃饭',
        effect: { army: -12, wenguan: 3 },
        side: { yuanJail: true },
        next: 'zud',
      },
      {
        t: '佯为不知，温旨慰劳，密察其行',
        hint: '袁崇焕忠+10。言官要问，陛下为何不问',
        effect: { wenguan: -6 },
        side: { yuan: 10 },
        next: 'after',
      },
      {
        t: '当众焚毁流言，加赐蟒袍',
        hint: '袁崇焕忠+15。袍子给他，骂名留给自己',
        effect: { army: 5, wenguan: -10 },
        side: { yuan: 15 },
        next: 'after',
      },
    ],
  },
  zud: {
    from: '兵部·五军都督府急报',
    title: '关宁军东走！',
    text: `拿人那日，祖大寿也站在平台上。退出来时，他的手抖得系不住盔绳。
三日后，关宁军一万五千骑拔营东去。没有鼓噪，没有抢掠，灶火都用土压灭了。
中军帐空着，案上摆了两碗饭。一碗吃完了，一碗没有动。兵部来问：这个，算不算反？`,
    choices: [
      {
        t: '命孙承宗飞骑追谕，晓以忠义',
        hint: '祖大寿忠+5。辽东的城是孙承宗叫人筑的，他的话，筑城的人肯听',
        effect: { army: -4 },
        side: { zud: 5 },
        next: 'after',
      },
      { t: '下罪己诏，责己轻信流言', hint: '诏书贴到营门，有识字的兵念了两遍', effect: { people: -5, army: -2 }, next: 'after' },
      { t: '听其自去，京师自有城守', hint: '城下空出的营盘，今夜由雪来守', effect: { army: -15 }, next: 'after' },
    ],
  },
  after: { from: '战后盘点', title: '己巳之变·终局', end: true },
}
