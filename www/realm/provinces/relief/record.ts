import { ops } from '../../../core/ops'
import { leftBehind } from '../../../core/reign/lands'
import { PROV_DATA } from '../../../core/reign/provinces'
import { copyOf, reigning, S } from '../../../core/state'
import type { ProvinceRecord } from '../province'

/** The province's live record; one that an older save lacks is made as every reign finds it. */
export function _ensureProv(name: string): ProvinceRecord | undefined {
  if (!reigning()) return
  S.provinces ??= copyOf(PROV_DATA)
  const known = Object.keys(PROV_DATA).includes(name)
  if (!S.provinces[name] && known) S.provinces[name] = copyOf(PROV_DATA[name]!)
  return S.provinces[name]
}

/** Lost, and a campaign at home can win it back; what fell with the capital waits for the way north. */
export const isSeized = ({ lostTo, daxi }: ProvinceRecord): boolean => !!lostTo || !!daxi

/** Why not even an army can be sent there by a decree of the court, or nothing. */
export const whyOutOfReach = (name: string): string => ops.nmProvBlock?.(name) || (leftBehind(name) ? '此地已陷，朝廷政令不行。' : '')
