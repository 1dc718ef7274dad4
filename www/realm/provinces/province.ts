/** One province of the realm, or a new land that is governed like one. */
export interface ProvinceRecord {
  rest?: Record<string, number>
  /** population as written in the registers, such as 1200万 */
  pop?: string
  popN?: number
  /** the population that its farmland once fed */
  popN0?: number
  morale: number
  unrest: number
  fort: number
  disaster?: string
  disasterLv?: string
  tax?: string | number
  troops?: string
  desc?: string
  /** how far waste land has been reclaimed */
  kenhuang?: number
  bld?: Record<string, number>
  general?: { name: string; ability: number } | null
  lostAtStart?: 1 | boolean
  lostTo?: string
  occupied?: 1 | boolean
  offmap?: 1 | boolean
  parent?: string
  daxi?: 1 | boolean
  _dominion?: 1 | boolean
  _absorbed?: 1 | boolean
}

/** A conquered land or vassal. */
export interface DominionRecord {
  rest?: Record<string, number>
  status: 'vassal' | 'annexed' | 'port' | 'integrated' | 'province'
  morale: number
  unrest: number
  guihua?: number
  tax?: number
  fort?: number
  bld?: Record<string, number>
  general?: { name: string; ability: number } | null
  governor?: { id: string } | null
  magistrate?: { oid: string } | null
}
