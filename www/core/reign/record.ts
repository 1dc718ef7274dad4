import type { ConsortRecord, PrinceRecord } from '../../family/person'
import type { Forces, UnitKind } from '../../military/register/army'
import type { OfficialRecord } from '../../officials/register/official'
import type { DominionRecord, ProvinceRecord } from '../../realm/provinces/province'
import type { LawRecord } from '../../realm/reforms/laws'
import type { QuarterNumber, QuarterStamp } from '../calendar'
import { copyOf, defaults } from '../state'
import { HAREM_LADIES } from './consorts'
import { FORCES_INIT } from './forces'
import { PROV_DATA } from './provinces'

// The fields that every reign starts with. Silver, grain, men and people are counted in ten-thousands.
export const BUREAUS = ['吏', '户', '礼', '兵', '刑', '工'] as const
export type Bureau = (typeof BUREAUS)[number]
export type Difficulty = 'easy' | 'normal' | 'hard' | 'iron'
export interface Talent {
  id: string
  grade: 'tian' | 'di' | 'xuan' | 'huang'
  name: string
  desc: string
  weight: number
}
export interface March {
  men: number
  /** the unit that marches whole; it stays in the register, and its men count there */
  unit?: string
  kind?: string
  orderedKey?: QuarterStamp
  /** quarters still to go */
  arriveIn?: number
}
/** Men who are being raised. Orders of older saves lack what came later. */
export interface RecruitOrder {
  prov: string
  kind: UnitKind
  men: number
  /** how hard the province was pressed, 1 to 3 */
  intensity?: number
  /** in which way; missing: the usual one */
  method?: string
  cavType?: 'zhong' | 'qing' | ''
  /** what was paid */
  silver?: number
  grain?: number
  /** bound for the reserve camp, or for the garrison of the province */
  toReserve?: number
  toGar?: number
  orderedKey?: QuarterStamp
}

declare module '../state' {
  interface GameState {
    runId: string
    diff: Difficulty | 'nm'
    diffName: string
    talents: Talent[]
    disasterRate: number
    enemyRate: number

    year: number
    quarter: number
    qName: string[]
    age: number

    treasury: number
    neichu: number
    grain: number
    gold: number
    troops: number
    arms: { jia: number; huo: number; ma: number }
    ships: { sha: number; fu: number; pj: number; jb: number }

    people: number
    wenguan: number
    eunuch: number
    xungui: number
    army: number
    gentry: number
    harem: number
    foreign: number
    fanbu: number
    zongshi: number

    authority: number
    intel: number
    partyHeat: number
    energy: number
    /** strain that exhausted quarters leave behind, and the health it costs: 0 sound, 1 unwell, 2 gravely ill */
    tire: number
    bodyTier: number
    shaanxi: number
    seaOpen: number

    courtDone: boolean
    firstCourt: boolean
    /** the accession case */
    wei: 'pending' | 'dead' | 'pressed' | 'kept' | 'done'

    officials: OfficialRecord[]
    provinces: Record<string, ProvinceRecord>
    forces: Forces
    dominions: Record<string, DominionRecord>
    liubu: Partial<Record<Bureau, string>>
    liubuShi: Partial<Record<Bureau, string>>
    neigeYuan: string[]
    haremLadies: ConsortRecord[]
    princes: PrinceRecord[]
    marchQueue: March[]
    recruitQueue: RecruitOrder[]

    tech: { points: number; tree: Record<string, number>; picks?: Record<string, Record<number, number[]>>; laws?: LawRecord[] }
    omenCur: string
    omenNext: string
    omenFore: string
    stats: Record<string, number>
    /** the running chronicle, newest last */
    log: string[]

    /** a reign that has ended, and why */
    dead?: boolean
    deadWhy?: string
    deadEid?: string

    /** reigns passed on, and the successor's era */
    generation?: number
    eraName?: string
    eraY0?: number
    /** the southern continuation, and the southern scenario with its regime */
    nanming?: 1 | boolean
    nmMode?: 1 | boolean
    nmRegime?: string
    zhengtong?: number
  }
  interface Flags {
    ironman: 1
    /** no talents, no treasures, no tree */
    baishen: 1
    libuAutoPin: 0 | 1
    sxRose: 1
    _guestSave: 1
    _startNote: string
    liaoRetaken: boolean | 1
    jianzhouFallen: boolean | 1
    /** purges of the military households */
    qingou: number
    _apptBonusY: number
    _apptBonusN: number
    _tanheQ: QuarterStamp
    weiQ: QuarterNumber
    weiPath: string
    _seatOnce: Record<string, 1>
    [guide: `_guide_${string}`]: 1
    [chill: `chill_${string}`]: number
  }
}

const NONE_YET = { relief: 0, war: 0, warWin: 0, jinshi: 0, tech: 0, barter: 0, appoint: 0, graft: 0 }

// The opening values of a new reign are another matter: they stand with its making.
defaults(() => ({
  diff: 'normal',
  diffName: '中兴之主',
  talents: [],
  disasterRate: 1,
  enemyRate: 1,
  year: 1627,
  quarter: 1,
  qName: ['春', '夏', '秋', '冬'],
  age: 16,
  treasury: 0,
  neichu: 40,
  grain: 0,
  gold: 0,
  troops: 0,
  arms: { jia: 0, huo: 0, ma: 0 },
  ships: { sha: 0, fu: 0, pj: 0, jb: 0 },
  people: 50,
  wenguan: 50,
  eunuch: 50,
  xungui: 50,
  army: 50,
  gentry: 50,
  harem: 50,
  foreign: 50,
  fanbu: 45,
  zongshi: 50,
  authority: 65,
  intel: 15,
  partyHeat: 20,
  energy: 100, // none would mean that he has worked himself to death
  tire: 0,
  bodyTier: 0,
  shaanxi: 0,
  seaOpen: 1,
  courtDone: false,
  firstCourt: false,
  officials: [],
  provinces: copyOf(PROV_DATA),
  forces: copyOf(FORCES_INIT),
  dominions: {},
  liubu: {},
  liubuShi: {},
  neigeYuan: [],
  haremLadies: copyOf(HAREM_LADIES) as ConsortRecord[],
  princes: [],
  marchQueue: [],
  recruitQueue: [],
  tech: { points: 1, tree: {} },
  omenCur: 'ping',
  omenNext: 'ping',
  omenFore: 'ping',
  stats: { ...NONE_YET },
  log: [],
}))
