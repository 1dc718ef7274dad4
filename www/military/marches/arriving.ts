import { fmtN } from '../../core/reign/figures'
import type { March } from '../../core/reign/record'
import type { Report } from '../../core/report'
import { loss, own, S } from '../../core/state'
import { domKey } from '../../realm/foreign/names'
import { _provLost, _refugeProv } from '../armies/falling/lost'
import type { ArmyUnit, UnitKind } from '../register/army'
import { countArmy } from '../register/counting'
import { lose, unitOf } from '../register/doors'
import { _kindLabel, KIND_META } from '../register/kinds'
import { hundredths } from '../register/strength'
import { strikeOff } from '../register/striking'
import { gatherStrays, homeOf, isListed } from './homes'
import { _mergeMarchArrive } from './joining'
import { settleIn } from './presence'

// Each quarter the marches come nearer. Those ordered in the quarter that is being settled have only just left.

export function resolveMarchQueue(report: Report): void {
  const onTheRoad = S.marchQueue
  S.marchQueue = onTheRoad.filter((march) => !isDue(march, report))
  for (const march of onTheRoad) if (!S.marchQueue.includes(march)) arrive(march, report)
  gatherStrays(report)
  countArmy()
}
function isDue(march: March, report: Report): boolean {
  if (!isListed(domKey(march.to ?? ''))) return true // they turn back at once
  if (march.orderedKey === report.quarter) return false
  march.arriveIn = (march.arriveIn ?? 1) - 1
  return march.arriveIn <= 0
}

// ---- where they get to

interface Goal {
  /** nowhere: nobody arrives */
  land?: string
  /** the share that gets there */
  share: number
}
const CLOSED = 0.9

function goalOf({ from, to = '', kind, attrition = 0.02 }: March, report: Report): Goal {
  const land = domKey(to)
  const known = isListed(land)
  if (known && !_provLost(land)) return { land, share: 1 - attrition }
  const refuge = known ? _refugeProv(land, kind) : homeOf(from, kind)
  const what = known ? `${to}已陷于敌` : '其地不在版图'
  const turned = known ? `——大军中途改道，退赴${refuge}就食。（改道再损一成）` : `，牌票无从投递——大军折返${refuge}，一人未失。`
  const told = refuge ? turned : '，四境皆贼——大军溃散于道，十不存一。'
  report.line(`${from ?? '某处'}→${to || '不详之地'}：${what}${told}`, 'warning', [land, refuge ?? ''].filter(isListed))
  return { land: refuge, share: known ? (1 - attrition) * CLOSED : 1 }
}

// ---- and what becomes of them there

const WEARY = 3
function arrive(march: March, report: Report): void {
  const whole = unitOf(march.unit)
  const { land, share } = goalOf({ ...march, kind: whole?.kind ?? march.kind }, report)
  if (!land) return whole && scatter(whole)
  const left = whole?.men ?? march.men
  const men = Math.min(left, Math.max(0.1, hundredths(left * share)))
  const lost = fmtN(left - men)
  const way = `${march.from ?? '某处'}→${land}`
  const troop = newcomers(march, men)
  const unit = whole ? moveIn(whole, land, men, march) : _mergeMarchArrive(land, troop)
  const gains = settleIn(land, men, whole ?? troop)
  const told = whole
    ? `${unit.name} 整建制抵达——全营 ${fmtN(men)} 万，番号如初、士气如旧${lost > 0 ? `（途中约损 ${lost} 万）` : ''}${gains}。`
    : `${_kindLabel(march.kind)} ${fmtN(men)} 万抵达，编入${unit.name}${gains}${lost >= 0.2 ? `（途中逃散 ${lost} 万）` : ''}。`
  report.line(`${way}：${told}`, undefined, [land])
  S.log.push(`移防抵达 ${land} +${fmtN(men)}万`)
}

function moveIn(unit: ArmyUnit, land: string, men: number, { from, hops = 1 }: March): ArmyUnit {
  lose(unit, unit.men - men)
  unit.prov = land
  unit.note = `整建制移防之军（原${from ?? '外省'}）——番号、士气、甲仗一体随迁。`
  loss(unit, 'supply', WEARY + hops, 8)
  loss(unit, 'morale', 2, 8)
  return unit
}
/** The road wears out those who marched, and nobody else. */
function newcomers({ name, cavType, mix, vet, zhanli, equip, field, kind, supply = 45, morale = 45, hops = 1 }: March, men: number) {
  const worn = { supply: Math.max(8, supply - WEARY - hops), morale: Math.max(8, morale - 2) }
  return { ...{ name, cavType, mix, vet, zhanli, equip, field, men }, ...worn, kind: own(KIND_META, kind ?? '') ? (kind as UnitKind) : 'bu' }
}
function scatter(unit: ArmyUnit): void {
  delete unit.equip
  lose(unit, unit.men)
  strikeOff(unit)
}
