import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { estates, estatesName, hasGoldenFlowers, hasShops } from '../purse-sources'

// The emperor's own money: what flows into it by itself, and what the palace eats.

const PALACE = 2

export function fillPurse(report: Report): void {
  const sources = [fromEstates(), fromGoldenFlowers(), fromShops(), fromGoodYear(report), fromSeaTrade(), fromSeizures(), fromVassals()]
  const income = 2 + sources.reduce((sum, [amount]) => sum + amount, 0)
  const notes = sources.map(([, note]) => note).filter(Boolean)
  report.line(`${estatesName()}子粒、诸藩岁贡入内帑${income}万两${notes.length ? `（${notes.join('；')}）` : ''}。`, 'finance')
  const purse = fmtN(Math.max(0, S.neichu) + income)
  const palace = Math.min(PALACE, purse)
  S.neichu = fmtN(purse - palace)
  Object.assign(report.books, { purse: income, palace })
  if (palace === PALACE) return
  loss(S, 'eunuch', 2)
  report.line('内帑告罄，内廷用度无着——宫中上下颇有怨言（宦官好感−2）。', 'shortfall')
}

/** Written last, when nothing touches the purse any more. */
export function tellPalaceCosts(report: Report): void {
  if (report.books.palace < PALACE) return
  report.line(`内廷用度支内帑二万两（本季内帑 ${fmtN(report.before.neichu)}→${fmtN(S.neichu)}）。`, 'finance')
}

type Source = readonly [amount: number, note?: string]

function fromEstates(): Source {
  if (estates() === 1) return [2, `${estatesName()}经营二万——与民无争`]
  if (estates() !== 2) return [0]
  loss(S, 'gentry', 2)
  loss(S, 'people', 1)
  return [5, `${estatesName()}扩置五万——士绅、民心暗损`]
}
function fromGoldenFlowers(): Source {
  if (!hasGoldenFlowers()) return [0]
  if (S.treasury < 5) return [0, '金花银无银可拨——太仓见底，本季停支']
  S.treasury = fmtN(S.treasury - 5)
  return [5, '金花银五万——太仓岁拨内库之定例']
}
function fromShops(): Source {
  if (!hasShops()) return [0]
  gain(S, 'eunuch', 1)
  return [2, '皇店榷税二万——内库日充']
}
/** A lucky sign doubles what estates and shops have brought. */
function fromGoodYear({ quarter }: Report): Source {
  if (S.flags._buff_gfqs !== quarter) return [0]
  const again = { 0: 0, 1: 2, 2: 5 }[estates()] + (hasShops() ? 2 : 0)
  return again ? [again, `躬逢其盛，${estatesName()}皇店再得${again}万`] : [0]
}
function fromSeaTrade(): Source {
  const share = Math.max(0, S.seaOpen - 1)
  return share ? [share, `市舶抽分${share}万`] : [0]
}
function fromSeizures(): Source {
  const share = Math.round((S.flags._seizeThisQ ?? 0) * 0.1)
  delete S.flags._seizeThisQ
  return share > 0 ? [share, `抄没分润${share}万`] : [0]
}
function fromVassals(): Source {
  const share = Math.min(3, Object.values(S.dominions).filter(({ status }) => status === 'vassal').length)
  return share ? [share, `诸藩方物折价${share}万`] : [0]
}

declare module '../../../core/state' {
  interface Flags {
    /** silver seized into the treasury in this quarter */
    _seizeThisQ: number
  }
}
