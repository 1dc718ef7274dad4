import { _q4Now } from '../../../core/calendar'
import { provHeld } from '../../../core/reign/lands'
import type { Deed, Outcome } from '../../../core/shell/deed'
import { gain, loss, S } from '../../../core/state'
import { noted } from './noted'

// How the throne deals with those who own the land: each way once a year.

/** Their arrears are forgiven. */
export function forgiveArrears(): Deed {
  const done = S.flags.juanmianY === S.year
  return {
    name: '蠲免逋赋',
    price: { treasury: 20 },
    hint: '士绅+4、民心+2。逋赋积年本多收不上，不如下诏博个恩义——缙绅颂声，漕粮复通（每岁一行）',
    done,
    whyNot: done && '今岁已下蠲免之诏——年年蠲免，法度尽隳，来岁再议。',
    act() {
      S.flags.juanmianY = S.year
      gain(S, 'gentry', 4)
      gain(S, 'people', 2)
      const heard = provHeld('南直隶') ? '江南缙绅焚香颂圣，漕船复络绎不绝' : '诸府缙绅焚香颂圣'
      return noted(`诏蠲积年逋赋，颁行天下。${heard}——这笔钱原也收不上来，如今倒买了个人心。`, '太仓')
    },
  }
}

const RIGHTED = 55

/** Hidden land is fined. Whatever they thought of the throne before, they now stand in their place. */
export function fineGentry(): Deed {
  const done = S.flags.lizhengY === S.year
  return {
    name: '厘正缙绅',
    terms: '一岁一行',
    hint: '皇威≥75方镇得住——缇骑按籍勾考豪右隐匿，罚没入库；士绅重置约55、皇威-3、民心-1、文官-2。岁收自此清爽',
    done,
    danger: true,
    whyNot:
      (done && '今岁已厘正过一回——岁岁勾考，缙绅无宁日，非国之福。') || (S.authority < 75 && '皇威不足（须≥75）——缇骑未出，弹章已至，此事办不动。'),
    act() {
      S.flags.lizhengY = S.year
      const fine = Math.round((RIGHTED - Math.min(RIGHTED, S.gentry)) * 0.9) + 18
      S.treasury += fine
      S.gentry = RIGHTED
      loss(S, 'authority', 3)
      loss(S, 'people', 1)
      loss(S, 'wenguan', 2)
      S.log.push(`厘正缙绅，罚没入库${fine}万`)
      return noted(
        `缇骑四出，按籍勾考豪右隐匿之田、诡寄之赋——罚没入库 ${fine} 万两，积年逋册为之一清。缙绅股栗重立于槛内（士绅重置为55），小民略有惊扰：皇威-3、民心-1、文官-2。皇威镇得住，才办得成此事。`,
      )
    },
  }
}

const SOUTH_EAST = ['南直隶', '浙江', '江西', '福建', '湖广']
const ESTRANGED = '士绅已离心（须≥30）——再税，江南赋册就要焚了'

/** A heavy levy on the south-east. For two quarters afterwards the regular taxes suffer. */
export function levySouth(): Deed {
  const done = S.flags.queshuiY === S.year
  const [yielded, cost] = S.diff === 'iron' ? [50, 20] : [60, 15]
  const estranged = S.gentry < 30
  return {
    name: '榷税江南',
    terms: '一岁一行',
    hint: estranged
      ? ESTRANGED
      : `重课江南士绅：太仓+${yielded}万、士绅-${cost}、民心-4、江南动乱+5——饮鸩止渴，重税者后账必偿（其后两季正赋再折一成）`,
    done,
    danger: true,
    whyNot:
      (done && '今岁已榷税一回——再税，江南缙绅怕要揭竿。') ||
      (!SOUTH_EAST.some(provHeld) && '江南不在朝廷手里——无从榷税。') ||
      (estranged && `${ESTRANGED}。`),
    act: () => collectLevy(yielded, cost),
  }
}
function collectLevy(yielded: number, cost: number): Outcome {
  S.flags.queshuiY = S.year
  S.flags._queshuiQ = _q4Now()
  S.treasury += yielded
  loss(S, 'gentry', cost)
  loss(S, 'people', 4)
  for (const name of SOUTH_EAST.filter(provHeld)) gain(S.provinces[name]!, 'unrest', 5)
  const iron = S.diff === 'iron' ? '铁案之世，怨毒更深。' : ''
  return {
    said: `诏下，榷税之使四出江南——缙绅重课，太仓+${yielded}万两。然士绅-${cost}、民心-4、江南诸省动乱+5。${iron}重税者，后账必偿：其后两季，正赋再折一成。`,
    log: `榷税江南，太仓+${yielded}万，士绅大怨`,
    ms: 5200,
  }
}

declare module '../../../core/state' {
  interface Flags {
    /** the year of the last remission, of the last fining, of the last southern levy */
    juanmianY: number
    lizhengY: number
    queshuiY: number
  }
}
