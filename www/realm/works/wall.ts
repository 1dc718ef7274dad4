import { marked } from '../../core/marks'
import type { Report } from '../../core/report'
import { loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { isComplete, whyLost } from './progress'
import { CAPITAL } from './table'

// The border wall has an upkeep of its own, and is worth no more than the men who stand on it.

export const WALL_UPKEEP = 3
const FRONTIER = [CAPITAL, '山西', '辽东', '陕西']

const stands = (): boolean => !!S.flags.work_bianqiang && !S.flags.wallRuin && !whyLost('bianqiang')
export const wallDue = (): number => (stands() && S.treasury >= WALL_UPKEEP ? WALL_UPKEEP : 0)
export function keepWall(report: Report): void {
  if (stands()) {
    if (wallDue()) {
      sundry(report, '边墙岁修', { treasury: -WALL_UPKEEP })
      feedWatch(report)
    } else weather(report)
  }
  if (S.flags.wallRuin && isComplete('bianqiang')) S.works.bianqiang = 0 // it can be built again at once, as the report says
}

function feedWatch(report: Report): void {
  const watch = S.forces.ming.filter(({ men, prov }) => men > 0.5 && FRONTIER.includes(prov ?? ''))
  const hungry = watch.filter(({ supply = 0 }) => supply < 35)
  if (!hungry.length || hungry.length < Math.ceil(watch.length / 2)) return
  report.line(
    `边墙虽缮，守卒枵腹——${hungry[0]!.name}等部欠饷，烽堠夜不设火${tempt('，北骑侦知，入塞之意渐复（+2%）')}。墙在人守：墙固矣，守墙之人不饱，墙亦非墙。`,
    'warning',
  )
}

function weather(report: Report): void {
  const unpaid = (S.flags._wallNoRepair ?? 0) + 1
  S.flags._wallNoRepair = unpaid
  const last = unpaid < 2 ? '（再不拨帑，缮治之功将尽弃）' : ''
  report.line(`边墙岁修无帑，风雨剥蚀，砖石渐圮${tempt('——北骑窥墙，入塞之意+2%')}。${last}`, 'warning')
  if (unpaid >= 2) fallIntoRuin(report)
}
function fallIntoRuin(report: Report): void {
  S.flags.wallRuin = 1
  for (const [name, province] of Object.entries(S.provinces)) if (/辽东|山西|陕西/.test(name)) loss(province, 'fort', 1, 2)
  report.line('边墙缮治之功尽弃——台堡倾颓，守军徙业，一如未缮之前。欲复之，须重新拨工缮治（大工程·边墙缮治）。', 'warning')
}
/** The north thinks of coming, as long as anybody is left there to do so. */
function tempt(told: string): string {
  if (marked('mobeiJing')) return ''
  if (S.enemyRate < 1.6) S.enemyRate = Math.min(1.6, S.enemyRate + 0.02)
  return told
}

declare module '../../core/state' {
  interface Flags {
    /** the wall has fallen back into ruin; quarters without its upkeep since it was finished */
    wallRuin: 1
    _wallNoRepair: number
  }
}
