import { hashOf } from '../../../core/reign/age'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { unitOf } from '../../../military/register/doors'
import { cvAdd } from '../../../officials/register/career'
import { _milSeatCap } from '../../../officials/register/frontier'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'
import { takePost } from '../../../officials/register/posting'

// Officers in their posts: what they make of their men and their province, and who rises once a year.

const COMMANDS = /总兵|参将|副将|守备/
const isOfficer = (official: OfficialRecord): boolean => isFree(official) && COMMANDS.test(official.postRole ?? '')
const yearCloses = (): boolean => S.quarter === 4

const TEMPERS = ['rui', 'wen', 'han'] as const
/** An officer has his temper for life. */
export function _assignWuTemper(official: OfficialRecord): void {
  official.wuTemper ??= TEMPERS[hashOf(official.id || official.name) % TEMPERS.length]
}

export function _wuLifeTick(): void {
  S.officials.filter(isOfficer).forEach(_assignWuTemper)
  for (const official of S.officials) if (isFree(official) && official.ledArmy) drill(official)
  if (yearCloses()) for (const official of S.officials.filter(isOfficer)) if (official.post) serveOn(official, official.post)
}

function drill({ ledArmy, ability, wuTemper }: OfficialRecord): void {
  const unit = unitOf(ledArmy)
  const raised = (ability >= 70 ? 0.4 : 0) + (wuTemper === 'rui' ? 0.2 : 0)
  if (unit && raised) gain(unit, 'morale', raised, 92)
}

/** After four years in one place he has it in hand, and feels forgotten. */
function serveOn(official: OfficialRecord, province: string): void {
  const post = `${province}|${official.postRole}`
  const years = official._zhenKey === post ? (official._zhenY ?? 0) + 1 : 1
  Object.assign(official, { _zhenKey: post, _zhenY: years })
  if (years < 4) return
  const fierce = official.wuTemper === 'han'
  const land = S.provinces[province]
  if (land) loss(land, 'unrest', fierce ? 2 : 1)
  if (official.wuTemper !== 'wen') loss(official, 'loyalty', (S.diff === 'iron' ? 2 : 1) * (fierce ? 2 : 1))
}

// ---- the yearly promotion

interface Step {
  role: string
  /** the ability it asks for; who has less is drilled towards it */
  bar: number
}

export function _wuPromoteTick(report: Report): void {
  if (!yearCloses() || S.flags._wuPromoteY === S.year) return
  S.flags._wuPromoteY = S.year
  const drilled: string[] = []
  for (const official of S.officials.filter(isFree)) {
    const next = nextStep(official)
    if (!next) continue
    if ((official.ability ?? 0) < next.bar) {
      gain(official, 'ability', 2, next.bar)
      drilled.push(official.name)
    } else if (!official._liuren && hasFreeSeat(official.post, next.role)) promote(official, next.role)
  }
  if (!drilled.length) return
  const more = drilled.length > 4 ? `等${drilled.length}员` : ''
  report.line(`诸营讲武：${drilled.slice(0, 4).join('、')}${more}才能未足，今年仍守本职，才具${drilled.length > 1 ? '各' : ''}进二。`, 'terms')
}

function nextStep({ post, postRole }: OfficialRecord): Step | undefined {
  if (postRole === '守备') return { role: '参将', bar: 60 }
  if (postRole === '副将') return { role: '总兵', bar: 75 }
  if (postRole !== '参将' || !post || !S.provinces[post]) return
  return _milSeatCap(post, '副将') ? { role: '副将', bar: 70 } : { role: '总兵', bar: 75 }
}

function hasFreeSeat(province: string | null | undefined, role: string): boolean {
  const land = province && S.provinces[province]
  if (!land || (role === '总兵' && land.general)) return false
  const seated = S.officials.filter((other) => isFree(other) && other.post === province && other.postRole === role)
  return seated.length < _milSeatCap(province, role)
}

function promote(official: OfficialRecord, role: string): void {
  const before = official.postRole!
  const pos = official.pos.replace(before, role)
  takePost(official, official.post!, role) // a 总兵 also takes the province's command
  official.pos = pos
  cvAdd(official, `由${before}晋${role}`)
}

declare module '../../../core/state' {
  interface Flags {
    /** the year of the last promotion of officers */
    _wuPromoteY: number
  }
}
declare module '../../../officials/register/official' {
  interface OfficialRecord {
    /** an officer's temper: keen, steady or fierce */
    wuTemper?: 'rui' | 'wen' | 'han'
    /** his present post, and the years that he has served in it */
    _zhenKey?: string
    _zhenY?: number
  }
}
