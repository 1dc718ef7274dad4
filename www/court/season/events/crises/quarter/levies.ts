import { change } from '../../../../../core/effects'
import { ops } from '../../../../../core/ops'
import { fmtN } from '../../../../../core/reign/figures'
import type { Report } from '../../../../../core/report'
import { loss, S } from '../../../../../core/state'
import { sundry } from '../../../../../core/sundries'
import { afresh } from '../../../../../core/wordings'
import { leviesRest } from '../../../../../realm/treasury/acts/levies'
import { _czK, _czOn } from '../signs'

const DUNNED = [
  '催科的差役比春耕的牛先下了田',
  '里长挨户敲门，先问有没有人，再问有没有银',
  '欠户门上贴了三张条子，一张比一张新',
  '种子还没有买，税单已经到了',
]
const UNPAID = [
  '解官领到的是一张回执',
  '兵部来领，户部请他先坐，坐到掌灯',
  '发饷的鼓敲过了，没有人抬箱子出来',
  '解官赶着空车回去，车辙很浅',
  '守库的把秤收了起来，说今日用不着',
  '各营来的人在库门外排了队，末了互相认了同乡',
  '饷册勾到一半，笔先停了',
  '解官问几时再来，书办翻到历书末一页',
]
/** What the extra levies cost the treasury: they are raised for the armies, and never cover what the armies are owed. */
export function chargeLevies(report: Report): void {
  const { names, charge } = leviesDue()
  if (charge <= 0) return
  const has = Math.max(0, S.treasury)
  if (has >= charge && S.quarter !== 1) return void sundry(report, '垫解三饷', { treasury: -charge })
  change({ treasury: -charge })
  if (has >= charge) {
    report.line(`【三饷】${names}合 ${charge} 万/季，照例由太仓垫解——${afresh('三饷', DUNNED)}。`, 'finance')
    return
  }
  for (const unit of S.forces.ming) if (unit.men > 0.3) loss(unit, 'supply', 2)
  change({ army: -1 })
  report.line(
    `【三饷无措】${names}应解 ${charge} 万，${ops.silverFromProvinces() > 0 ? '诸省解银未到，' : ''}太仓短 ${fmtN(charge - has)} 万——${afresh('三饷无措', UNPAID)}（诸军补给-2、军心-1）。`,
    'warning',
  )
}
/** what this quarter's settlement will take for them */
export function leviesDue(): { names: string; charge: number } {
  const due = !_czOn('N1') || S.flags._czStopForever || leviesRest() ? [] : parts().filter(([, silver]) => silver > 0.05)
  return { names: due.map(([name]) => name).join('、'), charge: fmtN(due.reduce((sum, [, silver]) => sum + silver, 0)) }
}
function parts(): [name: string, silver: number][] {
  const { year } = S
  const k = _czK()
  return [
    ['剿饷', year >= 1637 ? 2 * k : 0],
    ['练饷', year >= 1639 ? 1.5 * k : 0],
    ['逋欠折耗', Math.min(6, 0.5 * (year - 1634)) * k],
  ]
}
