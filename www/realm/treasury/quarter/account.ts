import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { tlv } from '../../../core/saves/record'
import { S } from '../../../core/state'
import { _calcSeasonIncome, type SeasonRevenue } from '../revenue'
import { _seasonPay, type SeasonSpending } from '../spending'

/** The quarter's account of silver, with what its steps hand on to each other. */
export interface Account {
  revenue: SeasonRevenue
  spending: SeasonSpending
  /** what the treasury gains or loses by the two, and what a talent has spared it of that */
  balance: number
  spared: number
  /** how many provinces sent grain, what went to garrisons abroad, and what was left when people and armies had eaten */
  provinces: number
  farRations: number
  grainLeft: number
  /** what the sea brought, a few words each */
  sea: string[]
}

export function accountOf(report: Report): Account {
  report.account ??= assessed()
  return report.account
}
function assessed(): Account {
  const revenue = _calcSeasonIncome()
  const spending = _seasonPay(revenue)
  const balance = revenue.income - spending.pay
  const spared = sparedOf(balance)
  return { revenue, spending, spared, balance: balance + spared, provinces: 0, farRations: 0, grainLeft: 0, sea: [] }
}
/** what a talent takes off a deficit */
export const sparedOf = (balance: number): number => (balance < 0 && tlv('cang') >= 1 ? fmtN(Math.ceil((balance * 9) / 10) - balance) : 0)

/** The player has ended the quarter: its account is the one that the ministry showed him, whatever happens from now on. */
export function assessQuarter(report: Report): void {
  accountOf(report)
  countRaidedQuarters()
}
/** Right after the account: a province sacked later in this settlement still pays half for two whole quarters. */
function countRaidedQuarters(): void {
  for (const province of Object.values(S.provinces)) if (province._raidTax && --province._raidTax <= 0) delete province._raidTax
}

declare module '../../../core/report' {
  interface Report {
    account?: Account
  }
}
