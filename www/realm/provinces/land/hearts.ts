import { guard } from '../../../core/guard'
import { chance } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import type { Report } from '../../../core/report'
import { tlv } from '../../../core/saves/record'
import { gain, loss, S } from '../../../core/state'
import { afresh, aside } from '../../../core/wordings'
import { _graftNatUp, mostGraft } from '../../../officials/register/hearts'
import type { OfficialRecord } from '../../../officials/register/official'
import { _posIdle, awaitsVerdict, isFree } from '../../../officials/register/out-of-office'

// What moves by itself between two decisions: the people's patience, and what officials think and take.

export function rewardEsteem(): void {
  if (tlv('ren') >= 3) for (const official of S.officials) if (!official.dead) gain(official, 'loyalty', 1)
}

/** A people that has lost heart recovers a little by itself. */
export function comfortPeople(report: Report): void {
  const blessed = tlv('fu')
  const [threshold, most] = blessed >= 4 ? [60, 72] : [50, 62]
  if (S.people >= threshold) {
    delete S.flags._minxin
    return
  }
  const eased = blessed >= 1 ? 4 : 3
  gain(S, 'people', eased, most)
  if (S.flags._minxin) return
  S.flags._minxin = 1
  report.line(`天心未去，四方思治——民心自稳+${eased}/季（低于${threshold === 60 ? '六十' : '五十'}则渐苏）。`, 'finance')
}

/** Disorder and an empty treasury teach officials to help themselves; the secret police teaches them to wait. */
export const driftGraft = (report: Report): void => void guard('driftGraft', () => spreadGraft(report))

const POOR = [
  '度支艰窘，百官皆知朝廷帑竭',
  '太仓见了底，人人先替自己留一份',
  '朝廷手紧，下头的手便伸长了',
  '欠着俸的官，轿子倒换了新的',
  '领不到笔墨钱，便有人送笔墨来',
  '俸银迟了三月，门包倒收得准时',
  '省里叫各县自筹，各县便自筹',
  '公费裁了，公费以外的没有裁',
  '差役的工食欠着，便叫差役自己去找',
  '有人替衙门垫了纸张钱，账上写着利息',
]
const UNWATCHED = [
  '查账的人少，过手的人多',
  '送礼的不再走后门，嫌绕',
  '有人穿旧袍上衙门，同僚问他家里出了什么事',
  '新官到任先问旧例，再问民情',
  '有人退了一回礼，三家同僚来问他是不是病了',
  '公堂上的话越来越短，后堂的席越来越长',
  '新立的账簿，头一页便撕去了半张',
  '告状的先打听价钱，再打听衙门',
]
function spreadGraft(report: Report): void {
  const odds = 0.32 * pressure() * curb() * (S.diff === 'iron' ? 1.4 : 1)
  const tempted = S.officials.filter((official) => isFree(official) && (official.graft ?? 0) < mostGraft(official, 88) && chance(odds))
  const fallen = tempted.filter((official) => _graftNatUp(official, mostGraft(official, 92))).length
  if (fallen < 4 || !chance(0.5)) return
  const why = S.treasury < 100 ? afresh('贫墨', POOR) : afresh('无察', UNWATCHED)
  report.line(`百官中仍有 ${fallen} 员贪墨渐滋——${why}。振厂卫、遣巡按，此风稍戢。`, 'lasting')
}
function pressure(): number {
  const restless = Object.keys(S.provinces).filter((name) => provHeld(name) && S.provinces[name]!.unrest > 55).length
  const disorder = restless >= 6 ? 1 : restless >= 3 ? 0.6 : 0.3
  return disorder + (S.people < 40 ? 0.3 : 0) + (S.treasury < 100 ? 0.2 : 0)
}
function curb(): number {
  const watched = S.intel >= 60 ? 0.45 : S.intel >= 35 ? 0.7 : 1
  return (S.flags._geHuohao ?? 0) >= S.year ? watched / 2 : watched
}

export const restoreAuthority = (report: Report): void =>
  void guard('restoreAuthority', () => {
    steadyGenerals()
    if (S.diff !== 'iron') gain(S, 'authority', S.talents.some(({ id }) => id === 'dijia') ? 1.6 : 1, 70)
    resentNeglect(report)
  })

/** Generals who are fed and not at war do not plot. */
function steadyGenerals(): void {
  const atPeace = !S.expedition && !S.expedition2 && S.forces.ming.every(({ supply }) => supply >= 55)
  if (!atPeace) return
  for (const official of S.officials) if (isFree(official) && official.faction?.includes('军门')) official.loyalty = Math.max(35, official.loyalty)
}

const OVERLOOKED = [
  '功高者，不可久负',
  '旧伤逢雨便疼，只说是天气',
  '部下说起来不平，主将只叫人喂马',
  '营里私下已改口称大帅',
  '庆功的酒喝过三回，都是自己买的',
]
const BITTER = ['渐有怨望', '用惯的旧刀都收进了箱底', '说起旧年战阵，一夜没有睡', '宴上敬来的酒，都敬了地', '赏功的告示前，只绕道走']
/** Great merit without reward turns sour: a quarter of warning, then it costs loyalty. */
function resentNeglect(report: Report): void {
  const waiting: OfficialRecord[] = []
  const sour: OfficialRecord[] = []
  for (const official of S.officials) {
    const { merit = 0, loyalty = 50 } = official
    if (!isFree(official) || _posIdle(official.pos) || awaitsVerdict(official) || merit < 80 || loyalty >= 55) continue
    official._gxwz = (official._gxwz ?? 0) + 1
    if (official._gxwz < 2) {
      waiting.push(official)
      continue
    }
    official._gxwz = 0
    loss(official, 'loyalty', 2)
    sour.push(official)
  }
  const ids = (officials: OfficialRecord[]): string[] => officials.map(({ id }) => id)
  const isRewarded = ({ id, jue }: OfficialRecord): boolean =>
    !!jue || report.lines.some(({ text, ids }) => text.startsWith('冬至武阅') && ids?.includes(id))
  const told = (officials: OfficialRecord[], unrewarded: string, rewarded: string): string => {
    const first = officials.filter((official) => !isRewarded(official)) // of the others nobody says that they got nothing
    return first.length ? `${named(first, officials.length)} ${unrewarded}` : `${named(officials, officials.length)} ${rewarded}`
  }
  if (waiting.length) {
    const text = told(waiting, '勋望日隆而赏不称功', '升赏已加，仍道赏不称功')
    report.line(`<span class="note">${text}${aside('赏未及', OVERLOOKED)}。</span>`, undefined, ids(waiting))
  }
  if (sour.length) {
    const text = told(sour, '勋高赏薄', '升赏已加，仍叹勋高赏薄')
    report.line(`${text}${aside('勋高', BITTER)}，其忠-2。宜赏金销勋，或赐第加衔。`, 'warning mood', ids(sour))
  }
}
const MOST_NAMES = 4
const named = (officials: OfficialRecord[], all: number): string => {
  const first = officials.slice(0, MOST_NAMES).map(({ name }) => name)
  return first.join('、') + (all > first.length ? ` 等 ${all} 员` : '')
}

declare module '../../../officials/register/official' {
  interface OfficialRecord {
    /** quarters of great merit without reward */
    _gxwz?: number
  }
}
declare module '../../../core/state' {
  interface Flags {
    /** the people's recovery has been told */
    _minxin: 1
    /** until the end of this year the reformed fees hold graft down */
    _geHuohao: number
  }
}
