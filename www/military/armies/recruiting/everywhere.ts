import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { provinceNamed } from '../../../core/reign/lands'
import { _recruitHardCap } from '../../../core/reign/population'
import { reported } from '../../../core/reign/reported'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { _effectiveTroops } from '../../register/counting'
import { armourFor } from '../pay/needs'
import { freeSlots, isPending, provincesToRecruit, restOf } from './places'
import { levy } from './placing'
import { _recruitPreview, type Levy } from './pricing'

// Foot from the calmest provinces at one word, as many orders as can still be under way. The button tells what will be done and
// what it costs, and just that is done.

interface Plan {
  orders: readonly (readonly [province: string, levy: Levy])[]
  whyNot: string
}

export function planEverywhere(): Plan {
  const slots = freeSlots()
  const none = (whyNot: string): Plan => ({ orders: [], whyNot })
  if (slots <= 0) return none('在途征募已满三路——待其入伍，再下新令。')
  const room = _recruitHardCap() - _effectiveTroops()
  if (room <= 0) return none('营伍已达上限（以天下户口计），停征。')
  const calm = calmest().filter((name) => !isPending(name) && restOf(name) <= 0 && unrestOf(name) < 60 && !ops.nmProvBlock?.(name))
  if (!calm.length) return none('诸省或在休整、或动乱方殷——无安宁之地可下征令。')
  const orders = affordable(calm, slots, room)
  if (orders.length) return { orders, whyNot: '' }
  const levies = calm.map((name) => _recruitPreview(name, 2))
  if (!levies.some(hasArmour))
    return none(`武库甲仗大不敷（现存 ${fmtN(S.arms.jia)} 万套）——赴行省【建设】置兵仗局${ops.forgeWaits() ? '，或于【军械局】开炉赶造' : ''}。`)
  return none(
    levies.some(({ men }) => men <= room + 0.3 + 1e-9) ? '银粮精力不继——一兵亦未征得。' : `营伍距上限只余 ${fmtN(room)} 万，容不下一路新军。`,
  )
}
const hasArmour = ({ men }: Levy): boolean => S.arms.jia >= armourFor('bu', men) / 2
function affordable(provinces: readonly string[], slots: number, room: number): Plan['orders'] {
  const left = { silver: S.treasury, grain: S.grain, energy: S.energy, men: room + 0.3 + 1e-9 }
  const orders: [string, Levy][] = []
  for (const name of provinces) {
    const asked = _recruitPreview(name, 2)
    const paid = (['silver', 'grain', 'energy', 'men'] as const).every((what) => asked[what] <= left[what])
    if (!paid || !hasArmour(asked)) continue
    orders.push([name, asked])
    for (const what of ['silver', 'grain', 'energy', 'men'] as const) left[what] -= asked[what]
    if (orders.length === slots || left.silver < 12 || left.grain < 12) break
  }
  return orders
}

export const unrestOf = (name: string): number => {
  const province = provinceNamed(name)
  return province ? reported(name, province).unrest : (S.dominions[name]?.unrest ?? 30)
}
export const calmest = (): string[] => provincesToRecruit().sort((a, b) => unrestOf(a) - unrestOf(b))

export function recruitAllProvinces(): void {
  const { orders, whyNot } = planEverywhere()
  if (whyNot) return tip(whyNot)
  for (const [name, asked] of orders) {
    S.energy -= asked.energy
    levy(name, asked, { intensity: 2 })
    S.log.push(`诏${name}征步军约${asked.men}万（通饬·下季末入伍）`)
  }
  clamp()
  ops.save?.()
  const notes = orders.map(([name, { men }]) => `${name}约${men}万`).join('、')
  tip(`通饬天下征兵：征书并下——${notes}，下季末入伍。兵多则季饷益重，慎之。`, 4800)
  ops.pickRecruitProv?.()
}
