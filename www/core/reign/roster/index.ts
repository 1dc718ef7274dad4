import type { OfficialRecord } from '../../../officials/register/official'
import { CAPTAINS_AND_GOVERNORS } from './captains-and-governors'
import { CIVIL_OFFICIALS } from './civil-officials'
import { COURT_AND_FRONTIER } from './court-and-frontier'
import { LEADING_MEN } from './leading-men'
import { MILITARY_OFFICERS } from './military-officers'
import { MINISTERS_AND_KIN } from './ministers-and-kin'
import { NOBLES } from './nobles'
import { PALACE } from './palace'

/** A historical person as 1627 finds him. Those with an `era` belong to the courts of the south and enter no reign of 1627. */
export type RosterRow = Readonly<OfficialRecord & { bio: string }>

/** The register keeps this order, and the first to bear a ministry's title holds its seat. */
export const OFFICIALS: readonly RosterRow[] = [
  ...LEADING_MEN,
  ...COURT_AND_FRONTIER,
  ...MINISTERS_AND_KIN,
  ...CAPTAINS_AND_GOVERNORS,
  ...CIVIL_OFFICIALS,
  ...MILITARY_OFFICERS,
  ...PALACE,
  ...NOBLES,
]
