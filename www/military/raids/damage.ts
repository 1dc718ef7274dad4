import { fmtN } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { gain, loss, S } from '../../core/state'
import type { ProvinceRecord } from '../../realm/provinces/province'

/** Some of its people are gone: killed, driven off, or fled. */
export function thin(province: ProvinceRecord, share: number): void {
  if (!province.popN) return
  loss(province, 'popN', province.popN * share, 10)
  province.popN = fmtN(province.popN)
}

export interface Damage {
  unrest: number
  morale?: number
  /** the share of its people that it loses */
  people: number
}
/** Armed men have gone through the province: its taxes are halved for two quarters. */
export function plunder(name: string, { unrest, morale = 0, people }: Damage): void {
  const province = _provPop(name)
  if (!province) return
  province._raided = 1
  province._raidTax = Math.max(2, province._raidTax ?? 0)
  gain(province, 'unrest', unrest)
  loss(province, 'morale', morale, 5)
  thin(province, people)
}

/** the men who are stationed in a province, in ten-thousands */
export const garrisonOf = (name: string): number =>
  fmtN(S.forces.ming.filter(({ prov }) => prov === name).reduce((sum, { men }) => sum + Math.max(0, men), 0))
