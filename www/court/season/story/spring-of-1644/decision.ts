import { call } from '../../../../core/ops'
import { fmtN } from '../../../../core/reign/figures'
import { type Choice, type Filled, memorial } from '../../../../core/shell/decision'
import { BGM } from '../../../../core/shell/sound'
import { S } from '../../../../core/state'
import { throneOf } from '../../../../military/rebels/throne'
import type { EnemyArmy } from '../../../../military/register/army'
import { strongestBand } from '../../../../military/register/enemy'
import { plays } from '../who-is-there'
import { account, type Defence, guanningHelp, holds, leavesNingyuan, strengths, told } from './strengths'

/** One decision: three ways to defend the city, and the road south. */
export function runJiashen(): void {
  BGM.set('fengyu')
  const band = strongestBand()
  const title = `甲申之变 · ${band ? throneOf(band).state : '大顺'}军东征`
  memorial({ tag: '八百里加急·居庸', title, must: true, urgent: true, fill: call('jiashenNight') })
}

export function jiashenNight(): Filled | undefined {
  const band = strongestBand()
  if (!band) return undefined
  const { emperor, state, sends } = throneOf(band)
  const gathered = band === S.forces.rebels.关中 ? '收秦地饥民，' : '' // the autumn before there was no such army
  return {
    body: `${emperor}已称帝，国号${state}，${gathered}${sends}领兵 ${fmtN(band.men)} 万东来。居庸关的门是自己开的，守关的人怕误时辰，天没亮就在道旁煮好了茶。
${account(band)}${S.flags.taiziNJ ? '监国已在南京：城若不守，国统尚续。' : '南京无人监国：城若不守，国祚便绝。'}
${S.generation ? '' : '你记得这个春天。上一世，你在五更里亲手敲钟召百官，一个人也没有来。'}值夜的小内侍捧着钟槌，站在阶下问：今日${S.generation ? '' : '还'}敲么？`,
    choices: [
      recall(band),
      fight(band, 'self', '下诏亲征，登陴督战，与城共存亡', '军心五十、皇威五十方可振作——否则徒乱军心'),
      fight(band, 'hold', '固守待援，檄天下勤王', '看三大营的成色，也看太仓的存银'),
      { t: '车驾南迁，暂避其锋', ...roadSouth(), act: call('jiashenSouth') },
    ],
  }
}

function fight(band: EnemyArmy, way: Defence, t: string, hint: string): Choice {
  const both = strengths(band, way)
  return { t, fx: `${told(both)}——${holds(both) ? '守得住' : '守不住'}`, hint, act: call('jiashenBattle', way) }
}

/** Beyond the pass there is a wall to give up only as long as somebody stands before it. */
function recall(band: EnemyArmy): Choice {
  const men = guanningHelp()
  const leaving = leavesNingyuan() ? '弃宁远，' : ''
  const who = plays('wu') ? `吴三桂${leaving}率关宁军` : `关宁军${leaving}`
  const t = `急调${who}入关卫京`
  const hint = leaving ? `弃地救急：辽西门户洞开，而京畿得一支生力军 ${men} 万` : `关外的墙用不着他们守，可抽 ${men} 万入卫`
  const way = fight(band, 'wu', t, hint)
  return men ? way : { ...way, fx: undefined, dis: '关宁军已无可调之兵。' }
}

/** the authority that a move saves which was prepared */
export const ORDERLY = 6
function roadSouth(): { hint: string; dis?: string } {
  if (S.flags._czSishou) {
    return { hint: '昔已诏「言南迁者斩」——食言则皇威扫地', dis: '昔已下诏死守社稷，言南迁者斩——金口已出，不可食言' }
  }
  const there = (authority: number): string => `到南京皇威定于 ${authority}，各省营伍散去七八成`
  return { hint: S.flags._czNanqian ? `南迁夙备：车驾南幸从容有序，${there(35 + ORDERLY)}` : `弃京师而走，国脉得全：${there(35)}` }
}

declare module '../../../../core/state' {
  interface Flags {
    /** the emperor has vowed to hold the capital; the move south was prepared */
    _czSishou: 1 | boolean
    _czNanqian: 1 | boolean
  }
}
