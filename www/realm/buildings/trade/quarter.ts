import { stampNow } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { gain, loss, own, S } from '../../../core/state'
import { afresh, isFresh } from '../../../core/wordings'
import { shipCargo } from './cargo'
import { honourContracts } from './contracts'
import { collect, type Worth } from './customs'
import { marketNow } from './market'
import { oldRouteSilver, welcomeOldRoutes } from './old-routes'
import { raidAsOutlaw, raidCoast, sellSafePassage } from './pirates'
import { opening, TRADE_ROUTES, whyNoRoute } from './routes'

/** A quarter at sea: what merchants bring, and what it costs. */
export function settleTrade(report: Report): void {
  const open = opening() >= 2
  const backing = open ? sendCapital(report) : SCATTERED
  const worth = routesWorth()
  welcomeOldRoutes(report)
  const market = marketNow(backing)
  collect(worth, market, report)
  if (open) {
    angerSomebody(report)
    shipCargo(market, report)
  }
  guard('barterAuto', () => honourContracts(report))
  if (open) {
    raidCoast(report)
    sellSafePassage(report)
  }
  raidAsOutlaw(report)
}

/** what trade is worth without the throne's silver in it */
const SCATTERED = 0.15
/** What goes into it at the end of a quarter, as far as there is any. */
export const tradeCapitalDue = (stored = S.treasury): number => (opening() >= 2 ? fmtN(Math.min(S.tradeCapital, Math.max(0, stored))) : 0)
function sendCapital(report: Report): number {
  const paid = tradeCapitalDue()
  if (paid <= 0) return SCATTERED
  S.treasury = fmtN(S.treasury - paid)
  report.line(
    `市舶司领本金 <b>${paid}</b> 万两发舶出海——海课随本而丰；然海寇飓风，蚀的便是此本（本愈厚、蚀愈重，未必尽赚，厚本之档惟海疆极盛、四方安堵时相宜）。`,
    'finance',
  )
  return Math.round(100 * (0.4 + paid / 50)) / 100
}

function routesWorth(): Worth {
  const worth = { silver: oldRouteSilver() + (koreaTrades() ? 4 : 0), grain: 0, esteem: 0 }
  for (const route of TRADE_ROUTES) {
    if (whyNoRoute(route)) continue
    worth.silver += route.base.treasury ?? 0
    worth.grain += route.base.grain ?? 0
    worth.esteem += route.base.foreign ?? 0
  }
  if (S.flags._buff_hyhq === stampNow()) worth.silver = fmtN(1.3 * worth.silver)
  return worth
}
const koreaTrades = (): boolean => !!S.flags.koreaFreed && ['vassal', 'port', 'integrated'].includes(own(S.dominions, '朝鲜')?.status ?? '')

/** what the censors hold against it, once a year; in between the report only counts it */
const OUTCRY: readonly string[] = [
  '以天子之尊，与番夷争什一之利，非盛世之事',
  '沿海人家改种甘蔗，米要从外省买。船一日不来，便有一日没有饭吃',
  '番商见了县官不跪，百姓都看在眼里',
  '商船带银子来，也带刀来。今年的刀，比去年长',
  '港口的先生教完《孟子》，学生问他哪一日起南风',
]

/** Whatever the duties are, somebody minds; the censors mind the trade itself. */
function angerSomebody(report: Report): void {
  if (S.tariff === 0) {
    gain(S, 'foreign', 1)
    report.line('薄课招商：番舶闻风踵至——外夷观感+1。')
  }
  if (S.tariff === 2) {
    loss(S, 'foreign', 1)
    report.line('重关榷利：番商怨课重，私贩渐多——外夷观感−1。', 'lasting')
  }
  const outcry = opening() === 3 ? 1 : 0.5
  loss(S, 'wenguan', outcry)
  if (isFresh('言官论市舶', 4)) report.line(`言官交章论市舶：「${afresh('论市舶', OUTCRY)}」——清议哗然（文官−${outcry}）。`)
  else report.line(`言官论市舶未息——文官−${outcry}。`, 'lasting')
}
