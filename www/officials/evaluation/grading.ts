import { S } from '../../core/state'
import { _inOffice } from '../offices/at-court'
import { cvAdd } from '../register/career'
import { effPos } from '../register/holding'
import { forgetPlace, vacateOffice } from '../register/leaving'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'

// What both evaluations share: the order of the officials, who has to go, and how he goes.

const worth = ({ ability, loyalty, graft }: OfficialRecord): number => ability + (loyalty ?? 50) - (graft ?? 0)
/** The best first. */
export const gradePool = (officials: readonly OfficialRecord[]): OfficialRecord[] =>
  officials.filter(isFree).sort((one, other) => worth(other) - worth(one))

/** Only who serves is graded. */
export const inService = (): OfficialRecord[] => S.officials.filter((official) => _inOffice(official) && !_posIdle(official.pos))

const isCorrupt = ({ graft }: OfficialRecord): boolean => (graft ?? 0) >= 50
export const isUnfit = (official: OfficialRecord): boolean => isCorrupt(official) || official.ability < 50

/** Those who still serve where they were graded when the window is drawn or answered. */
export const present = (ids: readonly string[], candidates: readonly OfficialRecord[]): OfficialRecord[] =>
  ids.flatMap((id) => candidates.find((official) => official.id === id) ?? [])

/** a line of the grades */
export const graded = (official: OfficialRecord, verdict: string): string => `◆ <b>${official.name}</b>（${effPos(official)}）——${verdict}`
export const condemned = (official: OfficialRecord, corrupt: string, unfit: string): string =>
  graded(official, `${isCorrupt(official) ? corrupt : unfit}，当黜`)

export const listed = (grade: string, ...lines: string[]): string => [`<b>${grade}</b>`, ...lines].join('<br>')

/** Out of every seat, and never to be employed again. */
export function strikeOff(official: OfficialRecord, cause: string): void {
  vacateOffice(official.id)
  forgetPlace(official)
  Object.assign(official, { pos: '革职闲住（为民·永不叙用）', _noReuse: 1, exp: 0 })
  cvAdd(official, cause)
}
