import type { Report } from '../../../core/report'
import { gain, own, S } from '../../../core/state'
import { inTurn } from '../../../core/wordings'
import type { BuildingOrder } from '../queue'
import { BUILDINGS, type BuildingKind } from '../table'

const DONE = ['民夫散归，地方官报竣', '工匠收了家伙，去下一处', '头一场雨，没有漏', '监工的把剩下的石灰送给了邻村', '验工的官先拿脚跺了跺地']
/** Every order comes a quarter nearer; what is done stands from now on. */
export function finishOrders(report: Report): void {
  for (const order of S.buildQ) order.left--
  const finished = S.buildQ.filter(({ left }) => left <= 0)
  S.buildQ = S.buildQ.filter(({ left }) => left > 0)
  for (const order of finished) raise(order, report)
}

function raise({ prov, type, dom }: BuildingOrder, report: Report): void {
  const kind = own<BuildingKind>(BUILDINGS, type)
  const land = (dom ? own(S.dominions, prov) : undefined) ?? own(S.provinces, prov)
  if (!kind || !land) return
  land.bld ??= {}
  const level = (land.bld[type] ?? 0) + 1
  land.bld[type] = level
  gain(S, 'baigong', 2)
  report.line(`${prov}【${kind.name}】落成${level > 1 ? `（${level}级）` : ''}——${inTurn(DONE, prov)}。`, undefined, [prov])
  S.log.push(`${prov}建成${kind.name}`)
}
