import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { officialAge } from '../../core/reign/age'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { postingCost } from '../appointing/posting-gates'
import { wouldReturn } from '../register/at-disposal'
import { isTrueEunuch } from '../register/calling'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { governable, readServing, vacancies } from '../register/provinces'
import { isBeneath, pinGateTip, pinOf } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { isMilitary, ROLES } from '../register/roles'
import { type Fill, RESERVE, RESERVED, send, waitingMen } from './placing'

// Everyone who waits at court is sent to the post that suits his rank best, the highest posts of the realm first.

const ROLES_IN_TURN = ['布政使', '按察使', '都指挥使', '知府', '道台', '知州', '知县', '县丞', '主簿', '总兵', '参将', '守备', '副将']
/** the court keeps its best, its highest and its oldest */
const KEPT = { ability: 90, rank: 3, age: 70 }

interface Candidate {
  official: OfficialRecord
  rank: number
}
interface Posting {
  official: OfficialRecord
  province: string
  role: string
}

/** Who would go where, if all went. */
function postings(): Posting[] {
  const found: Posting[] = []
  const serving = readServing()
  const provinces = governable()
  const waiting = new Set(
    waitingMen()
      .filter((official) => (official.ability ?? 0) < KEPT.ability && !isTrueEunuch(official) && officialAge(official) < KEPT.age)
      .map((official): Candidate => ({ official, rank: pinOf(official) }))
      .filter(({ rank }) => rank > KEPT.rank),
  )
  for (const role of ROLES_IN_TURN) {
    const suited = [...waiting].filter(({ official }) => suits(official, role)).sort((a, b) => closeness(a, b, ROLES[role]!.fits))
    for (const province of provinces) {
      for (let free = vacancies(province, role, serving); free > 0 && suited.length; free--) {
        const next = suited.findIndex(
          ({ official }) => !(ROLES[role]!.head && jiguanBlockTip(official, province, role)) && !wouldReturn(official, province, role),
        )
        if (next < 0) break
        const [candidate] = suited.splice(next, 1)
        waiting.delete(candidate!)
        found.push({ official: candidate!.official, province, role })
      }
    }
  }
  return found
}
const affordable = (): number => Math.max(0, Math.floor((S.energy - RESERVE) / postingCost()))

/** how many one press would send out now, and what it takes; or why it sends nobody */
export function waitingNow(): { men: number; energy: number; whyNot: string } {
  const found = postings().length
  const men = Math.min(found, affordable())
  return { men, energy: men * postingCost(), whyNot: (!found && '候任诸臣与现阙无一相合。') || (!men && RESERVED) || '' }
}

export function postWaiting(): Fill {
  const found = postings()
  const sent = found.slice(0, affordable())
  S.energy -= sent.length * postingCost()
  const placed = sent.map(({ official, province, role }) =>
    send(official, province, role, { told: `赴${plainName(province)}任${role}（调度铨派）`, text: `${nameOf(official)}→${plainName(province)}` }),
  )
  clamp()
  ops.save?.()
  return { placed, stopped: sent.length < found.length ? RESERVED : '' }
}

function suits(official: OfficialRecord, role: string): boolean {
  const { ability = 0, faction = '', pos } = official
  if (pos?.includes('观政') && role !== '知县') return false
  if (!isMilitary(role) && /宦|勋贵/.test(faction)) return false // no duke keeps a county's ledgers
  if (ability < (ROLES[role]!.ability ?? 0) || (role === '总兵' && faction !== '军门' && ability < 55)) return false
  return !_quanSkipWhy(official, role) && !pinGateTip(official, role) && !isBeneath(official, role)
}
const closeness = (a: Candidate, b: Candidate, fits: number): number =>
  Math.abs(a.rank - fits) - Math.abs(b.rank - fits) || (b.official.ability ?? 0) - (a.official.ability ?? 0)
