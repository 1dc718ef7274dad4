import type { QuarterNumber } from '../../core/calendar'
import { loss } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { dlgPersona, type Voice } from './persona'

// What he remembers of the emperor: two counts, and they colour his voice.

/** flogged at court, thrown into the imperial prison, stripped of his property */
type HardBlow = 'zhang' | 'yu' | 'chao'
export type Remembered = 'grace' | 'grudge' | HardBlow

/** A favour heals one step of an old wrong, an injury wears one step of an old favour. */
export function dlgMark(official: OfficialRecord, kind: Remembered, weight = 1): void {
  const [count, other] = kind === 'grace' ? (['_grace', '_grudge'] as const) : (['_grudge', '_grace'] as const)
  official[count] = (official[count] ?? 0) + weight
  if (official[other]) official[other]--
  if (kind !== 'grace' && kind !== 'grudge') official._hardPunish = 1
}
/** What he owed the late emperor, or held against him, he does not say to the next one. */
export function forgetEmperor(official: OfficialRecord): void {
  delete official._promise // it was not his
  delete official._grace
  delete official._grudge
}
export const bearsGrudge = ({ _grudge = 0 }: OfficialRecord): boolean => _grudge >= 2
export const owesGrace = ({ _grace = 0 }: OfficialRecord): boolean => _grace >= 2

/** Old wrongs speak first, then old favours, then the man himself. */
export function colouredVoice(official: OfficialRecord): Voice {
  if (bearsGrudge(official)) return 'yuan'
  return owesGrace(official) ? 'zhong' : dlgPersona(official)
}

// ---- what the emperor promised him in audience

export interface PromiseRecord {
  /** promotion, a real post, safety from punishment */
  type: 'sheng' | 'ren' | 'bao'
  txt: string
  /** the quarter in which it is settled */
  exp: QuarterNumber
  /** he had lost his office before */
  fallen?: 1
}

/** Whoever is promised safety and then demoted, dismissed, jailed or stripped has been lied to. `order` is what was done to him.
 * Returns what the player reads. `jail` asks by itself, and so does the end of a quarter for whoever was dismissed without it. */
export function breakPromise(official: OfficialRecord, order: string, cost = 10): string {
  if (official._promise?.type !== 'bao') return ''
  delete official._promise
  official.loyalty ??= 50
  loss(official, 'loyalty', cost)
  return `<br><b>你曾金口许其保全——${order}一下，他寒了心。（毁约：忠心-${cost}）</b>`
}

declare module '../register/official' {
  interface OfficialRecord {
    _promise?: PromiseRecord
    _grace?: number
    _grudge?: number
    /** beaten, stripped or lied to in this quarter */
    _hardPunish?: 1 | boolean
  }
}
