import { stampNow } from '../../core/calendar'
import { ops } from '../../core/ops'
import { loss, own, S } from '../../core/state'
import { headOfLand } from './holding'
import { beTaken, vacateOffice } from './leaving'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'
import { takePost } from './posting'
import { holdersOf, provGovernable, vacancies } from './provinces'
import { SEATS } from './seats'

// The only way into prison, and the two ways out of it alive: back to court, or to the malaria coast.

/** In the emperor's own prison: whom the enemy has taken, no sentence reaches. */
export const isPrisoner = ({ jailed, dead, capturedBy }: OfficialRecord): boolean => !!jailed && !dead && !capturedBy

/** What is left of a man's loyalty behind bars; what it was before is kept. */
function _jailLoy(official: OfficialRecord): number {
  official._loyBeforeJail = official.loyalty ?? 50
  return Math.min(25, Math.max(15, 15 + Math.round(official._loyBeforeJail * 0.1)))
}

/** Every seat of his falls vacant. Returns what he has left by name. */
export function jail(official: OfficialRecord, charge: string): string[] {
  if (!isFree(official)) return []
  official.oldPos = official.pos
  delete official._oldPost
  delete official._oldPostRole
  if (official.post) official._oldPost = official.post
  if (official.postRole) official._oldPostRole = official.postRole
  ops.breakPromise?.(official, '下狱之旨') // what it costs him he feels once he is free
  official.loyalty = _jailLoy(official)
  const left = beTaken(official, '其人下狱')
  Object.assign(official, { jailed: true, jailQ: stampNow(), crime: charge, pos: '诏狱·待罪' })
  return left
}

/** What his arrest costs in loyalty he feels once he is free. */
export function embitter(prisoner: OfficialRecord, by: number): void {
  prisoner._loyBeforeJail ??= 50
  loss(prisoner, '_loyBeforeJail', by)
}
/** He is dismissed besides: once free, he waits for a post like anyone. */
export function forfeitPost(prisoner: OfficialRecord): void {
  for (const kept of ['oldPos', '_oldPost', '_oldPostRole'] as const) delete prisoner[kept]
}

/** He gets his seat back if nobody has it, else he waits for another. His loyalty and his charge are the caller's matter:
 * whoever reads `_loyBeforeJail`, or what a seizure has taken, does so before. */
export function release(official: OfficialRecord): void {
  if (!official.jailed) return
  const { oldPos, _oldPost, _oldPostRole, postFu, postXian } = official
  leavePrison(official)
  if (!_oldPost) official.pos = oldPos ? resume(official.id, oldPos) : '候任京师'
  else if (GOVERNOR.test(_oldPostRole ?? '') && isUngoverned(_oldPost)) {
    takePost(official, _oldPost, headOfLand(_oldPost)) // it may have another status by now
    S.dominions[_oldPost]!.governor = { id: official.id }
  } else if (hasRoom(_oldPost, _oldPostRole)) takePost(official, _oldPost, _oldPostRole!, postFu, postXian)
  else official.pos = '候任京师'
}
const GOVERNOR = /^(巡抚|册使监护|市舶提举)$/
/** a new land that is no province yet */
function isUngoverned(place: string): boolean {
  const land = own(S.dominions, place)
  return !!land && land.status !== 'province' && !land.governor && !holdersOf(place, headOfLand(place)).length
}
/** Away for good: nothing waits for him any more. */
export function banish(official: OfficialRecord): void {
  if (!official.jailed) return
  vacateOffice(official.id)
  leavePrison(official)
  delete official.retired // nobody calls him back from his fields
  Object.assign(official, { exiled: true, pos: '流戍烟瘴' })
}
const KEPT = ['jailed', 'jailQ', 'oldPos', '_oldPost', '_oldPostRole', '_loyBeforeJail', '_houju', '_seizeAmt', '_graftSeized'] as const
function leavePrison(official: OfficialRecord): void {
  for (const kept of KEPT) delete official[kept]
}
const hasRoom = (place: string, role = ''): boolean => provGovernable(place) && vacancies(place, role) > 0

/** told by the position alone, without a register to come back to */
const ERRAND = /·教习$|监军|镇守太监|督粮官|^内阁(首辅|次辅|大学士)|·(镇守|县令)$|^漕运总督（驻|^南京(.部尚书|协守勋臣)$/

/** Back to what he was called. Where that is a seat, it must be free; into the cabinet nobody returns by himself. */
export function resume(id: string, pos: string): string {
  let isSeat = ERRAND.test(pos)
  for (const { titles = {}, taken, closed, fill } of SEATS) {
    for (const key of Object.keys(titles)) {
      if (titles[key] !== pos) continue
      isSeat = true
      const holder = taken?.().find(([seat]) => seat === key)?.[1]
      if (holder === id) return pos // he has never left it
      if (!fill || closed?.(key) || holder) continue
      fill(key, id)
      return pos
    }
  }
  return isSeat ? '候任京师' : pos
}

declare module './official' {
  interface OfficialRecord {
    exiled?: boolean | 1
    /** what a seizure found, and what of it is or will be the emperor's, in ten-thousands; his house is only sealed so far */
    _graftSeized?: number
    _seizeAmt?: number
    _houju?: 1
  }
}
