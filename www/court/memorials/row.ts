import type { Effect } from '../../core/effects'
import type { GameState } from '../../core/state'

/** One answer to a memorial of the court's pools. */
export interface CourtChoice {
  t: string
  /** a line of counsel beneath the answer; it never promises more than the effect gives */
  hint?: string
  effect?: Effect
  /** what the effect cannot say, done after it */
  fn?: (s: GameState) => void
  /** why it cannot be taken now; empty when it can */
  dis?: (s: GameState) => string
  /** how much of relief and spending is lost to graft on the way */
  leak?: 'quarter' | 'half' | 'full'
  /** a party gains, its opposite loses; or one man does */
  loy?: { faction: string; delta: number; opposite?: string } | { id: string; delta: number }
  loyB?: { faction: string; delta: number }
  _heat?: number
  /** sets this flag and settles the memorial for good */
  flag?: string
  /** the memorial that the next court must bring */
  chain?: string
  /** takes effect only after a watched video */
  ad?: 1
}

/** A memorial of the court's pools. Saves know it by its title. */
export interface MemorialRow {
  /** the urgent reports have none */
  id?: string
  /** the office, with its bureau or the writer's name behind a ·  */
  from: string
  title: string
  /** a text that is made must be the same throughout a quarter */
  text: string | ((s: GameState) => string)
  if?: (s: GameState) => boolean
  choices: readonly CourtChoice[]
  /** further answers, offered only to the emperor's own brush */
  pool?: readonly CourtChoice[]
  urgent?: true
  /** any answer settles it for good */
  once?: 1
}
