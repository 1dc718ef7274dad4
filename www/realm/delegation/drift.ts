import { _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance, int } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { commanders } from '../../military/armies/pay/commanders'
import { avgGraft } from '../../officials/offices/at-court'

// Small things that a reign of some years brings with it, quarter by quarter.

export function remindOfGenerals(report: Report): void {
  const generals = southernScenario() ? [] : commanders()
  if (!generals.length) return
  const mean = generals.reduce((sum, { loyalty = 50 }) => sum + loyalty, 0) / generals.length
  if (mean >= 45 || S.flags._xugongY === S.year || !chance(0.6)) return
  report.line(
    `兵部提醒：军门诸将忠心中亏（均 ${Math.round(mean)}）——赏罚久不到营，诸将易生怨望。【兵马】页【校场叙功】岁一举，赏银分功可结其心；宝源局有黄金，亦可「犒军颁金」。`,
    'warning',
  )
}

/** The eunuchs have answered the small memorials, and some of the silver did not find its way. */
export function leakEndorsements(report: Report): void {
  if (southernScenario() || S.flags._daipiQ !== stampNow()) return
  const leak = int(2, 3)
  if (S.treasury <= leak) return
  S.treasury -= leak
  report.line('<span class="note">（司礼监代批杂折——库银过手之际，似有小使费不知去向。细查则伤内廷之相，不查则此漏涓涓。）</span>')
}

/** Nobody thanks a throne for long whose officials take. */
export function erodeFavour(report: Report): void {
  if (southernScenario() || S.people <= 70 || avgGraft() < 45) return
  loss(S, 'people', 1)
  if (chance(0.3)) report.line('贪墨遍于郡县，闾阎有怨言——民心虽高而渐蚀（贪墨之报）。', 'lasting')
}

/** Reforms go on bearing fruit. */
export function yieldReforms(report: Report): void {
  const [jun, nong, min, letters, wei] = [['jun'], ['nong'], ['min'], ['zheng', 'wen'], ['wei']].map(decreed) as [
    number,
    number,
    number,
    number,
    number,
  ]
  const total = jun + nong + min + letters + wei
  if (!total) return
  gain(S, 'army', 0.2 * jun)
  gain(S, 'people', 0.2 * min)
  gain(S, 'wenguan', 0.1 * letters)
  gain(S, 'intel', 0.1 * wei, 150)
  if (_q4Now() % 2) return void sundry(report, '新政农效', { grain: 0.5 * nong })
  change({ grain: 0.5 * nong })
  const grain = nong && `粮+${(0.5 * nong).toFixed(1)}万石`
  const felt = [grain, jun && '军心渐振', min && '民心渐苏', letters && '清议渐洽', wei && '耳目渐密']
  report.line(`新政渐效：已颁 ${total} 政，其效绵绵——${felt.filter(Boolean).join('、')}（非一日之功，逐季而长）。`)
}
const decreed = (branches: readonly string[]): number =>
  branches.flatMap((branch) => Object.values(S.tech.picks?.[branch] ?? {})).reduce((sum, measures) => sum + measures.length, 0)

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the eunuchs endorsed the minor memorials all at once */
    _daipiQ: QuarterStamp
  }
}
