import { stampNow } from '../../core/calendar'
import { pick } from '../../core/random'
import { _zeiInit } from './record'

// What rebels, the khan and the tribes let the court hear. Each kind speaks once in a while.

export const MOCK = {
  /** a band has founded a camp */
  camp: [
    '灶砌好了。县太爷若来催粮，先替俺劈两担柴。',
    '寨门朝南开，好教朝廷看清楚，俺没打算走。',
    '官军三年换了五个总兵，俺这口井三年没换。',
    '城里收租论亩，俺这儿分粮论碗。碗不够，去衙门里取。',
    '挖壕的一天管两顿。修边墙的，一天管几顿？',
  ],
  /** a beaten one is back */
  regroup: [
    '捷报上说俺死了？劳驾，再念一遍赏银几两。',
    '散的时候各走各的，回来还是原来那口锅。',
    '官军搜山三日，夜夜在俺们头顶上打鼾。',
    '报功的首级三百，里头俺的人不到四十。余下的是谁，问问邻村。',
    '草鞋烂了，刀没烂。',
  ],
  /** the throne levies more */
  taxHike: [
    '每亩又加几厘？好，俺招兵的告示省下纸了。',
    '加饷是为剿俺。饷还没到，人先到了。',
    '替俺谢过户部。他催一回粮，俺多一营人。',
    '牵牛来投的，牛也收下。牛比户部好说话。',
    '里长敲锣催银，俺敲锣开饭。看哪边的锣响。',
  ],
  /** they have an emperor */
  dynasty: [
    '三年免征。田契不在手上的，来领一张。',
    '平买平卖。拿一个饼不给钱的，剁手。',
    '旧官照旧坐堂，先把去年多收的退了。',
    '朱家坐了二百多年，也该起来走动走动。',
  ],
  /** the khan mocks */
  qingArrogant: [
    '尔国边墙修得甚好。我军回时，还从原处过。',
    '前次入塞，沿途城门闭得整齐，无一人出来相扰。不知该谢哪一位？',
    '闻尔边军欠饷九月。我处按月支米，来者不问口音。',
    '尔问何日退兵。草黄则来，草尽则去，年年如此，何必再问。',
  ],
  /** and asks for peace */
  qingPeace: [
    '我要布，尔要马。打了十几年，要的还是这两样。',
    '两国之兵，各有父母。与其踏人青苗，不如开一处市口。',
    '尔不肯写我国号，空着便是。边上的人等着下种。',
  ],
  /** the tribes want more */
  mgAsk: [
    '去年的赏布短了三尺。今年若还短，我们自己进关来量。',
    '东边也来人了，带的是整匹的缎子。',
    '从前一匹马换六匹布，如今换四匹。马没瘦，布也没宽。',
  ],
  /** or go over to the enemy */
  mgToJin: [
    '塞外探报：数部台吉赴建州会盟，刑马为誓。从前墙外有人替我们望风，如今望的是我们。',
    '边报：塞外三部移帐东去，炊火还温着。来领抚赏的人，今年没有到。',
    '探马回报：蒙古数部受了建州的印札。往年报警的牧人，今年替他们带路。',
  ],
  /** or come over to the Ming */
  mgToMing: [
    '塞外数部遣使款关，驱马两千匹来献。使者说，草场挨着边墙，夜里睡得踏实。',
    '蒙古两台吉率部内附，赶来良马二千。领头的老牧人不要银子，先问关内有没有会看马蹄的。',
  ],
} as const satisfies Record<string, readonly string[]>

/** Nothing when this kind has been heard lately. */
export function _mock(kind: keyof typeof MOCK): string {
  const { mocked } = _zeiInit()
  const heard = `${kind}@${Math.floor(stampNow() / 2)}`
  if (mocked[heard]) return ''
  mocked[heard] = 1
  return pick<string>(MOCK[kind])
}
