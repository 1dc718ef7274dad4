/** A unit of the Ming army; men in ten-thousands. */
export interface ArmyUnit {
  id?: string
  name: string
  label?: string
  kind: 'bu' | 'qi' | 'shui' | 'pao' | 'mix'
  men: number
  supply: number
  morale: number
  zhanli?: number
  prov?: string
  note?: string
  /** a province's standing garrison */
  _garrison?: 1 | boolean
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
