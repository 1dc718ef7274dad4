import { _q4, _q4Now } from '../../core/calendar'
import { jinName } from '../../core/reign/later-jin'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { CITY_PTS, EXTRA_LABELS } from './geometry/map-space'
import { REGIONS, type Region } from './geometry/regions'
import { isProvince, type Joined, joinedAs } from './holders'
import type { PlaceName, Point } from './naming'

// What is written on the map, in the order in which the names claim their room.

export interface MapName extends PlaceName {
  /** the region it names; a city or a note names none */
  land?: string
  /** province and joined land in ink, foreign land and note in faint light, lost land in pale red, city in red */
  look: 'own' | 'far' | 'held' | 'seat' | 'gloss'
  /** behind a province's name in the southern scenario: who has it */
  holder?: '清' | '西' | '彼' | '战' | '复'
}

export function mapNames(): MapName[] {
  const named = REGIONS.filter(({ name }) => name !== '东海女真' && name !== '野人女真') // they stand under 后金
  const provinces = named.filter(({ kind }) => kind === 'prov').map(provinceName)
  const lands = named.filter(({ kind }) => kind === 'foreign').sort((a, b) => sizeOf(b) - sizeOf(a))
  const cities = Object.entries(CITY_PTS).map(([text, at]): MapName => ({ text, at, kind: 'city', look: 'seat' }))
  const notes = Object.entries(EXTRA_LABELS).map(([text, at]): MapName => ({ text, at, kind: 'land', look: 'gloss' }))
  return [...provinces, ...lands.map(landName), ...cities, ...notes]
}
const sizeOf = ({ box: [left, top, right, bottom] }: Region): number => (right - left) * (bottom - top)

function provinceName({ name: land, anchor: at }: Region): MapName {
  const holder = southernScenario() ? holderOf(land) : undefined
  const name = plainName(land)
  const look = holder === '清' ? 'held' : 'own'
  return { land, text: holder ? `${name}·${holder}` : name, at, kind: 'province', look, ...(holder && { holder }) }
}
export const plainName = (land: string): string => (land === '京师(北直隶)' ? '北直隶' : land)

function holderOf(land: string): MapName['holder'] {
  const province = S.provinces[land]
  if (province?.occupied) return '清'
  if (province?.daxi) return '西'
  if (province?.nmOwner === 'rival') return '彼'
  if (province?.watcher) return '战'
  return province?.nmRecoveredQ ? '复' : undefined
}

/** Where the opened game shows it: the middle of that land lies under the accounts. */
const JIN: Point = [1150, 300]
function landName({ name: land, anchor }: Region): MapName {
  const [text, look] = landText(land)
  return { land, text, at: land === '后金' ? JIN : anchor, kind: 'land', look }
}

const JOINED: Readonly<Record<Joined, string>> = {
  annexed: '直辖',
  integrated: '内附',
  province: '行省',
  vassal: '藩属',
  port: '开港',
  new: '新附',
}
function landText(land: string): [text: string, look: MapName['look']] {
  const name = land === '苦夷' ? '苦夷岛' : land
  const joined = joinedAs(land)
  if (joined) return [`${name}（${land === '台湾' && joined === 'integrated' ? '内郡·设府' : JOINED[joined]}）`, 'own']
  if (land === '辽东') {
    if (!isProvince(land)) return ['辽东（敌踞）', 'held']
    const isFresh = _q4Now() - _q4(S.flags.liaoRetakenQ) <= 2 && !S.provinces.辽东?.lostTo
    return [isFresh ? '辽东（光复）' : '辽东', 'own']
  }
  if (land === '后金') {
    if (S.flags.jianzhouFallen) return ['后金（光复）', 'own']
    if (S.flags.liaoRetaken) return ['后金（残敌未犁）', 'held']
    return [jinName(), 'far']
  }
  return land === '察哈尔部' && S.flags.chahar ? ['察哈尔（归附）', 'own'] : [name, 'far']
}

declare module '../../core/state' {
  interface Flags {
    liaoRetakenQ: number
  }
}
