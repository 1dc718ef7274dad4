import { fmtN } from '../../../core/reign/figures'
import { isHeld } from '../../../core/reign/lands'
import { _provMuCap } from '../../../core/reign/population'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import type { ProvinceRecord } from '../../provinces/province'
import { taxTier } from '../tiers'

/** Light taxes let the people grow, as far as the fields can feed them; heavy ones drive them away. */
export function growPopulation(report: Report): void {
  const factor = growthFactor()
  for (const [name, province] of Object.entries(S.provinces)) {
    if (factor === 1) countNewFields(province)
    else if (feelsTaxes(province, factor)) {
      const newFields = factor > 1 && province._kenBoost ? 1.5 : 1
      const before = province.popN!
      province.popN = fmtN(before * (1 + (factor - 1) * newFields))
      countNewFields(province)
      if (factor > 1) sendAway(name, province, before, report)
    }
  }
}

function growthFactor(): number {
  const { growth } = taxTier()
  return growth > 1 && S.diff === 'iron' ? 1 + (growth - 1) * 0.75 : growth
}
/** Where there is unrest, nobody settles. */
const feelsTaxes = (province: ProvinceRecord, factor: number): boolean => isHeld(province) && !!province.popN && (factor < 1 || province.unrest < 60)

function countNewFields(province: ProvinceRecord): void {
  if (province._kenBoost && --province._kenBoost <= 0) delete province._kenBoost
}

/** Of those who have come since, whom the fields cannot feed leaves. One in four is met again on the roads. */
function sendAway(name: string, province: ProvinceRecord, before: number, report: Report): void {
  const most = Math.max(before, _provMuCap(name))
  const excess = fmtN(province.popN! - most)
  if (excess <= 0) return
  province.popN = most
  if (excess < 0.3) return
  const beggars = fmtN(excess / 4)
  province.refugees = fmtN((province.refugees ?? 0) + beggars)
  report.line(
    `${name}户口已逾田亩所养——新滋之口无田可耕，${excess} 万外流为丐（流民册+${beggars}万）。可【垦荒】拓田亩，或【移民实边】疏之。`,
    'warning',
    [name],
  )
}

declare module '../../provinces/province' {
  interface ProvinceRecord {
    /** people on the roads, in ten-thousands */
    refugees?: number
  }
}
