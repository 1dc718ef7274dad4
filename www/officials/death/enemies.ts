import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { _histDeathOf } from '../../core/reign/age'
import { provLost } from '../../core/reign/lands'
import { fledSouth, inSouth, southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { lastRaid } from '../../military/register/calm'
import { unitOf } from '../../military/register/doors'
import { rebelsAbout } from '../../military/register/enemy'
import { fuListOf } from '../../realm/map/prefecture-list'
import { FU_META } from '../../realm/map/prefectures'
import { holdsTheWall } from '../register/duty'
import { FRONTIER_TOWNS, FRONTIER_VICEROYS } from '../register/frontier'
import type { Fate } from '../register/life-limit'
import type { OfficialRecord } from '../register/official'
import { stationOf } from '../register/stations'

// Nobody meets the death of history where it cannot come: no battle without an enemy.

/** What history has in store for him, if it can still come: the new masters of the north execute nobody where there are none. */
export function fateOf(official: OfficialRecord | undefined): Fate | undefined {
  const fate = _histDeathOf(official)
  return fate && (fate.c !== '伏诛' || inSouth()) ? fate : undefined
}

export type Foe = 'qing' | 'kou'
/** He is beaten for good. */
export const isGone = (foe: Foe): boolean => (foe === 'qing' ? !!S.flags.jianzhouFallen : !rebelsAbout())

/** Whether that enemy was where he serves in the year that ends. */
export function hasFaced(official: OfficialRecord, foe: Foe): boolean {
  if (isGone(foe)) return false
  const places = provincesOf(official)
  if (inSouth() && foe === 'qing') return (places.length ? places : [ops.seatProvince()]).some(isFoughtOver)
  if (foe === 'kou')
    return places.length ? places.some(isRebellious) || (places.includes(CAPITAL) && wasBesieged()) : !!official.pos?.includes('督师')
  if (
    [S.expedition, S.expedition2].some((army) => army && NORTH_EAST.includes(army.tid) && [army.genId, ...(army.fuIds ?? [])].includes(official.id))
  )
    return true
  return lastRaid() >= S.year - 1 && (holdsTheWall(official) || places.some((province) => RAIDED.includes(province)))
}
const wasBesieged = (): boolean => S.flags.jiashen === 'held' && S.year === 1645
/** When 1644 begins, the rebels are on their way to the capital. */
export const isYetToCome = (official: OfficialRecord, foe: Foe): boolean =>
  foe === 'kou' && S.year === 1644 && !S.flags.jiashen && provincesOf(official).includes(CAPITAL)
const CAPITAL = '京师(北直隶)'
const NORTH_EAST = ['liao', 'jianzhou']
const RAIDED = [CAPITAL, '辽东', '山西', '陕西']
/** South of the river they come province by province. */
const isFoughtOver = (province: string): boolean =>
  !!S.provinces[province]?.watcher ||
  provLost(province) ||
  fuListOf(province).some((prefecture) => S.fuOwn[prefecture] === 'qing') ||
  (fledSouth() && province === '南直隶' && marked('yangzhouHeld', 'yangzhouFallen'))
const isRebellious = (province: string): boolean =>
  (S.forces.rebels[province]?.men ?? 0) > 0 || fuListOf(province).some((prefecture) => S.fuOwn[prefecture] === 'lost')

function provincesOf(official: OfficialRecord): string[] {
  const { id, post, genProv, ledArmy, shoubeiFu, jingShuai } = official
  const towns = FRONTIER_TOWNS.filter((town) => Object.values(S.garrisons[town.id] ?? {}).includes(id))
  const viceroyalty = FRONTIER_VICEROYS.find((place) => S.viceroys[place.id] === id)
  const overseen = FRONTIER_TOWNS.filter((town) => (viceroyalty?.towns as readonly string[] | undefined)?.includes(town.id))
  return [
    post,
    genProv,
    unitOf(ledArmy)?.prov,
    shoubeiFu && FU_META[shoubeiFu]?.parent,
    jingShuai && ops.seatProvince(),
    southernScenario() && stationOf(official),
    ...[...towns, ...overseen].flatMap(({ provs }) => provs),
    ...(ops.CIV_VICS.find((place) => S.govGen[place.id] === id)?.provs ?? []),
  ].filter((province): province is string => !!province)
}
