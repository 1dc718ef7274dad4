import { recommended, suspectSmugglers } from '../cases'
import type { StreetEvent } from '../form'

// 从前做的事，隔几季找上门来。他在哪条街，人便寻到哪条街：不写地方，也不写时辰
// 只有一个答话的，题头一律是「且听来人说完」：正文说谁来了、带着什么，答话里说完

export interface Return extends StreetEvent {
  /** what was done, as the answer wrote it */
  key: string
}
const HEAR = '且听来人说完'

export const RETURNS: readonly Return[] = [
  // 得过棉衣与抚恤的老军周头，托人（或自己）来道谢
  {
    id: 'cj_laojun',
    key: 'laojun:warm',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { people: 1, know: 2 }, say: '' }],
  },
  // 没有卖掉女儿的老汉，如今有自己的菜摊
  {
    id: 'cj_mainv',
    key: 'mainv:saved',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { qi: 2, know: 3 }, say: '' }],
  },
  // 进了善堂的那个女孩
  {
    id: 'cj_mainv2',
    key: 'mainv:shan tang',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { qi: 2, know: 2 }, say: '' }],
  },
  // 丐头给拿了，小石头自由了，愿意替他跑腿打听；五季后有下文
  {
    id: 'cj_xst',
    key: 'gaitou:busted',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { intel: 2, know: 2 }, meets: ['xiaoshitou', '小石头'], back: ['xiaoshitou:spy', 5], say: '' }],
  },
  // 小石头带来的话：有人往口外运粮、运铁
  {
    id: 'cj_xst2',
    key: 'xiaoshitou:spy',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { intel: 3 }, also: suspectSmugglers, say: '' }],
  },
  // 当铺里的那位木匠（正阳门外 mj05）
  {
    id: 'cj_dangpu',
    key: 'dangpu:work',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { qi: 2, know: 2 }, say: '' }],
  },
  // 侯府占田的军户（长事 mj08）：田退回来了，或退回来一半；来的是他儿子
  {
    id: 'cj_junhu',
    key: 'juntian:evidence',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { people: 1, know: 2 }, say: '' }],
  },
  // 井台的妇人（正阳门外 mj13）有了丈夫的音信
  {
    id: 'cj_ldwife',
    key: 'liaodongWife:asked',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { people: 1, qi: 3, know: 3 }, say: '' }],
  },
  // 教书先生（长事 mj23）有了学生；他讲起万历十二年（甲申）王守仁、陈献章从祀孔庙
  {
    id: 'cj_jiaoshu',
    key: 'jiaoshu:hired',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { know: 2 }, page: ['cj_jiashen'], say: '' }],
  },
  // 棋摊老者（琉璃厂 bs24）说出自己是谁：罢了官的翰林待诏，姓周；四季后再来
  {
    id: 'cj_qitan',
    key: 'qitan:met',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { know: 3 }, meets: ['qitan', '周待诏'], back: ['qitan:trust', 4], say: '' }],
  },
  // 周待诏荐一个学生：十年知县未动
  {
    id: 'cj_qitan2',
    key: 'qitan:trust',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { know: 2 }, also: recommended, say: '' }],
  },
  // 弹琵琶的人（八大胡同 bs23）在街上听出了他的脚步
  {
    id: 'cj_pipa',
    key: 'pipa:heard',
    zone: [],
    text: '',
    choices: [
      // 请她下楼说话；四季后再来
      { t: '', fx: { know: 2 }, meets: ['pipa', '弹琵琶的女子'], back: ['pipa:talked', 4], say: '' },
      { t: '', say: '' },
    ],
  },
  // 她的后半曲，原是给一个当兵的；军营里如今会唱
  {
    id: 'cj_pipa2',
    key: 'pipa:talked',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { know: 3, army: 1 }, say: '' }],
  },
  // 认出靴底的内监（正阳门外 bs25），放他走了：宫里起了闲话，街上也听见了
  {
    id: 'cj_eunuch',
    key: 'eunuchSaw:fled',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { know: -5 }, say: '' }],
  },
  // 同一个内监，叫人跟了去：他在宫外有座宅子，赃银十万两入了内帑
  {
    id: 'cj_eunuch2',
    key: 'eunuchSaw:followed',
    zone: [],
    text: '',
    choices: [{ t: HEAR, fx: { neichu: 10 }, say: '' }],
  },
]
