import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'

/** How much of what is sent to a province sticks to the hands there, 0 to 100. */
export interface LocalGraft {
  /** to those of its officials, of its officers, and of both */
  local: number
  army: number
  blend: number
}

export function _localGraft(province: string): LocalGraft {
  const free = S.officials.filter(isFree)
  const posted = free.filter(({ post }) => post === province)
  const local = posted.length ? mean(posted, 25) : avgGraft()
  const chiefs = free.filter(({ faction, pos }) => faction === '军门' && pos?.includes(province.slice(0, 2)))
  const army = chiefs.length ? mean(chiefs, 40) : graftOfCommander(province)
  return { local, army, blend: local * 0.55 + army * 0.45 }
}
const mean = (officials: readonly OfficialRecord[], unknown: number): number =>
  officials.reduce((sum, { graft }) => sum + (graft ?? unknown), 0) / officials.length

function graftOfCommander(province: string): number {
  const general = S.provinces[province]?.general
  return general ? Math.max(20, 55 - (general.ability ?? 60) / 2) : 30
}
