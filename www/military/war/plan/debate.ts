import { _q4Now, type QuarterNumber } from '../../../core/calendar'
import { type Change, change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { flagsBeginningHold } from '../../../core/saves/check'
import { number, oneOf, record } from '../../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { own, S } from '../../../core/state'
import { daunt } from '../../raids/later-jin'
import { stageOf } from '../stages'
import { targetOf } from '../targets'

// Before a great war begins the court argues. The emperor takes a side, and it counts from the day on which the army sets out.

export type Stance = 'war' | 'peace' | 'wait'
interface Side {
  t: string
  hint: string
  change: Change
  /** how well the army is supplied on its way: better, worse or as ever */
  supply: -1 | 0 | 1
  /** what the enemy's growth loses by it */
  slows?: number
}
const SIDES: Readonly<Record<Stance, Side>> = {
  war: { t: '主战 · 厚集饷械', hint: '军心+2、党争+1；本路补给较足', change: { army: 2, partyHeat: 1 }, supply: 1 },
  peace: {
    t: '主和 · 仍以备战束约',
    hint: '文官+1、军心−1、敌势微缓；本路补给较薄，仍可出师',
    change: { wenguan: 1, army: -1 },
    supply: -1,
    slows: 0.01,
  },
  wait: { t: '观望 · 庙算后行', hint: '皇威−1；不添党争，随即筹画', change: { authority: -1 }, supply: 0 },
}

// 靴 · 关外九月下雪 · 户部把一双靴放在阶上 · 主战的数城，户部数脚
// 井 · 围城的人喝哪里的水 · 田才开出来 · 渴的是两边
// 赏 · 三回讨赏，一回比一回人多 · 一车茶换不换得一年
// 饭 · 使臣不吃，因为国王也没有 · 顺风八千人，逆风没有人
// 城门 · 有人把北京的门名背了一遍 · 户部等他哭完才报数
const ARGUED: Readonly<Record<string, string>> = {
  liao: '兵部说，自广宁到沈阳，五座城，今年不取，明年便是六座。户部不争，只把一双靴放在阶上：关外九月下雪，这样的靴，还差八万双。',
  jianzhou: '兵部说，围他三个月，渴也渴死了。户部问，围城的人喝哪里的水？辽阳的田才开出来，此时征夫，种麦的只剩老人。',
  chahar: '宣大的将官说，察哈尔来讨过三回赏，一回比一回带的人多。礼部说，三回都没有动刀；一车茶能换来的安静，不必用人去换。',
  korea: '朝鲜使臣跪在午门外，不肯吃鸿胪寺的饭，说国王在山城里也没有饭。主战的指着他落泪。主和的问舟师，一夜渡得几人？答：顺风八千，逆风没有人。',
  beifa: '有人把北京的城门从头背了一遍，背到德胜门，殿上有人哭出声来。户部等他哭完才报数：自此北上，驿站十八处，存着粮的只有四处。',
}

/** The side that was taken in this quarter. */
function stanceOn(target: string): Stance | undefined {
  const taken = S.flags[`_v314Debate_${target}`]
  return taken?.q === _q4Now() ? taken.stance : undefined
}
/** True when the court has to be heard first. */
export const askCourt = (target: string): boolean => !!own(ARGUED, target) && !stageOf(target) && !stanceOn(target) && raise('war-debate', target)

scenes({
  'war-debate'(id: string): Scene | undefined {
    const target = targetOf(id)
    const argued = own(ARGUED, id)
    if (!target || !argued) return
    return {
      tag: '廷议 · 出师',
      title: '大战之前 · 廷议',
      body: `${target.name}未发，殿上先分作两边。${argued}\n三议皆止于誓师，不绝出兵之路；所争者补给、门户与号令。取何议，誓师之日方见其效。`,
      answers: (Object.keys(SIDES) as Stance[]).map((stance) => ({
        t: SIDES[stance].t,
        hint: SIDES[stance].hint,
        also() {
          S.flags[`_v314Debate_${id}`] = { q: _q4Now(), stance }
          ops.warAttack(id)
        },
      })),
    }
  },
})

/** What the plan says of it. */
export function stanceNote(target: string): string {
  const stance = stanceOn(target)
  return stance ? `廷议已定：${SIDES[stance].t}（${SIDES[stance].hint}），誓师即行。` : ''
}
/** The army sets out: what the court decided takes effect. Returns how well it is supplied. */
export function followStance(target: string): Side['supply'] {
  const stance = stanceOn(target)
  if (!stance) return 0
  const { change: by, supply, slows } = SIDES[stance]
  delete S.flags[`_v314Debate_${target}`]
  change(by)
  if (slows) daunt(slows)
  return supply
}

flagsBeginningHold({ _v314Debate_: record({ q: 0, stance: 'wait' }, { q: number, stance: oneOf('war', 'peace', 'wait') }) })
declare module '../../../core/state' {
  interface Flags {
    /** the side that the emperor took before a great war, and when */
    [debate: `_v314Debate_${string}`]: { q: QuarterNumber; stance: Stance }
  }
}
