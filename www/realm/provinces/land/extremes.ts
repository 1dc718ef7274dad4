import { _inFirst3Q } from '../../../core/desk/early-fold'
import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { sundry } from '../../../core/sundries'
import { FRONTIER_TOWNS, hasLand, isActive } from '../../../officials/register/frontier'

/** Gentry and eunuchs who love or hate the throne show it every quarter. */
export function feelExtremes(report: Report): void {
  if (S.gentry < 25) {
    loss(S, 'people', 1)
    loss(S, 'authority', 1)
    report.line('缙绅离心：州县钱粮词讼百般推诿——民心、皇威逐季暗损，宜速修补。', 'lasting')
  } else if (S.gentry > 85) {
    sundry(report, '缙绅助饷', { treasury: 4 })
    gain(S, 'people', 1)
    report.line('缙绅输诚：各府县义助义仓、争输军资——岁入稍增，民心渐附。')
  }
  if (S.eunuch < 25 && !_inFirst3Q()) {
    const { intel } = change({ intel: -1 })
    report.line(`内侍怨望：东厂缇骑懈怠，中外阴事渐无所闻${intel ? '（耳目−1/季）' : ''}。`, 'lasting')
  } else if (S.eunuch > 85) {
    gain(S, 'intel', 1, 150)
    report.line('厂卫用命：缇骑四出，百官阴私辄有所闻（耳目+1/季）。')
  }
}

/** Once in a reign each, and not before there is a door to point to. */
export function guideToFrontier(report: Report): void {
  if ('showWar' in ops && S.seaOpen >= 2 && !S.flags.seaGuide) {
    S.flags.seaGuide = 1
    report.line('海禁既开——沿海行省可【建设】船坞置水师，【军务▾·兵马】页【军械局】可阅武库战船之数。涉海远征，无船不行。', 'notice')
  }
  const unmanned = FRONTIER_TOWNS.filter((town) => isActive(town) && hasLand(town) && !S.garrisons[town.id]?.zb).length
  if (!ops.showFrontier || southernScenario() || S.flags.jbGuide || unmanned < 3) return
  S.flags.jbGuide = 1
  report.line(
    `九边虚镇 ${unmanned} 处——镇无总兵，北骑阑入来去自如。赴【军务▾·九边】简任大将坐镇：镇得其人，则地方渐安、营伍补给日足，兴师该方亦多得胜算。`,
    'notice',
  )
}

declare module '../../../core/state' {
  interface Flags {
    seaGuide: 1
    jbGuide: 1
  }
}
