import { flagsHold } from '../../../../../core/saves/check'
import { number, record } from '../../../../../core/saves/shapes'
import { gain, loss, S } from '../../../../../core/state'
import { shortOf } from '../../../../../military/marches/roads'
import { foremost, ownProvinces, type Turn } from '../turn'

/** For two quarters after a victory, near and far remember who won. */
export function spreadAwe({ report }: Turn): void {
  const { warWin = 0 } = S.stats
  if (warWin > (S.flags._wwLast ?? 0)) {
    S.flags._wwLast = warWin
    S.flags.weijia = { left: 2 }
  }
  const awe = S.flags.weijia
  if (!awe) return
  awe.left--
  if (awe.left <= 0) delete S.flags.weijia
  gain(S, 'treasury', 6, Number.POSITIVE_INFINITY)
  const worst = foremost(ownProvinces(), ([, { unrest }]) => unrest)
  if (worst) loss(worst[1], 'unrest', 3, 5)
  const calmed = worst ? `${shortOf(worst[0])}城门口贴着捷报，聚众的人看完，各自回去了（动乱-3）。` : ''
  report.line(
    `捷音所至，<b>威加海内</b>：${awe.left > 0 ? '远人补送了去年说没有的贡物' : '互市上从来是我们先问价，这一季换了他们'}（太仓+6）。${calmed}`,
    undefined,
    worst && [worst[0]],
  )
}

flagsHold({ _wwLast: number, weijia: record({ left: 1 }) })
declare module '../../../../../core/state' {
  interface Flags {
    /** victories that have been felt */
    _wwLast: number
    /** how many quarters the last one will still be felt */
    weijia: { left: number }
  }
}
