import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { isSoldier } from '../../military/nobles/commissions'
import { _graftNatUp } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { isAtSea } from '../register/sea-lord'
import { _specOf } from '../register/specialty'
import { canSendAway } from './rewards'

const ARROGANT = [
  '奴仆横行都市',
  '轿子过市，要两边的铺子收了招牌',
  '赊账只报爵名，没有人敢上门去讨',
  '府里挂着舆图，哪一块是自家挣下的，都涂了红',
  '家里的马出门，百姓先认鞍子再让路',
  '府门前的下马石，比邻家的高一尺',
]
const serving = (): OfficialRecord[] => S.officials.filter((official) => isFree(official) && !isAtSea(official)) // a pirate serves nobody
/** What those who bear a title draw at the end of this quarter, as far as there is any. */
export const stipendsDue = (titled = serving().filter(({ jue }) => jue).length): number => fmtN(Math.min(titled, Math.max(0, S.treasury)))

/** A quarter in office: merit grows, and so does what sticks to the fingers. Titles draw their stipends. */
export function settleMerit(report: Report): void {
  const seated = new Set([...Object.values(S.liubu), ...Object.values(S.liubuShi), ...S.neigeYuan, S.neigeId])
  const free = serving()
  const atCourt = free.filter(({ nanjing }) => !nanjing)
  for (const official of atCourt) if (official.post || official.campaign || seated.has(official.id)) serve(official)

  const titled = free.filter(({ jue }) => jue)
  payStipends(titled.length, report)
  const arrogant = titled.filter(({ loyalty = 50 }) => loyalty < 35 && chance(0.3))
  if (arrogant.length) {
    const names = arrogant.slice(0, 2).map(nameOf).join('、')
    report.line(
      `勋臣跋扈：${names} 佩爵而骄，${afresh('勋臣跋扈', ARROGANT)}——言官劾其「居功自恣」。宜召而训饬，或夺爵系狱。`,
      'warning',
      arrogant.map(({ id }) => id),
    )
  }
  warnOfMighty(
    atCourt.filter(({ merit = 0, loyalty = 50 }) => merit >= 60 && loyalty < 40),
    report,
  )
  tour(free, report)
}

/** How far his accounts grow, by rank. What he has won beyond that stays his. */
function mostOf(official: OfficialRecord): number {
  const rank = pinOf(official)
  if (rank >= 5) return 40
  return { 4: 60, 3: 80 }[rank] ?? 100
}
function serve(official: OfficialRecord): void {
  const { campaign, ledArmy, graft = 0 } = official
  gain(official, campaign || ledArmy || isSoldier(official) ? 'merit' : 'govMerit', 1, mostOf(official))
  if (graft > 0) {
    gain(official, 'graftAcc', graft * (_specOf(official) === 'qingzheng' ? 0.03 : 0.06), 80)
    official.graftAcc = fmtN(official.graftAcc)
  }
  if (S.year < 1633 && chance(0.25)) _graftNatUp(official, 90)
}

function payStipends(titled: number, report: Report): void {
  if (!titled) return
  const paid = stipendsDue(titled)
  loss(S, 'treasury', paid)
  const from = paid >= titled ? '太仓出' : paid ? `太仓只支出 ${paid} 万` : '太仓无银可支'
  report.line(`爵禄之费：历年所封公侯伯 ${titled} 员，本季禄米折银 ${titled} 万（${from}）。`, 'finance')
}

/** what all of them together cost the throne in a quarter */
const OVERSHADOWED = 2
function warnOfMighty(mighty: readonly OfficialRecord[], report: Report): void {
  if (!mighty.length) return
  loss(S, 'authority', Math.min(OVERSHADOWED, mighty.length))
  const names = mighty.slice(0, 8).map(nameOf).join('、') + (mighty.length > 8 ? ` 等 ${mighty.length} 员` : '')
  report.line(
    `功高震主：${names} 勋望既隆而忠心不笃——中外但知有其人。皇威暗损，宜赏金销勋、议爵酬庸，${canSendAway() ? '或升调南京' : ''}以全君臣始终。`,
    'lasting',
    mighty.map(({ id }) => id),
  )
}

/** The censors are on the road. */
function tour(free: readonly OfficialRecord[], report: Report): void {
  const left = S.flags.duchaXun ?? 0
  if (left <= 0) return
  S.flags.duchaXun = left - 1
  for (const official of free) loss(official, 'graft', 1)
  report.line(left > 1 ? '都察院御史分道巡按在外——所至察吏，墨吏稍敛（贪墨渐损）。' : '都察院巡按事毕还朝：所过郡县，吏治稍清。')
}

flagsHold({ duchaXun: number })
declare module '../../core/state' {
  interface Flags {
    /** quarters that the censors' tour still lasts */
    duchaXun: number
  }
}
