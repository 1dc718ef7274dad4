/** 清 and 后金, the rebels, foreign lands, and scholars who hold no office */
export type PersonaSide = 'ming' | 'qing' | 'rebel' | 'foreign' | 'jianghu'
/** the reign that begins in 1627, or the courts of the south */
export type PersonaEra = 'cz' | 'nm'

export interface PersonaRecord {
  readonly id: string
  readonly name: string
  readonly era: PersonaEra | 'both'
  /** where he stands when the reign begins */
  readonly side: PersonaSide
  readonly role: 'wen' | 'wu' | 'huan' | 'xun' | 'shi' | 'shang' | 'other'
  /** ability */
  readonly a: number
  /** loyalty to the Ming */
  readonly lo: number
  readonly fac?: string
  /** his painting; most have none */
  readonly p?: string
  readonly bio: string
}
