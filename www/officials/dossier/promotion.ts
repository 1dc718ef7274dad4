import { type QuarterStamp, stampNow } from '../../core/calendar'
import { ops } from '../../core/ops'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { cvAdd } from '../register/career'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { PIN_CAPS, pinCapFull, pinOf, rankName, whyNoRanks } from '../register/ranks'
import { _offShown } from '../register/revealed'
import { outOfReach } from '../register/sea-lord'
import { breakPromise } from '../voices/memory'

// The emperor raises or lowers a man's rank with his own hand.

/** the least ability for each rank */
const ASKED: Readonly<Record<number, number>> = { 2: 75, 3: 70, 4: 65, 5: 60 }

function whyUnfit(official: OfficialRecord): string {
  const away = outOfReach(official, '特擢') || whyNoRanks(official)
  if (away) return away
  const next = pinOf(official) - 1
  if (next < 1) return '其人已位极人臣——再无可擢。'
  const asked = ASKED[next] ?? 55
  if ((official.ability ?? 0) >= asked) return ''
  const known = `${nameOf(official)} 当前才名未合此选（才具约 ${_offShown(official, 'ability')}）`
  return `特擢进${rankName(next)}，才须 ${asked}——${known}，才不堪而躐登高品，朝野必哗。先【国子监课士】【部院学习】以进其才，或俟在任历练。`
}
/** Why the emperor cannot raise him in this quarter. */
function whyNotNow({ _tzQ }: OfficialRecord): string {
  if (_tzQ === stampNow()) return '特擢之典，一季不再施于一人——骤加峻擢，台谏之章立至。俟来季再议。'
  if (S.authority < 30) return '皇威不足三十，特旨难出皇城。'
  return S.energy < 2 ? '精力不济。' : ''
}
export const whyNoPromotion = (official: OfficialRecord): string => whyUnfit(official) || whyNotNow(official)

export function pinPromote(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const unfit = whyUnfit(official)
  if (unfit) return tip(unfit, 4800)
  if (pinCapFull(pinOf(official) - 1)) return void raise('over-quota', id)
  const reason = whyNotNow(official)
  if (reason) return tip(reason)
  promote(official)
}

/** Whoever is raised to this rank or above it is looked at askance. */
const EXALTED = 2

function overQuota(id: string): Scene | undefined {
  const official = freeOfficial(id)
  const next = official ? pinOf(official) - 1 : 0
  if (!official || !pinCapFull(next)) return
  const wenguan = next <= EXALTED ? 3 : 2 // with what every promotion so high costs
  return {
    tag: '逾越员额',
    title: `逾越员额 · 特擢${nameOf(official)}`,
    body: `${rankName(next)}祖制定员 ${PIN_CAPS[next]} 员，今在册已逾——<b>国朝品级本无定员之制</b>，额者，祖制之示警耳。逾额特擢：物议必哗（文官-${wenguan}、皇威-2），然乾纲在陛下。\n擢之，则其人感奋；额渐滥，则他日考功难明。陛下圣裁。`,
    answers: [
      {
        t: '逾额特擢',
        hint: `精力-2 · 文官-${wenguan} · 皇威-2 · 其忠+10`,
        why: whyNotNow(official),
        change: { wenguan: -2, authority: -2 },
        also: () => promote(official),
      },
      { t: '且止——俟出缺再议', closing: true, also: () => ops.openOfficial(id) },
    ],
  }
}
scenes({ 'over-quota': overQuota })

function promote(official: OfficialRecord): void {
  S.energy -= 2
  official.loyalty ??= 50
  Object.assign(official, { pin: pinOf(official) - 1, _pinPenalty: 0, exp: 0, _tzQ: stampNow() })
  gain(official, 'loyalty', 10)
  const rank = pinOf(official) // without its penalty, his post may be worth more
  if (rank <= EXALTED) loss(S, 'wenguan', 1)
  cvAdd(official, `特旨进${rankName(rank)}`)
  ops._zhiyuAdd(official, 8)
  const kept = ops.zdFulfill(official, 'sheng')
  S.log.push(`特擢${nameOf(official)}为${rankName(rank)}`)
  settle(official, `特旨擢${nameOf(official)}进${rankName(rank)}——破格之恩，其人感泣。${kept}`)
}

const MOST_STEPS = 4
export function whyNoDemotion(official: OfficialRecord): string {
  const away = outOfReach(official, '左迁') || whyNoRanks(official)
  if (away) return away
  if (pinOf(official) >= 9) return '其人已至末品——再贬惟革职耳。'
  const spent = (official._pinPenalty ?? 0) >= MOST_STEPS
  return spent ? `${nameOf(official)} 已负贬罚四等——衔无可再贬。仍欲究治，惟廷杖、革职两途耳。` : ''
}
export function pinDemote(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const reason = whyNoDemotion(official)
  if (reason) return tip(reason)
  official._pinPenalty = (official._pinPenalty ?? 0) + 1
  official.exp = 0
  official.loyalty ??= 50
  loss(official, 'loyalty', 5)
  const rank = rankName(pinOf(official))
  cvAdd(official, `左迁${rank}`)
  S.log.push(`左迁${nameOf(official)}为${rank}`)
  const stays = official.post && !official._liuren ? '若要他长此任、不复迁转，可圈定【留任】。' : ''
  settle(official, `左迁${nameOf(official)}为${rank}——薄惩以示儆，其人衔之。${stays}${breakPromise(official, '左迁之旨')}`)
}

function settle(official: OfficialRecord, notice: string): void {
  doneWith({ said: notice, ms: 3600 }, () => ops.openOfficial(official.id))
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the quarter of his last special promotion */
    _tzQ?: QuarterStamp
  }
}
