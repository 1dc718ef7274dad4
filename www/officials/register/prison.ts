import { loss, S } from '../../core/state'
import { vacateOffice } from './leaving'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'
import { takePost } from './posting'
import { holdersOf, provGovernable, vacancies } from './provinces'
import { SEATS } from './seats'

// The only way into prison, and the only way out of it alive.

/** What is left of a man's loyalty behind bars; what it was before is kept. */
export function _jailLoy(official: OfficialRecord): number {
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
  official.loyalty = _jailLoy(official)
  const left = vacateOffice(official.id)
  Object.assign(official, { jailed: true, crime: charge, pos: '诏狱·待罪' })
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
 * whoever reads `_loyBeforeJail` does so before. */
export function release(official: OfficialRecord): void {
  if (!official.jailed) return
  const { oldPos, _oldPost, _oldPostRole, postFu } = official
  for (const kept of ['jailed', 'jailQ', 'oldPos', '_oldPost', '_oldPostRole', '_loyBeforeJail'] as const) delete official[kept]
  if (!_oldPost) official.pos = oldPos ? resume(official.id, oldPos) : '候任京师'
  else if (!hasRoom(_oldPost, _oldPostRole)) official.pos = '候任京师'
  else {
    const successor = _oldPostRole === '知府' && holdersOf(_oldPost, '知府').some((other) => other.postFu === postFu)
    takePost(official, _oldPost, _oldPostRole!, successor ? undefined : postFu)
  }
}
const hasRoom = (place: string, role = ''): boolean => (provGovernable(place) || !!S.dominions[place]) && vacancies(place, role) > 0

/** told by the position alone, without a register to come back to */
const ERRAND = /监军|镇守太监|督粮官/

/** Back to what he was called. Where that is a seat, it must be free. */
function resume(id: string, pos: string): string {
  let isSeat = ERRAND.test(pos)
  for (const { titles = {}, taken, fill } of SEATS) {
    for (const key of Object.keys(titles)) {
      if (!fill || titles[key] !== pos) continue
      isSeat = true
      if (taken!().some(([seat]) => seat === key)) continue
      fill(key, id)
      return pos
    }
  }
  return isSeat ? '候任京师' : pos
}
