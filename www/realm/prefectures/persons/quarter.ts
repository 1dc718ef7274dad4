import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { loss, own, S } from '../../../core/state'

// The men who stand in the prefectures keep their province quiet: every four thousand by a point, up to two.

const STEP = 0.4
const MOST = 2
const TOLD = 4

export function fuSeasonTick(report: Report): void {
  const men = new Map<string, number>()
  for (const { id, men: strength, prov } of S.forces.ming) {
    if (prov && strength > 0 && id?.startsWith('fugar_')) men.set(prov, fmtN((men.get(prov) ?? 0) + strength))
  }
  const calmed: string[] = []
  for (const [name, strength] of men) {
    const province = own(S.provinces, name)
    const points = Math.min(MOST, Math.floor(strength / STEP + 1e-9))
    if (!points || !province || !(province.unrest > 0)) continue
    loss(province, 'unrest', points)
    calmed.push(name)
  }
  if (!calmed.length) return
  const named = `${calmed.slice(0, TOLD).join('、')}${calmed.length > TOLD ? '等' : ''}`
  report.line(`府军弹压地方：${named}动乱稍戢。`)
}
