import { fmtN } from '../../../core/reign/figures'
import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { MOST_ARMOUR } from '../working'
import { store } from './store'

/** Mines, weaving and arms works of the state: what officials leave of them, and what they cost all the same. */
export function stateIndustries(): string | false {
  const { kuang = 0, zhi = 0, qi = 0 } = S.guanying ?? {}
  const levels = kuang + zhi + qi
  if (levels <= 0) return false
  const graft = avgGraft()
  const left = Math.max(0, 1 - graft / 150)
  const upkeep = fmtN(1.5 * levels)
  const income = fmtN((4 * kuang + 3 * zhi) * left)
  const armour = fmtN(0.5 * qi * left)
  const net = fmtN(income - upkeep)
  S.treasury = fmtN(S.treasury + net)
  store('jia', armour, MOST_ARMOUR)
  const outcome =
    net >= 0 ? `净入 ${net} 万` : `<span class="down">净亏 ${-net} 万（贪墨 ${Math.round(graft)}，经手之吏层层剥蚀——官营之利，半入私囊）</span>`
  return `官营产业：矿冶织造课银 +${income} 万${armour > 0 ? `、军器局出甲仗 +${armour} 万套` : ''}，维护糜银 ${upkeep} 万——${outcome}`
}
