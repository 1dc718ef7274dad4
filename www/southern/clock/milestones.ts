import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { allProvinces, provHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { newReport, type Report } from '../../core/report'
import { S } from '../../core/state'
import { nmGameOver } from '../../endings/ending'
import { southernQuarters } from '../../endings/points'
import { comesBack } from '../land'
import { CAPITAL, nmOwnerOf, nmZhongyuanFu } from '../owners'
import { isSeat } from '../seat'
import { collect } from './anecdotes/collecting'
import { isBroken } from './qing'
import { headline, legitimacy } from './telling'

// The scenario is won in steps, each marked once. The last one ends it.

/** Both capitals obey this court, and no other one. */
const holdsCapitals = (): boolean => provHeld(CAPITAL) && provHeld('南直隶')
const ownLands = (): number => allProvinces().filter(([name, { lostTo }]) => !lostTo && nmOwnerOf(name) === 'own').length

/** Ends the reign through the report. Outside the settlement ask `checkMilestones`. */
export function nmMilestoneCheck(report: Report): void {
  guard('nmDingLiao', () => nmDingLiao(report))
  const lands = ownLands()
  const quarters = southernQuarters()
  achieve('_achS', 'nm_start', true)
  achieve('_ach10', 'nm_10y', quarters >= 40)
  achieve('_achLZ', 'nm_lianlu', !!S.flags.nm_zhongzhen)
  for (const { mark, when, reached } of MILESTONES) if (when({ lands, quarters }) && once(mark)) reached(report)
  offerEndings(lands, quarters)
  if (!holdsCapitals() || !isBroken(S.forces.qing) || !once('m4')) return
  S.flags.nm_dzx = 1
  ops.MZCZ_ACH.track('nm_dzx')
  report.ending = {
    why: '两京既复，残骑远窜。太庙告祭那日，礼官念祝文，念到「复我疆土」，停住了：下头一行是空的，等着填省份。填了一炷香。\n<b>【大中兴】</b>',
    eid: 'nm_dzx',
  }
}
/** After a deed of the emperor's own that may have decided it. */
export function checkMilestones(): void {
  const report = newReport()
  nmMilestoneCheck(report)
  if (report.ending) nmGameOver(report.ending.why, report.ending.eid)
}

/** True when it was not marked before. */
function once(mark: string): boolean {
  if (S.nmMilestones?.[mark]) return false
  S.nmMilestones = { ...S.nmMilestones, [mark]: 1 }
  return true
}
function achieve(mark: string, id: string, done: boolean): void {
  if (done && once(mark)) ops.MZCZ_ACH.track(id)
}

interface Progress {
  lands: number
  quarters: number
}
const MILESTONES: readonly { mark: string; when: (progress: Progress) => boolean; reached: (report: Report) => void }[] = [
  {
    mark: 'm1',
    when: ({ quarters }) => quarters >= 8,
    reached(report) {
      change({ authority: 10 })
      legitimacy(10)
      ops.MZCZ_ACH.track('nm_m1')
      headline(report, '里程碑 · 稳住阵脚', '残局撑过两年，社稷未倾——天下人知道：这家朝廷还活着。皇威+10，正统+10。')
    },
  },
  {
    mark: 'm2',
    when: ({ lands }) => lands >= 6,
    reached(report) {
      S.flags.nm_m2 = 1
      collect(5)
      ops.MZCZ_ACH.track('nm_m2')
      const now = nmZhongyuanFu() ? '旧都之外，诏书也有人照着办了' : '半壁江山，竟也有了模样'
      const text = `实控六省，府库渐充——${now}。各省岁入自此+15%。采诗官四出，稗史采录自此倍速。`
      headline(report, '里程碑 · 偏安有成', text)
    },
  },
  {
    mark: 'm3',
    when: () => provHeld('南直隶'),
    reached(report) {
      legitimacy(25)
      ops.MZCZ_ACH.track('nm_m3')
      const text = '南京光复！留都六部重开，孝陵松柏重瞻——檄文所至，中原义旗云集响应。正统+25。'
      headline(report, '里程碑 · 饮马长江', text, ['南直隶'])
    },
  },
  {
    mark: 'm35',
    when: nmZhongyuanFu,
    reached(report) {
      legitimacy(15)
      change({ authority: 8, people: 5 })
      ops.MZCZ_ACH.track('nm_beijing')
      const beyond = isBroken(S.forces.qing)
        ? ''
        : '<br><span class="note">清廷犹在关外——犁庭扫穴，竟全功者，是为大中兴（清军≤2万，则辽沈传檄可定）。</span>'
      const text = `王师自永定门入。沿街的人家早把旧黄历翻了出来，挂在门上，翻到的都是甲申年三月十八。正统+15、皇威+8、民心+5。${beyond}`
      headline(report, '里程碑 · 还于旧都', text, [CAPITAL], 'wonBack')
    },
  },
]

/** Each is asked at court, again and again until it is answered or no longer so: a court may wait for years, or lose what it had. */
function offerEndings(lands: number, quarters: number): void {
  const { nm_huanduAsked, nm_piananAsked, nm_zzAsked } = S.flags
  const inNanjing = !!S.nmMilestones?.m3
  offer('nm_huanduOffer', inNanjing && !nm_huanduAsked && nmOwnerOf('南直隶') === 'own' && !isSeat('南直隶'))
  offer('nm_piananOffer', !inNanjing && !nm_piananAsked && lands >= 6 && quarters >= 48)
  offer('nm_zzOffer', !nm_zzAsked && holdsCapitals() && !isBroken(S.forces.qing))
}
function offer(question: 'nm_huanduOffer' | 'nm_piananOffer' | 'nm_zzOffer', isOpen: boolean): void {
  if (isOpen) S.flags[question] = 1
  else delete S.flags[question]
}

/** So few are left that Liaodong obeys a proclamation. */
export function nmDingLiao(report?: Report): void {
  const { qing } = S.forces
  if (!southernScenario() || S.flags.nmLiaoDing || !isBroken(qing)) return
  Object.assign(S.flags, { nmLiaoDing: 1, liaoRetaken: 1, jianzhouFallen: 1 })
  const { 辽东: liaodong } = S.provinces
  if (liaodong) {
    liaodong.lostAtStart = false
    comesBack('辽东')
  }
  if (qing) Object.assign(qing, { name: '塞外游魂', note: '庭穴既犁，残部远窜黑水之滨——终此世不敢复南向而牧马。' })
  change({ authority: 6 })
  legitimacy(6)
  S.log.push('传檄定辽——辽沈重归王化')
  const text = '檄文送到沈阳，城门开着。残部夜里走了，院里晒的皮子没有收，还没有干透。舆图上，辽东复着明色。皇威+6、正统+6。'
  if (report) headline(report, '传檄定辽', text, ['辽东'], 'wonBack')
}

declare module '../../core/state' {
  interface Flags {
    /** the court has taken in the loyal army of former rebels */
    nm_zhongzhen: number
    /** the scenario is won */
    nm_dzx: 1
    /** Liaodong obeys again */
    nmLiaoDing: 1
    /** what the court is to ask: back to Nanjing, peace behind the river, an end after both capitals */
    nm_huanduOffer: 1
    nm_piananOffer: 1
    nm_zzOffer: 1
    nm_huanduAsked: 1
    nm_piananAsked: 1
    nm_zzAsked: 1
  }
}
