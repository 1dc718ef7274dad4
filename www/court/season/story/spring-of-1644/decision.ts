import { call } from '../../../../core/ops'
import { type Filled, memorial } from '../../../../core/shell/decision'
import { BGM } from '../../../../core/shell/sound'
import { S } from '../../../../core/state'
import { unitOf } from '../../../../military/register/doors'
import { strongestBand } from '../rebels'

/** One decision: three ways to defend the city, and the road south. */
export function runJiashen(): void {
  BGM.set('fengyu')
  memorial({ tag: '八百里加急·居庸', title: '甲申之变 · 大顺军东征', must: true, urgent: true, fill: call('jiashenNight') })
}

export function jiashenNight(): Filled | undefined {
  const band = strongestBand()
  if (!band) return undefined
  const garrison = unitOf('jingying')?.men ?? 0
  return {
    body: `${band.leader}在西安称帝，国号大顺，领兵 ${Math.max(6, Math.round(band.men))} 万东来。居庸关的门是自己开的，守关的人怕误时辰，天没亮就在道旁煮好了茶。
京营 <b>${garrison}</b> 万 · 太仓 <b>${S.treasury}</b> 万 · 军心 <b>${S.army}</b> · 皇威 <b>${S.authority}</b>
你记得这个春天。上一世，你在五更里亲手敲钟召百官，一个人也没有来。值夜的小内侍捧着钟槌，站在阶下问：今日还敲么？`,
    choices: [
      {
        t: '急调吴三桂弃宁远，率关宁军入关卫京',
        hint: '弃地救急：辽西门户洞开，而京畿得一支生力军',
        act: call('jiashenBattle', 'wu'),
      },
      {
        t: '下诏亲征，登陴督战，与城共存亡',
        hint: '军心五十、皇威五十方可振作——否则徒乱军心',
        act: call('jiashenBattle', 'self'),
      },
      { t: '固守待援，檄天下勤王', hint: '看三大营的成色，也看太仓的存银', act: call('jiashenBattle', 'hold') },
      { t: '车驾南迁，暂避其锋', ...roadSouth(), act: call('jiashenSouth') },
    ],
  }
}

function roadSouth(): { hint: string; dis?: string } {
  if (S.flags._czSishou) {
    return { hint: '昔已诏「言南迁者斩」——食言则皇威扫地', dis: '昔已下诏死守社稷，言南迁者斩——金口已出，不可食言' }
  }
  return { hint: S.flags._czNanqian ? '南迁夙备：车驾南幸从容有序，皇威之坠减半' : '弃京师而走：皇威大坠，然国脉得全' }
}

declare module '../../../../core/state' {
  interface Flags {
    /** the emperor has vowed to hold the capital; the move south was prepared */
    _czSishou: 1 | boolean
    _czNanqian: 1 | boolean
  }
}
