import type { Bureau } from '../../core/reign/record'
import { loss, S } from '../../core/state'
import { loseFromAfar } from '../register/afar'
import { neigeRankOf } from '../register/cabinet'
import { cvAdd } from '../register/career'
import type { OfficialRecord } from '../register/official'
import { pinOf } from '../register/ranks'
import { _liubuOfficer, _liubuShiOfficer } from './ministries'

/** a ministry's two seats: its minister and his deputy */
export type BoardSeat = 'shang' | 'shi'
export const BOARD_TITLE: Readonly<Record<BoardSeat, '尚书' | '侍郎'>> = { shang: '尚书', shi: '侍郎' }

export const boardOfficer = (board: Bureau, seat: BoardSeat): OfficialRecord | null =>
  seat === 'shang' ? _liubuOfficer(board) : _liubuShiOfficer(board)

/** Empties a seat, and returns who had it. He stays in the cabinet if he sits there, or waits in the capital for another
 * post; one who held it from afar only loses the title and stays where he serves. */
export function leaveBoard(board: Bureau, seat: BoardSeat, resents: number): OfficialRecord | null {
  const official = boardOfficer(board, seat)
  delete (seat === 'shang' ? S.liubu : S.liubuShi)[board]
  if (!official) return null
  const title = `${board}部${BOARD_TITLE[seat]}`
  official.loyalty ??= 50
  loss(official, 'loyalty', resents)
  if (official.heldAfar?.includes(title)) {
    loseFromAfar(official, title)
    cvAdd(official, `解${title}衔，留任如故`)
    return official
  }
  pinOf(official) // the rank that the seat has given him is stored before its title goes
  const inCabinet = neigeRankOf(official.id)
  Object.assign(official, { _formerPos: official.pos, pos: inCabinet || '候任京师', post: null, postRole: null })
  cvAdd(official, inCabinet ? `解${title}任，仍在内阁` : `解${title}任，回京候旨`)
  return official
}
