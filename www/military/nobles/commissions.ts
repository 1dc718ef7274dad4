import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { _isWuOfficial } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { neigeHas } from '../../officials/register/duty'
import { moveLoyalty } from '../../officials/register/hearts'
import { readSeats, type Sitting, seatsOf } from '../../officials/register/holding'
import type { OfficialRecord } from '../../officials/register/official'
import { _posIdle, freeOfficial } from '../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../officials/register/readiness'
import { COMMISSIONS, GUARDS } from '../../officials/register/seat-names'
import { told } from './deed'
import { commandsCapital, houseOf, houses, isHead, type NobleHouse } from './house'
import { whyAtHome, whyJailed } from './posting'

// The five chief commissions, each with a head and a deputy, and the six guards of the palace: what nobles do at court.

/** A commission's key is its head's seat; the deputy's ends so. */
export const DEPUTY = '_tz'
export const isDeputy = (seat: string): boolean => seat.endsWith(DEPUTY)
export const seatTitle = (seat: string): string => `${COMMISSIONS[seat.replace(DEPUTY, '')] ?? '都督府'}${isDeputy(seat) ? '·都督同知' : ''}`

/** 忠勇伯, or nothing */
export const titleOf = ({ jue }: OfficialRecord): string => (jue ? jue.hao + jue.rank : '')
export const isSoldier = (official: OfficialRecord): boolean => official.faction === '军门' || _isWuOfficial(official)

// ---- the commissions

export interface Holder {
  noble?: NobleHouse
  official?: OfficialRecord
}
const MARK = 'of_'
/** Who has it; whoever is dead, jailed, away at a post or with the capital army does not. */
export function holderOf(seat: string): Holder | undefined {
  const id = S.fuPosts?.[seat]
  if (!id) return
  if (id.startsWith(MARK)) {
    const official = freeOfficial(id.slice(MARK.length))
    return official && isAtLeisure(official) ? { official } : undefined
  }
  const noble = houseOf(id)
  return noble && isAtCourt(noble) ? { noble } : undefined
}
const isAtLeisure = ({ post, jingShuai, pos }: OfficialRecord): boolean => !post && !jingShuai && !_posIdle(pos)
const isAtCourt = (house: NobleHouse): boolean => !house.post && !commandsCapital(house) && !whyJailed(house) && !whyAtHome(house)

/** Strikes out whoever has left. */
export function tidySeats(): void {
  for (const seat in S.fuPosts) if (!holderOf(seat)) delete S.fuPosts[seat]
  for (const guard in S.qinjunPosts) if (!freeOfficial(S.qinjunPosts[guard])) delete S.qinjunPosts[guard]
}

/** A title gives a claim to any of the seats; a proven soldier may be a deputy without one. */
const hasClaim = (official: OfficialRecord, seat: string): boolean =>
  !!official.jue || (isDeputy(seat) && isSoldier(official) && (official.ability ?? 0) >= 70)
/** neither in the cabinet nor at the head of a ministry */
export const holdsHighOffice = ({ id }: OfficialRecord): boolean =>
  neigeHas(id) || Object.values(S.liubu).includes(id) || Object.values(S.liubuShi).includes(id)

export interface Candidates {
  nobles: NobleHouse[]
  officials: OfficialRecord[]
}
export function candidatesFor(seat: string): Candidates {
  const seated = new Set(Object.values(S.fuPosts ?? {}))
  return {
    nobles: houses().filter((house) => isAtCourt(house) && !seated.has(house.id)),
    officials: S.officials.filter((official) => {
      if (!hasClaim(official, seat) || !isAtLeisure(official) || _quanSkipWhy(official)) return false
      return !seated.has(MARK + official.id) && !holdsHighOffice(official) && !isHead(official.id) // he is there already
    }),
  }
}

export function fuAppoint(seat: string, holder: string): void {
  if (!holder.startsWith(MARK)) return seatNoble(seat, houseOf(holder))
  const official = freeOfficial(holder.slice(MARK.length))
  const unready = _quanSkipWhy(official)
  if (!official || unready) return tip(`${unready}。`)
  if (!isAtLeisure(official)) return tip('其人身有要职，不可兼府。')
  if (!hasClaim(official, seat)) return tip('须有爵在身，方可预五府——都督同知之缺，军门宿将（武略七十以上）亦得。')
  const first = _onceMark(official, 'fu')
  take(seat, holder)
  moveLoyalty(official, first ? 3 : 1)
  const moved = told(change({ xungui: first ? 1 : 0 }), `其忠+${first ? 3 : 1}`)
  const { name, jue } = official
  S.log.push(`命${name}兼署${seatTitle(seat)}`)
  tip(`${jue ? `${titleOf(official)} ` : ''}${name} 兼署${seatTitle(seat)}——${jue ? '带爵预府，不脱流官册' : '军门宿将佐理府事'}${moved}。`, 3600)
  done()
}
function seatNoble(seat: string, house: NobleHouse | undefined): void {
  if (!house || !isAtCourt(house)) return
  const first = _onceMark(house, 'fu')
  take(seat, house.id)
  gain(house, 'loy', first ? 3 : 1)
  const moved = told(change({ xungui: first ? 1 : 0 }), `其忠+${first ? 3 : 1}`)
  S.log.push(`命${house.name}署${seatTitle(seat)}`)
  tip(`${house.house}${house.name}受印，署${seatTitle(seat)}——府门久不开，锁先换了新的${moved}。`, 3600)
  done()
}
function take(seat: string, holder: string): void {
  for (const other in S.fuPosts) if (S.fuPosts[other] === holder) delete S.fuPosts[other]
  S.fuPosts = { ...S.fuPosts, [seat]: holder }
}

export function fuDismiss(seat: string): void {
  const { noble, official } = holderOf(seat) ?? {}
  delete S.fuPosts?.[seat]
  if (noble) {
    loss(noble, 'loy', 2)
    tip(`${noble.name}解府印，还第听用（其忠-2）。`)
  } else if (official) {
    moveLoyalty(official, -2)
    tip(`${official.name}解府印——仍归流官册（其忠-2）。`)
  }
  done()
}

// ---- the guards

export function candidatesForGuards(): OfficialRecord[] {
  const seated = new Set(Object.values(S.qinjunPosts ?? {}))
  const sitting = readSeats()
  return S.officials.filter((official) => {
    const { id, post, faction, jue } = official
    return !_quanSkipWhy(official) && !post && (jue || faction?.startsWith('勋贵')) && !seated.has(id) && !isAway(official, sitting)
  })
}

/** He holds a frontier town, or is as the head of his house in a province, on an errand or with an army. */
const isAway = (official: OfficialRecord, sitting: Sitting): boolean =>
  seatsOf(official, sitting).some(({ kind }) => ['garrisons', 'viceroys', 'nobles', 'armyMonitors'].includes(kind.name))

export function qjAppoint(guard: string, id: string): void {
  const official = freeOfficial(id)
  if (!official || !S.flags.qinjun || !candidatesForGuards().includes(official)) return
  const first = _onceMark(official, 'qj')
  S.qinjunPosts = { ...S.qinjunPosts, [guard]: id }
  moveLoyalty(official, first ? 6 : 1)
  const moved = told(change({ xungui: first ? 2 : 0 }), `其忠+${first ? 6 : 1}`)
  S.log.push(`授${official.name}${GUARDS[guard]}`)
  cvAdd(official, `授${GUARDS[guard]}——得预禁卫`)
  tip(`授${official.name}${GUARDS[guard]}——今夜起，宫门的钥匙有一把从他手上过${moved}。`, 4000)
  done()
}
export function qjDismiss(guard: string): void {
  const official = freeOfficial(S.qinjunPosts?.[guard])
  delete S.qinjunPosts?.[guard]
  if (official) {
    moveLoyalty(official, -3)
    tip(`${official.name}解卫任——勋臣怏怏（其忠-3）。`)
  }
  done()
}

function done(): void {
  clamp()
  ops.save?.()
  ops.showWujun()
}
