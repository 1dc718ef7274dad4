import { fmtN } from '../../../core/reign/figures'
import { S } from '../../../core/state'
import { moveLoyalty } from '../../register/hearts'
import { vacateOffice } from '../../register/leaving'
import type { OfficialRecord } from '../../register/official'
import { forfeitPost, isPrisoner, release } from '../../register/prison'
import { isOnFile } from '../../register/secret-file'

// Who sits in the imperial prison, and what is proven against him.

export const prisoners = (): OfficialRecord[] => S.officials.filter(isPrisoner)
export const prisonerOf = (id: string): OfficialRecord | undefined => S.officials.find((official) => official.id === id && isPrisoner(official))

const isCorrupt = ({ graft = 0, graftAcc = 0 }: OfficialRecord): boolean => graft >= 25 || graftAcc >= 15
const SEIZED = 20
/** What the three judicial offices find when they look. */
export const isGuilty = (prisoner: OfficialRecord): boolean => isCorrupt(prisoner) || (prisoner._graftSeized ?? 0) >= SEIZED || isOnFile(prisoner)
/** What the street believes without them. Whose house was seized has nothing left, and everybody saw it carried out. */
export const isNotorious = (prisoner: OfficialRecord): boolean =>
  !!prisoner.kanDone || isCorrupt(prisoner) || (!!prisoner._graftSeized && isGuilty(prisoner))

/** His house is sealed and waits for the review, also when an earlier one has found him guilty of something else. */
export const isReviewed = ({ kanDone, _houju }: OfficialRecord): boolean => !!kanDone && !_houju

/** Out of prison, and out of office. */
export function dismiss(prisoner: OfficialRecord, pos = '革职闲住'): void {
  vacateOffice(prisoner.id)
  forfeitPost(prisoner)
  release(prisoner)
  prisoner.pos = pos
}
/** He buys his life with something that was dear to him. */
export function spare(prisoner: OfficialRecord): void {
  dismiss(prisoner)
  moveLoyalty(prisoner, 8)
}

/** What his family can raise, in ten-thousands. */
export const ransomOf = ({ graft = 20, graftAcc = 0 }: OfficialRecord): number => Math.max(2, fmtN(0.5 + graft * 0.02 + graftAcc * 0.15))

declare module '../../register/official' {
  interface OfficialRecord {
    /** the review has found him guilty; he has been tortured; he was named under torture; his family has paid: each once in his life */
    kanDone?: 1
    shenDone?: 1
    _panged?: 1
    _ransomed?: 1
    /** the evidence against him is forged */
    yuanyuVictim?: 1
  }
}
