import { ops } from '../../../core/ops'
import { S } from '../../../core/state'
import type { DominionRecord } from '../../../realm/provinces/province'

/** A conquered land or vassal, under whichever of its names the register knows it. */
export const newLand = (name: string): DominionRecord | undefined => S.dominions[ops.domKey(name)]
