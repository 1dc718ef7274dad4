import { holds } from '../core/saves/check'
import { list, mark, number, record, text } from '../core/saves/shapes'

// Who belongs to the emperor's house, and what a save may keep of them.

export interface ConsortRecord {
  id: string
  name: string
  title: string
  favor: number
  portrait?: string
  bio?: string
  dead?: boolean
  /** her family's man at court */
  kinId?: string
}
const consort = record<ConsortRecord>({ id: '', name: '', title: '', favor: 50 }, { portrait: text, bio: text, dead: mark, kinId: text })

export interface PrinceRecord {
  id?: string
  name: string
  mother?: string
  born?: number
  /** the quarter of his birth */
  quarter?: number
  /** history knows him */
  hist?: boolean
  persona?: string
  note?: string
  talent?: number
  virtue?: number
  martial?: number
  prestige?: number
  /** how close he is to the eunuchs, and to his father */
  eunuchClose?: number
  bond?: number
  tutorId?: string | null
  lessons?: number
  /** he has begun his public lessons */
  study?: 1
  /** the land he was sent to rule, and his title there */
  fiefed?: string
  fiefTitle?: string
  loyalty?: number
  graft?: number
  guards?: number
  dead?: boolean
}
const prince = record<PrinceRecord>(
  { name: '' },
  {
    ...{ id: text, mother: text, born: number, quarter: number, hist: mark, persona: text, note: text, dead: mark },
    ...{ talent: number, virtue: number, martial: number, prestige: number, eunuchClose: number, bond: number },
    ...{ tutorId: text, lessons: number, study: mark },
    ...{ fiefed: text, fiefTitle: text, loyalty: number, graft: number, guards: number },
  },
)
holds({ haremLadies: list(consort), princes: list(prince) })

declare module '../core/state' {
  interface Flags {
    /** the prince who is named heir */
    taizi: string
  }
}
