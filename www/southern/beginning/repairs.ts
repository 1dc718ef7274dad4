import { southernScenario } from '../../core/reign/south'
import { copyOf, own, S } from '../../core/state'
import type { ConsortRecord } from '../../family/person'
import { vacateOffice } from '../../officials/register/leaving'
import { isFree } from '../../officials/register/out-of-office'
import { isTaken, nmProvBlock } from '../owners'
import type { Regime } from '../record'
import { _xinjunProv, moveSeat, seatProvince } from '../seat'
import { NM_HAREM } from './consorts'
import { allegianceIn1645, seatServants } from './new-state'

// What older saves of the scenario lack.

/** Nobody can reign for a court that does not exist: such a save is refused. */
export function _knowSouthernCourt(): void {
  if (southernScenario() && !own<unknown>(NM_HAREM, S.nmRegime ?? '')) throw new Error(`unknown court ${S.nmRegime}`)
}

/** A court that has moved, and nobody knows where to, sits in the first province that it still holds. */
export function _seatSouthernCourt(): void {
  const { nm_seat, nm_seaCourt } = S.flags
  if (southernScenario() && !nm_seat && !nm_seaCourt && isTaken(seatProvince())) moveSeat(_xinjunProv())
}

/** Every province obeys somebody, and nobody serves where no order reaches him. */
export function _repairSouthernOwners(): void {
  if (!southernScenario()) return
  for (const [name, province] of Object.entries(S.provinces)) province.nmOwner ??= allegianceIn1645(S.nmRegime as Regime, name)
  const stranded = S.officials.filter((official) => isFree(official) && official.post && nmProvBlock(official.post))
  for (const official of stranded) {
    vacateOffice(official.id)
    Object.assign(official, { post: '', postRole: '', pos: '候任行在' })
  }
  if (!stranded.length) return
  const names = stranded.slice(0, 6).map(({ name }) => name)
  S.log.push(`政令不行之地，流官召还：${names.join('、')}${stranded.length > 6 ? '等' : ''}——候任行在`)
}

/** Whoever led the inner court had its title alone. */
export function _repairSouthernServants(): void {
  if (southernScenario()) seatServants(S)
}

/** The late emperor's consorts once came along, and the court's own were missing. */
export function _repairSouthernConsorts(): void {
  if (!southernScenario()) return
  const template = NM_HAREM[S.nmRegime as Regime]
  const chosenHere = ({ id }: ConsortRecord): boolean => id.startsWith('hz_r') || template.some((row) => row.id === id)
  S.haremLadies = S.haremLadies.filter(chosenHere)
  for (const row of template) {
    if (S.flags._haremGone?.[row.id]) continue
    const consort = S.haremLadies.find(({ id }) => id === row.id)
    if (consort) Object.assign(consort, { bio: row.bio, portrait: row.portrait, ...(row.dead && { dead: true }) })
    else if (!S.flags._haremReset) S.haremLadies.push(copyOf(row))
  }
}
