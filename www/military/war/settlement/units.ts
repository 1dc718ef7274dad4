import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { hundredths } from '../../register/strength'
import { warAttritKinds } from '../arms'
import type { Expedition } from '../expedition'

/** the units from which it comes */
export const inField = ({ drawn }: Expedition): ArmyUnit[] => Object.keys(drawn).flatMap((id) => (drawn[id]! > 0 ? (unitOf(id) ?? []) : []))

/** A battle costs a share of the army; how many of them died enters its ledger. */
export function suffer(army: Expedition, share: number, won: boolean): void {
  const before = army.men
  warAttritKinds(army, share, won)
  countOwn(army, before - army.men, won ? 0.55 : 0.7)
}
/** Enters them into its ledger: so many of them are dead, the others wounded. */
export function countOwn(army: Expedition, lost: number, dead: number): void {
  army.myDead = hundredths((army.myDead ?? 0) + lost * dead)
  army.myWound = hundredths((army.myWound ?? 0) + lost * (1 - dead))
}
