import type { ProvinceRecord } from '../../realm/provinces/province'
import { S } from '../state'
import { fmtN } from './figures'
import { isHeld } from './lands'
import { hasTech } from './reforms'
import { inSouth } from './south'

// People and what they bear: farmland, the size of the army. All in ten-thousands.

/** The number in a register's text: 1200 of "1200万", 0 of "薄". */
export const _parseWan = (text: string | number | undefined): number => Number.parseFloat(/[\d.]+/.exec(String(text ?? ''))?.[0] ?? '') || 0

/** The province's live record, its population counted. */
export function _provPop(name: string): ProvinceRecord | null {
  const province = S.provinces?.[name]
  if (!province) return null
  if (!province._dominion && province.popN === undefined) {
    province.popN = _parseWan(province.pop)
    province.popN0 = Math.max(1, province.popN)
  }
  return province
}

/** How many people the province's fields can feed. */
export function _provMuCap(name: string): number {
  const province = S.provinces?.[name]
  if (!province?.popN0) return Number.POSITIVE_INFINITY
  const reclaimed = 1 + 0.06 * (province.kenhuang ?? 0)
  return fmtN(province.popN0 * 1.35 * reclaimed * (hasTech('tuntian') ? 1.05 : 1))
}

function peopleOf(counts: (province: ProvinceRecord) => boolean): number {
  let total = 0
  for (const name of Object.keys(S.provinces ?? {})) {
    const province = _provPop(name)!
    if (counts(province)) total += fmtN(province.popN) // as `clamp` will keep them
  }
  return Math.round(total)
}
/** Provinces lost during the reign still stand in the registers. */
const registered = (): number => peopleOf(({ _dominion, lostAtStart }) => !_dominion && !(lostAtStart && !S.flags.liaoRetaken))
/** The realm's people. A court in the south counts its own land alone. */
export const _mingTotalPop = (): number => (inSouth() ? peopleOf(isHeld) : registered())

/** The most men that the realm can keep under arms, and the number from which it groans. */
export const _recruitHardCap = (): number => Math.max(28, Math.round(registered() * 0.0045 * (1 + 0.03 * (S.flags.qingou ?? 0))))
export const _recruitSoftCap = (): number => Math.max(22, Math.round(_recruitHardCap() * 0.8))
