import { fmtN } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { gain, loss } from '../../core/state'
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
