import { stampNow } from '../../../core/calendar'
import { chance } from '../../../core/random'
import { leftBehind, provHeld } from '../../../core/reign/lands'
import { hasTech } from '../../../core/reign/reforms'
import type { Report } from '../../../core/report'
import { flagsHold } from '../../../core/saves/check'
import { number } from '../../../core/saves/shapes'
import { gain, loss, S } from '../../../core/state'
import { afresh, aside } from '../../../core/wordings'
import { placeHeld } from '../../../realm/map/held'
import type { EnemyArmy } from '../../register/army'
import { unitOf } from '../../register/doors'
import { camps, haveEmperor, leaderIn, strengthen, weaken } from '../../register/enemy'
import { _nextRebLeader, chooseLeader, hasFallen, leads, mayLead } from '../falling/leaders'

// The great bands: the one of Shaanxi, which hunger feeds, and the one that breaks out of it into Henan.

const LI_ZICHENG = '李自成'
const GAO_YINGXIANG = '高迎祥'

export function growShaanxiBand(report: Report): void {
  const { 陕西: band } = S.forces.rebels
  const { 陕西: province } = S.provinces
  if (!band || !province || leftBehind('陕西')) return
  if (!band.men) {
    delete S.flags._rebNeglect
    return rise(band, report)
  }
  const neglected = countNeglect(report)
  if (S.people < 40) gain(band, 'support', 3, 90)
  if (S.people > 60) loss(band, 'support', 3, 20)
  swell(band, neglected, report)
  band.supply = Math.min(70, Math.max(10, Math.round(40 - band.men * 3 + (province.unrest > 60 ? 6 : 0))))
  if (band.men < 0.3) return disperse(band, report)
  succeed(band, report)
  if (band.men >= 3 && !S.flags.reb3) {
    S.flags.reb3 = true
    gain(province, 'unrest', 10)
    report.line('流寇裹挟日众，陕西大半糜烂，官军已难制之！', 'warning thrive', ['陕西'])
  }
  if (band.men >= 3 && !S.forces.rebels.河南) spillOver(report)
}

const UNOPPOSED = [
  (leader: string) => `乡野但知有${leader}，不知有朝廷`,
  (leader: string) => `县里催粮的差役，先问${leader}的人让不让过`,
  (leader: string) => `乡民分家，也去请${leader}的人作中`,
]
/** Quarters in a row in which nobody has fought them. Returns what that adds to their growth. */
function countNeglect(report: Report): number {
  const quarters = S.flags._rebActedQ === stampNow() ? 0 : Math.min(12, (S.flags._rebNeglect ?? 0) + 1)
  if (quarters === 4) {
    const seen = afresh('久旷天讨', UNOPPOSED)(leaderIn('陕西'))
    report.line(`流寇久旷天讨，诸营并合，势益燎原——${seen}。宜速赴行省【平叛】或移军进剿！`, 'warning thrive', ['陕西'])
  }
  if (quarters === 8) {
    const { 山西: shanxi } = S.provinces
    if (shanxi && !shanxi._dominion) gain(shanxi, 'unrest', 5)
    const near = provHeld('山西') && !S.forces.rebels.山西?.men // where they stand already, it is no news
    const next = near ? '山西亦闻警——再迟则秦豫晋非复朝廷所有！' : '收粮的两边都来，里长各备一本册子。'
    report.line(`流寇数年不讨，伪官伪札已下州县，${next}`, 'warning', [near ? '山西' : '陕西'])
  }
  S.flags._rebNeglect = quarters
  return quarters >= 3 ? Math.min(0.4, quarters * 0.05) : 0
}

function swell(band: EnemyArmy, neglected: number, report: Report): void {
  const famine = S.shaanxi
  const hungry = (famine >= 1 ? 0.45 : 0) + (famine >= 3 ? 0.15 : 0) + (S.provinces.陕西!.disaster ? 0.2 : 0)
  const difficulty = S.diff === 'easy' ? 0.7 : S.diff === 'hard' ? 1.3 : 1
  const held = ((unitOf('sanbian')?.supply ?? 0) > 50 ? 0.2 : 0) + (hasTech('cheying') ? 0.4 : 0)
  const growth = (hungry + neglected) * (hasTech('yidi') ? 0.5 : 1) * difficulty - held
  const most = 8 + (famine >= 3 ? 2 : 0) + (S.people < 35 ? 2 : 0)
  if (growth < 0) weaken(band, -growth)
  else if (growth > 0 && !strengthen(band, growth, most) && chance(0.3))
    report.line(`流寇裹挟已极${aside('裹挟已极', ['秦地饥民大半入伙，山野无可再裹之众', '来得再多，营中也分不出粮'])}。`, 'lasting', ['陕西'])
}

const bandOf = (leader: string): string => ([LI_ZICHENG, GAO_YINGXIANG].includes(leader) ? '闯王军' : '秦地流寇')
/** Whom he led before chooses somebody else. */
function follow(band: EnemyArmy, leader: string): void {
  for (const other of Object.values(S.forces.rebels)) if (other !== band && other.leader === leader) chooseLeader(other)
  band.leader = leader
  band.name = bandOf(leader)
}

/** Nobody is told to have fallen who still leads men elsewhere, or all of them. */
const isHeardOf = (name: string): boolean => S.zeiMind?.chief.name === name || leads(name)

/** Whom they followed meanwhile is still among them, unless he is heard of elsewhere. */
const BACK_HOME: readonly ((host: string) => string)[] = [
  (host) => `李自成重入陕西，${host}交出人马，都归其麾下。`,
  (host) => `李自成引亲兵回了陕西，${host}出寨相迎，仍奉他为首。`,
]
function succeed(band: EnemyArmy, report: Report): void {
  if (hasFallen(band.leader)) {
    follow(band, _nextRebLeader())
    report.line(`陕西余党复聚，另推新魁 ${band.leader}——前酋已除，此股非彼股也。`, undefined, ['陕西'])
  }
  if (S.year >= 1636 && band.leader !== LI_ZICHENG && mayLead(LI_ZICHENG)) {
    const late = band.leader
    follow(band, LI_ZICHENG)
    band.note = '逃来的边军教饥民列队，营里有了马匠和裁缝。打散的人，隔几日又寻着炊烟回来。'
    const how = late === GAO_YINGXIANG && !isHeardOf(late) ? '高迎祥败殁，李自成继称闯王' : '陕西诸营改推李自成为首，号闯王'
    const host = late && mayLead(late) && !isHeardOf(late) ? late : '诸营头目'
    const leadsAll = haveEmperor() || S.flags.shunEmperor === LI_ZICHENG // the other camps have chosen him before
    const told = leadsAll ? afresh('闯王回陕', BACK_HOME)(host) : `${how}——流寇之势，已成大患！`
    report.line(told, 'warning', ['陕西'])
  } else if (S.year >= 1631 && band.men >= 1 && band.leader === '王嘉胤' && mayLead(GAO_YINGXIANG)) {
    follow(band, GAO_YINGXIANG)
    report.line(`${isHeardOf('王嘉胤') ? '王嘉胤别走他省' : '王嘉胤授首'}，高迎祥代起，号「闯王」，诸营流寇渐归其麾下。`, 'warning', ['陕西'])
  }
}

const SCATTERED = [
  '余众窜入深山——饥馑未除，死灰终易燃',
  '余下的把旗埋在山里，各自记住了是哪一棵树',
  '剩几十人进山烧炭，炭卖得比别家便宜，只是不许人问来历',
]
/** Too few to be an army, they wait in the mountains for the next famine. */
function disperse(band: EnemyArmy, report: Report): void {
  weaken(band, band.men)
  band.latent = Math.min(4, (band.latent ?? 0) + 1)
  if (S.forces.rebels.关中?.men) return // in the valley below they stand as before
  if (!camps().some(({ prov }) => prov === '陕西')) report.line(`陕西流寇零星溃散，${afresh('秦寇溃散', SCATTERED)}。`, undefined, ['陕西'])
}
function rise(band: EnemyArmy, report: Report): void {
  const { unrest, disaster } = S.provinces.陕西!
  if (S.shaanxi < 2 || !(unrest > 62 || disaster) || !chance(0.22)) return
  strengthen(band, 0.5 + Math.min(1.5, band.latent ?? 0))
  delete band.latent
  band.support = Math.max(55, band.support)
  follow(band, _nextRebLeader())
  report.line(`陕西饥馑再炽，溃卒饥民复聚为寇，${band.leader}为之魁——前番窜山之众，又卷回来了！`, 'warning thrive', ['陕西'])
}

function spillOver(report: Report): void {
  S.forces.rebels.河南 = {
    name: '豫营流寇',
    leader: _nextRebLeader(),
    men: 1.2,
    supply: 40,
    support: 50,
    note: '秦寇分股东出潼关。关上的税吏照例问货，前头的人说：没有货，有嘴。',
  }
  const { 河南: henan } = S.provinces
  if (henan) gain(henan, 'unrest', 12)
  report.line('流寇势大，溃出潼关，蔓入河南——中原从此多事！', 'warning thrive', ['河南'])
}

export function growHenanBand(report: Report): void {
  const { 河南: band } = S.forces.rebels
  const { 河南: province } = S.provinces
  if (!band?.men || !province || leftBehind('河南')) return
  const hungry = (S.shaanxi >= 1 ? 0.15 : 0) + (province.disaster ? 0.15 : 0) + (S.people < 40 ? 0.1 : 0)
  strengthen(band, 0.1 + hungry + (S.diff === 'easy' ? 0 : 0.03), S.people < 35 ? 7.5 : 6)
  if (!band.leader || hasFallen(band.leader)) chooseLeader(band)
  gain(province, 'unrest', 2)
  if (band.men < 3 || S.flags.rebHenan3) return
  S.flags.rebHenan3 = true
  report.line(`豫寇大炽，${placeHeld('开封府') ? '开封' : '黄河两岸'}戒严，漕路有中断之虞！`, 'warning thrive', ['河南'])
}

flagsHold({ _rebActedQ: number, _rebNeglect: number })

declare module '../../register/army' {
  interface EnemyArmy {
    /** how often a band of Shaanxi has scattered into the mountains, and may come back */
    latent?: number
  }
}
declare module '../../../core/state' {
  interface Flags {
    /** when the band of Shaanxi was last attacked, and for how many quarters it has not been */
    _rebActedQ: number
    _rebNeglect: number
    /** a band of thirty thousand has been told, there and in Henan */
    reb3: boolean
    rebHenan3: boolean
  }
}
