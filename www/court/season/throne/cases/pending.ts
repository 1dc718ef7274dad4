import type { QuarterNumber } from '../../../../core/calendar'
import { ops } from '../../../../core/ops'
import { southernScenario } from '../../../../core/reign/south'
import { S } from '../../../../core/state'
import { GRAND_CASES, type GrandCaseRow } from './rows'

// At most one grand case hangs over the court.

export interface PendingGrandCase {
  cid: string
  /** the last quarter but one in which it can be decided; older saves hold a stamp */
  dl: QuarterNumber
}

export const casesOfReign = (): readonly GrandCaseRow[] => (southernScenario() ? (ops.NM_GRAND_CASES ?? []) : GRAND_CASES)
export const pendingCase = (): PendingGrandCase | null => (S.grandCase as PendingGrandCase | null | undefined) ?? null
export const rowOf = (pending: PendingGrandCase | null): GrandCaseRow | undefined => casesOfReign().find(({ id }) => id === pending?.cid)
