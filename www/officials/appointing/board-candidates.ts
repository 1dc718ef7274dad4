import type { Bureau } from '../../core/reign/record'
import { S } from '../../core/state'
import { type BoardSeat, boardOfficer } from '../offices/board-seats'
import { _canCrossWenWu, _isWuOfficial, isBornNoble } from '../register/calling'
import { dufuBusy } from '../register/duty'
import { frontierBusy } from '../register/frontier'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offShown } from '../register/revealed'
import { PIN_GATE } from '../register/roles'

// Who can be made minister or vice minister, and why the others cannot.

const LEAST_ABILITY: Readonly<Record<BoardSeat, number>> = { shang: 55, shi: 50 }
export const RANK_RULE: Readonly<Record<BoardSeat, string>> = { shang: '尚书须二品', shi: '侍郎须四品' }

/** Everyone who is spoken of at all when the seat is filled. */
export function boardCandidates(board: Bureau, seat: BoardSeat): OfficialRecord[] {
  const holder = boardOfficer(board, seat)
  return S.officials.filter(
    (official) =>
      isFree(official) &&
      official !== holder &&
      !official.retired &&
      !official._illRest &&
      !/^[宦阉]/.test(official.faction ?? '') &&
      !isBornNoble(official) &&
      !/逆案|闲住|流戍|致仕归田|逋逃/.test(official.pos ?? '') &&
      (official.ability ?? 0) >= LEAST_ABILITY[seat],
  )
}

export function whyNotInBoard(official: OfficialRecord, board: Bureau, seat: BoardSeat): string {
  const { id, campaign } = official
  if (campaign) return '在外办差/出征——召还后方可廷推'
  if (frontierBusy(id)) return '现镇九边——先【召还】，再议部任'
  if (dufuBusy(id)) return '现任总督/内廷之职——先罢彼职，再议此任'
  if (S.liubu[board] === id) return '现任本部尚书——不得回简侍郎'
  if (Object.values(S.liubu).includes(id)) return '现任他部尚书——先解彼部，再议此任'
  return whyNoSoldier(official, board) || whyTooLow(official, seat)
}

/** a soldier who can only come in by special grace */
export const needsGrace = (official: OfficialRecord): boolean => _isWuOfficial(official) && !_canCrossWenWu(official)

function whyNoSoldier(official: OfficialRecord, board: Bureau): string {
  if (!needsGrace(official)) return ''
  if (official.pos?.includes('世职')) return '世职荫袭之身——祖宗酬庸之典，不预廷简特典；可积勋实授武职，勿弃武就文'
  const { merit = 0, ability = 0 } = official
  const now = `（今勋${Math.round(merit)}·才约 ${_offShown(official, 'ability')}·威${Math.round(S.authority)}）`
  if (board === '兵') {
    const fit = merit >= 30 && ability >= 55 && S.authority >= 40
    return fit ? '' : `武将挂兵部衔须：勋≥30·才≥55·皇威≥40${now}——加衔遥领，祖制有例`
  }
  const fit = merit >= 60 && ability >= 65 && S.authority >= 55
  return fit ? '' : `行伍预文铨须特典：勋≥60·才≥65·皇威≥55${now}`
}

function whyTooLow(official: OfficialRecord, seat: BoardSeat): string {
  const rank = pinOf(official)
  return rank > PIN_GATE[seat]!.need! ? `资序未及——${rankName(rank)}，${RANK_RULE[seat]}以上；可先【特擢】其品` : ''
}
