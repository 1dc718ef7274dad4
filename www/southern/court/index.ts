import { offer } from '../../core/ops'
import type { MemorialRow } from '../../court/memorials/row'
import { NM_URGENTS } from './dispatches'
import { NM_FIRST_COURT as FIRST_COURTS } from './first-court'
import { NM_GRAND_CASES } from './grand-cases'
import { nmApplyChoice } from './payload'
import { NM_MEMORIALS, nmCourtStart } from './queue'

// The memorial court of the south: what it hears, and what its answers mean there.

/** a save may name any court */
const NM_FIRST_COURT: Readonly<Record<string, readonly MemorialRow[]>> = FIRST_COURTS
const operations = { nmCourtStart, nmApplyChoice, NM_FIRST_COURT, NM_MEMORIALS, NM_URGENTS, NM_GRAND_CASES }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
