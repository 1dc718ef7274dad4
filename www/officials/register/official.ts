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
  /** how often inspectors have examined him */
  _knownQ?: number
  /** 0 to 100; he never dies of it */
  fatigue?: number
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
  /** a person of the southern courts only */
  era?: 'nm'
  /** fit for civil and for military office */
  _chujiang?: 1
  /** the ability that he entered with, and the mark of those who may grow beyond the common measure */
  baseAb?: number
  _kejuTop?: 1
  /** commands the capital army; governs a county of a new land */
  jingShuai?: boolean | 1
  xianDom?: string
  /** his position before he was sent to wait for another */
  _formerPos?: string
  dead?: boolean | 1
  jailed?: boolean | 1
  /** the quarter of his last natural rise in graft */
  _gq?: QuarterNumber
  _once?: Record<string, 1>
}
