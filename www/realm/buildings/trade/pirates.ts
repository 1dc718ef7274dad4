import { _q4, _q4Now, type QuarterNumber } from '../../../core/calendar'
import { chance, int } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { gain, loss, own, S } from '../../../core/state'
import { afresh, aside } from '../../../core/wordings'
import { avgGraft } from '../../../officials/offices/at-court'
import { COAST, howToSeize, SEA_LORD, seaLord, zhengInMin } from '../../../officials/register/sea-lord'
import { opening, sailors } from './routes'
import { isHeavy } from './settings'

// Who lives on an open sea without paying for it.

/** Robbers drive the treasury no deeper into debt than this, and never out of it. */
const WORST = -50
/** Returns what it really lost. */
function rob(silver: number): number {
  const before = S.treasury
  loss(S, 'treasury', silver, WORST)
  S.treasury = fmtN(S.treasury)
  return fmtN(before - S.treasury)
}

export function raidCoast(report: Report): void {
  const { fu, pj, jb } = S.ships
  const tempted = 0.18 + avgGraft() / 420 + (isHeavy() ? 0.08 : 0)
  const guarded = Math.min(0.1, 0.015 * sailors()) + Math.min(0.06, 0.004 * (fu + pj + jb))
  if (!chance(Math.max(0.04, tempted - guarded))) return
  const lost = int(5, 12) + (opening() === 3 ? 4 : 0)
  rob(lost)
  loss(S, 'people', 1)
  report.line(`海寇剽掠近洋商舶，市舶报失约 ${lost} 万两${aside('海寇', ROBBED)}。`, 'warning')
}

const ROBBED = [
  '开海之利，盗亦分一杯羹',
  '船放回来了，舱里只剩压舱石',
  '放回的水手说，那些人也讲官话',
  '报失的商人当晚又去装货',
  '一船生丝漂了半月，岸上人家都有了新衣',
]
const OUTLAW = ['沿岸炮台认得他的船，是从前自己漆的', '他照旧收旗税，照旧给收条', '哨船远远跟着，跟到天黑便回', '有一船认出是旧部的货，原样放了']
const FLAGS = [
  '番舶过闽海，须先买一面郑字旗；买不起的，望见帆影便掉头',
  '番商先去安平拜他，再来市舶司报关，报的货少了三成',
  '护送商船是一个价，不来劫它，是另一个价',
  '有船不肯买旗，绕道外洋，至今没有靠岸',
]
/** The sea lord still serves, but no longer only the throne. */
export function sellSafePassage(report: Report): void {
  const lord = seaLord()
  if (!lord || !zhengInMin() || lord.loyalty >= 50 || !chance(0.4) || _q4Now() - _q4(S.flags._zzWarnQ) < 2) return
  S.flags._zzWarnQ = _q4Now()
  const lost = rob(14)
  loss(S, 'foreign', 2)
  report.line(
    `${lord.name}两头收钱：${afresh('郑字旗', FLAGS)}（${lost > 0 ? `太仓−${lost}、` : ''}外夷−2）。可于【官员】寻其名，赐赉、召对以结其心，或遣缇骑锁拿。`,
    'warning',
    [SEA_LORD],
  )
}

/** He has gone back to sea. */
export function raidAsOutlaw(report: Report): void {
  const lord = S.flags.zhengOutlaw ? seaLord() : undefined
  if (!lord) return
  const lost = int(6, 13)
  rob(lost)
  loss(S, 'foreign', 1)
  const coast = own(S.provinces, COAST)
  if (coast) gain(coast, 'unrest', 1, 95)
  report.line(`${lord.name}寇掠闽海${aside('郑寇', OUTLAW)}（商舶报失 ${lost} 万两）。可于【官员】寻其名招安，或${howToSeize()}。`, 'lasting', [
    SEA_LORD,
    COAST,
  ])
}

declare module '../../../core/state' {
  interface Flags {
    /** when foreign ships last had to buy his flag */
    _zzWarnQ: QuarterNumber
  }
}
