import type { DominionRecord, ProvinceRecord } from '../../realm/provinces/province'
import { ops } from '../ops'
import { own, S } from '../state'
import { PROV_DATA } from './provinces'
import { fledSouth } from './south'

// Which lands are the realm's.

/** A province as it stands in this reign, else as every reign finds it. */
export const P = (name: string): ProvinceRecord | undefined => own(S.provinces ?? {}, name) ?? own(PROV_DATA, name)

/** Held by the throne; a dependent prefecture such as 琼州 counts. */
export const isHeld = (province: ProvinceRecord | undefined): boolean =>
  !!province &&
  !province._dominion &&
  !province.lostAtStart &&
  !province.lostTo &&
  !province.occupied &&
  !province.daxi &&
  !province.offmap &&
  !province._absorbed

export const provHeld = (name: string): boolean => isHeld(S.provinces?.[name])
/** Given up with the capital: neither news nor bills of it reach a court that has fled south. */
export const leftBehind = (name: string): boolean => fledSouth() && !!own(S.provinces ?? {}, name)?.occupied
/** The same, or it obeys somebody else in the south. */
export const isSilent = (name: string): boolean => leftBehind(name) || !!ops.nmProvBlock?.(name)
/** Held, and a province proper. */
export const provInner = (name: string): boolean => provHeld(name) && !S.provinces[name]!.parent

/** Land of the realm, not a vassal or a port. */
export const _domMingLand = (land: DominionRecord): boolean => ['annexed', 'integrated', 'province'].includes(land.status)
