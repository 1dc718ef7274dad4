import { fmtN } from '../../../../core/reign/figures'
import { isHeld } from '../../../../core/reign/lands'
import { _parseWan } from '../../../../core/reign/population'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'
import { avgGraft } from '../../../../officials/offices/at-court'
import { fuClanDrift } from '../../../prefectures/persons/gentry'
import type { ProvinceRecord } from '../../province'
import { administrators, isAble } from '../administrator'

// Great families come back to the middle, colour their province's unrest, and swallow land that then pays no taxes.

const SWALLOWED = ['南直隶', '浙江', '江西']
const PACE: Readonly<Record<string, number>> = { easy: -0.15, hard: 0.15, iron: 0.25 }

/** What they hold when a reign begins, and wherever nobody has reckoned it yet. */
export function reckonAnnexedLand(): void {
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!province._dominion && !province.lostTo) province.jianbing ??= swallowedAtFirst(name, province)
  }
}

export function annexLand(report: Report): void {
  reckonAnnexedLand()
  const heads = administrators()
  const everywhere = 0.4 + (S.flags.ironman ? 0.25 : (PACE[S.diff] ?? 0)) + (avgGraft() > 55 ? 0.3 : 0)
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!isHeld(province)) continue
    fuClanDrift(name)
    const { clan = 50 } = province
    if (clan < 30) gain(province, 'unrest', 1, 95)
    if (clan > 70) loss(province, 'unrest', 1, 5)
    const growth = everywhere + (clan > 65 ? 0.4 : 0) - (isAble(heads.get(name)) ? 0.3 : 0)
    province.jianbing = fmtN(Math.min(100, Math.max(0, province.jianbing! + growth)))
    warn(name, province, report)
  }
}
function swallowedAtFirst(name: string, { tax }: ProvinceRecord): number {
  if (SWALLOWED.includes(name)) return S.flags.ironman ? 68 : 55
  return Math.min(42, 26 + Math.round(2 * (_parseWan(tax) || 3)))
}
function warn(name: string, province: ProvinceRecord, report: Report): void {
  const { jianbing = 0 } = province
  if (jianbing < 60) delete province._jbWarned
  if (jianbing < 80 || province._jbWarned || !isHeld(province)) return
  province._jbWarned = 1
  const text = `${name}兼并日甚——豪族田连阡陌而赋不登册，编户齐民田无几而税愈重。正赋日亏，流民始起！【清丈】不可复缓。`
  report.line(text, 'warning worry', [name])
}

declare module '../../province' {
  interface ProvinceRecord {
    /** its annexed land has been warned of */
    _jbWarned?: 1
  }
}
