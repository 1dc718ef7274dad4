/** foot, horse, navy, guns, a corps of all three, and the corps that fights with firearms alone */
export type UnitKind = 'bu' | 'qi' | 'shui' | 'pao' | 'hun' | 'shenji'

/** Armour, firearms and horses in ten-thousands, as the arsenal counts them; kept to three decimals, shown with one. */
export interface Arms {
  jia: number
  huo: number
  ma: number
}

/** A unit of the Ming army; men in ten-thousands. They change through the doors in this folder alone. */
export interface ArmyUnit {
  rest?: Record<string, number>
  id: string
  name: string
  label?: string
  kind: UnitKind
  /** heavy or light horse; who has none is told by `cavalryOf` */
  cavType?: 'zhong' | 'qing'
  /** those in camp: whoever is in the field stands in his campaign's `drawn` */
  men: number
  /** the establishment: how many it may have, those in the field among them; ask `_forceCap` */
  cap?: number
  supply: number
  morale: number
  /** what battles, drill and neglect have made of it, 0 to 3 */
  vet?: number
  /** battle experience, 0 to 100 */
  zhanli?: number
  /** the share of its men who stand in the book alone */
  ghost?: number
  /** the arms that it carries itself */
  equip?: Arms
  /** of what a mixed corps is made: only the proportions count */
  mix?: { bu: number; qi: number; pao: number }
  /** where it stands; nowhere while it is on the road, or when it fled and found no place */
  prov?: string
  note?: string
  /** a province's standing garrison */
  _garrison?: 1 | boolean
  /** raised and fed by its province */
  _local?: 1 | boolean
  /** has taken recruits */
  _recruited?: 1 | boolean
  /** guards a prince's fief */
  _fief?: 1
  /** where those who joined later come from */
  sourceMix?: Record<string, number>
  /** its name before it was first renamed */
  _origName?: string
}
export interface EnemyArmy {
  name: string
  leader?: string
  men: number
  supply: number
  support: number
}
export interface Forces {
  ming: ArmyUnit[]
  qing: EnemyArmy
  /** by province */
  rebels: Record<string, EnemyArmy>
}
