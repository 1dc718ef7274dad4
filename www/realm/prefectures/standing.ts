import { ops } from '../../core/ops'
import { isLost, provinceNamed } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { own, S } from '../../core/state'
import { _fuMeta } from '../../officials/register/prefects'
import type { FuHolder } from '../foreign/owners'
import { isProvince } from '../map/holders'
import { FU_META } from '../map/prefectures'
import type { DominionRecord, ProvinceRecord } from '../provinces/province'

// Who rules a prefecture, and with it what can be ordered there.

/** held: the throne governs it · attached: tribes beyond the provinces that keep their customs · lost · foreign */
export type Standing = 'held' | 'attached' | 'lost' | 'foreign'

/** founded in play, when a conquered land became a province */
export const isNew = (prefecture: string): boolean => !own(FU_META, prefecture) && !!_fuMeta(prefecture)

/** Whoever fought for it last; else its province says. */
export function holderOf(prefecture: string): FuHolder | undefined {
  const parent = _fuMeta(prefecture)?.parent ?? ''
  return own(S.fuOwn, prefecture) ?? (isProvince(parent) || isNew(prefecture) ? 'ming' : undefined)
}

/** Whether the throne's officials govern there. */
function _mingOwned({ parent }: { parent: string }, holder: FuHolder | undefined): boolean {
  if (!isProvince(parent)) return holder === 'ming'
  if (holder && holder !== 'ming') return false
  const province = own(S.provinces, parent)
  return !province || !isLost(province)
}

/** The land above it, whose figures every deed moves: a province, or the conquered land that became one. */
export type Parent = Pick<ProvinceRecord & DominionRecord, 'morale' | 'unrest'> &
  Partial<Pick<ProvinceRecord, 'fort' | 'popN' | 'disaster' | 'disasterLv' | 'disasterYrs'>>
export function parentOf(prefecture: string): Parent | undefined {
  const parent = _fuMeta(prefecture)?.parent ?? ''
  return provinceNamed(parent) ?? (isNew(prefecture) ? (own(S.dominions, parent) ?? own(S.provinces, parent)) : undefined)
}

export function standingOf(prefecture: string): Standing {
  const meta = _fuMeta(prefecture)
  const holder = holderOf(prefecture)
  if (!meta || !holder) return 'foreign'
  if (!_mingOwned(meta, holder)) return 'lost'
  return parentOf(prefecture) ? 'held' : 'attached'
}

/** Why the throne's orders do not run there although the land is Ming: another court holds it. */
export function whyNotObeyed(prefecture: string): string {
  const other = southernScenario() && ops.nmProvBlock?.(_fuMeta(prefecture)?.parent ?? '')
  return other ? `其地非本朝实控——${other}` : ''
}

/** Marked as lost although its province is held and nobody fought for it: an old mark that nobody took away. */
export function forgetOldLoss(prefecture: string): void {
  const holder = own(S.fuOwn, prefecture)
  if (!holder || holder === 'ming' || S.fuCap[prefecture] || S.fuRaided[prefecture]) return
  const parent = _fuMeta(prefecture)?.parent ?? ''
  const province = own(S.provinces, parent)
  const southern = southernScenario() && ops.nmOwnerOf?.(parent)
  if (!isProvince(parent) || !province || isLost(province) || southern === 'qing' || southern === 'daxi') return
  delete S.fuOwn[prefecture]
  ops._fuOnRecover(prefecture)
}
