import { ops } from '../../core/ops'
import { provinceNamed, provLost } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import { inSouth } from '../../core/reign/south'
import { S } from '../../core/state'
import { dominionOf } from '../../realm/foreign/names'
import { _fuDisp, fuListOf } from '../../realm/map/prefecture-list'
import type { ProvinceRecord } from '../../realm/provinces/province'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'

// How a governor's province speaks for him or against him. Whatever else is said of him must not deny it.

const GOVERNORS = ['巡抚', '总督', '督师', '经略']
export const governs = (official: OfficialRecord): boolean =>
  isFree(official) && !!official.post && !official.campaign && GOVERNORS.includes(official.postRole ?? '') && !hostsCourt(official.post)
/** Its governor stands before a court in exile every morning. */
const hostsCourt = (province: string): boolean => inSouth() && province === ops.seatProvince()

type Hearts = Pick<ProvinceRecord, 'morale' | 'unrest'>
export interface Governed {
  /** what the ministry is told of his people */
  told: Hearts
  /** what he has lost */
  towns: string[]
  how: 'corrupt' | 'townsLost' | 'heartsLost' | 'fair' | 'well'
}
export function governed({ post, graft = 0 }: OfficialRecord): Governed {
  const land = post ?? ''
  const province = provinceNamed(land)
  const told = province ? reported(land, province) : (dominionOf(land) ?? { morale: 50, unrest: 30 })
  const towns = provLost(land) ? ['全境'] : fuListOf(land).filter(isSeized).map(_fuDisp)
  return { told, towns, how: judged(graft, province ?? told, told, towns) }
}
const isSeized = (prefecture: string): boolean => ['lost', 'qing'].includes(S.fuOwn[prefecture] ?? '')
/** What everybody can see weighs before what the ministry suspects. */
function judged(graft: number, { morale, unrest }: Hearts, heard: Hearts, towns: readonly string[]): Governed['how'] {
  if (graft >= 55) return 'corrupt'
  if (towns.length) return 'townsLost'
  if (heard.morale < 30 || heard.unrest >= 70) return 'heartsLost'
  return graft >= 35 || morale < 45 || unrest >= 55 ? 'fair' : 'well'
}

const BADLY: readonly Governed['how'][] = ['corrupt', 'townsLost', 'heartsLost']
/** He would be dismissed if he came to report today. */
export const governsBadly = (official: OfficialRecord): boolean => governs(official) && BADLY.includes(governed(official).how)

/** His province has fared worse since the last review. */
export function hasWorsened({ post, _kcBase: before }: OfficialRecord): boolean {
  const { unrest = 30, disaster, disasterYrs = 0 } = provinceNamed(post ?? '') ?? {}
  if (!before || before.prov !== post) return false
  return (!!disaster && disasterYrs >= before.dy + 0.9) || unrest >= before.unrest + 5
}
