import type { QuarterNumber, QuarterStamp } from '../core/calendar'
import { log } from '../core/guard'
import { PROV_DATA } from '../core/reign/provinces'
import { flagsHold, holds } from '../core/saves/check'
import { list, mark, number, oneOf, record, register, text } from '../core/saves/shapes'
import { type GameState, own } from '../core/state'

// What the southern courts add to a reign. `nmMode` stands only in their own scenario; `core/reign/south.ts` asks where the court is.

export type Regime = 'longwu' | 'luwang' | 'yongli'
/** whom a province obeys */
export type Allegiance = 'own' | 'rival' | 'nominal'

holds({
  nmRival: text,
  nmRivalRel: number,
  nmRivalMind: record<NonNullable<GameState['nmRivalMind']>>({ persona: '隐忍', troops: 0 }, { persona: oneOf('隐忍', '躁进') }),
  nmMilestones: register(mark),
  nmZheng: record({ loyalty: 32, ambition: 78 }),
  nmBaishi: list(text),
})
flagsHold({
  nm_moveQ: number,
  /** In a place that nobody knows the court would be lost at once. */
  nm_seat(stored) {
    const name = String(stored)
    if (own(PROV_DATA, name)) return name
    log('southern seat', `unknown province 「${name}」`)
    return undefined
  },
})

declare module '../core/state' {
  interface GameState {
    /** −100 irreconcilable, 100 merged */
    nmRivalRel?: number
    /** the rival court's temper, and its army in ten-thousands */
    nmRivalMind?: { persona: '隐忍' | '躁进'; troops: number }
    /** anecdotes collected */
    nmBaishi?: string[]
  }
  interface Flags {
    nmStart: 1
    /** the province that the court has moved to, and when it moved last by its own will */
    nm_seat: string
    nm_moveQ: QuarterNumber
    /** the sea lord has changed sides */
    nm_zhengBetrayed: 1
    /** the regent holds court on his ships */
    nm_seaCourt: 1 | QuarterStamp
  }
}
declare module '../realm/provinces/province' {
  interface ProvinceRecord {
    nmOwner?: Allegiance
    /** the Dutch sit there */
    holland?: 1 | boolean
    /** how it stood in autumn 1645 */
    note1645?: string
  }
}
