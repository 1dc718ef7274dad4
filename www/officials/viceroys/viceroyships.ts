import { provInner } from '../../core/reign/lands'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { holdersOf, provGovernable, readServing } from '../register/provinces'
import { VICEROYS } from '../register/seat-names'

// The civil viceroys, each above a few provinces, and the governors, one to a province.

export interface Viceroyship {
  id: keyof typeof VICEROYS
  name: string
  provs: readonly string[]
  desc: string
}
const row = (id: Viceroyship['id'], provs: readonly string[], desc: string): Viceroyship => ({ id, name: VICEROYS[id], provs, desc })
export const CIV_VICS: readonly Viceroyship[] = [
  row('liangjiang', ['南直隶', '江西'], '财赋甲天下——督江南、江西钱粮漕务。'),
  row('minzhe', ['浙江', '福建'], '督浙闽——海疆、市舶、倭备系焉。'),
  row('huguang', ['湖广'], '天下粮仓——督湖广，弹压郧襄流民。'),
  row('liangguang', ['广东', '广西'], '督两广——岭海烟瘴，瑶僮土司杂处。'),
  row('yungui', ['云南', '贵州'], '督云贵——万里边徼，土司之政在抚。'),
  row('sichuan', ['四川'], '督四川——天府殷富，西南之藩屏。'),
]
export const viceroyshipOf = (id: string): Viceroyship | undefined => CIV_VICS.find((viceroyship) => viceroyship.id === id)
export const viceroyOf = ({ id }: Viceroyship): OfficialRecord | undefined => freeOfficial(S.govGen[id])

/** The provinces that have a governor of their own. */
export const governedProvinces = (): string[] => Object.keys(S.provinces).filter((name) => provInner(name) && provGovernable(name))
/** Those where nobody holds that seat. */
export function ungoverned(): string[] {
  const serving = readServing()
  return governedProvinces().filter((province) => !holdersOf(province, '巡抚', serving).length)
}
