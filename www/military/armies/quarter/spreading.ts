import { _q4Now, type QuarterNumber, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { isHeld, leftBehind, provHeld } from '../../../core/reign/lands'
import { _provPop } from '../../../core/reign/population'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, loss, own, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { fuSetProv } from '../../../realm/foreign/changing-hands'
import { _fuDisp, fuListOf } from '../../../realm/map/prefecture-list'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import type { EnemyArmy } from '../../register/army'
import { menByProvince } from '../../register/counting'
import { unitOf } from '../../register/doors'
import { leaderIn, strengthen, weaken } from '../../register/enemy'
import { _provGarrisonNeed } from '../../register/raising'
import { isCourts } from '../falling/lost'
import { scatterOfficialsFrom } from '../falling/officials'
import { routForcesFrom } from '../falling/rout'

// What a band does to the province that it sits in, and to the next one.

type Roaming = [name: string, band: EnemyArmy, province: ProvinceRecord]
/** the bands that have men and a province of the realm around them; who sits in what the court has given up, sits there */
function roaming(): Roaming[] {
  return Object.entries(S.forces.rebels).flatMap(([name, band]): Roaming[] => {
    const province = own(S.provinces, name)
    return band.men > 0 && province && !province._dominion && !leftBehind(name) ? [[name, band, province]] : []
  })
}

// ---- into the next province

export function flow(report: Report): void {
  if (southernScenario() || S.year < 1630) return
  const { 陕西: shaanxi, 河南: henan } = S.forces.rebels
  const guarded = garrisonRatio(menByProvince())
  if (shaanxi && shaanxi.men >= 2.5) {
    const pressed = !leftBehind('陕西') && ((unitOf('sanbian')?.supply ?? 0) > 55 || guarded('陕西') >= 1)
    const why = pressed && provHeld('陕西') && guarded('陕西') >= 0.3 ? '分股夺路而出' : '乘虚蹈隙'
    if (chance(pressed ? 0.45 : 0.25)) _rebFlow('陕西', ['山西', '河南', '湖广', '四川'], why, report)
  }
  if (henan && henan.men >= 3 && chance(0.3)) _rebFlow('河南', ['湖广', '山东', '山西', '南直隶'], '分股四掠', report)
}
const garrisonRatio =
  (men: Readonly<Record<string, number>>) =>
  (province: string): number =>
    fmtN(men[province]) / Math.max(0.1, _provGarrisonNeed(province))

const BROKE_IN = [
  '烽火又起一方',
  '借过的锅不还，借过的路也不还',
  '带路的是本地人，欠了三年的租',
  '头一日在村口买饼，第二日卖饼的也跟着走了',
  '过河先问桥在哪里，过了河便把桥拆了',
]
/** A part of the band breaks into the neighbour that is guarded worst. */
function _rebFlow(from: string, targets: readonly string[], why: string, report: Report): void {
  const { rebels } = S.forces
  const band = own(rebels, from)
  if (!band || band.men < 2) return
  const isOpen = (name: string): boolean => {
    const province = own(S.provinces, name)
    return isHeld(province) && !rebels[name]?.men
  }
  const guarded = garrisonRatio(menByProvince())
  const [to] = targets.filter(isOpen).sort((a, b) => guarded(a) - guarded(b))
  if (!to) return
  const men = weaken(band, Math.min(band.men * 0.35, 1.8))
  const { name, leader, supply, support } = band
  const told = afresh('破境', BROKE_IN)
  const note = `自${from}破境而入。${told}。`
  rebels[to] = { name, leader, supply, men, support: Math.max(30, support - 5), note }
  gain(S.provinces[to]!, 'unrest', Math.round(8 + men * 3))
  S.log.push(`${name}窜入${to}`)
  report.line(`${name} ${why}，自${from}窜入${to}，州县告急——${told}。`, 'warning thrive', [to])
}

// ---- in the province

/** The report has told it already: that he stays, or thrives, is news of the next quarter. */
const hasJustCome = (name: string, { lines }: Report): boolean =>
  lines.some(({ text, ids }) => RegExp(`[窜蔓]入【?${name}`).test(text) || (/揭竿|竟结/.test(text) && !!ids?.includes(name)))

/** Bandits who began as somebody's neighbours. */
export function growBandits(report: Report): void {
  const guarded = garrisonRatio(menByProvince())
  for (const [name, band, province] of roaming()) {
    if (name === '陕西' || name === '河南') continue
    const growth = 0.08 + (province.unrest >= 70 ? 0.18 : 0) + (province.disaster ? 0.1 : 0) - (guarded(name) >= 0.8 ? 0.12 : 0)
    if (growth > 0) strengthen(band, growth, band.name.includes('土寇') ? 4 : 6)
    else weaken(band, -growth, 0.1)
    if (province.unrest >= 60) gain(province, 'unrest', 1)
    if (band.men < 1.5 || S.flags[`tuko_${name}`] || hasJustCome(name, report)) continue
    S.flags[`tuko_${name}`] = 1
    S.flags[`panju_${name}`] = 1 // the same news
    report.line(`${leaderIn(name)}在${name}坐大，${afresh('坐大', ROOTED)}——再不进剿，恐成燎原！`, 'warning thrive', [name])
  }
}

const ROOTED = [
  '劫掠公行，县城昼闭',
  '自派粮差，乡里一季完两回粮',
  '占了渡口收过路钱，官船也照数交',
  '在集上招人，管饭，不问来历',
  '集上的秤换成他的，比官秤还准些',
  '替人断起了田界，告状的不再进县城',
  '往各村派了里长，派的还是原来那几个',
  '拿粮换铁，四乡的犁少了一半',
]

/** However well a province is governed, it is not quiet while a band sits in it. */
const HAUNTED = 50

const SETTLED = [
  '四境多垒，商贾裹足，民渐携家避入城寨',
  '村里白日也闩着门，听见马蹄便吹灯',
  '集市挪到了城墙根，卖菜的坐在门洞里',
  '走镖的绕道三百里，米价跟着绕了回来',
  '人都搬进城寨，地里只剩看瓜的棚子',
]

/** Whoever sits in a province eats it. */
export function occupy(report: Report): void {
  for (const name of Object.keys(S.provinces)) if ((S.forces.rebels[name]?.men ?? 0) < 0.5) delete S.flags[`panju_${name}`]
  for (const [name, band, province] of roaming()) {
    if (band.men < 0.5 || province.lostTo) continue
    const many = band.men >= 3
    gain(province, 'unrest', many ? 2 : 1)
    province.unrest = Math.max(province.unrest, Math.min(HAUNTED, Math.round(band.men * 10)))
    loss(province, 'morale', many ? 2 : 1, 5)
    thin(name, many ? 0.005 : 0.002, 10)
    if (band.men < 1 || province.disaster || province.unrest >= 65 || S.flags[`panju_${name}`] || hasJustCome(name, report)) continue
    S.flags[`panju_${name}`] = 1
    report.line(
      `${name}有田不敢种，${leaderIn(name)}之众盘踞不去——${afresh('盘踞', SETTLED)}。其地赋税日减、户口渐耗，宜早图进剿。`,
      'warning harry',
      [name],
    )
  }
}
function thin(name: string, share: number, least = 0): void {
  const province = _provPop(name)
  if (!province?.popN) return
  loss(province, 'popN', province.popN * share, least)
  province.popN = fmtN(province.popN)
}

// ---- and in the end they have it

export function takeProvinces(report: Report): void {
  for (const [name, band, province] of roaming()) {
    if (!isHeld(province)) thin(name, 0.015, 8)
    else if (!isCourts(name) && isRipe(band, province) && chance(S.diff === 'hard' ? 0.35 : S.diff === 'easy' ? 0.1 : 0.22))
      takeProvince(name, band, province, report)
  }
}
const isRipe = ({ men }: EnemyArmy, { unrest, _holdQ4 }: ProvinceRecord): boolean =>
  men >= 4 && unrest >= 70 && S.year >= 1630 && (_holdQ4 ?? 0) < _q4Now()

const CEDED = ['驮着掳来的东西出塞去了', '当夜拔营北走，灶里还留着火', '讨了三日的草料，换了一面白旗，出关去了']
function takeProvince(name: string, band: EnemyArmy, province: ProvinceRecord, report: Report): void {
  province.lostTo = 'rebels'
  province.lostQ = stampNow()
  ops._wonderLost?.(name, 'rebels')
  const held = fuListOf(name).filter((prefecture) => S.fuRaided[prefecture] === 'qing')
  guard('fuSetProv', () => fuSetProv(name, 'daxi', report))
  routForcesFrom(name, report)
  ops._fiefFall?.(name, report)
  const regent = name === '南直隶' && S.flags.taiziNJ && ops._njWho()
  if (regent && !regent.dead) report.line(`南京既陷——监国${regent.name}夜出水门，监国府搬到了江船上。`, 'warning ruin', [name])
  thin(name, 0.15)
  province.unrest = 60
  weaken(band, 1.5, 1)
  const joined = scatterOfficialsFrom(name, report, 'rebels', '各城陷')
  gain(band, 'support', 4 * joined, 95)
  change({ authority: -5 })
  S.log.push(`${name}陷于流寇`)
  report.line(`${name}全省陷落，州县易帜——赋税漕粮俱绝，非发兵收复不可复！（点开该省舆图，可见「兴师收复」）`, 'warning lost', [name])
  if (held.length)
    report.line(
      `${held.slice(0, 3).map(_fuDisp).join('、')}${held.length > 3 ? '诸城' : ''}的北骑见四面都换了旗，${afresh('北骑让城', CEDED)}，城也归了贼。`,
      'warning',
      [name],
    )
}

declare module '../../../realm/provinces/province' {
  interface ProvinceRecord {
    /** until when its walls hold out */
    _holdQ4?: QuarterNumber
  }
}
declare module '../../../core/state' {
  interface Flags {
    /** bandits who have grown strong, and bands that sit in a province, have been told */
    [bandits: `tuko_${string}`]: 1
    [seated: `panju_${string}`]: 1
  }
}
