import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { bump, clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { between, chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { memorial } from '../../core/shell/decision'
import { pay } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { _changeArmy } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import { bookVictory } from '../../military/register/victory'
import { checkMilestones } from '../clock/milestones'
import { _nmQingDrain, isBroken } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { CAPITAL } from '../owners'
import { led, odds, qingMen } from './strength'
import { BEYOND } from './targets'

// Both capitals are free, and the enemy sits where he came from. One march beyond the pass, settled at once.

const MARCH = { grain: 40, treasury: 20, energy: 8 } as const
const LEAST = 6
const REST = 2

export const capitalIsFree = (): boolean => !!S.provinces[CAPITAL] && !S.provinces[CAPITAL].occupied
const restLeft = (): number => REST - (_q4Now() - _q4(S.flags.nmMopQ))

const GATES: readonly (readonly [bars: () => boolean, told: string, onCard: () => string])[] = [
  [() => !capitalIsFree(), '两京未复，何以言出塞。', () => '两京未复，何以言出塞——先复京师，此路自开'],
  [() => isBroken(S.forces.qing), '敌庭残部已散——犁庭之师，不必再出。', () => '敌庭残部已散'],
  [() => restLeft() > 0, '师老兵疲——犁庭之役，两季一方可再举。', () => `师老兵疲，休整 ${restLeft()} 季再举`],
  [() => !!S.nmExp, '王师已在征途——一役未了，不可再举。', () => '王师已在征途'],
  [() => S.troops < LEAST, '兵不满六万——出塞讨敌，非壮师不可。', () => '兵不满六万'],
  [() => S.grain < MARCH.grain, '粮不足四十万石——出塞千里，粮道为先。', () => '粮不足四十万石'],
  [() => S.treasury < MARCH.treasury, '国库不足二十万——开拔之费无出。', () => '国库不足二十万'],
  [() => S.energy < MARCH.energy, '精力不济（须8）——出塞之命，须亲裁。', () => '精力不济（须8）'],
]
const barring = () => GATES.find(([bars]) => bars())
export const whyNoMarchBeyond = (): string => barring()?.[2]() ?? ''

export const theirLast = (): number => 0.36 * qingMen() + 4

export function nmMopUp(): void {
  if (!southernScenario()) return
  const why = barring()
  if (why) return tip(why[1], 4200)
  pay(MARCH)
  S.flags.nmMopQ = _q4Now()
  bump('war')
  if (chance(odds(led(), theirLast(), 0.1, 0.9))) win()
  else lose()
  clamp()
  ops.save?.()
}

function win(): void {
  const killed = fmtN(weaken(S.forces.qing, fmtN(between(3.5, 6))))
  const fallen = fmtN(between(0.5, 1.5))
  _nmQingDrain(fmtN(killed * 0.4))
  _changeArmy(-fallen)
  legitimacy(5)
  change({ army: 5 })
  bookVictory()
  S.log.push(`出塞犁庭，歼敌${killed}万`)
  raise('beyond-the-pass', killed, fallen)
}
const MARCHED = [
  // 关门 · 门轴三十年没往外推
  '山海关的门从来往里开，这回往外推，六个人推不动，添到二十个。\n大军出关入辽东，沿着旧日溃退的路往回走。老兵认得路边每一口井。',
  // 骨头 · 田里犁出来的，分不清是哪一边
  '辽东道旁堆着骨头，是历年从田里犁出来的，农人说，不知是哪一边的。\n全军停了半日，一并埋了，再走。',
  // 盛京城外 · 做饭的烟
  '前锋穿过辽东，到盛京城外，城里正做早饭。烟直着上去，忽然断了，城门先关了一扇。\n战到日落，另一扇也没有关上。',
]
function won(killed: number, fallen: number): Scene {
  const last = isBroken(S.forces.qing) ? '\n<b>残部已散，大中兴在望。</b>' : ''
  return {
    tag: '军报 · 捷',
    title: '犁庭之役 · 大捷',
    body: `${inTurn(MARCHED, '', REST)}\n歼其${killed}万，我师折${fallen}万。正统+5、军心+5。${last}`,
    answers: [{ t: '祭告太庙', closing: true, also: checkMilestones }],
  }
}
scenes({ 'beyond-the-pass': won })

const IN_SNOW = [
  // 冰 · 走得了人，走不了炮
  '辽河刚冻上，冰面走得了人，走不了炮。炮过到一半，两岸的雪地里站起人来。',
  // 雪 · 各营认不得自家的旗
  '大雪下了一夜，早起各营认不得自家的旗，都是白的。辽河对岸的人不用认，他们没有打旗。',
]
const IN_MUD = [
  // 芦苇 · 比人高
  '辽河两岸的芦苇比人高，前队进去，后队只见苇梢在动。动得越来越多，便知道不止是前队了。',
  // 浮桥 · 上游放木排
  '浮桥搭到第四日，上游漂下木排来，一排接一排。桥断时，辽河把一军分成了两半。',
]
function lose(): void {
  const fallen = fmtN(between(1, 2.5))
  const killed = fmtN(weaken(S.forces.qing, 1, 2))
  _changeArmy(-fallen)
  _nmQingDrain(0.3)
  change({ authority: -3 })
  S.log.push('出塞犁庭，顿兵辽河')
  const isFrozen = S.quarter === 1 || S.quarter === 4
  const ambush = isFrozen ? afresh('雪中顿兵', IN_SNOW) : afresh('辽河顿兵', IN_MUD)
  const body = `${ambush}\n此役折兵${fallen}万，${killed ? `敌亦损${killed}万` : '敌亦力竭'}。退入关内，休整两季，方可再举。（皇威−3）`
  memorial({ tag: '军报 · 挫', title: '犁庭之役 · 顿兵', body, lit: BEYOND, choices: [{ t: '知道了' }] })
}

declare module '../../core/state' {
  interface Flags {
    /** when the army last marched beyond the pass */
    nmMopQ: QuarterNumber
  }
}
