/** foot, horse, navy, guns, a corps of all three, and the corps that fights with firearms alone */
export type UnitKind = 'bu' | 'qi' | 'shui' | 'pao' | 'hun' | 'shenji'

/** A unit of the Ming army; men in ten-thousands. */
export interface ArmyUnit {
  id?: string
  name: string
  label?: string
  kind: UnitKind
  /** heavy or light horse; who has none is told by `cavalryOf` */
  cavType?: 'zhong' | 'qing'
  men: number
  supply: number
  morale: number
  /** what battles, drill and neglect have made of it, 0 to 3; fixed when first asked for */
  vet?: number
  /** battle experience, 0 to 100 */
  zhanli?: number
  prov?: string
  note?: string
  /** a province's standing garrison */
  _garrison?: 1 | boolean
  /** raised and fed by its province */
  _local?: 1 | boolean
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
