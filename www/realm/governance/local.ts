import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { chance } from '../../core/random'
import { type Report, tellTogether } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { isFree } from '../../officials/register/out-of-office'
import { plainName } from '../map/names'
import { directLands } from '../provinces/land/direct-lands'
import type { ProvinceRecord } from '../provinces/province'

// How a province's offices serve the court: fields kept off the registers, revenue held back, edicts delayed. None of it costs
// anything by itself; it shows where government is bad.

export type Place = readonly [name: string, province: ProvinceRecord]
export const provincesHeld = (): Place[] => directLands().flatMap(({ kind, name, record }) => (kind === 'prov' ? [[name, record] as const] : []))

const HIDDEN = 8
export const hiddenIn = ({ _hiddenField = HIDDEN }: ProvinceRecord): number => _hiddenField
export const delaysIn = ({ _delayQ }: ProvinceRecord): boolean => _delayQ === _q4Now()

export function localSeason(report: Report): void {
  const grafts = readGrafts()
  const delayed: string[] = []
  for (const [name, province] of provincesHeld()) {
    const graft = grafts(name)
    province._hiddenField ??= HIDDEN
    if (graft > 55 && chance(0.3)) gain(province, '_hiddenField', 1, 60)
    if (S.intel >= 70 && chance(0.3)) loss(province, '_hiddenField', 1)
    province._withheld = riskOf(graft, province)
    if (province.unrest <= 65 || !chance(0.18)) continue
    province._delayQ = (_q4Now() + 1) as QuarterNumber
    delayed.push(name)
  }
  const told = (places: string): string => `${places}有司以灾盗推诿，诏令稽迟——巡按核实或更易其官可解。`
  tellTogether(report, 'warning worry', delayed, told, delayed.map(plainName))
}

const riskOf = (graft: number, { unrest }: ProvinceRecord): number => Math.min(35, Math.max(0, graft * 0.35 + unrest * 0.12 - S.intel * 0.08))
/** How much of a province's revenue is at risk: as it was last settled, or in the first quarter as it would be now. */
export function readWithheld(): (name: string, province: ProvinceRecord) => number {
  const grafts = readGrafts()
  return (name, province) => province._withheld ?? riskOf(grafts(name), province)
}

/** what those who serve in a province have on their hands, on the average */
function readGrafts(): (province: string) => number {
  const known = new Map<string, { sum: number; men: number }>()
  for (const official of S.officials) {
    const { post, graft = 20 } = official
    if (!post || !isFree(official)) continue
    const there = known.get(post)
    if (there) {
      there.sum += graft
      there.men++
    } else known.set(post, { sum: graft, men: 1 })
  }
  return (province) => {
    const { sum, men } = known.get(province) ?? { sum: 25, men: 1 }
    return sum / men
  }
}

declare module '../provinces/province' {
  interface ProvinceRecord {
    /** in hundredths of its fields, 0 to 60; how much of its revenue is at risk, 0 to 35 */
    _hiddenField?: number
    _withheld?: number
    /** the quarter in which its offices delay what is ordered */
    _delayQ?: QuarterNumber
    /** the year in which an inspector came last */
    _inspectY?: number
  }
}
