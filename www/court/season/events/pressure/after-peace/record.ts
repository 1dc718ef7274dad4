import { _q4Now, type QuarterNumber } from '../../../../../core/calendar'
import { inSouth, southernScenario } from '../../../../../core/reign/south'
import { flagsHold } from '../../../../../core/saves/check'
import { number, record } from '../../../../../core/saves/shapes'
import { own, S } from '../../../../../core/state'
import { isSpared } from '../turn'

// What presses on a realm that has won its war: each trouble has a few numbers here, and nothing while it is away.

export interface PressureRecord {
  /** the year in which the war for Liaodong was found to be over */
  liaoDoneY?: number
  /** how far the south is in arrears, 0 to 3; whether that has come up; from when on remitted arrears may come back */
  buffu?: number
  buffuEver?: number
  buffuRe?: number
  /** for so many quarters no silver comes, a fort of the Russians stands, a foreign fleet blocks the sea */
  baiyin?: number
  elosi?: number
  seaCut?: number
  /** what is left of the Jurchens, in ten-thousands, once it has gathered again */
  nvzhen?: number
  /** these are over for good */
  nvDone?: number
  eloDone?: number
  xyDone?: number
  /** how far opium has spread, 0 to 3; whether its arrival and its spread have come up */
  yapian?: number
  yp1?: number
  yp2?: number
}

export const _pP = (): PressureRecord => {
  S.flags.pres ??= {}
  return S.flags.pres
}
/** An answer that does nothing but this. */
export const becomes = (state: PressureRecord) => (): void => {
  Object.assign(_pP(), state)
}
/** Only while the emperor reigns in Beijing. */
export const _pOn = (): boolean => !S.dead && !inSouth() && !southernScenario() && !isSpared()

const HARSHNESS: Readonly<Record<string, number>> = { easy: 0.6, hard: 1.35, iron: 1.6 }
export const _pK = (): number => own(HARSHNESS, S.diff) ?? 1

/** Whoever stands in Liaodong now, it is not the Later Jin. */
export function _pLiaoDone(): boolean {
  const { liaoRetaken, jianzhouFallen } = S.flags
  const { qing } = S.forces
  return !!liaoRetaken || !!jianzhouFallen || (!!qing && qing.men <= 0.5)
}
/** for so many years it has been over; below 0 while it is not */
export const yearsOfPeace = (): number => (_pLiaoDone() ? S.year - (_pP().liaoDoneY ?? S.year + 1) : -1)

// ---- how long each question rests

const MATTERS = ['buffu', 'baiyin', 'nvzhen', 'elosi', 'xiyang', 'yp', 'yp2', 'yp3'] as const
type Matter = (typeof MATTERS)[number]
export function _pCd(matter: Matter, quarters: number): boolean {
  const last = S.flags[`_pQ_${matter}`]
  return last === undefined || _q4Now() - last >= quarters
}
export function _pBurn(matter: Matter): void {
  S.flags[`_pQ_${matter}`] = _q4Now()
}

const FIELDS = 'liaoDoneY buffu buffuEver buffuRe baiyin elosi seaCut nvzhen nvDone eloDone xyDone yapian yp1 yp2'.split(' ')
flagsHold({ pres: record({}, Object.fromEntries(FIELDS.map((name) => [name, number]))) })
for (const matter of MATTERS) flagsHold({ [`_pQ_${matter}`]: number })

declare module '../../../../../core/state' {
  interface Flags {
    pres: PressureRecord
    /** when each matter was last brought before the throne */
    [matter: `_pQ_${string}`]: QuarterNumber
  }
}
