import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import { _recruitHardCap } from '../../../core/reign/population'
import { flagsHold } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { type Deed, tired } from '../../../core/shell/deed'
import { gain, loss, own, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { _effectiveTroops } from '../../register/counting'
import { enlarge, enlist } from '../../register/doors'
import { kindMeta } from '../../register/kinds'
import { _forceLack } from '../../register/strength'
import { forAll, forOne } from '../roster/action'
import { hasFarms, stationOf, tenths, up, whileOnRoad } from '../words'

// New men for a unit, paid at once: as many as it lacks, or five thousand more than it ever had.

/** how many men the realm can still keep under arms; garrisons live from their own households and are not counted */
export const armyRoom = (): number => fmtN(_recruitHardCap() - _effectiveTroops())
const WORTH_IT = 0.3

function priceOf(unit: ArmyUnit, men: number): { silver: number; grain: number } {
  const { pay, grain } = kindMeta(unit.kind)
  if (unit._garrison) return { silver: up(men * pay * (hasFarms(unit) ? 0.3 : 0.6)), grain: up(men * grain * 1.2) }
  return { silver: up(men * pay * 1.6), grain: up(men * grain * 2) }
}

const isFilled = ({ id }: ArmyUnit): boolean => S.flags.forceReinQ?.[id] === stampNow()

interface Refill {
  men: number
  silver: number
  grain: number
  /** why it cannot be filled now: in a word, and in a sentence */
  hindered?: readonly [word: string, sentence: string]
}
/** what there is to fill them with */
interface Means {
  silver: number
  grain: number
  energy: number
  room: number
}
const atHand = (): Means => ({ silver: S.treasury, grain: S.grain, energy: S.energy, room: armyRoom() })
function refillOf(unit: ArmyUnit, left = atHand()): Refill {
  const lack = _forceLack(unit)
  const room = unit._garrison ? lack : left.room
  const men = tenths(Math.max(0, Math.min(lack, room)))
  const price = priceOf(unit, men)
  return { men, ...price, hindered: hindrance(unit, { ...left, room }, price) }
}
function hindrance(unit: ArmyUnit, left: Means, { silver, grain }: { silver: number; grain: number }): Refill['hindered'] {
  const away = whileOnRoad(unit)
  if (away) return ['在途', away]
  if (left.room < WORTH_IT) return ['营伍上限', `营伍已达兵力上限（约 ${_recruitHardCap()} 万）——无可补之额，须先裁冗。`]
  if (left.energy < 2) return ['精力不济', '精力不济。']
  if (left.silver < silver) return ['银粮不足', `国库不足 ${silver} 万两——补员须给安家银、置衣甲。`]
  if (left.grain < grain) return ['银粮不足', `漕粮不足 ${grain} 万石——新丁入伍，口粮先行。`]
}
function refill(unit: ArmyUnit, { men, silver, grain }: Refill): void {
  change({ treasury: -silver, grain: -grain, energy: -2 })
  enlist(unit, men, unit._garrison ? '卫所军户' : '募兵')
  gain(unit, 'morale', 2, 92)
  loss(unit, 'supply', 2, 5)
  S.flags.forceReinQ = { ...S.flags.forceReinQ, [unit.id]: stampNow() }
}

forOne({
  forceReinOne(unit): Deed | false {
    const lack = _forceLack(unit)
    if (lack < 0.5) return false
    const plan = refillOf(unit)
    const { silver, grain } = priceOf(unit, lack)
    const costs = `银${silver} · 粮${grain} · 精−2`
    const blocked = plan.hindered?.[0] === '营伍上限'
    const army = blocked
      ? `缺额${lack}万 · 然兵力上限已满——先裁冗、清军户增源，或新占膏腴之地拓上限`
      : `募兵补伍 · 补缺额${lack}万 · ${costs} · 每季一行 · 募兵补伍受【兵力上限】之闸（现余 ${armyRoom()} 万）；卫所军户抽丁（勾补）不在此限`
    return {
      name: unit._garrison ? '勾补' : blocked ? '补员受阻' : '补员',
      hint: unit._garrison ? `${costs}${hasFarms(unit) ? ' · 屯田省力' : ''}` : army,
      done: isFilled(unit),
      whyNot: (isFilled(unit) && '该军本季已补员——新卒未集，勿再烦扰。') || plan.hindered?.[1],
      act() {
        refill(unit, plan)
        return {
          log: `补员·${unit.name} +${plan.men}万`,
          said: `${unit.name}勾补新卒 ${plan.men} 万——行伍复振（额 ${fmtN(unit.cap)} 万）。安家银 ${plan.silver} 万、口粮 ${plan.grain} 万石已发。`,
        }
      },
    }
  },
  forceGrowOne(unit): Deed | false {
    if (unit._garrison) return false
    const { pay, grain: eats } = kindMeta(unit.kind)
    const silver = up(GROWTH * pay * 2)
    const grain = up(GROWTH * eats * 2.4)
    const grown = S.flags._growQ?.[unit.id] === stampNow()
    return {
      name: '增募',
      hint: `就地定向募补此军 +0.5万（扩编）——银${silver} · 粮${grain} · 精−2 · 其省动乱+3 · 每军每季一行`,
      done: grown,
      whyNot:
        whileOnRoad(unit) ||
        (grown && '此军本季已增募过——新丁方至，未可连募。') ||
        (armyRoom() < GROWTH - 0.3 - 1e-9 && `营伍已达兵力上限（约${_recruitHardCap()}万）——先裁冗、清军户增源，或拓地拓上限。`) ||
        (S.treasury < silver && `国库不足 ${silver} 万。`) ||
        (S.grain < grain && `漕粮不足 ${grain} 万石。`) ||
        tired(2),
      act() {
        change({ treasury: -silver, grain: -grain, energy: -2 })
        enlarge(unit, GROWTH)
        press(unit.prov)
        loss(unit, 'morale', 2, 5)
        S.flags._growQ = { ...S.flags._growQ, [unit.id]: stampNow() }
        return {
          log: `增募${unit.name} +0.5万`,
          said: `于 ${stationOf(unit, '驻地')} 就地募丁五千，直入 ${unit.name}——扩编 ${fmtN(unit.men)} 万（银-${silver} · 粮-${grain} · 其省动乱+3）。新丁乍入，营伍未谐（士气-2）。`,
          ms: 4600,
        }
      },
    }
  },
})
const GROWTH = 0.5
/** Five thousand men leave their villages. */
function press(name = ''): void {
  const province = own(S.provinces, name)
  if (!province) return
  gain(province, 'unrest', 3, 95)
  if (province.popN) province.popN = Math.min(province.popN, Math.max(5, fmtN(province.popN - 0.15)))
}

/** One after the other, while silver, grain and strength last. */
function planForAll() {
  const due = S.forces.ming.filter((unit) => !isFilled(unit) && _forceLack(unit) >= 0.5)
  const left = atHand()
  const filled: [unit: ArmyUnit, plan: Refill][] = []
  const missed: string[] = []
  for (const unit of due) {
    const plan = refillOf(unit, left)
    if (plan.hindered) {
      missed.push(`${unit.name}（${plan.hindered[0]}）`)
      continue
    }
    filled.push([unit, plan])
    left.silver -= plan.silver
    left.grain -= plan.grain
    left.energy -= 2
    if (!unit._garrison) left.room -= plan.men
  }
  return { due, left, filled, missed }
}
forAll({
  forceReinAll(): Deed {
    const { due, left, filled, missed } = planForAll()
    const men = fmtN(filled.reduce((sum, [, plan]) => sum + plan.men, 0))
    const change = (name: string, from: number, to: number): string => `${name} ${fmtN(from)}→${fmtN(to)}`
    const costs = [change('国库', S.treasury, left.silver), change('漕粮', S.grain, left.grain), change('精力', S.energy, left.energy)].join(' · ')
    return {
      name: '通饬补缺',
      hint: `补 ${filled.length} 军，共 ${men} 万人：${costs}${missed.length ? `。另 ${missed.length} 军此番补不上` : ''}`,
      whyNot: (!due.length && '诸军现伍皆足编——无额可补。') || (!filled.length && `补不得——${missed.slice(0, 3).join('、')}。`),
      act() {
        for (const [unit, plan] of filled) refill(unit, plan)
        const done = filled.map(([{ name }, plan]) => `${name} +${plan.men}万`).join('、')
        const rest = missed.length ? `<br>未补：${missed.slice(0, 4).join('、')}${missed.length > 4 ? '等' : ''}。` : ''
        return { log: `通饬补缺·${done}`, said: `通饬天下补伍：${done}——行伍复振。${rest}`, ms: 4600 }
      },
    }
  },
})

type ByUnit = Record<string, QuarterStamp>
flagsHold({ forceReinQ: register(number), _growQ: register(number) })
declare module '../../../core/state' {
  interface Flags {
    /** the quarter in which a unit was last filled up, and last enlarged */
    forceReinQ: ByUnit
    _growQ: ByUnit
  }
}
