import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { holds } from '../../core/saves/check'
import { mark, oneOf, register } from '../../core/saves/shapes'
import { defaults, own, S } from '../../core/state'
import type { ProvinceRecord } from '../provinces/province'
import { recordOldCaptures } from './captures'

// Who holds a prefecture, where that differs from what its province implies.

/** qing: 后金 · daxi: whoever took the whole province · lost: rebels or raiders · ming: won back by the realm */
export type FuHolder = 'qing' | 'daxi' | 'lost' | 'ming'

declare module '../../core/state' {
  interface GameState {
    /** by prefecture; one that follows its province is missing */
    fuOwn: Record<string, FuHolder>
    /** taken or won back by fighting */
    fuCap: Record<string, 1>
    /** seized by a raid, not with its province */
    fuRaided: Record<string, 'qing' | 'lost'>
  }
}
defaults(() => ({ fuOwn: {}, fuCap: {}, fuRaided: {} }))
holds({ fuOwn: register(oneOf('qing', 'daxi', 'lost', 'ming')), fuCap: register(mark), fuRaided: register(oneOf('qing', 'lost')) })

/** Once in a reign: gives every prefecture the holder of its province, unless it was fought for. */
export function fuOwnInit(): void {
  for (const [name, province] of Object.entries(S.provinces)) {
    const holder = occupantOf(name, province)
    for (const prefecture of ops.fuListOf(name)) {
      if (S.fuCap[prefecture] || S.fuRaided[prefecture]) continue
      if (holder) S.fuOwn[prefecture] = holder
      else delete S.fuOwn[prefecture]
    }
  }
  recordOldCaptures()
  dismissFromLostCities()
}

function occupantOf(name: string, province: ProvinceRecord): 'qing' | 'daxi' | null {
  if (province.lostTo) return province.lostTo === 'qing' ? 'qing' : 'daxi'
  if (province.occupied || province.daxi) {
    const occupant = province.daxi ? 'daxi' : 'qing'
    const owner = southernScenario() ? guard('nmOwnerOf', () => ops.nmOwnerOf?.(name)) : undefined
    if (!owner) return occupant
    return owner === 'qing' || owner === 'daxi' ? owner : null
  }
  return isLostFromTheStart(name, province) ? 'qing' : null
}
const isLostFromTheStart = (name: string, { lostAtStart }: ProvinceRecord): boolean => name === '辽东' && !!lostAtStart && !S.flags.liaoRetaken

/** Older reigns know prefects of cities that the throne does not hold. */
function dismissFromLostCities(): void {
  for (const prefecture of Object.keys(S.fuOff ?? {})) {
    const parent = ops.FU_META[prefecture]?.parent
    const province = parent === undefined ? undefined : own(S.provinces, parent)
    const holder = S.fuOwn[prefecture]
    const isLost = (!!holder && holder !== 'ming') || (!!province && (province.lostTo || province._dominion || isLostFromTheStart(parent!, province)))
    if (!isLost) continue
    delete S.fuOff![prefecture]
    ops._fuForgetStaff(prefecture)
  }
}
