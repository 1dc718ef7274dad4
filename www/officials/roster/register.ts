import { officialAge } from '../../core/reign/age'
import { S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { _eunuchInPost, isEunuch } from '../register/calling'
import { _dutyTag, hasHisPlace } from '../register/duty'
import { postOf, readSeats, type Sitting } from '../register/holding'
import type { OfficialRecord } from '../register/official'
import { isFree, restsAtHome } from '../register/out-of-office'
import { pinOf } from '../register/ranks'

// Who is listed under which tab, filter and order. The true figures decide, whatever the player may see of them.

/** An official as the roster reads him, once each time that it is drawn. */
export interface Entry {
  official: OfficialRecord
  seats: Sitting
  /** every post that he holds */
  posts: string
  idle: boolean
}
export function readRegister(): Entry[] {
  const seats = readSeats()
  return S.officials.map((official) => {
    const posts = postOf(official, seats)
    return { official, seats, posts, idle: !posts && restsAtHome(official.pos) }
  })
}

// ---- tabs

const serves = ({ official, idle }: Entry): boolean => isFree(official) && !idle

function callingOf({ official }: Entry): 'huan' | 'xun' | 'wu' | 'wen' {
  const party = partyOf(official)
  if (isEunuch(official) || party === '阉余') return 'huan'
  if (party === '勋贵') return 'xun'
  return party === '军门' || official.postRole === '总兵' ? 'wu' : 'wen'
}
const waits = (entry: Entry): boolean => {
  const { official, seats, posts } = entry
  return serves(entry) && !posts && !official.faction?.includes('宦') && !_eunuchInPost(official) && !hasHisPlace(official, seats)
}

export const TABS = {
  all: { label: '在朝', lists: serves },
  hou: { label: '候任', lists: waits },
  xian: { label: '闲住', lists: ({ official, idle }: Entry) => !official.dead && idle },
  wai: { label: '外任', lists: ({ official }: Entry) => isFree(official) && !!official.post },
  wen: { label: '文臣', lists: (entry: Entry) => serves(entry) && callingOf(entry) === 'wen' },
  wu: { label: '武将', lists: (entry: Entry) => serves(entry) && callingOf(entry) === 'wu' },
  huan: { label: '内廷', lists: (entry: Entry) => serves(entry) && callingOf(entry) === 'huan' },
  xun: { label: '勋贵', lists: (entry: Entry) => serves(entry) && callingOf(entry) === 'xun' },
  yu: { label: '诏狱', lists: ({ official }: Entry) => !official.dead && !!official.jailed },
  gu: { label: '已故', lists: ({ official }: Entry) => !!official.dead },
} as const
export type Tab = keyof typeof TABS

// ---- filters

const ability = ({ official }: Entry): number => official.ability ?? 0
const loyalty = ({ official }: Entry): number => official.loyalty ?? 50

/** Dismissed by the winter's review, he is up for no promotion. */
const STRUCK = '镌职听勘'
/** Will soon have served his term, or has served it and waits for the emperor. */
export const termEnds = ({ pin = 0, exp = 0, pos }: OfficialRecord): boolean => pin >= 4 && exp >= 80 && pos !== STRUCK
export const termServed = ({ pin, exp = 0, pos }: OfficialRecord): boolean => !!pin && pin <= 3 && exp >= 100 && pos !== STRUCK

export const FILTERS = {
  '': { label: '无筛', passes: () => true },
  ab90: { label: '才90+', passes: (entry: Entry) => ability(entry) >= 90 },
  ab80: { label: '才80-89', passes: (entry: Entry) => ability(entry) >= 80 && ability(entry) < 90 },
  ab7080: { label: '才70-79', passes: (entry: Entry) => ability(entry) >= 70 && ability(entry) < 80 },
  ab70: { label: '才≥70', passes: (entry: Entry) => ability(entry) >= 70 },
  loy60: { label: '忠≥60', passes: (entry: Entry) => loyalty(entry) >= 60 },
  loy40: { label: '忠<40', passes: (entry: Entry) => loyalty(entry) < 40 },
  age60: { label: '年逾六旬', passes: ({ official }: Entry) => officialAge(official) >= 60 },
  merit60: { label: '勋望≥60', passes: ({ official }: Entry) => Math.max(official.merit ?? 0, official.govMerit ?? 0) >= 60 },
  pin4: { label: '四品以上', passes: ({ official }: Entry) => pinOf(official) <= 4 },
  exp80: { label: '考满在即', passes: ({ official }: Entry) => termEnds(official) },
  km: { label: '考满候擢', passes: ({ official }: Entry) => termServed(official) },
  bu: { label: '部堂', passes: ({ official }: Entry) => [...Object.values(S.liubu), ...Object.values(S.liubuShi)].includes(official.id) },
  keep: { label: '留京锁', passes: ({ official }: Entry) => !!official.keepJing },
  free: { label: '无差事', passes: ({ official, posts, seats }: Entry) => !posts && !_dutyTag(official, seats) },
} as const
export type Filter = keyof typeof FILTERS

/** The dead pass every filter. */
export const filtered = (entries: readonly Entry[], filter: Filter): Entry[] =>
  entries.filter((entry) => entry.official.dead || FILTERS[filter].passes(entry))

// ---- orders

export const SORTS = {
  '': { label: '原序', value: () => 0 },
  ab: { label: '才高', value: ability },
  loy: { label: '忠高', value: loyalty },
  pin: { label: '品级', value: ({ official }: Entry) => 10 - pinOf(official) },
  exp: { label: '历练', value: ({ official }: Entry) => official.exp ?? 0 },
  qing: { label: '清廉', value: ({ official }: Entry) => 100 - (official.graft ?? 0) },
} as const
export type Sort = keyof typeof SORTS

/** Without an order of the player's: by rank, the younger first, then the abler. */
export function sorted(entries: readonly Entry[], sort: Sort): Entry[] {
  if (sort) {
    const { value } = SORTS[sort]
    const valued = entries.map((entry) => ({ entry, by: value(entry) }))
    return valued.sort((a, b) => b.by - a.by).map(({ entry }) => entry)
  }
  const ranked = entries.map((entry) => ({ entry, rank: pinOf(entry.official), age: officialAge(entry.official), able: ability(entry) }))
  return ranked.sort((a, b) => a.rank - b.rank || a.age - b.age || b.able - a.able).map(({ entry }) => entry)
}
