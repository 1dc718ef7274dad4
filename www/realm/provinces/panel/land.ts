import { ops } from '../../../core/ops'
import { provinceNamed } from '../../../core/reign/lands'
import { PROV_DATA } from '../../../core/reign/provinces'
import { own, S } from '../../../core/state'
import { domKey } from '../../foreign/names'
import { selectProvince } from './province'

/** Opens the panel from which a land is governed, whatever it is to the realm. False when it has none. */
export function selectLand(name: string): boolean {
  const open = panelOf(name)
  open?.()
  return !!open
}

type Opener = (() => void) | undefined
function panelOf(name: string): Opener {
  const land = domKey(name)
  const dominion = own(S.dominions, land)
  if (dominion?.status === 'province' && provinceNamed(land)) return () => selectProvince(land)
  if (dominion) return ops.selectDominion && (() => ops.selectDominion?.(land))
  const isHome = !!own(PROV_DATA, name) && (name !== '辽东' || !!S.flags.liaoRetaken)
  return isHome ? () => selectProvince(name) : ops.selectForeign && (() => ops.selectForeign?.(name))
}
