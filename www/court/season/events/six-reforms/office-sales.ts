import { type QuarterStamp, stampNow } from '../../../../core/calendar'
import { chance } from '../../../../core/random'
import type { Report } from '../../../../core/report'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { S } from '../../../../core/state'
import { sundry } from '../../../../core/sundries'
import { inTurn } from '../../../../core/wordings'
import { courtiers } from '../../../../officials/register/courtiers'
import { moveLoyalty } from '../../../../officials/register/hearts'

// A poor treasury offers ranks for silver. Whoever won his by examination takes it ill.

const POOR = 80
/** years until it is proposed again */
const REST = 2
const QUARTERS = 4

export function proposeSale(): void {
  const { flags, treasury, year } = S
  if (treasury >= POOR || year < (flags._yuJueY ?? 0) + REST || flags._yuJueQ === stampNow() || !chance(0.3)) return
  flags._yuJueQ = stampNow()
  raise('sale-of-ranks')
}
export function payForRanks(report: Report): void {
  const { _juanOpen = 0 } = S.flags
  if (_juanOpen <= 0) return
  S.flags._juanOpen = _juanOpen - 1
  sundry(report, '捐纳', { treasury: 3 })
  if (_juanOpen <= 1) report.line('捐纳一年期满——赀郎之途暂塞，太仓稍纾。开捐之入，告一段落。')
}

/** what the ministry sends along, and what comes of it when ranks are sold, or not */
const OFFERS: readonly (readonly [offer: string, sold: string, kept: string])[] = [
  [
    '附来一张价目：监生一百两，主簿三百，州同八百，名字写在空白处即可。\n给事中在价目边上批了一行小字：「八百两买的官，头一年要收回几个八百两？」户部回批：「那是第二年的事。」',
    '户部门前排到了街口。排在前头的是个米商，替他三岁的儿子买监生',
    '价目发还户部。司官舍不得那张好纸，翻过来，抄了一份欠饷的清单。',
  ],
  // 旧纱帽配新翅 · 库里还有四百顶 · 兄弟三人合买一顶，轮着戴
  [
    '随疏送来一顶纱帽，请陛下过目：帽是旧的，翅是新的，库里这样的还有四百顶。\n给事中问，戴帽的人从哪里来。户部答：已经在门口站着了。',
    '四百顶纱帽发出去三百顶。有一家兄弟三人合买一顶，说好轮着戴',
    '纱帽退回库里。管库的把新翅拆下来，说留着，早晚用得上。',
  ],
  // 空白札付 · 印匠多印了二百张 · 买主簿的请书办代他画押
  [
    '说空白札付已经印好，只缺姓名。印匠多印了二百张，说每回都不够。\n科臣问，不识字的来买，怎么办。户部说，章程里没有这一条。',
    '有人挑来两筐铜钱，户部数到天黑。他买的是个主簿，画押时请书办代笔',
    '札付锁进柜里。印匠来领工钱，先问那二百张算不算。',
  ],
]
const inStore = (left: number): string => (left < 0 ? `倒欠 ${-left}` : `存银 ${left}`)
const saleOfRanks = ([offer, sold, kept] = inTurn(OFFERS)): Scene => ({
  tag: '户部 · 鬻爵',
  title: '鬻爵之议 · 开捐充库',
  body: `太仓${inStore(Math.round(S.treasury))} 万。户部请大开捐例一年，专充军用，${offer}`,
  answers: [
    {
      t: '开捐一年，专充军用',
      hint: '太仓+50、此后四季每季+3 · 文官-5、进士出身者忠-2、党争+2',
      change: { treasury: 50, wenguan: -5, partyHeat: 2 },
      also() {
        for (const official of courtiers()) if (`${official.bio ?? ''}${official.trait ?? ''}`.includes('进士')) moveLoyalty(official, -2)
        Object.assign(S.flags, { _yuJueY: S.year, _juanOpen: QUARTERS })
      },
      log: '开捐纳一年',
      said: `开捐头一日，${sold}。太仓 +50。`,
      ms: 4200,
    },
    {
      t: '鬻官乃亡国政，不开',
      hint: '文官+2——清议归你，穷也归你',
      change: { wenguan: 2 },
      also() {
        S.flags._yuJueY = S.year
      },
      said: kept,
    },
  ],
})
scenes({ 'sale-of-ranks': saleOfRanks })

declare module '../../../../core/state' {
  interface Flags {
    /** the year of the last decision, the quarter of the last proposal */
    _yuJueY: number
    _yuJueQ: QuarterStamp
    /** quarters in which ranks are still paid for */
    _juanOpen: number
  }
}
