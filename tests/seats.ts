import { officialAge } from '../www/core/reign/age'
import { S } from '../www/core/state'
import { readSeats, type Seat, seatsOf } from '../www/officials/register/holding'
import { AT_COURT } from '../www/officials/register/leaving'
import type { OfficialRecord } from '../www/officials/register/official'
import { isFree } from '../www/officials/register/out-of-office'
import { governable, readServing } from '../www/officials/register/provinces'
import { ROLES, seatsFor } from '../www/officials/register/roles'
import { SEATS } from '../www/officials/register/seats'
import { fuListOf } from '../www/realm/map/prefecture-list'

/** a general's command belongs to his post, and whoever leads an army keeps his while he is away */
const OF_THE_POST = ['post', 'genProv', 'genDom', 'governor', 'campaign']

/** The hereditary land of a jailed duke waits for him. */
const waitsFor = (official: OfficialRecord | undefined, { kind, key }: Seat): boolean =>
  !!official?.jailed && kind.name === 'nobles' && Object.values(S.dominions).some(({ fief }) => fief?.type === 'noble' && fief.id === key)

const OLDEST = 95
/** Seats that name a dead, a jailed, an exiled or an unknown man, one who is ill and at rest, or one older than men become. */
export function misplaced(): string[] {
  return [...readSeats()].flatMap(([id, seats]) => {
    const official = S.officials.find((o) => o.id === id)
    return official && isFree(official) && !official.exiled && !official._illRest && officialAge(official) <= OLDEST
      ? []
      : seats.filter((seat) => !waitsFor(official, seat)).map(({ kind, key }) => `${kind.name} ${key}: ${official?.name ?? id}`)
  })
}
const TITLES = new Set(SEATS.flatMap(({ titles }) => Object.values(titles ?? {})))
/** a third one has the title alone */
const BRUSH = '司礼监秉笔太监'
/** Men who are called by a seat that is not theirs, or wait for a post while they serve in one. */
export function misnamed(): string[] {
  const sitting = readSeats()
  const isCalled = (official: OfficialRecord): boolean =>
    seatsOf(official, sitting).some(({ kind, key }) => kind.titles?.[key] === official.pos) || official.pos === BRUSH
  const waits = ({ post, pos }: OfficialRecord): boolean => !!post && /^候[任用]/.test(pos)
  return S.officials
    .filter((official) => isFree(official) && (waits(official) || (TITLES.has(official.pos) && !isCalled(official))))
    .map(({ name, pos }) => `${name} ${pos}`)
}
/** Beyond its quota a province may have a known man in each of its prefectures. */
const mostOf = (province: string, role: string): number => Math.max(seatsFor(province, role), role === '知府' ? fuListOf(province).length : 0)
/** Posts with more men than seats, and men in a province who hold another seat that binds. What a governor keeps from afar does not. */
export function crowded(): string[] {
  const serving = readServing()
  const posts = governable().flatMap((province) =>
    Object.keys(ROLES)
      .filter((role) => (serving.get(province + role)?.length ?? 0) > mostOf(province, role))
      .map((role) => province + role),
  )
  const sitting = readSeats()
  const twice = S.officials.filter(
    (official) =>
      official.post &&
      isFree(official) &&
      seatsOf(official, sitting).some(
        ({ kind }) => !kind.loose && !OF_THE_POST.includes(kind.name) && !(official.heldAfar && AT_COURT.includes(kind.name)),
      ),
  )
  return [...posts, ...twice.map(({ name, pos }) => `${name} ${pos}`)]
}
/** Prefects and guards of cities that raiders hold. */
export function inLostCities(): string[] {
  const prefects = S.officials.filter((official) => isFree(official) && official.postRole === '知府' && S.fuRaided[official.postFu ?? ''])
  const guards = S.forces.ming.filter(({ id, men }) => men > 0 && S.fuRaided[id.replace('fugar_', '')])
  return [...prefects.map(({ name, postFu }) => `${name} governs ${postFu}`), ...guards.map(({ name }) => `${name} guards it`)]
}
