import { type Change, change, fxText } from './effects'
import type { Report } from './report'

// Small sums that come or go quarter after quarter have no line of their own: the accounts name them all in one.

/** Changes it like `change`, where no other line of this report gives the sum. */
export function sundry(report: Report, what: string, by: Change, treasury?: 'debt'): Change {
  const moved = change(by, treasury)
  const sums = fxText(moved)
  if (sums) report.sundries = [...(report.sundries ?? []), `${what}（${sums}）`]
  return moved
}

/** Written last, with what the privy purse has paid. */
export function tellSundries(report: Report): void {
  const { sundries = [] } = report
  if (sundries.length) report.line(`杂项出入：${sundries.join('、')}。`, 'finance')
}

declare module './report' {
  interface Report {
    /** a few words each, with their sums */
    sundries?: string[]
  }
}
