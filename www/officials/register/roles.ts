import { _capFor } from '../../core/reign/provincial-posts'
import { _isWuOfficial } from './calling'
import { _milSeatCap } from './frontier'
import type { OfficialRecord } from './official'

// The posts of a province. A rank band is compared with `pinOf`: 1 is the highest, so `need` is the lowest rank that may
// hold the post and `min` the highest one that stoops to it.

export interface ProvincialRole {
  military?: true
  need?: number
  min?: number
  /** the rank that suits it best */
  fits: number
  /** the least ability with which somebody is sent */
  ability?: number
  /** how far his arrival calms the province */
  relief: number
  /** heads the province, so nobody holds it at home */
  head?: true
}
export const ROLES: Readonly<Record<string, ProvincialRole>> = {
  布政使: { need: 3, fits: 3, ability: 70, relief: 4, head: true },
  巡抚: { need: 3, fits: 3, ability: 72, relief: 6, head: true },
  按察使: { need: 4, fits: 4, ability: 62, relief: 4, head: true },
  都指挥使: { need: 5, min: 2, fits: 5, ability: 62, relief: 4, head: true, military: true },
  知府: { need: 5, min: 3, fits: 5, ability: 60, relief: 5 },
  知县: { need: 7, min: 6, fits: 7, relief: 3 },
  道台: { need: 5, min: 4, fits: 5, ability: 58, relief: 3 },
  知州: { need: 6, min: 4, fits: 6, ability: 52, relief: 3 },
  县丞: { need: 9, min: 6, fits: 8, relief: 3 },
  主簿: { need: 9, min: 8, fits: 9, relief: 3 },
  总兵: { need: 6, fits: 5, relief: 4, head: true, military: true },
  参将: { fits: 4, ability: 60, relief: 3, military: true },
  守备: { need: 9, min: 5, fits: 7, relief: 3, military: true },
  副将: { fits: 3, ability: 70, relief: 3, military: true },
}
export const isMilitary = (role: string): boolean => !!ROLES[role]?.military
/** A soldier at a soldier's work. Whoever governs a prefecture speaks and errs as a scholar, though he may belong to the officers' party. */
export const servesAsSoldier = (official: OfficialRecord): boolean => _isWuOfficial(official) && (!official.postRole || isMilitary(official.postRole))

/** How many officials of a role the province has seats for. */
export const seatsFor = (province: string, role: string): number =>
  ['参将', '守备', '副将'].includes(role) ? _milSeatCap(province, role) : _capFor(province, role)

interface Gate {
  need?: number
  min?: number
}
/** Every rank band, with those of ministers, vice ministers and grand secretaries. */
export const PIN_GATE: Readonly<Record<string, Gate>> = {
  ...Object.fromEntries(Object.entries(ROLES).filter(([, { need }]) => need)),
  shang: { need: 2 },
  shi: { need: 4 },
  neige: { need: 3 },
}
