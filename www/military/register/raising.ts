import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { hasTech } from '../../core/reign/reforms'
import { S } from '../../core/state'
import type { UnitKind } from './army'

// What can be raised where, and how many men a province wants to see.

export const COAST_PROVS: readonly string[] = ['山东', '浙江', '福建', '广东', '南直隶', '台湾府', '台湾']
export const FRONTIER_PROVS: readonly string[] = ['陕西', '山西', '京师(北直隶)']
const HORSE_LANDS = [...FRONTIER_PROVS, '辽东', '察哈尔部', '喀尔喀蒙古', '土默特部', '卫拉特蒙古']

export function _provKinds(land: string): UnitKind[] {
  const coast = COAST_PROVS.includes(land)
  const kinds: [UnitKind, boolean][] = [
    ['bu', true],
    ['qi', HORSE_LANDS.includes(land)],
    ['shui', coast || !!ops.DOM_COAST?.includes(land)],
    ['pao', (coast || FRONTIER_PROVS.includes(land)) && hasTech('hongyi')],
  ]
  return kinds.flatMap(([kind, here]) => (here ? kind : []))
}

/** so many sailors a quarter, while the sea is closed */
const PATROL = 0.4
/** Why so many cannot be raised; nothing when they can. */
export function _haijinShuiMsg(men: number, kind: string): string {
  if (kind !== 'shui' || men <= PATROL || S.seaOpen >= 2 || hasTech('shuishi')) return ''
  return '海禁未开、水师未复——哨船一季至多四千。先在沿海募满近洋八千（约两季），再诏开海；或赴【新政·神机】采「水师复振」，方可大举。'
}

/** The men whom a province needs to feel guarded. */
export function _provGarrisonNeed(land: string): number {
  const province = _provPop(land)
  return province ? Math.min(2.5, fmtN(0.4 + (province.popN ?? 200) * 0.0015)) : 1
}
