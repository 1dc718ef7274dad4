import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import type { ProvinceRecord } from '../../realm/provinces/province'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// A corrupt official keeps his province's misery from the throne, until the secret police hear of it.

const CORRUPT = 60
const MISERY = 50
const HEARD = 55

export function hideDisasters(report: Report): void {
  const corrupt = new Map<string, OfficialRecord>()
  const serving = new Map<string, OfficialRecord>()
  for (const official of S.officials) {
    if (!official.post || !isFree(official)) continue
    serving.set(official.id, official)
    if ((official.graft ?? 0) >= CORRUPT && !corrupt.has(official.post)) corrupt.set(official.post, official)
  }
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!provHeld(name)) continue
    if (province.concealed) goOnHiding(name, province, serving.get(province.concealed), report)
    else beginHiding(province, corrupt.get(name))
  }
}

function beginHiding(province: ProvinceRecord, official: OfficialRecord | undefined): void {
  if (!official || (province.unrest ?? 30) < MISERY || !chance(0.35)) return
  province.concealed = official.id
  gain(province, 'unrest', 4, 95)
}

function goOnHiding(name: string, province: ProvinceRecord, official: OfficialRecord | undefined, report: Report): void {
  gain(province, 'unrest', 3, 95)
  if (official?.post !== name) {
    delete province.concealed
    return
  }
  if (S.intel < HEARD || !chance(0.5)) return
  delete province.concealed
  official.graftAcc = fmtN((official.graftAcc ?? 0) + 12)
  loss(official, 'loyalty', 6)
  report.line(`锦衣卫密奏：${plainName(name)}死徙之数，竟为<b>${nameOf(official)}</b>匿不以闻——厂卫发其私，陛下始知实数。此官不可复留！`, 'warning', [
    official.id,
    name,
  ])
}

declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** the official who hides its misery from the throne */
    concealed?: string
  }
}
