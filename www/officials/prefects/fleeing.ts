import { loss } from '../../core/state'
import { cvAdd } from '../register/career'
import { vacateOffice } from '../register/leaving'
import type { OfficialRecord } from '../register/official'

/** He has left a fallen city over its wall, and waits at court for what will be made of it. */
export function flee(official: OfficialRecord, city: string): void {
  vacateOffice(official.id)
  official.pos = '逃归候勘'
  official._taogui = 1
  loss(official, 'loyalty', 3, 10)
  cvAdd(official, `${city}城陷，缒城逃归——候勘阙下`)
}
