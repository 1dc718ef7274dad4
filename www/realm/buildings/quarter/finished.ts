import { provHeld } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { gain, own, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import type { BuildingOrder } from '../queue'
import { BUILDINGS, type Building, type BuildingKind } from '../table'
import { builtAt } from '../working'

const DONE = [
  '民夫散归，地方官报竣',
  '工匠收了家伙，去下一处',
  '下过头一场雨，没有塌',
  '监工的把剩下的石灰送给了邻村',
  '验工的官先拿脚跺了跺地',
  '路口多栽了一棵树，是民夫自己的主意',
  '完工那天，附近的狗都换了地方睡',
  '石匠把手上的茧给儿子看，说明年轮到他',
  '剩下的杉木还没运走，已有人来借',
  '头一个来歇脚的是过路的货郎',
  '最后一块石头是本地老人放的，歪了一点，没人改',
  '工棚拆了，灶还热着',
  '收工酒喝到半夜，第二日没有人来叫醒',
  '守夜的头一晚没睡着，说太静',
  '头一日来看的，比来用的多',
  '账结清，余下十一文，买了鞭炮',
  '附近的老人说，早该有了',
  '来量尺寸的先生多走了一圈，说是顺路',
]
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
  land.bld[type] = (land.bld[type] ?? 0) + 1
  const level = builtAt(prov, type as Building)
  gain(S, 'baigong', 2)
  const remark = dom || provHeld(prov) ? afresh('落成', DONE) : '其地在敌手，收复之日方得其用' // lost while it was being built
  report.line(`${prov}【${kind.name}】落成${level > 1 ? `（${level}级）` : ''}——${remark}。`, undefined, [prov])
  S.log.push(`${prov}建成${kind.name}`)
}
