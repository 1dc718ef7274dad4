import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { forfeitPost } from '../register/prison'
import { EYES, SEA_LORD } from '../register/sea-lord'
import { backToPolice, EFFORT, lockUp, noted, notYet, spendEffort, whyTired } from './taking'

// Whoever commands the fleet of Fujian hears of the riders before they see the sea.

function _czZhengJailRate(): number {
  const { intel = 0, authority = 0, flags } = S
  const rate = 0.5 + (intel - EYES) / 120 + authority / 500 - (flags.zhengOutlaw ? 0.08 : 0)
  return Math.min(0.85, Math.max(0.45, rate))
}

function arrestOfSeaLord(id: string): Scene | undefined {
  const official = freeOfficial(id)
  if (!official) return
  const atSea = !!S.flags.zhengOutlaw
  const blind = S.intel < EYES
  const failing = atSea ? '厂卫折损' : blind ? '遁海为寇、厂卫折损' : '逼其逋海'
  return {
    tag: '厂卫 · 驾帖',
    title: `锁拿 · ${official.name}`,
    body: [
      atSea
        ? '他的船在外洋，潮来劫一处，潮去不见踪影。沿海几个县的渔户说没见过他，家里的盐却都够吃三年。'
        : '他总领闽海舟师，饷由自筹，船由自造。安平那座宅子的后门开出去就是码头，船不落帆。',
      blind
        ? `<span class="down">厂卫耳目今 ${S.intel}，须 ${EYES}。眼下动手，缇骑还没出京，信已经到了海上：此去必不能成。</span>`
        : `成事约 <b>${Math.round(100 * _czZhengJailRate())}%</b>。成则锁拿归案，一年之内海课减收；败则${atSea ? '其人远遁，劫掠如故' : '其人逋海为寇'}，厂卫-8。`,
    ].join('\n'),
    answers: [
      {
        t: '缇骑夜发',
        hint: blind ? `耳目未周——必泄：${failing}` : `精力-${EFFORT} · 成则锁拿归案 · 败则${failing}`,
        why: whyTired(),
        also: zhaoyuJailZhengGo,
      },
      notYet(`再养耳目——厂卫≥${EYES} 方可言拿`),
    ],
  }
}

function zhaoyuJailZhengGo(): void {
  const official = freeOfficial(SEA_LORD)
  if (!official) return
  const reason = whyTired()
  if (reason) return tip(reason)
  spendEffort()
  if (S.intel < EYES) {
    if (escapes()) return
    tip('缇骑未近闽江口，哨船已先报——郑芝龙扬帆远遁，厂卫耳目折损（厂卫-8）。', 4600)
    backToPolice()
  } else if (chance(_czZhengJailRate())) take(official)
  else if (!escapes()) raise('sea-lord-gone')
}
/** True when he flees only now, which a window of its own tells. */
function escapes(): boolean {
  change({ intel: -8 })
  return !S.flags.zhengOutlaw && ops.zhengOutlawGo('缇骑事泄，遂叛')
}

function take(official: OfficialRecord): void {
  const atSea = S.flags.zhengOutlaw ? 1 : 0
  const evidence = S.flags.evi_zheng ? 1 : 0
  const silver = int(20, 39)
  delete S.flags.zhengOutlaw
  delete S.flags.evi_zheng
  S.flags._zhengJinaQ = _q4Now()
  lockUp(official, '通海为寇·待勘')
  forfeitPost(official)
  official.pos = '诏狱待勘'
  change({ treasury: silver, authority: 3, army: -3, wenguan: evidence ? 1 : -3 })
  const { 福建: fujian } = S.provinces
  if (fujian) {
    fujian.unrest ??= 30
    loss(fujian, 'unrest', 5, 5)
  }
  S.log.push('缇骑擒郑芝龙归诏狱，闽海平')
  raise('sea-lord-taken', silver, evidence, atSea)
}

const seaLordGone = (): Scene => ({
  tag: '厂卫 · 事泄',
  title: '闽江口 · 千帆远遁',
  body: '缇骑赶到闽江口，潮正退，海上一条船也没有。滩头新立一块木牌：泊船，每日三钱。缇骑守了三日，等来的是收钱的。\n<span class="down">厂卫-8。近洋劫掠如故。</span>',
  answers: [noted()],
})
const seaLordTaken = (silver: number, evidence: number, atSea: number): Scene => ({
  tag: '厂卫 · 得手',
  title: '缇骑夜发 · 闽海安澜',
  body: [
    atSea
      ? '海上什么都有，独缺淡水。缇骑混在送水的小船里，靠上了他的坐舰。'
      : '缇骑扮作贩糖的，在安平等了九天。郑芝龙亲自出来看货，先掂了掂袋子，说分量不对。',
    `抄得银 ${silver} 万两 · 福建动乱-5 · 皇威+3 · 军心-3`,
    evidence
      ? '截留海课的账早在案上，朝中无人说话（文官+1）。'
      : '罪证未具，先拿了人，言官不服（文官-3）。若先遣厂卫稽核州县，查得他截留海课的账，便名正言顺了。',
    '<span class="note">闽海易主，市舶未复：本季海课减半，其后四季只收七成。</span>',
  ].join('\n'),
  answers: [noted()],
})

scenes({ 'arrest-of-sea-lord': arrestOfSeaLord, 'sea-lord-gone': seaLordGone, 'sea-lord-taken': seaLordTaken })

declare module '../../core/state' {
  interface Flags {
    /** proof that the sea lord keeps back the duties */
    evi_zheng: 1 | boolean
    /** when he was taken: the trade of Fujian suffers for a year */
    _zhengJinaQ: QuarterNumber
  }
}
