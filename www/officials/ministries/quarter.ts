import { chance } from '../../core/random'
import { BUREAUS, type Bureau } from '../../core/reign/record'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise } from '../../core/shell/scene'
import { S } from '../../core/state'
import { _liubuOfficer } from '../offices/ministries'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _specOf, type Specialty } from '../register/specialty'
import { _HAS_REWARD } from './completions'
import { type PolicyId, policyOf } from './policies'
import { endPolicy, policiesNow, type RunningPolicy, renewsItself } from './running'
import { workAQuarter } from './works'

// The policies' quarter: a poor minister wastes it, a good one hurries it on, and a term that has ended is renewed, asked
// about, or leaves what it was meant to leave.

type Policy = NonNullable<ReturnType<typeof policyOf>>
interface Term {
  board: Bureau
  policy: Policy
  running: RunningPolicy
  /** without one the policy goes on, neither wasted nor hurried */
  minister: OfficialRecord | null
  /** how a line names it */
  title: string
  report: Report
}
const WAY = '赴【官员·六部任免】'
/** It hangs on the desk of the capital only. */
const chit = (): string => (southernScenario() ? '。' : '（或点案边「部务」签）。')

export function settleMinistryPolicies(report: Report): void {
  for (const [key, running] of Object.entries(policiesNow())) {
    const board = key as Bureau
    const policy = BUREAUS.includes(board) && policyOf(board, running.id)
    if (!policy) endPolicy(board)
    else serve({ board, policy, running, minister: _liubuOfficer(board), title: `${board}部【${policy.name}】`, report })
  }
}

function serve(term: Term): void {
  const { board, policy, running, minister, title, report } = term
  const excuse = wasted(term)
  if (excuse) {
    running.left = Math.max(0, running.left - 1)
    report.line(`${title}：${excuse}——本季未见其效（余${running.left}季）。`)
    if (running.left) return
    endPolicy(board)
    return report.line(`${title}期满——其政靡有成功，徒糜帑项。欲再推此政，${WAY}${chit()}`, 'warning')
  }
  workAQuarter(board, policy, isWellPlaced(board, minister), report)
  if (minister && abilityOf(minister) >= 80 && chance(0.25)) {
    running.left--
    report.line(`${board}部堂官${nameOf(minister)}督责得力——【${policy.name}】抢进一季。`)
  }
  running.left--
  if (running.left === 1 && !goesOn(term)) report.line(`${title}下季期满——欲续此政，届期${WAY}再推${chit()}`, 'warning')
  else if (running.left <= 0) finish(term)
}

const abilityOf = ({ ability }: OfficialRecord): number => ability || 50

function wasted({ running, minister }: Term): string | false {
  if (minister && abilityOf(minister) < 50 && chance(0.4)) return '堂官才疏，奉行不力'
  return !!running.weak && chance(0.5) && `堂官${minister ? nameOf(minister) : ''}阳奉阴违，政出多门`
}

const CALLING: Readonly<Partial<Record<Bureau, Specialty>>> = { 户: 'licai', 兵: 'zhijun' }
const isWellPlaced = (board: Bureau, minister: OfficialRecord | null): boolean =>
  !!minister && (abilityOf(minister) >= 70 || (board in CALLING && _specOf(minister) === CALLING[board]))

// ---- the end of a term

/** Where nothing is lost by going on. */
const _RENEW_OK: readonly PolicyId[] = [
  ...(['changkao', 'yuebing', 'jingeng', 'jingbiao', 'qiushen', 'junyao', 'shenxing'] as const),
  ...(['xingqu', 'juanmian', 'yanwu', 'jieshen', 'hegong', 'xiuyuan'] as const),
]

/** Nobody is asked for what renews itself. */
const goesOn = ({ policy }: Term): boolean => renewsItself() && _RENEW_OK.includes(policy.id) && S.treasury >= 2 * policy.cost

function finish(term: Term): void {
  const { board, policy, running, title, report } = term
  if (goesOn(term)) {
    running.left = policy.dur
    const how = '<span class="note">常务自续，不愿者赴【官员·六部任免】关停。</span>'
    return report.line(`${title}期满——诏照旧办理，再推一任（${policy.dur}季）。${how}`)
  }
  endPolicy(board)
  const reward = _HAS_REWARD[policy.id]
  if (reward) return report.line(`${title}政成：${reward()}`)
  if (!renewsItself()) return report.line(`${title}期满政成，着为令甲——其效止于此。欲再推新政，${WAY}${chit()}`, 'warning')
  raise('policy-term', board, policy.id)
  report.line(`${title}期满——是否照旧再推，季中折候圣裁。`, 'warning')
}
