import { eraTextYear } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { list, number, record, text } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { noteCall } from '../register/at-disposal'
import { cvAdd } from '../register/career'
import { isPraiseworthy, REMOVED } from '../register/done-well'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, livingOfficial } from '../register/out-of-office'
import { type Finding, judge, seatOf, type Verdict } from './judging'

// The verdicts of a winter wait for the emperor: he approves them, keeps them with the ministry, or throws them out. Until he has done
// so no other review is held.

interface Plan {
  year: number
  verdicts: Verdict[]
  held?: 1
}
declare module '../../core/state' {
  interface Flags {
    _v314KcPlan: Plan
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** the year in which a review that praised him was approved */
    _praisedY?: number
    /** and one that removed him */
    _removedY?: number
  }
}
flagsHold({
  _v314KcPlan: record<Plan>(
    { year: 0, verdicts: [] },
    { verdicts: list(record<Verdict>({ id: '', seat: '' }, { finding: text, poor: number, doubted: number })), held: number },
  ),
})

export function kaochengPlan(report: Report): void {
  const pending = S.flags._v314KcPlan
  if (pending) return report.line(`${eraTextYear(pending.year)}吏部岁考方案仍候圣裁——先赴【官员·六部任免】核阅旧案，再行新考。`, 'notice')
  const verdicts = judge()
  if (verdicts.every(({ finding }) => finding === 'spared')) return report.line('吏部岁终大考：外任诸臣治绩平平，无可黜陟。', 'notice')
  S.flags._v314KcPlan = { year: S.year, verdicts }
  report.line('吏部岁终大考已具方案：外任诸臣功罪迁转，逐员列名，尚未擅行——赴【官员·六部任免】核阅岁考。', 'notice')
  raise('winter-review')
}
export function whyNoPlan(): string {
  if (S.flags._v314KcPlan) return ''
  return inSouth() ? '南渡以来，岁考停行。' : '本年无候批岁考。冬季结算后，吏部自具方案。'
}
export function showKcPlan(): void {
  if (!raise('winter-review')) tip(whyNoPlan())
}

// ---- what it says

const MOST_NAMES = 8
function named(verdicts: readonly Verdict[], ...findings: Finding[]): string {
  const men = verdicts.filter(({ finding }) => findings.includes(finding))
  const provinces = new Map<string, string[]>()
  for (const { id, seat } of men.slice(0, MOST_NAMES)) {
    const province = plainName(seat.split('·')[0]!)
    provinces.set(province, [...(provinces.get(province) ?? []), nameOf(livingOfficial(id) ?? { name: '某' })])
  }
  const names = [...provinces].map(([province, there]) => `${there.join('、')}（${province}）`)
  return names.join('、') + (men.length > MOST_NAMES ? `等 ${men.length} 员` : '')
}
/** Whoever has left the seat from which it removes him keeps what he has got since. */
const hasLapsed = (official: OfficialRecord, { finding, seat }: Verdict): boolean => REMOVED.includes(finding) && seatOf(official) !== seat

function lines({ verdicts }: Plan): string[] {
  const known = verdicts.filter((verdict) => {
    const official = freeOfficial(verdict.id)
    return official && !hasLapsed(official, verdict)
  })
  /** His province fares well, whatever else is said of him. */
  const isDoubted = ({ id, finding, doubted }: Verdict): boolean => finding === 'good' && (!!doubted || !isPraiseworthy(freeOfficial(id)!))
  const others = known.filter((verdict) => !isDoubted(verdict))
  const [good, marked, removed] = [named(others, 'good'), named(others, 'marked'), named(others, ...REMOVED)]
  const doubted = named(known.filter(isDoubted), 'good')
  const told = [
    removed &&
      `<span class="down">考成之剑：${removed} 拟免职去任（才不称职或治绩下下者，职缺另补）。百官悚然${S.partyHeat >= 40 ? '，亦多侧目' : ''}。</span>`,
    marked &&
      `<span class="down">${marked} 治绩下下——记过议黜（考语在册，陛下可据此黜落）。${S.partyHeat >= 50 ? '其党已群起为之缓颊——朝堂又是一番口舌。' : ''}</span>`,
    good && `${good} 治行卓异，列考上上——破格议迁（历练加进、考语在册），优异者不待历满。`,
    doubted && `${doubted} 以本省考之，亦列上考——其人物议未息，历练照加。`,
  ].filter((line) => !!line)
  return told.length ? told : ['外任诸臣治绩平平，无甚臧否。']
}

function winterReview(): Scene | undefined {
  const plan = S.flags._v314KcPlan
  if (!plan) return
  return {
    tag: '吏部 · 岁考',
    title: `${eraTextYear(plan.year)}岁终大考 · 方案候批`,
    body: `<b>此时尚未黜陟。</b>核准方照案黜陟；留中则方案存六部，跨年亦不另起新案；驳回则本案不迁不黜。\n${lines(plan).join('\n')}`,
    answers: [
      { t: '核准施行', hint: '功者历练+6、忠+3；下下者忠-6，免者即日去任', also: () => approve(plan) },
      {
        t: '留中再议',
        hint: plan.held ? '仍存六部' : '党争+1（只计一次）',
        change: { partyHeat: plan.held ? 0 : 1 },
        also: () => {
          plan.held = 1
        },
        said: '岁考留中，本案仍存【官员·六部任免】，跨年亦不另起新案。',
      },
      {
        t: '驳回本年方案',
        hint: '不迁不黜；考察底册仍存，来岁再核',
        also: () => {
          delete S.flags._v314KcPlan
        },
        log: `驳回${eraTextYear(plan.year)}岁考方案`,
        said: '本年岁考方案驳回，不迁不黜；考察底册仍存，来岁再核。',
      },
    ],
  }
}
scenes({ 'winter-review': winterReview })

// ---- carried out

const CAREER: Readonly<Record<Finding, string>> = {
  good: '考成上上——治行卓异，破格议迁',
  spared: '',
  marked: '考成下下——记过议黜',
  struck: '考成下下——镌职去官',
  recalled: '考成连年下下——免职回京候任',
  weak: '才不称职——免职回京候任',
}

function approve(plan: Plan): void {
  delete S.flags._v314KcPlan
  let settled = 0
  let removed = 0
  const moved: string[] = []
  for (const verdict of plan.verdicts) {
    const official = freeOfficial(verdict.id)
    if (!official) continue
    if (hasLapsed(official, verdict)) moved.push(nameOf(official))
    else {
      carryOut(official, verdict, plan.year)
      if (verdict.finding !== 'spared') settled++
      if (REMOVED.includes(verdict.finding)) removed++
    }
  }
  S.log.push(`核准${eraTextYear(plan.year)}岁考：${settled} 员功罪迁转`)
  clamp()
  ops.save?.()
  const conflicts = moved.length ? `<br><b>${moved.join('、')}已离旧任，旧案不再施行。</b>` : ''
  tip(`奉旨核准，实落 ${settled} 员功罪迁转。${removed ? '遗缺与听勘诸臣，见【官员·阙员速补】。' : ''}${conflicts}`, 4800)
}

function carryOut(official: OfficialRecord, { finding, poor }: Verdict, year: number): void {
  official._kcImpeach = finding === 'marked' ? 1 : 0
  official.loyalty ??= 50
  if (finding === 'good') {
    official._praisedY = S.year
    official.exp = Math.max(official.exp ?? 0, Math.min(100, (official.exp ?? 0) + 6))
    gain(official, 'loyalty', 3)
  }
  if (poor && finding !== 'spared') loss(official, 'loyalty', 6)
  if (REMOVED.includes(finding)) {
    official._removedY = S.year
    noteCall(official)
    vacateOffice(official.id)
    official.pos = finding === 'struck' ? '镌职听勘' : '候任京师'
  }
  cvAdd(official, CAREER[finding], REMOVED.includes(finding) ? S : { year, quarter: 4 }) // judged in winter, removed today
}
