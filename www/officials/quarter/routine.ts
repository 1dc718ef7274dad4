import { _q4, _q4Now } from '../../core/calendar'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { mayBeNamed, wouldReturn } from '../register/at-disposal'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import { readSeats, type Sitting, seatsOf } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict, isFree } from '../register/out-of-office'
import { seat } from '../register/posting'
import { governable, readServing, vacancies } from '../register/provinces'
import { isBeneath, isFavourite, pinOf } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { ROLES } from '../register/roles'
import { stands } from './outgrown'

// What the Ministry of Personnel does by itself while it is allowed to: it promotes by seniority, fills the small posts of
// the provinces, and moves those who have outgrown theirs.

/** its minister has the last word below the third rank only; whom to send above it, the emperor says */
const HIGHEST = 4
const LEAST_ABILITY = 55

export function promoteByRule(report: Report): void {
  let promoted = 0
  for (const official of S.officials) {
    const { post, pos, ability = 50, exp = 0, pin, retired } = official
    if (!isFree(official) || official._liuren || retired || _posIdle(pos) || awaitsVerdict(official) || !(post || pos)) continue
    if (ability < LEAST_ABILITY || exp < 100 || pin === undefined || official._kcImpeach || official._pinPenalty) continue
    if (pinOf(official) < HIGHEST) continue
    const before = official.pin! // his rank may just have followed his post
    official.pin = Math.max(HIGHEST, before - 1)
    official.exp = 0
    if (official.pin < before) promoted++
  }
  if (promoted) report.line(`吏部循资考满：${promoted} 员自迁一级——吏部循资，不辨贤愚（三品以上，非手诏不进）。`, 'terms')
}

// ---- empty posts

const SMALL_POSTS = ['知府', '知县', '道台', '知州', '县丞', '主簿']
const MOST_FILLED = 12
const WAITS = /候任|观政|主事|翰林院修撰|翰林院编修|考满入朝/

const suits = (rank: number, role: string): boolean => {
  const { need = 9, min = 0 } = ROLES[role]!
  return rank <= need && rank >= min
}

export function fillLocalPosts(report: Report): void {
  const sitting = readSeats()
  const waiting = S.officials
    .filter((official) => waits(official, sitting))
    .sort((a, b) => b.ability - a.ability)
    .map((official) => ({ official, rank: pinOf(official) }))
    .filter(({ rank }) => rank >= HIGHEST)
  const serving = readServing()
  const filled: string[] = []
  const posted: string[] = []
  for (const province of governable()) {
    for (const role of SMALL_POSTS) {
      if (filled.length >= MOST_FILLED || !vacancies(province, role, serving)) continue
      const next = waiting.findIndex(
        ({ official, rank }) => suits(rank, role) && !isBeneath(official, role) && !wouldReturn(official, province, role),
      )
      if (next < 0) continue
      const { official } = waiting.splice(next, 1)[0]!
      seat(official, province, role, `吏部考功铨补${plainName(province)}${role}`, { relief: 0 })
      official.exp = 0
      filled.push(`${nameOf(official)}补${plainName(province)}${role}`)
      posted.push(official.id)
    }
  }
  if (!filled.length) return
  const first = filled.slice(0, 5).join('、') + (filled.length > 5 ? ' 等' : '')
  report.line(
    `吏部考功自铨：道府以下之阙循例铨补 ${filled.length} 员——${first}。四品以下，吏部代劳（三品以上仍须圣裁；贤愚杂进，可于【官员】页复核）。`,
    'terms',
    posted,
  )
}
function waits(official: OfficialRecord, sitting: Sitting): boolean {
  if (!mayBeNamed(official, sitting) || isFavourite(official) || (official.ability ?? 50) < LEAST_ABILITY || !WAITS.test(official.pos ?? ''))
    return false
  return !_isWuOfficial(official) && !_quanSkipWhy(official, '知县')
}

// ---- outgrown posts

const BETTER_POSTS = ['知府', '道台', '知州']
const MOST_MOVED = 3
const YEAR = 4

export function moveOutgrown(report: Report): void {
  const sitting = readSeats()
  const outgrown = S.officials
    .filter((official) => mayMove(official, sitting))
    .map((official) => ({ official, rank: pinOf(official) }))
    .filter(({ official, rank }) => rank <= ROLES[official.postRole!]!.min! - 2)
    .sort((a, b) => a.rank - b.rank)
  const moved: string[] = []
  for (const { official, rank } of outgrown) {
    if (moved.length >= MOST_MOVED) break
    const place = freePost(rank)
    if (!place) continue
    const change = `自${plainName(official.post!)}${official.postRole}调任${plainName(place.province)}${place.role}`
    seat(official, place.province, place.role, `吏部奏准：${change}`, { relief: 0 })
    moved.push(nameOf(official) + change)
  }
  if (!moved.length) return
  report.line(`吏部铨衡：品逾其职、久滞下僚者，今季调任 <b>${moved.length}</b> 员以称其品——${moved.join('、')}。所遗原阙，仍循例铨补。`, 'terms')
}
function mayMove(official: OfficialRecord, sitting: Sitting): boolean {
  const { post, postRole, _liuren, _illRest, campaign, ledArmy, _sinceQ } = official
  if (!isFree(official) || !post || !stands(post) || !postRole || !ROLES[postRole]?.min || _liuren || _illRest || campaign || ledArmy) return false
  if (_isWuOfficial(official) || isTrueEunuch(official) || (_sinceQ && _q4Now() - _q4(_sinceQ) < YEAR)) return false
  return seatsOf(official, sitting).every(({ kind }) => kind.name === 'post' || kind.loose === 'free')
}
function freePost(rank: number): { province: string; role: string } | undefined {
  const serving = readServing()
  for (const province of governable()) {
    const role = BETTER_POSTS.find((better) => suits(rank, better) && vacancies(province, better, serving))
    if (role) return { province, role }
  }
}
