import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { seaLordsShare, superintendentsShare } from './collectors'
import type { Market } from './market'
import { OPENINGS, opening, sailors } from './routes'
import { shares, tariff } from './settings'

/** What the routes are worth before anything is taken from it. */
export interface Worth {
  silver: number
  grain: number
  esteem: number
}

/** What the customs take in, and where it goes. */
export function collect(worth: Worth, market: Market, report: Report): void {
  const lord = seaLordsShare()
  const superintendent = superintendentsShare()
  const silver = Math.round(Math.round(worth.silver * market.silver) * lord.left * superintendent.left)
  const grain = Math.round(worth.grain * market.grain)
  const esteem = Math.round(worth.esteem * market.esteem)
  const kept = market.kept > 0 ? `，郑氏截留 ${Math.round(100 * market.kept)}%` : ''
  const reasons = `${OPENINGS[opening()]}·${tariff().name}，官绅配合 ${percent(market.help)}%、番舶向背 ${percent(market.trust)}%${kept}`
  const why = `（${reasons}${superintendent.note}${lord.note}）`
  if (!silver && !grain && !esteem) {
    if (opening() >= 2) report.line(`市舶司报：本季海贸课银不足一万两，不入总账${why}。`, 'lasting') // from one port nobody expects more
    return
  }
  const split = divide(silver)
  payFleet(report)
  S.grain = fmtN(S.grain + grain)
  gain(S, 'foreign', esteem)
  const gold = silver >= 6 ? Math.max(1, Math.round(0.08 * silver)) : 0
  S.gold = fmtN(S.gold + gold)
  const brought = [
    `海贸课银 +${silver}万（${split}）`,
    grain && `番稻 +${grain}万石`,
    esteem && `外夷观感 +${esteem}`,
    gold && `宝源局抽分黄金 +${gold}万两`,
  ]
  report.line(`市舶司报：${brought.filter(Boolean).join('、')}${why}。`, 'finance')
}
const percent = (share: number): number => Math.floor(100 * share + 1e-9)

function divide(silver: number): string {
  const { shui, nei } = shares()
  const fleet = fmtN((silver * shui) / 100)
  const purse = fmtN((silver * nei) / 100)
  const treasury = fmtN(silver - fleet - purse)
  S.treasury = fmtN(S.treasury + treasury)
  S.neichu = fmtN(S.neichu + purse)
  S.flags._shuiZiyang = fmtN((S.flags._shuiZiyang ?? 0) + fleet)
  return `太仓+${treasury}、水师自养+${fleet}、内帑+${purse}`
}

/** The fleet lives on its own fund. What that lacks the treasury pays, or nobody does. */
function payFleet(report: Report): void {
  const need = fmtN(0.3 * sailors())
  const fund = S.flags._shuiZiyang ?? 0
  S.flags._shuiZiyang = fmtN(Math.max(0, fund - need))
  const lacking = fmtN(need - fund)
  if (lacking <= 0) return
  const more = shares().shui < 60 ? '可赴【市舶】页调高水师抽分' : '' // its share can be no larger
  if (S.treasury >= lacking) {
    S.treasury = fmtN(S.treasury - lacking)
    report.line(`水师自养金不继，太仓垫付舟师之饷 ${lacking} 万${more && `——${more}，使舟师自养`}。`, 'finance')
  } else {
    loss(S, 'army', 1)
    report.line(`水师自养金竭、太仓亦绌——舟师缺饷，军心-1。${more && `${more}。`}`, 'warning')
  }
}
