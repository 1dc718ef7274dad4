import type { Bureau } from '../../core/reign/record'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// Who runs a ministry. The seat registers may lag behind the officials' positions, so every answer is checked and kept.

export interface BoardOfficer {
  o: OfficialRecord
  /** how much of a minister's part he plays */
  w: 1 | 0.5
  rank: '尚书' | '侍郎'
}

/** A seat that he keeps from afar counts in full; the same title granted as an honour seats nobody. */
export const isMinister = ({ pos, heldAfar }: OfficialRecord, board: string): boolean =>
  !!pos?.startsWith(`${board}部尚书`) || !!heldAfar?.includes(`${board}部尚书`)
/** a title followed by a bracketed note is one he has lost */
const VICE = /^.部[左右]?侍郎(?!（)/
export const isVice = ({ pos, heldAfar }: OfficialRecord, board: string): boolean =>
  (!!pos?.startsWith(board) && VICE.test(pos)) || !!heldAfar?.includes(`${board}部侍郎`)

function holder(seats: Partial<Record<Bureau, string>>, board: Bureau, holds: typeof isMinister): OfficialRecord | null {
  const seated = S.officials.find((o) => o.id === seats[board])
  if (seated && isFree(seated) && holds(seated, board)) return seated
  delete seats[board]
  const found = S.officials.find((o) => isFree(o) && holds(o, board))
  if (found) seats[board] = found.id
  return found ?? null
}

export const _liubuOfficer = (board: Bureau): OfficialRecord | null => holder(S.liubu, board, isMinister)
export const _liubuShiOfficer = (board: Bureau): OfficialRecord | null => holder(S.liubuShi, board, isVice)

/** The minister, else his deputy at half weight. */
export function _liubuBest(board: Bureau): BoardOfficer | null {
  const minister = _liubuOfficer(board)
  if (minister) return { o: minister, w: 1, rank: '尚书' }
  const deputy = _liubuShiOfficer(board)
  return deputy && { o: deputy, w: 0.5, rank: '侍郎' }
}
