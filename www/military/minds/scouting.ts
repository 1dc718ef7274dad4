import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { guard } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, own, S } from '../../core/state'
import { PROV_ADJ } from '../armies/falling/neighbours'
import { pay } from '../rebels/modes'
import { _provGarrison } from '../register/counting'
import { lose } from '../register/doors'
import { isScouted } from '../register/enemy'
import { toll } from '../register/toll'
import { _zeiInit, type Remnant } from './record'
import { hideIn } from './remnants'

// Who hides in the hills is looked for first, and then hunted down.

export const remnantIn = (province: string): Remnant | undefined => S.zeiMind?.dormant.find(({ prov }) => prov === province)

/** An errand of the province's panel: it is drawn anew with what has come of it. */
function errand(label: string, province: string, why: string, does: () => void): void {
  if (why) return tip(why)
  guard(label, does)
  clamp()
  ops.save()
  ops.selectProvince(province)
}

// ---- scouts

const SCOUTS = { silver: 4, energy: 2 }
const WATCH = 3

export function whyNoScouts(province: string): string {
  if (southernScenario()) return '此时无缇骑可遣。'
  if (isScouted(province)) return '缇骑已在此省侦伺——贼情尽在掌握。'
  if (S.treasury < SCOUTS.silver) return '国库不足四万——缇骑出差，盘缠先行。'
  return tired(SCOUTS.energy)
}
export function zeiScout(province: string): void {
  errand('zeiScout', province, whyNoScouts(province), () => {
    const mind = _zeiInit()
    pay(SCOUTS)
    mind.scouted = { ...mind.scouted, [province]: (_q4Now() + WATCH) as QuarterNumber }
    S.log.push(`缇骑入${province}侦贼情`)
    tip(`缇骑星夜入${province}——贼众多寡、老营所在、蛰伏之地，四季之内尽在掌握。（厂卫 ${S.intel}：恒修厂卫，则不假遣使）`, 4200)
  })
}

// ---- the hunt

const HUNT = { silver: 0, grain: 6, energy: 3 }

export function whyNoHunt(province: string): string {
  if (southernScenario() || !remnantIn(province)) return '此省已无蛰伏可追——或已复燃，或已远窜。'
  if (_provGarrison(province) < 2) return '本省驻军不足二万——穷寇入山，兵少反为所乘。先移防驻军，再言追剿。'
  if (S.grain < HUNT.grain) return '漕粮不足六万石——入山搜剿，粮道先行。'
  return tired(HUNT.energy)
}
export function zeiPursue(province: string): void {
  errand('zeiPursue', province, whyNoHunt(province), () => {
    const mind = _zeiInit()
    const remnant = remnantIn(province)!
    const isSeen = S.intel >= 40 || isScouted(province)
    const odds = 0.45 + Math.min(0.25, 0.08 * (_provGarrison(province) - 2)) + (isSeen ? 0.15 : 0)
    pay(HUNT)
    mind.dormant = mind.dormant.filter((other) => other !== remnant)
    if (chance(odds)) win(remnant)
    else elude(remnant)
  })
}
const hunters = (province: string) => pick(S.forces.ming.filter(({ prov, men }) => prov === province && men > 0))

function win({ prov, men }: Remnant): void {
  const fallen = lose(hunters(prov), 0.2, 0.3)
  gain(S, 'authority', 1)
  S.log.push(`追剿${prov}蛰伏残部，尽歼之`)
  raise('remnant-slain', prov, men, fallen)
  ops.sgUnlock('sg_zhuijiao')
}
function elude({ prov, men }: Remnant): void {
  const open = (own(PROV_ADJ, prov) ?? []).filter(provHeld)
  const to = open.length ? pick(open) : ''
  const unit = hunters(prov)
  if (to) hideIn(to, men)
  gain(S.provinces[prov]!, 'unrest', 3, 95)
  const fallen = lose(unit, 0.3, 0.3)
  loss(unit, 'morale', 3, 5)
  S.log.push(`追剿${prov}失利，残贼远窜${to}`)
  tip(
    `追剿失利——残贼闻风先遁，${to ? `窜入【${to}】` : '散入深山'}。官军小挫（${toll(fallen)}、士气−3），${prov}动乱+3。耳目不周则贼先觉——遣缇骑侦查、振厂卫，再剿不难。`,
    4800,
  )
}

scenes({
  'remnant-slain': (prov: string, men: number, fallen = 0): Scene => ({
    tag: '军务 · 捷报',
    title: `追剿奏凯 · ${prov}山中肃清`,
    body: `官军在山里走了六日，第七日闻见煮马肉的味道。残部约 <b>${men}</b> 万就歼，为首者枭示，余众缴械散归。${fallen ? `官军${toll(fallen)}。` : ''}\n${prov}山中肃清，皇威+1。\n凡击溃而不追，来年必复聚；多走的这几日，省的是明年一场仗。`,
    answers: [{ t: '诏天下咸知', closing: true }],
  }),
})
