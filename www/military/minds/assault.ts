import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { campIn, stormOdds } from '../rebels/lairs'
import { pay } from '../rebels/modes'
import { _provGarrison } from '../register/counting'
import { lose } from '../register/doors'
import { wallsOf } from '../register/enemy'
import { toll } from '../register/toll'
import { breach } from './camps'
import type { Camp } from './record'

// Soldiers of the province storm a camp, wall after wall, whether anybody roves around it or not.

const COST = { silver: 20, grain: 14, energy: 4 }

export function whyNoCampAssault(province: string): string {
  if (southernScenario() || !campIn(province)) return '此省已无老营。'
  if (S.treasury < COST.silver) return '国库不足二十万——兴师攻寨，粮饷先行。'
  if (S.grain < COST.grain) return '漕粮不足十四万石。'
  if (S.energy < COST.energy) return '精力不济。'
  const men = _provGarrison(province)
  return men < 2 ? `攻寨非儿戏——本省驻军须≥2万（现仅 ${fmtN(men)} 万）。先【移防】调兵入省，再行捣巢。` : ''
}

export function zeiCampAssault(province: string): void {
  guard('zeiCampAssault', () => {
    const why = whyNoCampAssault(province)
    if (why) return tip(why)
    pay(COST)
    storm(campIn(province)!)
    ops.selectProvince(province)
  })
}

function storm(camp: Camp): void {
  const { prov, str } = camp
  const odds = stormOdds(camp, _provGarrison(prov))
  const fallen = bleed(prov, 0.2 + 0.1 * str)
  if (!chance(odds)) {
    S.log.push(`攻${prov}老营失利`)
    tip(`攻寨失利——贼据险死守，仰攻伤亡枕藉，将士且退（${toll(fallen)}）。增调援军入省，整兵再来。`, 4200)
  } else if (!breach(camp, () => ops.reserveAdd('bu', 0.5), fallen)) {
    S.log.push(`攻${prov}老营，寨势受损`)
    tip(`攻寨得手——${prov}老营栅寨毁过半，寨势大损（余势「${wallsOf(camp)}」，官军${toll(fallen)}）。乘胜再攻，连破则毁！`, 4200)
  }
}

/** The first to climb bear the most of it; the new army only half of its part. Returns how many have fallen. */
function bleed(province: string, share: number): number {
  let left = share
  let fallen = 0
  for (const unit of S.forces.ming.filter(({ prov }) => prov === province)) {
    const part = Math.min(left, unit.men - 0.2)
    if (part <= 0) continue
    fallen += lose(unit, unit.id === 'xinjun' ? part / 2 : part, 0.2)
    left -= part
  }
  return fallen
}
