import type { QuarterStamp } from '../../../core/calendar'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'

/** The famine in Shaanxi has a meter of its own: the great rebellion grows out of it. */
export function starveShaanxi(report: Report): void {
  if (southernScenario()) return
  if (S.shaanxi >= 3) {
    loss(S, 'people', 3)
    loss(S, 'army', 2)
    report.line('陕西饥民已聚众数万，号"闯王"者隐然其中！', 'warning', ['陕西'])
  }
  const { 陕西: province } = S.provinces
  if (S.shaanxi <= 0 || !province || province.disaster || province.unrest >= 55) return
  S.shaanxi = fmtN(Math.max(0, S.shaanxi - 0.5))
  report.line('关中岁事稍缓，流民渐归田里——陕乱稍解。', undefined, ['陕西'])
}

/** What the emperor granted with his own brush is heard of again a quarter later. */
export function echoRelief(report: Report): void {
  for (const [name, province] of Object.entries(S.provinces)) {
    const justRelieved = !!province._zouPraise && report.quarter - province._zouPraise === 1
    if (province._dominion || province.disaster || !justRelieved) continue
    gain(province, 'morale', 2)
    report.line(
      `${name}赈后回响：帑银到县，灾民复业——荒田渐耕，流亡渐归，士民颂圣德于道路。朱笔一批，活人数万；此陛下亲笔写下的太平。（${name}民心+2）`,
      undefined,
      [name],
    )
  }
}

declare module '../province' {
  interface ProvinceRecord {
    /** when relief for it was endorsed */
    _zouPraise?: QuarterStamp
  }
}
