import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, own, S } from '../../core/state'
import { _fuDisp } from '../../realm/map/prefecture-list'
import { FU_META } from '../../realm/map/prefectures'
import { isFighting } from '../register/field'
import { jinStands, weakenJin } from './later-jin'

/** He has Songshan or Jinzhou back from a war that had won them: nobody there waits for relief any more. */
export function holdsJinzhouAgain(): boolean {
  const stage = S.wars?.liao?.stage ?? 0
  return stage >= 2 && S.fuOwn[stage > 2 ? '松山' : '锦州'] === 'qing'
}

/** What the war has won in Liaodong, the enemy may take back, the newest conquest first. */
export function liaoCounterCheck(report: Report): void {
  const { qing, ming } = S.forces
  if (inSouth() || !jinStands() || qing.men < 3 || !((S.wars?.liao?.stage ?? 0) >= 1) || isFighting('liao')) return
  const won = Object.keys(S.fuCap).filter((prefecture) => FU_META[prefecture]?.parent === '辽东' && S.fuOwn[prefecture] === 'ming')
  const target = won[won.length - 1]
  if (!target || !chance(0.3)) return

  const guanning = ming.find(({ id, prov }) => id === 'guanning' && prov === '辽东')
  const odds = 0.45 + (guanning?.men ?? 0) * 0.05 + (S.provinces.辽东?.fort ?? 3) * 0.03 - qing.men * 0.015
  const name = _fuDisp(target)
  if (chance(Math.min(0.85, Math.max(0.15, odds)))) {
    if (guanning) gain(guanning, 'morale', 2, 95)
    report.line(`北骑反扑【${name}】——留守将士凭城死战，却之，辽西岿然。${guanning ? '关宁军士气益振。' : ''}`, undefined, [target])
    return
  }
  S.fuOwn[target] = 'qing'
  delete S.fuCap[target]
  const governor = own(S.fuOff ?? {}, target)?.oid
  const fate = ops._fuOnLost(target, 'qing')
  weakenJin(0.3)
  loss(S, 'authority', 2)
  S.log.push(`${name}复陷于敌`)
  report.line(
    `北骑反扑，【${name}】戍薄兵单，复陷于敌——新复之地宜驻重兵、早竟全功！（其府于舆图复为敌色；王师传檄之日，自当重归）`,
    'warning overrun',
    [target],
  )
  if (fate) report.line(`${fate}。`, 'warning gone', governor ? [governor] : [])
}
