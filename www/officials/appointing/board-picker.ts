import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import type { Bureau } from '../../core/reign/record'
import { tip } from '../../core/shell/notice'
import { forgetWith, S } from '../../core/state'
import { BOARD_TITLE, type BoardSeat } from '../offices/board-seats'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offShown } from '../register/revealed'
import { appointToBoard, TERMS } from './board-appointment'
import { boardCandidates, needsGrace, RANK_RULE, whyNotInBoard } from './board-candidates'

// The emperor chooses a minister or vice minister.

/** whether those who cannot be chosen are listed too, with their reasons */
let _liubuShowAll = false
forgetWith(() => {
  _liubuShowAll = false
})
export const showsAll = (): boolean => _liubuShowAll
export function liubuShowAllToggle(): void {
  _liubuShowAll = !_liubuShowAll
  ops.showLiubu()
}

export const whyNotPicked = (seat: BoardSeat): string =>
  (S.authority < 28 && '皇威不足（须≥28），部臣不服简任。') || (S.energy < TERMS[seat].energy && '精力不济。') || ''

export function liubuPick(board: Bureau, seat: BoardSeat): void {
  const { energy, resents, thanks } = TERMS[seat]
  const why = whyNotPicked(seat)
  if (why) return tip(why)

  const whyNot = (official: OfficialRecord): string => whyNotInBoard(official, board, seat)
  const spoken = boardCandidates(board, seat)
  const unfit = spoken.filter(whyNot).length
  const rule = `${RANK_RULE[seat]}以上`
  if (spoken.length === (_liubuShowAll ? 0 : unfit)) return tip(`无可任之臣——${rule}资序、才具兼备者。可先于官员页【特擢】其人，或待考满自迁。`)

  const others = unfit && !_liubuShowAll ? `另有 ${unfit} 员不合例（资序未及/行伍/现居他职）——六部页【兼示不合例】可并注其由。` : ''
  ops.officialPick({
    title: `简任 · ${board}部${BOARD_TITLE[seat]}`,
    desc: `耗精力${energy}；原任忠心−${resents}；新任忠心+${thanks}；文官：东林得任+${seat === 'shang' ? 2 : 1}，他人${seat === 'shang' ? '+1' : '不动'}，墨著者再−3。资序之制：${rule}方预其选。在任地方官治绩优者亦预其选——行取入京，原职自动出缺。${others}`,
    list: () => boardCandidates(board, seat).filter((official) => _liubuShowAll || !whyNot(official)),
    hint: candidateLine,
    dis: whyNot,
    onPick: (id) => liubuAppoint(board, id, seat),
    back: ops.showLiubu,
  })
}
function candidateLine(official: OfficialRecord): string {
  const { pos, faction } = official
  const line = [pos || '候任', rankName(pinOf(official)), `才${_offShown(official, 'ability')}`, faction || '中立'].join(' · ')
  return needsGrace(official) ? `【行伍特典】 ${line}` : line
}

export function liubuAppoint(board: Bureau, id: string, seat: BoardSeat): void {
  if (S.energy < TERMS[seat].energy) return tip('精力不济。')
  const official = freeOfficial(id)
  if (!official) return
  const notice = appointToBoard(official, board, seat)
  clamp()
  ops.save?.()
  ops.showLiubu()
  tip(notice)
}
