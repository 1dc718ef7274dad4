import { ops } from '../../../core/ops'
import { hasTech } from '../../../core/reign/reforms'
import { southernScenario } from '../../../core/reign/south'
import { closeModal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { feast, review } from '../../nobles/gatherings'
import { forAll, forOne } from './action'

// Actions of the roster itself: ways on to another page, and the gatherings that the noble houses bring.

export const gatheringProvince = (): string => ops._xinjunProv?.() ?? '京师(北直隶)'

forAll({
  forcesFeastXun: () => !southernScenario() && feast(),
  forcesReview: () => !southernScenario() && review(),
  toNobles: () =>
    (!southernScenario() || !!S.nobles?.length) && {
      name: southernScenario() ? '世臣余泽' : '五军府勋臣',
      hint: southernScenario() ? '黔国公世镇云南——在此页底部' : '公侯世臣在此页底部——可出镇、可提督京营；世臣非流官，故不在官员册',
      act: () => ops.rosterSection('nobles'),
    },
})

const RECRUITS: Readonly<Record<string, () => { province: string; name: string; hint: string }>> = {
  xinjun: () => ({ province: gatheringProvince(), name: `${gatheringProvince()}征兵补入`, hint: '步军下季末入伍归新建陆军' }),
  dongjiang: () => ({ province: '山东', name: '登莱征兵补入', hint: '水师下季末入伍归东江军' }),
}
forOne({
  recruitInto({ id }) {
    const recruits = RECRUITS[id]?.()
    if (!recruits) return false
    const { province, name, hint } = recruits
    return {
      name,
      hint,
      act() {
        closeModal()
        ops.showProvRecruit(province)
      },
    }
  },
  jianjunAsk: ({ id, _garrison }) =>
    hasTech('jianjunzhi') &&
    !_garrison && {
      name: '监军',
      hint: S.armyMonitors?.[id] ? '现任监军——查看 / 撤换' : '遣内臣或世臣随营督饬（新政·监军之制）',
      act: () => ops.jianjunAsk(id),
    },
  forceGarDetail: ({ id }) => ({ name: '展开', hint: '展开完整军卡——军格/兵等/装备/赐名皆在此', act: () => ops.forceGarDetail(id) }),
})
