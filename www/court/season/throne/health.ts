import type { Report } from '../../../core/report'
import { S } from '../../../core/state'

/** Quarters that end in exhaustion add up; one that does not clears them all. */
export function judgeHealth(report: Report): void {
  const sturdy = S.talents.some(({ id }) => id === 'tijian')
  S.tire = S.energy < (sturdy ? 15 : 25) ? S.tire + 1 : 0
  S.bodyTier = 0
  if (S.tire >= (sturdy ? 3 : 2)) S.bodyTier = 1
  if (S.tire >= (sturdy ? 6 : 4)) S.bodyTier = 2

  if (S.bodyTier === 2) report.line('太医会诊：陛下积劳成疴，面色枯槁——沉疴已深，恐有不测。请节劳静养！', 'warning')
  else if (S.bodyTier === 1) report.line('太医谏言：陛下宵衣旰食，龙体欠安，恐折天寿。请节劳！', 'warning')
  else if (S.energy < 30) report.line('太医请脉：脉象稍浮，幸龙体尚安，稍加静养即可。')
}
