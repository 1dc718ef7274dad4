import { stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import type { RecruitOrder as Order } from '../../../core/reign/record'
import { hasTech } from '../../../core/reign/reforms'
import type { Report } from '../../../core/report'
import { tlv } from '../../../core/saves/record'
import { gain, loss, own, S } from '../../../core/state'
import type { ArmyUnit, UnitKind } from '../../register/army'
import { enlist, unitOf } from '../../register/doors'
import { foundUnit } from '../../register/founding'
import { campName, garrisonId } from '../../register/garrisons'
import { kindMeta } from '../../register/kinds'
import { addArms } from '../../register/moving'
import { _vetDemote, _vetOf, VET_NAME } from '../../register/quality'
import { _forceBookMen } from '../../register/strength'
import { _provLost } from '../falling/lost'
import { armourFor } from '../pay/needs'
import { _pickRecruitUnit, free } from './joining'

// What was ordered in one quarter arrives when the next one ends.

export function resolveRecruitQueue(report: Report): void {
  const queue = S.recruitQueue
  const arrived = queue.filter(({ orderedKey = 0 }) => orderedKey < stampNow())
  S.recruitQueue = queue.filter((order) => !arrived.includes(order))
  for (const [name, province] of Object.entries(S.provinces))
    if ((province.recruitCd ?? 0) > 0 && !arrived.some(({ prov }) => prov === name)) province.recruitCd! -= 1
  for (const order of arrived) arrive(order, report)
}

function arrive(order: Order, report: Report): void {
  const { prov, toReserve, toGar, kind } = order
  if (_provLost(prov)) return report.line(`${prov}已陷于敌——新募之兵未集而散，所拨银粮俱没于贼。`, 'warning', [prov])
  const province = own(S.provinces, prov)
  if (province) province.recruitCd = 1
  const come = (S.authority < 35 ? 0.75 : 1) * (order.method === 'goujun' ? 0.85 : 1)
  const men = Math.max(0.1, fmtN(order.men * come))
  if (toReserve) enterCamp(order, men, report)
  else if (toGar && kind !== 'pao') joinGarrison(order, men, report)
  else joinArmy(order, men, report)
}

/** Whoever was called and did not come. */
function missing(order: Order, men: number): string {
  const lost = fmtN(order.men - men)
  return lost >= 0.2 ? `（贪墨/逃散蚀 <b>${lost}</b> 万）` : ''
}

function enterCamp(order: Order, men: number, report: Report): void {
  const { prov, kind, cavType } = order
  const taken = fmtN(ops.reserveAdd(kind, men, cavType || undefined))
  const rest = fmtN(men - taken)
  const full = rest >= 0.2 ? `营额已满，余 ${rest} 万散归原籍。` : ''
  report.line(
    `${prov}【${kindMeta(kind).name}】${taken} 万直入【${campName()}】屯训${missing(order, men)}——督训成军后可【拔补】诸军缺额，即补即用。${full}`,
    full ? 'warning' : undefined,
    [prov],
  )
  S.log.push(`${prov}征兵入预备营 +${taken}万`)
}

function joinGarrison(order: Order, men: number, report: Report): void {
  const { prov, kind } = order
  const { name } = kindMeta(kind)
  const unit =
    ops._toGarUnit(prov, kind) ??
    foundUnit({
      id: free(garrisonId(prov, kind)),
      name: `${prov}${name}戍军`,
      kind,
      men: 0,
      cap: 0,
      supply: 45,
      morale: 42,
      prov,
      _garrison: true,
      note: '本省新募戍军——就地镇守；可移防他省，抽空则地方易生变。',
    })
  unit._local = true
  enlist(unit, men)
  addArms(S.arms, { jia: -armourFor(kind, men), huo: 0, ma: kind === 'qi' ? -men * 0.8 : 0 })
  change({ army: 1 })
  report.line(
    `${prov}【${name}】${men} 万${missing(order, men)}补入本省戍军（${unit.name}，现 ${fmtN(unit.men)} 万）——就地镇守，平叛剿寇就近可调，不必再抽经制之师。`,
    undefined,
    [prov],
  )
  S.log.push(`${prov}征兵补戍军 +${men}万`)
}

function joinArmy(order: Order, men: number, report: Report): void {
  const { prov, kind } = order
  const tell = (line: string, grave = false): void => report.line(line, grave ? 'warning' : undefined, [prov])
  const stood = unitOf('guanning')?.prov
  const unit = _pickRecruitUnit(prov, kind)
  const called = unit.id === 'guanning' && !!stood && stood !== unit.prov
  const thinned = men > _forceBookMen(unit) && _vetOf(unit) > 0 && _vetDemote(unit)
  mount(unit, order)
  unit._recruited = true
  delete unit._garrison
  enlist(unit, men)

  loss(unit, 'supply', unit.kind === 'shui' ? 3 : 2, 8)
  if (!arm(unit, men)) {
    loss(unit, 'morale', 4, 5)
    tell(`${prov}新军甲仗不敷，半数徒手无铠——士气先挫。`, true)
  }
  gain(unit, 'morale', bonusOfArms(unit.kind), 92)
  if (order.method === 'goujun') {
    loss(unit, 'morale', 8, 5)
    tell(`${prov}勾军补伍 ${men} 万到营——军户避役已久，勉强应命，士气不扬。`)
  }
  if (order.method === 'muyong') {
    gain(unit, 'morale', 8, 92)
    gain(unit, 'supply', 5, 95)
    change({ army: 1 })
    tell(`厚饷募勇：${prov}应募者皆敢死之士， ${men} 万锐卒到营——士气+8、补给+5、军心+1。`)
  }
  const talent = tlv('wu')
  if (talent >= 2) {
    const army = talent >= 5 ? 4 : 2
    change({ army })
    tell(`选锋：${prov}新募入伍，号令一新——军心+${army}。`)
  }
  if (thinned) {
    report.thinned = [...(report.thinned ?? []), unit.id]
    const back = _vetOf(unit) ? '非经战阵不能复锐' : '须从头操练'
    tell(`${prov}新丁骤补 ${men} 万到营，老卒之格渐稀——${unit.name} 军格降为【${VET_NAME[_vetOf(unit)]}】，${back}。`)
  }
  writeDown(prov, men)
  change({ army: men >= 1 ? 2 : 1 })

  const { name } = kindMeta(kind)
  tell(`${prov}【${name}】入伍约 <b>${men}</b> 万编入${unit.name}${missing(order, men)}${called ? '，全军移驻辽东' : ''}。`)
  S.log.push(`${prov}征${name}入伍 +${men}万`)
}

/** The two armies of the northern frontier ride heavy; another unit takes the weight of its first horsemen. */
function mount(unit: ArmyUnit, { kind, cavType }: Order): void {
  if (kind !== 'qi') return
  if (unit.id === 'guanning' || unit.id === 'sanbian') unit.cavType = 'zhong'
  else unit.cavType ??= cavType || 'qing'
}
/** Horses and firearms as far as there are any; false when armour is lacking. */
function arm({ kind, cavType }: ArmyUnit, men: number): boolean {
  const wanted = armourFor(kind, men)
  const enough = S.arms.jia >= wanted * 0.9
  const horses = kind === 'qi' ? men * (cavType === 'zhong' ? 1.3 : 0.8) : 0
  addArms(S.arms, { jia: -wanted, ma: -horses, huo: kind === 'pao' ? -men * 0.6 : 0 })
  return enough
}
function bonusOfArms(kind: UnitKind): number {
  const foot = hasTech('suifa') ? 3 : hasTech('lumi') ? 1 : 0
  const own = kind === 'bu' ? foot : (kind === 'qi' && hasTech('tieji')) || (kind === 'shui' && hasTech('shuishi')) ? 3 : 0
  return own + (hasTech('hongyi') || hasTech('zhupao') ? 1 : 0)
}
/** into the province's register, where its garrison is written out: by that it is judged how many it may have */
export function writeDown(prov: string, men: number, most = 1.2): void {
  const province = own(S.provinces, prov)
  if (province?.troops) province.troops = province.troops.replace(/[\d.]+(?=\s*万)/, (had) => `${fmtN(Number(had) + Math.min(men, most))}`)
}

declare module '../../../realm/provinces/province' {
  interface ProvinceRecord {
    /** quarters until it can recruit again */
    recruitCd?: number
  }
}

declare module '../../../core/report' {
  interface Report {
    /** units whose old soldiers were lost among the recruits */
    thinned?: string[]
  }
}
