import { provLost } from '../../../../core/reign/lands'
import { gain, loss, S } from '../../../../core/state'
import type { OfficialRecord } from '../../../../officials/register/official'
import type { DominionRecord, ProvinceRecord } from '../../../provinces/province'
import { ageOf, countyTax, governorOf, headTax, magistrateOf } from '../standing'

// What a new land pays in a quarter.

export interface Income {
  silver: number
  grain: number
}

/** A new province that is lost pays whoever holds it. */
export const payingLands = (): [name: string, land: DominionRecord][] => Object.entries(S.dominions).filter(([name]) => !provLost(name))

/** for so many quarters its people long for their old ruler, and its conquerors must stay */
export const RESTLESS = 8

/** Its magistrate, markets, farms and schools work first: what they calm pays better. */
export function serveTheLand(land: DominionRecord, record: DominionRecord | ProvinceRecord = land): void {
  const { weisuo = 0, shuyuan = 0 } = land.bld ?? {}
  if (magistrateOf(land)) gain(record, 'morale', 0.5, 78)
  loss(record, 'unrest', 0.5 * weisuo, 8)
  gain(record, 'morale', 0.3 * shuyuan, 80)
}

export function incomeOf(land: DominionRecord): Income {
  const { bld = {}, unrest } = land
  let silver = (land.tax ?? 0) + headTax(land)
  const by = shareOf(land)
  if (by !== 1) silver = Math.round(silver * by)
  if (land.remnant) silver = halved(silver)
  if (land.status === 'annexed' && ageOf(land) < RESTLESS) silver = halved(silver)
  const governor = land.status === 'province' ? undefined : governorOf(land) // a province's sends his silver with all the others
  const magistrate = magistrateOf(land)
  silver += fromGovernor(governor) + (magistrate ? countyTax(magistrate) : 0) + Math.round(1.5 * (bld.shiji ?? 0))
  const grain = (land.grain ?? 0) + ((governor?.ability ?? 0) >= 80 ? 1 : 0) + Math.round(1.6 * (bld.tuntian ?? 0))
  const arrives = unrest > 85 ? 0.3 : unrest > 70 ? 0.5 : 1
  return arrives === 1 ? { silver, grain } : { silver: Math.round(silver * arrives), grain: Math.round(grain * arrives) }
}
/** Native chiefs keep their share. */
function shareOf({ status, govMode }: DominionRecord): number {
  if (status === 'province') return 2
  if (status === 'integrated') return 1.5
  return status === 'annexed' && govMode === 'tu' ? 0.7 : 1
}
const halved = (silver: number): number => Math.min(silver, Math.max(1, Math.round(silver / 2)))
const fromGovernor = (governor: OfficialRecord | undefined): number => (governor ? (governor.ability >= 75 ? 2 : 1) : 0)

/** What the army of occupation costs. A port is guarded from its ships, and farms feed their soldiers. */
export function occupationCost(land: DominionRecord): number {
  if (!land.freshWar || land.status === 'port' || ageOf(land) >= RESTLESS || land.bld?.tuntian) return 0
  return governorOf(land) ? 1 : 2
}

/** What they will send at the end of this quarter, if none of them keeps it back. */
export function landsDue(): Income {
  const due = { silver: 0, grain: 0 }
  for (const [, land] of payingLands()) {
    const { silver, grain } = incomeOf(land)
    due.silver += (land._raidTax ? Math.round(silver / 2) : silver) - occupationCost(land)
    due.grain += grain
  }
  return due
}
