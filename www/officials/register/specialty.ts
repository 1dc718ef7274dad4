import { hashOf } from '../../core/reign/age'
import { _canCrossWenWu } from './calling'
import type { OfficialRecord } from './official'

// What he is best at, whatever office he holds. Fixed for life when somebody first asks.

export type Specialty = 'licai' | 'zhijun' | 'fumin' | 'zhechong' | 'qingzheng'
export const SPEC_META: Readonly<Record<Specialty, { name: string; color: string; note: string }>> = {
  licai: { name: '理财', color: '#8a6a20', note: '善理赋税：外任增课、户部善政' },
  zhijun: { name: '治军', color: '#8a2a1a', note: '娴于戎政：镇抚得力、兵部善政' },
  fumin: { name: '抚民', color: '#4a6a3a', note: '善抚百姓：郡守安民' },
  zhechong: { name: '折冲', color: '#3a5a7a', note: '善应变决机' },
  qingzheng: { name: '清正', color: '#5a4a7a', note: '操守自持：赃私累积减半' },
}
const CIVIL = ['licai', 'fumin', 'zhechong', 'qingzheng'] as const

/** None for eunuchs and their remnant party. */
export function _specOf(official: OfficialRecord | undefined): Specialty | undefined {
  if (!official) return undefined
  if (official.spec && Object.keys(SPEC_META).includes(official.spec)) return official.spec
  const known = [official.faction, official.pos, official.postRole].join(' ')
  if (/宦官|阉余/.test(known)) return undefined
  const soldier = /军门|勋贵|总兵|提督|经略|督师/.test(known) || _canCrossWenWu(official)
  official.spec = soldier ? 'zhijun' : CIVIL[hashOf(official.name) % 4]!
  return official.spec
}

declare module './official' {
  interface OfficialRecord {
    spec?: Specialty
  }
}
