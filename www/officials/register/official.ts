import type { QuarterNumber, QuarterStamp } from '../../core/calendar'

/** Everyone who can hold office, living or dead. Modules that give an official more fields merge them into this. */
export interface OfficialRecord {
  id: string
  name: string
  /** the position as it is written: an office, a former one, or waiting for one */
  pos: string
  /** the province or new land he is posted to, and what he is there */
  post?: string | null
  postRole?: string | null
  /** where a prefect and a magistrate sit; read only while `post` is set */
  postFu?: string
  postXian?: string
  faction: string
  persona: 'martyr' | 'able' | 'scholar' | 'eunuch' | 'flatter' | 'jian'
  ability: number
  loyalty: number
  graft: number
  bio?: string
  trait?: string
  /** birth year; 0 or missing until somebody asks for his age */
  born?: number
  /** rank, 1 the highest; what he is worth today says `pinOf` */
  pin?: number
  /** steps of demotion, 0 to 4 */
  _pinPenalty?: number
  exp?: number
  /** how often inspectors have examined him */
  _knownQ?: number
  /** 0 to 100; he never dies of it */
  fatigue?: number
  /** earned in war and in office, 0 to 100 */
  merit?: number
  govMerit?: number
  jiguan?: string
  /** the portrait that he keeps, if not one that fits his age and rank */
  face?: string
  /** his career, a line each */
  cv?: string[]
  /** the province or new land he commands */
  genProv?: string
  genDom?: string
  milRank?: number
  campaign?: 1 | string | boolean
  /** `grace`: favour gave it, not merit */
  jue?: { hao: string; rank: string; grace?: 1 }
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
  /** leads a unit; commands a prefecture's garrison; runs the grain transport */
  ledArmy?: string
  shoubeiFu?: string
  _caoyun?: 1
  /** quarters that he still learns in a ministry */
  study?: number
  /** when he took his seat, and the year of a top graduate's first one */
  _sinceQ?: QuarterNumber
  _dingjia?: 1 | string
  _rzPostYear?: number
  /** serves in a post above his rank: which, for how many quarters, and the rank that he is confirmed in */
  _quanshe?: string
  _quansheN?: number
  _quanshePin?: number
  /** seated although his rank does not fit */
  _shuli?: 1
  /** kept in the capital, kept in his post: no automatic posting moves him */
  keepJing?: boolean
  _liuren?: boolean
  /** concurrent titles as they are shown: honours, and the seats that he keeps from afar */
  jiaxian?: string
  /** the titles of the seats at court that he keeps while he serves elsewhere */
  heldAfar?: string[]
  /** his position before he was sent to wait for another */
  _formerPos?: string
  dead?: boolean | 1
  deathCause?: string
  jailed?: boolean | 1
  /** the quarter in which he was taken: after a year without a sentence he may die there */
  jailQ?: QuarterStamp
  crime?: string
  /** what prison keeps for him: position, post, loyalty */
  oldPos?: string
  _oldPost?: string
  _oldPostRole?: string
  _loyBeforeJail?: number
  retired?: boolean | 1
  /** seriously ill; the year his sick leave began; never to be employed again */
  _ill?: 1
  _illRest?: number
  _noReuse?: 1
  /** the quarter of his last natural rise in graft */
  _gq?: QuarterNumber
  _once?: Record<string, 1>
}
