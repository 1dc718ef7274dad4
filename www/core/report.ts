import { type QuarterStamp, stampNow } from './calendar'
import { asHere } from './reign/in-exile'
import { holds } from './saves/check'
import { list, text } from './saves/shapes'
import { tip } from './shell/notice'
import { isSettling } from './shell/questions'
import { S } from './state'

// The quarter's report. Every step of the settlement writes its lines into it, and hands on in it the figures that
// later steps and the report's tables need. A line is data, because the report is saved until it is read.

/** Nothing: a plain line. `lasting` warns of what goes on until something is done. `finance` explains the accounts and is
 * folded with them, `shortfall` warns beside them. `terms`, what the offices do for their people, are many and folded too,
 * and so is `filed`: answers to decisions that came to nothing. */
export const KINDS = ['warning', 'lasting', 'notice', 'news', 'finance', 'shortfall', 'terms', 'filed'] as const
type Kind = (typeof KINDS)[number]
/** What it tells, where that is overtaken before the quarter is over, overtakes other news, or has a place of its own in the report. */
export type Told = OfLand | OfLoss | OfEnemy | OfMen | 'noRice' | 'dearRice'
/** rebels come, plague it, thrive or rule there, or are fewer; what it fears; what it suffers, and less so; a disaster, and its end */
type OfLand = 'came' | 'harry' | 'thrive' | 'rule' | 'calmer' | 'worry' | 'suffers' | 'eased' | 'struck' | 'relieved' | OfHeaven
/** a plague; hardly any harm, but in a few lands */
type OfHeaven = 'plague' | 'spared'
/** the court flees; a land falls, and what went down with it; rebels or riders take a city; three shames of the throne; a land is ours again */
type OfLoss = 'flight' | 'lost' | 'ruin' | 'taken' | 'overrun' | 'defied' | 'sacked' | 'unavenged' | 'wonBack'
/** the enemy stands before the capital, or deep in a land; a land waits for help against him; he raids; a few riders */
type OfEnemy = 'siege' | 'battle' | 'alarm' | 'raid' | 'skirmish'
/** they die, flee, go over or go home, or all at once with their land; what one of them thinks of it all; how they govern, and who is called away from it;
 * everybody takes more */
type OfMen = 'gone' | 'scattered' | 'mood' | 'governs' | 'called' | 'greed'
/** its kind, what it tells, or both: `warning raid` */
export type Says = Kind | Told | `${Kind} ${Told}` | undefined
export interface Line {
  /** may hold <b>, <small> and <span class="up|down|note"> */
  text: string
  kind?: Kind
  tells?: Told
  /** the people or places it speaks of */
  ids?: string[]
  /** told in the same words within the last year */
  again?: 1
}

/** What the realm has, and how it is thought of. */
export interface Standing {
  treasury: number
  neichu: number
  grain: number
  troops: number
  people: number
  army: number
  authority: number
  foreign: number
}
export function standing(): Standing {
  const { treasury, neichu, grain, troops, people, army, authority, foreign } = S
  return { treasury, neichu, grain, troops, people, army, authority, foreign }
}

/** The quarter's regular income and spending, in ten-thousands. */
export interface Books {
  revenue: number
  pay: number
  /** grain from the provinces, eaten by the people, eaten by the army */
  harvest: number
  eaten: number
  rations: number
  /** how much of the harvest came from a growing population */
  growth: number
  /** what reforms and markets brought, a few words each */
  yields: string[]
  /** into the privy purse, and the palace's fixed outlay */
  purse: number
  palace: number
}

export interface Report {
  lines: Line[]
  line(text: string, says?: Says, ids?: string[]): void
  /** the quarter that is being settled */
  readonly quarter: QuarterStamp
  /** as things stood when the player ended it */
  readonly before: Standing
  books: Books
  /** Ends the reign: a step only notes the cause and the ending's id here. The last one noted counts. */
  ending?: { why: string; eid: string }
}

export function newReport(): Report {
  const lines: Line[] = []
  return {
    lines,
    line(text, says, ids) {
      const words = says?.split(' ') ?? []
      const kind = KINDS.find((kind) => kind === words[0])
      const tells = words[kind ? 1 : 0] as Told | undefined
      lines.push({ text: asHere(text), ...(kind && { kind }), ...(tells && { tells }), ...(ids && { ids }) })
    },
    quarter: stampNow(),
    before: standing(),
    books: { revenue: 0, pay: 0, harvest: 0, eaten: 0, rations: 0, growth: 0, yields: [], purse: 0, palace: 0 },
  }
}

/** News that has no step of its own: read at once between two quarters, in the report while one is being settled. */
export function tellBetween(text: string): void {
  if (isSettling()) S.news = [...(S.news ?? []), text]
  else tip(text, 4200)
}
export function tellNews(report: Report): void {
  for (const text of S.news ?? []) report.line(text, 'warning')
  delete S.news
}
holds({ news: list(text) })
declare module './state' {
  interface GameState {
    /** what the report of the quarter that is being settled has still to tell */
    news?: string[]
  }
}

const MOST_PLACES = 4
/** One line for all places of which the same is to be told. */
export function tellTogether(report: Report, says: Says, places: readonly string[], told: (places: string) => string, names = places): void {
  if (!places.length) return
  const more = places.length > MOST_PLACES ? `等 ${places.length} 处` : ''
  report.line(told(names.slice(0, MOST_PLACES).join('、') + more), says, [...places])
}
