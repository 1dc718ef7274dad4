import type { DominionRecord, ProvinceRecord } from '../../realm/provinces/province'
import { own, S } from '../state'
import { PROV_DATA } from './provinces'
import { fledSouth, inSouth } from './south'

// Which lands are the realm's.

/** A province as it stands in this reign, else as every reign finds it. */
export const P = (name: string): ProvinceRecord | undefined => own(S.provinces ?? {}, name) ?? own(PROV_DATA, name)

/** A new land in which soldiers were raised has an entry among the provinces, and is none. */
export function provinceNamed(name: string): ProvinceRecord | undefined {
  const province = own(S.provinces ?? {}, name)
  return province?._dominion ? undefined : province
}
export const allProvinces = (): [name: string, province: ProvinceRecord][] => Object.entries(S.provinces).filter(([, { _dominion }]) => !_dominion)

// Two questions about every land: is it ours today, and is it lost? Neither ours nor lost is what never was ours, what has become a
// land of its own, and what another court of the dynasty or the Dutch hold.

/** An enemy of the dynasty has taken it. */
export const isLost = ({ lostTo, occupied, daxi }: Pick<ProvinceRecord, 'lostTo' | 'occupied' | 'daxi'>): boolean => !!(lostTo || occupied || daxi)
export const provLost = (name: string): boolean => isLost(own(S.provinces ?? {}, name) ?? {})
export const lostLands = (): string[] => Object.keys(S.provinces ?? {}).filter((name) => isLost(S.provinces[name]!))

/** Ours today: the throne's orders run there. A dependent prefecture such as 琼州 counts. */
export const isHeld = (province: ProvinceRecord | undefined): province is ProvinceRecord =>
  !!province &&
  !isLost(province) &&
  !province._dominion &&
  !(province.lostAtStart && !S.flags?.liaoRetaken) &&
  !province.offmap &&
  !province._absorbed &&
  !province.holland &&
  province.nmOwner !== 'rival'

export const provHeld = (name: string): boolean => isHeld(own(S.provinces ?? {}, name))
export const heldProvinces = (): [name: string, province: ProvinceRecord][] => Object.entries(S.provinces).filter(([, province]) => isHeld(province))
/** Given up with the capital: its war is no longer told, and only the way back to Peking frees it. */
export const leftBehind = (name: string): boolean => fledSouth() && !!own(S.provinces ?? {}, name)?.occupied
/** A court in the south hears nothing of land that is not its own. */
export function isSilent(name: string): boolean {
  const province = provinceNamed(name)
  return inSouth() && !!province && !isHeld(province)
}
/** Held, and a province proper. */
export const provInner = (name: string): boolean => provHeld(name) && !S.provinces[name]!.parent

/** Land of the realm, not a vassal or a port. */
export const _domMingLand = (land: DominionRecord): boolean => ['annexed', 'integrated', 'province'].includes(land.status)
/** As a province a new land has a record of its own, and how it fares is written there. */
export const governedRecord = (name: string, { status }: DominionRecord): ProvinceRecord | undefined =>
  status === 'province' ? provinceNamed(name) : undefined
