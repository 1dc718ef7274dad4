import { LIBRARY } from './library'
import type { MemorialRow } from './row'
import { ARMS_AND_WALLS } from './rows/arms-and-walls'
import { CLAN_AND_PALACE } from './rows/clan-and-palace'
import { EXAMINATIONS } from './rows/examinations'
import { GRAIN_AND_RIVERS } from './rows/grain-and-rivers'
import { GUNS_AND_GARRISON } from './rows/guns-and-garrison'
import { LIAODONG } from './rows/liaodong'
import { MEN_AND_HORSES } from './rows/men-and-horses'
import { MILITARY_FARMS } from './rows/military-farms'
import { OFFICIALS_AND_CENSORS } from './rows/officials'
import { REBELS } from './rows/rebels'
import { RELIEF } from './rows/relief'
import { SEA_AND_NEIGHBOURS } from './rows/sea-and-neighbours'
import { CHAINS } from './rows/supplements/chains'
import { FURTHER_CLAN } from './rows/supplements/clan'
import { EUNUCH_CHIEF } from './rows/supplements/eunuch-chief'
import { FURTHER_FRONTIER } from './rows/supplements/frontier'
import { FURTHER_NEIGHBOURS } from './rows/supplements/neighbours'
import { FURTHER_OFFICIALS } from './rows/supplements/officials'
import { FURTHER_REVENUE } from './rows/supplements/revenue'
import { FURTHER_RITES } from './rows/supplements/rites-and-works'
import { TAXES_AND_COIN } from './rows/taxes-and-coin'

// The tables of the memorial court. The order in which the pool is joined counts: where two rows share an id, a chain
// finds the earlier one, and the first rows are what a court reads when nothing else can be drawn.

export { FIRST_COURT } from './rows/first-court'
export { URGENTS } from './rows/urgent'

export const JIANYAN: readonly MemorialRow[] = LIBRARY
/** families that the southern court does not hear: its land has neither that frontier nor those works */
export const NM_SKIP = /^jy_(bianxiang|bianqing|kuangshui|mashi|mazheng|yanke)/

const BASE: readonly MemorialRow[] = [
  ...TAXES_AND_COIN,
  ...RELIEF,
  ...GRAIN_AND_RIVERS,
  ...GUNS_AND_GARRISON,
  ...MEN_AND_HORSES,
  ...LIAODONG,
  ...ARMS_AND_WALLS,
  ...MILITARY_FARMS,
  ...REBELS,
  ...OFFICIALS_AND_CENSORS,
  ...EXAMINATIONS,
  ...CLAN_AND_PALACE,
  ...SEA_AND_NEIGHBOURS,
]
/** what comes only because an answer has promised it */
export const SEQUELS: readonly string[] = [...CHAINS, ...EUNUCH_CHIEF].flatMap(({ choices }) => choices.flatMap(({ chain }) => chain ?? []))
const ALWAYS_AT_HAND = ['tax', 'drought', 'party', 'fuRec']

export const MEMORIALS: readonly MemorialRow[] = [
  ...ALWAYS_AT_HAND.flatMap((id) => BASE.filter((row) => row.id === id)),
  ...BASE.filter((row) => !ALWAYS_AT_HAND.includes(row.id ?? '')),
  ...FURTHER_REVENUE,
  ...FURTHER_FRONTIER,
  ...FURTHER_OFFICIALS,
  ...FURTHER_CLAN,
  ...FURTHER_RITES,
  ...FURTHER_NEIGHBOURS,
  ...CHAINS,
  ...JIANYAN,
  ...EUNUCH_CHIEF,
]
