import { S } from '../../core/state'
import { _appointFactionBonus } from '../offices/appointing-bonus'
import { atDisposal } from '../register/at-disposal'
import { readSeats, type Sitting } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { type Posting, seat } from '../register/posting'
import { isFavourite } from '../register/ranks'

// What every fill shares: who can be sent at all, and how he is sent. The screens tell what a fill returns.

export interface Placement {
  id: string
  /** both empty when he rose without a new post */
  province: string
  role: string
  text: string
}
export interface Fill {
  placed: Placement[]
  /** why it ended before its time */
  stopped: string
}

/** A fill is the emperor's own order: it may send a man who still waits for his sentence. */
export const waits = (official: OfficialRecord, sitting: Sitting): boolean => atDisposal(official, sitting) && !isFavourite(official)
export function waitingMen(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter((official) => waits(official, sitting))
}

/** what a fill of the whole realm leaves for the business of the court */
export const RESERVE = 32
export const RESERVED = '精力将竭——留底三十二以应朝务，余阙俟精力稍复再补（分批补之，勿一补到底）。'

interface Sending extends Posting {
  /** the line of his career, if not the usual one */
  note?: string
  /** the line of the chronicle after his name */
  told: string
  /** the line of the summary */
  text: string
  /** his party takes no notice */
  quiet?: true
}
export function send(official: OfficialRecord, province: string, role: string, { note, told, text, quiet, ...posting }: Sending): Placement {
  const kept = seat(official, province, role, note, posting)
  S.log.push(nameOf(official) + told)
  if (!quiet) _appointFactionBonus(official)
  return { id: official.id, province, role, text: text + kept }
}

export const byAbility = (a: OfficialRecord, b: OfficialRecord): number => (b.ability ?? 0) - (a.ability ?? 0)
/** Generals by profession come first. */
export const soldiersFirst = (a: OfficialRecord, b: OfficialRecord): number =>
  Number(b.faction === '军门') - Number(a.faction === '军门') || byAbility(a, b)
