import { between, chance } from '../../core/random'
import { fmtN, percent, within } from '../../core/reign/figures'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { CAPITAL } from '../raids/later-jin'
import { clearYongping } from '../raids/yongping'
import { unitOf } from '../register/doors'
import { weaken } from '../register/enemy'
import { atHome } from '../register/strength'
import { bookVictory } from '../register/victory'
import { bury, drawn, menOf } from './odds'

// Four cities east of the capital, which the enemy has kept after a battle before its gates.

const COST = { grain: 15, silver: 10, energy: 4 }

export function whyNotYongping(): string {
  if (!S.flags.yongping) return '永平四城现无敌据。'
  if (menOf(S.forces.ming) < 3) return '可战之兵不足三万——征集劲旅，再议收复。'
  if (S.grain < COST.grain) return '粮不足十五万石——大兵未动，粮草先行。'
  if (S.treasury < COST.silver) return '国库不足十万两——犒师之费无出。'
  return tired(COST.energy)
}
function odds(): number {
  const theirs = S.forces.qing?.men ?? 0
  const morale = unitOf('jingying')?.morale ?? 50
  return within(0.45 + Math.min(0.2, 0.003 * menOf(S.forces.ming)) - 0.008 * theirs + morale / 500, 0.2, 0.85)
}

export function yongpingRecover(): void {
  const why = whyNotYongping()
  if (why) tip(why)
  else raise('yongping')
}

function yongping(): Scene | undefined {
  if (!S.flags.yongping) return
  const rate = percent(odds())
  return {
    tag: '军议',
    title: '收复永平之议',
    body: `永平、滦州、迁安、遵化四城，城头换了旗，城门照旧卯时开。敌兵不出掠，在等第二年的麦子。\n兵部请发京营并近畿诸军东征。胜率约 <b>${rate}</b>：兵愈众、京营士气愈固，则愈高。\n胜则四城归复，敌折锐卒；败则折兵三至七千，皇威、军心俱损。若只守不攻，敌两年掠足自去，留下的是空城。`,
    picture: 'bianjing',
    answers: [
      {
        t: '兴师收复',
        hint: `粮-15万石、库银-10万、精力-4——胜率 ${rate}`,
        why: whyNotYongping(),
        change: { grain: -COST.grain, treasury: -COST.silver, energy: -COST.energy },
        also: march,
      },
      { t: '从长再议', closing: true },
    ],
  }
}

function march(): void {
  if (chance(odds())) {
    clearYongping()
    weaken(S.forces.qing, 0.8, 1)
    const capital = S.provinces[CAPITAL]
    if (capital) loss(capital, 'unrest', 10, 5)
    S.log.push('收复永平四城，敌兵败走出塞')
    bookVictory()
    raise('yongping-won')
  } else {
    const lost = between(0.3, 0.7)
    const fallen = bury(drawn(menOf(atHome())), lost / Math.max(lost, menOf(atHome())))
    S.log.push('攻永平不克，师徒挠败')
    raise('yongping-lost', fmtN(fallen))
  }
}

scenes({
  yongping,
  'yongping-won': (): Scene => ({
    tag: '军报 · 捷',
    title: '遵永大捷',
    body: '东征诸军先克滦州，次日永平开门。敌将夜走冷口，来不及带走的是四城的地契，用驴驮着，驴还拴在鼓楼下。\n敌折八千，畿东驿路复通。（皇威+4、军心+4、民心+2）',
    answers: [{ t: '告庙献捷，抚慰残民', closing: true, change: { authority: 4, army: 4, people: 2 } }],
  }),
  'yongping-lost': (fallen: number): Scene => ({
    tag: '军报 · 挫',
    title: '攻永平不克',
    body: `云梯短了三尺。城是我们自己修的，工部的图上写着城高，兵部没有去借那张图。\n折兵约 ${fallen} 万，诸军退屯通州。（皇威-3、军心-2）`,
    answers: [{ t: '知道了', closing: true, change: { authority: -3, army: -2 } }],
  }),
})
