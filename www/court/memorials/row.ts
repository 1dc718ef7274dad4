import type { Effect } from '../../core/effects'
import type { Call } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import type { SouthernPayload } from '../../core/shell/decision'
import { type GameState, S } from '../../core/state'
import type { Purge } from '../../officials/leaving/purge'
import type { Timely } from '../../officials/personae/timely'
import type { Hearts } from '../../officials/register/hearts'

/** What an answer does, as far as it is data. */
export interface Answer extends Hearts {
  t: string
  /** a line of counsel beneath the answer; it never promises more than the effect gives */
  hint?: string
  effect?: Effect
  /** how much of relief and spending is lost to graft on the way */
  leak?: 'quarter' | 'half' | 'full'
  /** sets this flag and settles the memorial for good */
  flag?: string
  /** nothing is left to ask: the memorial does not come again */
  ends?: 1
  /** the memorial that the next court must bring */
  chain?: string
  /** what becomes of the eunuchs' party */
  purge?: Purge
  /** takes effect only after a watched video */
  ad?: 1 | string
  nm?: SouthernPayload
  /** both proposals are shelved */
  _qiqin?: 1
  /** what it means to the running policy of the ministry in `_bu`: a quarter more, haste, kind words */
  _ext?: 1
  _urge?: 1
  _soothe?: 1
}

/** He decides to decide nothing: nobody is charged with it. */
export const keepsIt = ({ t }: Answer): boolean => t === '留中不发'

/** One answer to a memorial of the court's pools. */
export interface CourtChoice extends Answer {
  /** what the effect cannot say, done after it */
  fn?: (s: GameState) => void
  /** why it cannot be taken now; empty when it can */
  dis?: (s: GameState) => string
}

interface Heading {
  /** the urgent reports have none */
  id?: string
  /** the office, with its bureau or the writer's name behind a · */
  from: string
  /** Rules read it, as they read the id: a province, an office or a word such as 赈 in it has consequences. */
  title: string
  /** heads the window instead of 崇祯奏疏 */
  tag?: string
  urgent?: true
  /** he answers a man to his face: nobody is ordered anything */
  spoken?: true
  /** any answer settles it for good; the southern pools write a name that others settle it by */
  once?: 1 | string
}

/** A memorial of the court's pools. Saves know it by its title. */
export interface MemorialRow extends Heading, Timely {
  /** a text that is made must be the same throughout a quarter */
  text: string | ((s: GameState) => string)
  if?: (s: GameState) => boolean
  choices: readonly CourtChoice[]
  /** further answers, offered only to the emperor's own brush */
  pool?: readonly CourtChoice[]
  /** names a text that several rows share: once heard, it rests as a title does */
  wording?: string
  /** for a memorial about a person who changes: text and answers are made when it enters a court, which keeps them */
  made?: (s: GameState) => Pick<BuiltMemorial, 'text' | 'choices'>
}

/** An answer to a memorial that was written for one court: all data, because the court may be resumed after a restart. */
export interface BuiltChoice extends Answer {
  act?: Call
  dis?: string | Call
}
export interface BuiltMemorial extends Heading {
  text: string
  choices: readonly BuiltChoice[]
  /** as in a row of the pools */
  pool?: readonly BuiltChoice[]
  /** the ministry whose running policy it is about */
  _bu?: string
  _pid?: string
}

export type CourtMemorial = MemorialRow | BuiltMemorial
export type CourtAnswer = CourtChoice | BuiltChoice

/** What became of it, in the chronicle. Urgent titles end with a cry, which a colon can't follow. */
export function chronicle({ title }: CourtMemorial, fate: string): void {
  S.log.push(`${title.replace(/！$/, '')}：${asHere(fate)}`)
}
