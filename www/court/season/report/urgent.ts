import type { QuarterStamp } from '../../../core/calendar'
import { provHeld, provInner } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { jinInField } from '../../../military/raids/front/weak-towns'
import { CAPITAL } from '../../../military/raids/later-jin'
import { standingIn } from '../../../military/rebels/standing-order'
import { unitOf } from '../../../military/register/doors'
import { _rebFog } from '../../../military/register/enemy'
import { CAPITAL_CAMPS } from '../../../military/register/garrisons'
import { FRONTIER_TOWNS } from '../../../officials/register/frontier'
import { landNamed } from '../../../realm/map/spoken-of'
import { relievedNow } from '../../../realm/provinces/land/relieved'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import { seatFallsWithGuangzhou } from '../../../southern/clock/dated'
import { rivalName } from '../../../southern/clock/rival/mind'
import { mayYieldSeat } from '../../../southern/clock/rival/quarter'
import { seatProvince } from '../../../southern/seat'
import { grantedAtCourt } from '../../memorials/inserts/province-alarm'
import { campsNeedMen, marchesOnCapital, willMarchOnCapital } from '../story/spring-of-1644/coming'
import type { Urgent } from './record'

const MOST = 3

/** As a share of what would end the reign: the greatest danger is told first. */
interface Danger extends Urgent {
  danger: number
}

/** The three matters that will not wait. `closed` is the quarter in which relief was given, `spent` what the treasury lost in it. */
export function urgentMatters(closed: QuarterStamp, spent = 0): Urgent[] {
  const found = [
    battle(closed),
    siege(),
    raid(),
    alarms(),
    riders(),
    rebels(),
    disasters(closed),
    openTowns(),
    unrest(),
    treasury(spent),
    granary(),
    army(),
    expedition(),
  ].flat()
  found.sort((a, b) => b.danger - a.danger)
  const worst = found.filter(({ about }, i) => found.findIndex((other) => other.about === about) === i) // each place once
  return worst.slice(0, MOST).map(({ about, text }) => ({ about, text }))
}

const provinces = (): string[] => Object.keys(S.provinces).filter(provInner)

/** He stands in the land already, and is met as soon as the report is read. */
function battle(closed: QuarterStamp): Danger[] {
  const { huizhan, _nmPush: push } = S.flags
  if (push && !push.done && push.qk !== closed && provHeld(push.tgt)) return [{ about: push.tgt, text: '清兵已压境，救、守、弃待决', danger: 5 }]
  if (!huizhan) return []
  const where = huizhan.prov === CAPITAL ? '直薄京师' : '已入腹地'
  return [{ about: huizhan.prov, text: `敌骑约 ${huizhan.men} 万${where}，会战在即`, danger: 5 }]
}
function siege(): Danger[] {
  if (marchesOnCapital()) return [{ about: CAPITAL, text: '流寇大股东来，本季便到城下', danger: 4 }]
  if (willMarchOnCapital()) return [{ about: CAPITAL, text: `流寇大股来春便到城下——宜${campsNeedMen() ? '补三大营' : '修城备饷'}`, danger: 3.5 }]
  if (seatFallsWithGuangzhou()) return [{ about: '广东', text: '广州空虚，下季不保——行在宜移驾', danger: 3.5 }]
  return mayYieldSeat() ? [{ about: seatProvince(), text: `${rivalName()}交恶已深，恐举地降清——行在即在其地`, danger: 3.5 }] : []
}
/** The next settlement brings it. Troops that march now come too late; the capital's camps fight everywhere. */
function raid(): Danger[] {
  const { raidFore, _nmPush: push } = S.flags
  const camps = CAPITAL_CAMPS.reduce((men, id) => men + (unitOf(id)?.men ?? 0), 0)
  const coming = [
    { about: raidFore, text: `边报：敌骑下季即至，${camps < 1 ? '京营无兵可援' : '京营自会赴援'}——宜补缺、修城` },
    { about: push && !push.done ? push.tgt : undefined, text: '塘报：清兵下季南压，宜补缺、备粮' },
  ]
  return coming.flatMap(({ about, text }) => (about && provHeld(about) ? [{ about, text, danger: 3 }] : []))
}
/** How long each province can still wait for help. */
const alarms = (): Danger[] =>
  (S.flags._invasion?.spots ?? [])
    .filter(({ prov }) => provHeld(prov))
    .map(({ prov, qLeft }) => ({
      about: prov,
      text: `告警待援，${qLeft > 0 ? `余 ${qLeft} 季` : '下季便遭大掠'}——存营须满一万五千`,
      danger: qLeft > 0 ? 2 : 2.5,
    }))

/** A court in exile may still drive them out of a land; after that it is lost, but for a court at sea: near its ships nobody can stay. */
const riders = (): Danger[] =>
  southernScenario()
    ? provinces()
        .filter((name) => S.provinces[name]!.watcher)
        .map((about) => ({ about, text: `北骑盘踞，${S.flags.nm_seaCourt ? '课税半入' : '迟则失土'}——宜进剿，或增戍`, danger: 2 }))
    : []

const rebels = (): Danger[] =>
  Object.entries(S.forces.rebels)
    .map(([province, band]) => ({ province, band, land: landNamed(province) ?? province }))
    .filter(({ band, land }) => band.men >= 1.5 && provHeld(land))
    .map(({ province, band, land }) => {
      const { exact, brief } = _rebFog(band)
      const text = `流寇${exact ? ` ${brief} 万` : ''}啸聚，${exact ? '' : `势成${brief}，`}${standingIn(land) ? '督剿未平' : '宜速剿'}`
      return { about: province, text, danger: Math.min(1.9, 0.6 + band.men / 10) }
    })
/** as far as the emperor has heard of them */
function disasters(closed: QuarterStamp): Danger[] {
  const relieved = [...relievedNow(closed), ...relievedNow()] // the ministry's goes out as the quarter turns
  const helped = (name: string): boolean => relieved.includes(name) || grantedAtCourt(name, closed)
  const grave = ({ disasterLv }: ProvinceRecord): boolean => disasterLv === '严重' || Number(disasterLv) >= 2
  return provinces()
    .filter((name) => grave(S.provinces[name]!) && !helped(name))
    .map((name) => ({ about: name, disaster: reported(name, S.provinces[name]!).disaster }))
    .filter(({ disaster }) => disaster)
    .map(({ about, disaster }) => ({ about, text: `${disaster}方殷，帑粟未至`, danger: 0.75 }))
}
/** Horsemen have come in past them, and will until somebody commands there. */
function openTowns(): Danger[] {
  const open = FRONTIER_TOWNS.filter(({ id, provs: [land] }) => S.flags[`_openTown_${id}`] && provHeld(land!))
  if (!open.length || !jinInField()) return []
  return [{ about: '九边', text: `${open.map(({ name }) => name).join('、')}无镇守总兵，北骑出入无阻——宜简将`, danger: 0.7 }]
}
/** as its governor reports it */
const unrest = (): Danger[] =>
  provinces()
    .map((name) => ({ name, unrest: reported(name, S.provinces[name]!).unrest }))
    .filter(({ unrest }) => unrest >= 60)
    .map(({ name, unrest }) => ({ about: name, text: `动乱 ${Math.round(unrest)}，民变在即`, danger: unrest / 100 }))
/** Empty, or empty before the next report. */
function treasury(spent: number): Danger[] {
  const left = Math.round(S.treasury)
  if (left >= 30 && left >= spent) return []
  const state = left < 0 ? `倒欠 ${-left}` : `仅余 ${left}`
  const pace = spent >= 1 ? `，上季净出 ${Math.round(spent)} 万` : ''
  return [{ about: '太仓', text: `${state} 万${pace}——国用将竭`, danger: left < 0 ? 1.6 : left < spent ? 1.5 : 1.1 }]
}
const granary = (): Danger[] =>
  S.grain < 15 ? [{ about: '漕粮', text: `${S.grain >= 1 ? `仅余 ${Math.round(S.grain)} 万石` : '颗粒无存'}——军民待食，宜籴粮`, danger: 1.4 }] : []
const army = (): Danger[] => (S.army < 35 ? [{ about: '军心', text: `${Math.round(S.army)}——营伍怨望，宜犒宜恤`, danger: 1 - S.army / 100 }] : [])
const expedition = (): Danger[] => (S.expedition ? [{ about: '王师', text: '远征未竟——军报季至，勿断粮饷', danger: 0.2 }] : [])
