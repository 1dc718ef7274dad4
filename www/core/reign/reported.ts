import type { ReportView } from '../../officials/trust/reports'
import type { ProvinceRecord } from '../../realm/provinces/province'
import { ops } from '../ops'
import { own, S } from '../state'
import { isSilent } from './lands'
import { fledSouth, southernScenario } from './south'

// One province, one figure: every window shows what its officials report, or the next one would give a liar away.

export function reported(name: string, province: ProvinceRecord): ReportView {
  const ours = !southernScenario() && !province.lostTo && !(province.occupied && fledSouth())
  const heard = ours && ops.jcView?.(name)
  const told = isSilent(name) ? { ...province, disaster: undefined } : province
  return heard || { ...told, morale: province.morale ?? 50, unrest: province.unrest ?? 30, src: 'real' }
}
/** Hunger, flood or plague, as its officials report it. */
export function hungry(name: string | undefined): boolean {
  const province = name ? own(S.provinces, name) : undefined
  return !!province && !!reported(name!, province).disaster
}
/** Its figures may be lies. */
export const isDoubtful = ({ src }: ReportView): boolean => src === 'sugar' || src === 'suspect'

const MARKS: Readonly<Record<ReportView['src'], (by?: string) => string>> = {
  real: () => '',
  verified: () => '✓厂卫核实',
  suspect: () => '⚠奏报·与厂卫密报不符',
  sugar: (by = '地方官') => `📝奏报（${by}所报）`,
}
export const sourceMark = ({ src, by }: ReportView): string => MARKS[src](by)
