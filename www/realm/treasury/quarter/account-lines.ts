import { _q4Now } from '../../../core/calendar'
import { fmtN } from '../../../core/reign/figures'
import { borderArmies } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { toldSurcharge } from '../spending'
import { accountOf } from './account'
import { isSpared } from './granary'

/** The two main accounts, in a line each. */
export function tellAccounts(report: Report): void {
  report.line(toldSilver(report), 'finance')
  report.line(toldGrain(report), 'finance')
}
const signed = (amount: number): string => `${amount >= 0 ? '+' : ''}${fmtN(amount)}`

function toldSilver(report: Report): string {
  const { revenue, spending, spared, balance } = accountOf(report)
  const { pay, payTroops, payBase, clanPay, men } = spending
  const clan = clanPay ? `含宗禄${clanPay}` : ''
  const local = men.local ? `，其中额设卫所约${men.local}万（饷约二成二、粮三成五）` : ''
  const parts = `兵饷${payTroops}${toldSurcharge(spending)}+基干${payBase}${clan}，兵约${men.all}万${local}`
  return `太仓：岁入 <b>${revenue.income}</b> − 军俸 <b>${pay}</b>（${parts}）${spared > 0 ? `+ 节用减亏 <b>${spared}</b> ` : ''}→ 库银 <b>${signed(balance)}</b>（此笔仅岁入减军俸，本季全部出入见上总览表）。`
}

const SEASON_WORD = ['春荒', '夏收', '秋熟', '冬藏']
function toldGrain(report: Report): string {
  const { harvest, eaten, rations } = report.books
  const { provinces, farRations, grainLeft } = accountOf(report)
  const halved = S.flags._caoHalfQ === _q4Now() ? '·漕丁怠运，到仓折半' : ''
  const season = `${SEASON_WORD[S.quarter - 1]}${isSpared() ? '·新君宽恤，四季照进' : ''}${halved}`
  const sum = `田赋本色约 <b>${harvest}</b>（${provinces}省·${season}）− 民食赈济 <b>${eaten}</b> − 军粮 <b>${rations}</b>${farRations > 0 ? ` − 远戍 <b>${farRations}</b>` : ''} → 净 <b>${signed(grainLeft)}</b>`
  return `漕粮：${sum}（此笔仅田赋减民食军粮，本季全部出入见上总览表）。卫所军粮已折算，非与${borderArmies()}同科。`
}
