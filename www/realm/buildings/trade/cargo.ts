import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { provHeld } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, own, S } from '../../../core/state'
import { TRADE_GOODS, type TradeGood } from './goods'
import type { Market } from './market'
import { sailors } from './routes'
import { isHeavy } from './settings'

/** The goods that the emperor has chosen sail together: all of it arrives, or nothing. */
export function shipCargo(market: Market, report: Report): void {
  const good = own(TRADE_GOODS, S.tradeGood ?? '')
  if (!good) return
  const { name, provs, base, foreign } = good
  if (!provs.some(isOpen)) {
    return report.line(`${name}货路断绝：货源之地（${provs.join('、')}）非王化所及——市舶司无货可发，请改发他路。`, 'lasting')
  }
  if (chance(riskOf(good))) {
    loss(S, 'army', 1)
    return report.line(`海寇截洋：主发${name}之船未出外洋，桅灯先灭了。本季${name}之利尽没，军心−1。`, 'warning')
  }
  const silver = Math.max(1, Math.round(base * market.silver))
  S.treasury = fmtN(S.treasury + silver)
  if (foreign) gain(S, 'foreign', foreign)
  if (chance(0.3)) {
    S.flags.yaoCai = (S.flags.yaoCai ?? 0) + 1
    const kept = southernScenario() ? '行在太医收贮' : '太医院收贮入库'
    const use = southernScenario() ? '遣医诊治可用' : '【起居▾·太医院】可用'
    report.line(`番舶随贡药材一剂——${kept}（药材现有 ${S.flags.yaoCai} 剂，${use}）。`)
  }
  const esteem = foreign ? `、外夷观感 +${foreign}` : ''
  report.line(`主发${name}出海：番舶争市，货贿充牣——海课 +${silver}万${esteem}（水师哨护，海寇远避）。`, 'finance')
}

function isOpen(name: string): boolean {
  return provHeld(name) && (!southernScenario() || ops.nmOwnerOf?.(name) === 'own')
}
/** A fleet and watchful eyes keep pirates away. */
const riskOf = ({ risk }: TradeGood): number =>
  Math.max(0.02, risk + (isHeavy() ? 0.08 : 0) - Math.min(0.12, 0.02 * sailors()) - Math.min(0.08, (0.08 * S.intel) / 100))
