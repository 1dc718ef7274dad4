import { ops } from '../../../core/ops'
import { _domMingLand, governedRecord, provHeld } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import type { DominionRecord, ProvinceRecord } from '../province'

// Where a decree for the whole realm is followed.

/** Whether it is followed in a province. */
export function obeys(name: string): boolean {
  return provHeld(name) && (!southernScenario() || ['own', 'watcher'].includes(ops.nmOwnerOf?.(name) ?? ''))
}

export type DirectLand = { kind: 'prov'; name: string; record: ProvinceRecord } | { kind: 'dom'; name: string; record: DominionRecord }

/** The provinces, then the new lands. Each stands here once: a new land that has become a province has its record there. */
export function directLands(): DirectLand[] {
  const provinces = Object.entries(S.provinces).filter(([name]) => obeys(name))
  const lands = Object.entries(S.dominions).filter(([name, land]) => _domMingLand(land) && !governedRecord(name, land))
  return [
    ...provinces.map(([name, record]) => ({ kind: 'prov' as const, name, record })),
    ...lands.map(([name, record]) => ({ kind: 'dom' as const, name, record })),
  ]
}
