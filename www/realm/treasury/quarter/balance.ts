import { fmtN } from '../../../core/reign/figures'
import { fledSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import { _liubuOfficer } from '../../../officials/offices/ministries'
import { type Account, accountOf } from './account'

/** Revenue comes in, army and court are paid. */
export function balanceTreasury(report: Report): void {
  const account = accountOf(report)
  report.books.revenue = account.revenue.income
  report.books.pay = account.spending.pay
  S.neichu = Math.max(0, S.neichu)
  tellLosses(account, report)
  S.treasury = fmtN(S.treasury + account.balance - skimmed(account.revenue.income))
}

function tellLosses({ revenue: { gentryCut, loyCut } }: Account, report: Report): void {
  if (fledSouth() && !S.flags.nmTax) {
    S.flags.nmTax = 1
    report.line('江北赋税尽失，今岁入仅靠江淮以南——岁入大绌，朝廷用度须从新计较。', 'warning')
  }
  if (avgGraft() > 45) report.line('户部暗报：百官贪墨成风，岁入十成实收不足八成——钱粮都进了私囊。', 'lasting')
  if (gentryCut < 0.95) report.line(`缙绅配合不足（士绅${Math.round(S.gentry)}）：商税实收约 ${Math.round(gentryCut * 10)} 成。`, 'lasting')
  if (loyCut < 0.98) report.line('官员忠心不齐：州县软抗，岁入再折。', 'lasting')
}

/** A corrupt minister keeps some of it. The accounts are his own: only an audit can find out, and must know whose they were. */
function skimmed(revenue: number): number {
  S.flags._huSkim = 0
  delete S.flags._huSkimBy
  const minister = _liubuOfficer('户')
  if (!minister || (minister.graft ?? 25) < 55 || revenue <= 0) return 0
  S.flags._huSkim = fmtN(Math.min(0.18, (minister.graft - 50) / 250) * revenue)
  S.flags._huSkimBy = minister.id
  return S.flags._huSkim
}

/** Where money is short, nobody mends the walls. */
export function decayForts(report: Report): void {
  if (S.treasury >= 40 && accountOf(report).balance >= 0) return
  const decay = S.diff === 'iron' ? 0.45 : 0.3
  for (const province of Object.values(S.provinces)) {
    if (province.fort) province.fort = Math.max(0, Math.round((province.fort - decay) * 100) / 100)
  }
}

declare module '../../../core/state' {
  interface Flags {
    /** the loss of the northern taxes has been told */
    nmTax: 1
    /** what the revenue minister kept of the last quarter, and who he was */
    _huSkim: number
    _huSkimBy: string
  }
}
