import { chance } from '../../../../../core/random'
import { flagsHold } from '../../../../../core/saves/check'
import { oneOf } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { loss, S } from '../../../../../core/state'
import { sundry } from '../../../../../core/sundries'
import { inTurn } from '../../../../../core/wordings'
import { askFirst, type Turn } from '../turn'
import { mostCorrupt } from './corruption-ring'

// What officials take besides their pay: booked, forbidden or not seen. Each spring the ministry may ask which.

type Regime = '厘' | '禁' | '默'
const IN_FORCE: Readonly<Record<Regime, string>> = {
  厘: '厘定归公（陋规定额入太仓）',
  禁: '厉行禁绝（违者拿问）',
  默: '因循仍旧（睁一眼闭一眼）',
}
const regime = (): Regime => S.flags.lougui ?? '默'

export function reviewFees(turn: Turn): void {
  if (S.quarter === 1 && !turn.taken && S.year >= 1630 && chance(0.5)) askFirst(turn, 'press-customary-fees')
  if (regime() === '厘') {
    sundry(turn.report, '陋规归公', { treasury: 2 })
    if (chance(0.5)) loss(S, 'guoben', 1)
  }
  if (regime() === '禁') {
    sundry(turn.report, '赔垫公费', { treasury: -1 })
    for (const official of mostCorrupt(11)) loss(official, 'graft', 1)
  }
}

const HEARD = [
  '夏有冰敬，冬有炭敬；有个通判的任所四季只穿单衣，从没见过雪，炭敬也一年不少。俸禄是一本账，陋规是另一本，后一本从不拖欠。',
  '门包已有行市：见一面四两，见着笑脸八两。进京候选的人带三份，一份进门，一份出门，一份备着走错门。',
  '某知县离任，百姓送了一把万民伞。他收了伞，又问火耗可曾收齐，伞面上的名字正好用来核对。',
]
const AS_BEFORE: Readonly<Record<Regime, readonly string[]>> = {
  厘: ['照旧归公。收据又印了一版，价目一文没有动。', '照旧归公。胥吏收钱先递收据，如今比从前客气。', '照旧归公。太仓多一笔进项，言官多一道奏疏。'],
  禁: ['禁令再申一回，贴在旧的那一张上头。', '禁令再申一回。各衙门回文都说向来没有。', '禁令再申一回。送礼的改在夜里走，门房改在夜里醒。'],
  默: [
    '御批「知道了」。户部把这三个字收好，下回岁议还用得着。',
    '御批「知道了」。郎中问要不要抄送各省，主事说，各省也知道了。',
    '御批「知道了」。题本放回架上，那一格快满了。',
  ],
}
const decide = (chosen: Regime) => (): void => {
  S.flags.lougui = chosen
}
const customaryFees = (): Scene => ({
  tag: '户部 · 岁议',
  title: '陋规之议：火耗、冰敬、炭敬',
  must: true,
  body: `户部岁议陋规。${inTurn(HEARD)}\n今行之法：<b>${IN_FORCE[regime()]}</b>。\n归公，则太仓有入而清议不容；禁绝，则公费须由国库赔垫；仍旧，则谁也不得罪，除了出钱的人。`,
  answers: [
    {
      t: '厘定归公：定额入太仓',
      hint: '每季国库+2 · 国本间或-1——把陋规摆到明面上',
      also: decide('厘'),
      log: '陋规厘定归公',
      said:
        regime() === '厘'
          ? `${inTurn(AS_BEFORE.厘)}（每季国库+2、国本间或-1）`
          : '陋规从此有了定额，也有了收据。言官说朝廷与胥吏分赃，户部说，从前是胥吏独得。（每季国库+2、国本间或-1）',
      ms: 5000,
    },
    {
      t: '厉行禁绝：违者拿问',
      hint: '每季国库-1（赔垫公务）· 贪墨渐抑——清官额手，猾吏束手',
      also: decide('禁'),
      log: '厉禁陋规',
      said:
        regime() === '禁'
          ? `${inTurn(AS_BEFORE.禁)}（每季国库-1、贪墨渐抑）`
          : '诏：受陋规者以赃论。当月炭铺生意大坏，才知道一冬的炭，多半不是买来烧的。（每季国库-1、贪墨渐抑）',
      ms: 5000,
    },
    {
      t: '因循仍旧，不作更张',
      hint: '无盈亏——贪风暗长，民怨暗积',
      also: decide('默'),
      said: inTurn(AS_BEFORE.默),
      ms: 4200,
    },
  ],
})
scenes({ 'press-customary-fees': customaryFees })

flagsHold({ lougui: oneOf('厘', '禁', '默') })
declare module '../../../../../core/state' {
  interface Flags {
    /** what becomes of the customary fees; nobody asks about them when missing */
    lougui: Regime
  }
}
