import { type Change, change } from '../../../core/effects'
import { gain, loss, S } from '../../../core/state'

/** Something that is seen in a province: in the quarter's report, or by the emperor's own eyes. It fits any province and season. */
export interface StreetScene {
  id: string
  tag: string
  /** what is seen, and what the emperor makes of it */
  t: string
  said: string
  /** what it changes in the province: its people by a share */
  unrest?: number
  morale?: number
  people?: number
  change?: Change
  /** first-hand proof of graft */
  graft?: true
}

export function playScene({ unrest = 0, morale = 0, people = 0, change: by }: StreetScene, name: string): void {
  const province = S.provinces[name]!
  if (unrest > 0) gain(province, 'unrest', unrest, 95)
  else loss(province, 'unrest', unrest, 5)
  if (morale > 0) gain(province, 'morale', morale)
  else loss(province, 'morale', morale)
  if (people) province.popN = (province.popN ?? 100) * (1 + people)
  change(by)
}
/** What the emperor grants in it must be there. */
export const isAffordable = ({ change: { treasury = 0, grain = 0 } = {} }: StreetScene): boolean =>
  S.grain + grain >= 0 && (treasury >= 0 || S.treasury + treasury >= 0)
