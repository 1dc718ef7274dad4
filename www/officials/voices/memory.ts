import type { OfficialRecord } from '../register/official'
import { dlgPersona, type Voice } from './persona'

// What he remembers of the emperor: two counts, and they colour his voice.

/** flogged at court, thrown into the imperial prison, stripped of his property */
type HardBlow = 'zhang' | 'yu' | 'chao'
export type Remembered = 'grace' | 'grudge' | HardBlow

export function dlgMark(official: OfficialRecord, kind: Remembered, weight = 1): void {
  const count = kind === 'grace' ? '_grace' : '_grudge'
  official[count] = (official[count] ?? 0) + weight
  if (kind !== 'grace' && kind !== 'grudge') official._hardPunish = 1
}
export const bearsGrudge = ({ _grudge = 0 }: OfficialRecord): boolean => _grudge >= 2
export const owesGrace = ({ _grace = 0 }: OfficialRecord): boolean => _grace >= 2

/** Old wrongs speak first, then old favours, then the man himself. */
export function colouredVoice(official: OfficialRecord): Voice {
  if (bearsGrudge(official)) return 'yuan'
  return owesGrace(official) ? 'zhong' : dlgPersona(official)
}

declare module '../register/official' {
  interface OfficialRecord {
    _grace?: number
    _grudge?: number
    /** beaten, stripped or lied to in this quarter */
    _hardPunish?: 1 | boolean
  }
}
