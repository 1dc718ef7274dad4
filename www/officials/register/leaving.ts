import { holds } from '../../core/saves/check'
import { list, record } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { keepFromAfar } from './afar'
import { neigeSuccession } from './cabinet'
import { type Seat, seatsOf } from './holding'
import type { OfficialRecord } from './official'
import { type SeatName, wording } from './seat-kind'
import { SEATS } from './seats'

/** What a viceroy keeps while he serves elsewhere. */
export const AT_COURT: readonly SeatName[] = ['liubu', 'liubuShi', 'neigeId', 'neigeYuan']
/** What he keeps when he loses his place in the provinces. */
export const WITH_ARMY: readonly SeatName[] = [...AT_COURT, 'campaign']

/** Takes him out of every seat, and returns what he has left by name. Those in `keep` he goes on holding from afar. Whoever
 * calls this writes his new position in the same step, or the next look at the ministries seats him again by the old one. */
export function vacateOffice(id: string, keep: readonly SeatName[] = [], cause = '其人转任'): string[] {
  const official = S.officials.find((o) => o.id === id)
  if (!official) return []
  const seats = seatsOf(official).sort((a, b) => SEATS.indexOf(a.kind) - SEATS.indexOf(b.kind))
  const staying = seats.filter(({ kind }) => keep.includes(kind.name))
  const leaving = seats.filter((seat) => !staying.includes(seat))
  const titleOf = ({ kind, key }: Seat): string => wording(kind.left ?? kind.shown, key, official)
  const left = leaving.map(titleOf) // some names are told by the seat itself
  for (const { kind, key } of leaving) kind.clear?.(key, official)
  keepFromAfar(official, staying.map((seat) => titleOf(seat).replace('内阁', '')).filter(Boolean))
  neigeSuccession(leaving.some(({ kind }) => kind.name === 'neigeId') ? cause : '')
  return [...new Set(left.filter(Boolean))]
}

/** A prisoner keeps the prefecture and the county that he may come back to, and since when he served there; whoever is sent away does not. */
export function forgetPlace(official: OfficialRecord): void {
  for (const kept of ['postFu', 'postXian', '_sinceQ'] as const) delete official[kept]
}

/** Death or prison takes him out of every seat, and the quarter's report will know which. */
export function beTaken(official: OfficialRecord, cause: string): string[] {
  const seats = seatsOf(official).map(({ kind, key }) => ({ seat: kind.name, key, id: official.id }))
  if (seats.length) S.vacated = [...(S.vacated ?? []), ...seats]
  return vacateOffice(official.id, [], cause)
}

/** Called to a seat in the capital, he gives up what he holds in the provinces. Returns his post there. */
export function _xingquVacate(official: OfficialRecord | undefined): string {
  if (!official) return ''
  const released = official.post ? official.post + (official.postRole ?? '') : ''
  for (const { kind, key } of seatsOf(official)) if (IN_THE_PROVINCES.includes(kind.name)) kind.clear!(key, official)
  delete official.postFu
  delete official.postXian
  return released
}
const IN_THE_PROVINCES: readonly SeatName[] = ['post', 'fuOff', 'genProv', 'genDom', 'governor']

/** The place where he serves is lost, or given to another. Whoever is with an army then leads on, and only has no post to come home to:
 * true. */
export function keepsArmy(official: OfficialRecord | undefined): boolean {
  if (!official?.campaign) return false
  vacateOffice(official.id, WITH_ARMY)
  forgetPlace(official)
  official.pos = '候任京师'
  return true
}

const vacated = { seat: '', key: '', id: '' }
holds({ vacated: list(record(vacated)) })
declare module '../../core/state' {
  interface GameState {
    /** seats whose holders have died or been jailed since the last report */
    vacated?: (typeof vacated)[]
  }
}
