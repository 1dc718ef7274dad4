import { asHere } from '../../core/reign/in-exile'
import type { Bureau } from '../../core/reign/record'
import { gain, loss, S } from '../../core/state'
import { _appointFactionBonus } from '../offices/appointing-bonus'
import { BOARD_TITLE, type BoardSeat, boardOfficer, leaveBoard } from '../offices/board-seats'
import { partyOf } from '../offices/parties'
import { appointed } from '../register/appointed'
import { whoIsChiefNow } from '../register/cabinet'
import { cvAdd } from '../register/career'
import { _xingquVacate, vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { needsGrace } from './board-candidates'

// What it means to be made minister: for the man, for who sat there, for his party and for the court.

interface Terms {
  energy: number
  /** what it costs his predecessor's loyalty, and what it brings his own and his party's */
  resents: number
  thanks: number
  peers: number
}
export const TERMS: Readonly<Record<BoardSeat, Terms>> = {
  shang: { energy: 5, resents: 6, thanks: 8, peers: 2 },
  shi: { energy: 3, resents: 4, thanks: 5, peers: 1 },
}

/** Seats him, whatever he did before, and returns what the player reads. */
export function appointToBoard(official: OfficialRecord, board: Bureau, seat: BoardSeat): string {
  const name = nameOf(official)
  const title = `${board}部${BOARD_TITLE[seat]}`
  const { energy, resents, thanks, peers } = TERMS[seat]
  const byGrace = needsGrace(official) // his new title would hide it
  const { neigeId } = S
  if (boardOfficer(board, seat) !== official) leaveBoard(board, seat, resents)

  const governed = _xingquVacate(official)
  if (governed) S.log.push(`行取 ${name} ${asHere('入京')}——解${governed}任，原职出缺`)
  const left = vacateOffice(official.id)
  if (left.length) S.log.push(`${name}解${left.join('、')}，拜${title}`)
  const seats = seat === 'shang' ? S.liubu : S.liubuShi
  seats[board] = official.id
  official.pos = title
  cvAdd(official, `拜${title}`)

  official.loyalty ??= 50
  gain(official, 'loyalty', thanks)
  S.energy -= energy
  moveOpinion(official, seat)
  moveParties(official, peers)
  if (byGrace) {
    loss(S, 'wenguan', 4)
    loss(S, 'authority', 2)
    S.log.push(`弃武就文特典：${name}拜${title}——朝野侧目（文官-4、皇威-2）`)
  }
  S.log.push(`简任${name}为${title}`)
  _appointFactionBonus(official)
  const kept = appointed(official)
  const grace = byGrace ? '弃武就文，特典也——文官-4、皇威-2，朝臣窃议「文武分途，祖制安在」。' : ''
  return `${name}拜${title}。${grace}${whoIsChiefNow(neigeId)}${kept}`
}

/** Civil officials like an upright man of letters in office, and a corrupt one not at all. */
function moveOpinion(official: OfficialRecord, seat: BoardSeat): void {
  const welcome = (official.faction?.startsWith('东林') ? 2 : 1) - (seat === 'shi' ? 1 : 0)
  const change = welcome - ((official.graft ?? 0) > 50 ? 3 : 0)
  if (change > 0) gain(S, 'wenguan', change)
  else loss(S, 'wenguan', change)
}

const RIVALS: Readonly<Record<string, string>> = { 东林: '浙党', 浙党: '东林' }
function moveParties(appointed: OfficialRecord, peers: number): void {
  const party = partyOf(appointed)
  for (const official of S.officials) {
    if (official === appointed || !official.faction || !isFree(official)) continue
    const his = partyOf(official)
    if (his !== party && his !== RIVALS[party]) continue
    official.loyalty ??= 50
    if (his === party) gain(official, 'loyalty', peers)
    else loss(official, 'loyalty', 2)
  }
}
