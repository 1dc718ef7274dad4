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

type Place = readonly [name: string, province: ProvinceRecord]
export const provincesHeld = (): Place[] => directLands().flatMap(({ kind, name, record }) => (kind === 'prov' ? [[name, record] as const] : []))

const HIDDEN = 8
export const hiddenIn = ({ _hiddenField = HIDDEN }: ProvinceRecord): number => _hiddenField
export const delaysIn = ({ _delayQ }: ProvinceRecord): boolean => _delayQ === _q4Now()

export function localSeason(report: Report): void {
  const grafts = readGrafts()
  const delayed: string[] = []
  for (const [name, province] of provincesHeld()) {
    const graft = grafts.get(name) ?? 25
    province._hiddenField ??= HIDDEN
    if (graft > 55 && chance(0.3)) gain(province, '_hiddenField', 1, 60)
    if (S.intel >= 70 && chance(0.3)) loss(province, '_hiddenField', 1)
    province._withheld = Math.min(35, Math.max(0, graft * 0.35 + province.unrest * 0.12 - S.intel * 0.08))
    if (province.unrest <= 65 || !chance(0.18)) continue
    province._delayQ = (_q4Now() + 1) as QuarterNumber
    delayed.push(plainName(name))
  }
  tellTogether(report, 'warning', delayed, (places) => `${places}有司以灾盗推诿，诏令稽迟——巡按核实或更易其官可解。`)
}

/** what those who serve in each province have on their hands, on the average */
function readGrafts(): ReadonlyMap<string, number> {
  const sums = new Map<string, [sum: number, men: number]>()
  for (const official of S.officials) {
    const { post, graft = 20 } = official
    if (!post || !isFree(official)) continue
    const [sum, men] = sums.get(post) ?? [0, 0]
    sums.set(post, [sum + graft, men + 1])
  }
  return new Map([...sums].map(([post, [sum, men]]) => [post, sum / men]))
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
