import type { QuarterNumber } from '../../core/calendar'

/** Everyone who can hold office, living or dead. Modules that give an official more fields merge them into this. */
export interface OfficialRecord {
  id: string
  name: string
  /** the position as it is written: an office, a former one, or waiting for one */
  pos: string
  /** the province or seat he is posted to, and what he is there */
  post?: string | null
  postRole?: string | null
  faction: string
  persona: 'martyr' | 'able' | 'scholar' | 'eunuch'
  ability: number
  loyalty: number
  graft: number
  bio?: string
  trait?: string
  /** birth year; 0 or missing until somebody asks for his age */
  born?: number
  /** rank, 1 the highest */
  pin?: number
  exp?: number
  merit?: number
  jiguan?: string
  /** his career, a line each */
  cv?: string[]
  /** the province or new land he commands */
  genProv?: string
  genDom?: string
  milRank?: number
  campaign?: 1 | string
  jue?: { hao: string; rank: string }
  /** fit for civil and for military office */
  _chujiang?: 1
  dead?: boolean | 1
  jailed?: boolean | 1
  /** the quarter of his last natural rise in graft */
  _gq?: QuarterNumber
  _once?: Record<string, 1>
}
