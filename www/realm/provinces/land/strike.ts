import { gain, loss, S } from '../../../core/state'
import type { ProvinceRecord } from '../province'

/** Where people are content and trust the throne, a disaster is borne in silence. */
export function alarmPeople(province: ProvinceRecord): void {
  if (S.people >= 80 && province.unrest <= 20) return
  gain(province, 'unrest', 10)
  loss(province, 'morale', 6, 5)
}
