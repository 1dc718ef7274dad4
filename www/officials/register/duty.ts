import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { isBornNoble, isForeigner, isTrueEunuch } from './calling'
import { frontierBusy } from './frontier'
import { postOf, type Sitting, seatsOf } from './holding'
import type { OfficialRecord } from './official'
import { _posIdle, isFree } from './out-of-office'

// Whether he can be given anything else to do.

/** His present duty forbids a second one. */
export function _dutyExclusive(official: OfficialRecord | undefined, sitting?: Sitting): boolean {
  if (!official || !isFree(official)) return false
  return seatsOf(official, sitting).some(({ kind }) => !kind.loose) || /监军|镇守|提督/.test(official.pos ?? '')
}

/** No automatic posting takes him from what he does: he holds a seat, or compiles history. */
export const staysPut = (official: OfficialRecord, sitting?: Sitting): boolean => isSeated(official, sitting) || _inSpecialDuty(official)

/** He holds a seat that binds, or one that is at least kept. */
export const isSeated = (official: OfficialRecord, sitting?: Sitting): boolean =>
  _dutyExclusive(official, sitting) || holdsTheWall(official) || seatsOf(official, sitting).some(({ kind }) => kind.loose === 'kept')

/** No register seats a palace eunuch without a duty, a scholar from the West, a duke, or those who hold the wall by their title alone; but none of them waits. */
export const hasHisPlace = (official: OfficialRecord, sitting?: Sitting): boolean =>
  isSeated(official, sitting) || isTrueEunuch(official) || isForeigner(official) || isBornNoble(official)

/** The commanders of the north-east have their commands by title alone, and no list of postings may strip the wall. */
const WALL = /^(?:蓟辽|辽东|宁远|宁前|山海|蓟镇|东江|关宁)(?!.*候任)/
/** So has everybody who leads, guards or advises a court in exile. */
const IN_EXILE = /大学士|都御史|锦衣卫|督师|留守|御营|守臣|巡抚|提督|统帅|副帅|节制|掌中枢|总兵|监.*军|督义师/
export const holdsTheWall = ({ pos = '' }: OfficialRecord): boolean =>
  WALL.test(pos) || (southernScenario() && IN_EXILE.test(pos) && !pos.includes('候任'))

/** Compiles history, helps to run the capital army, or ships the grain. */
export function _inSpecialDuty(official: OfficialRecord | undefined): boolean {
  if (!official) return false
  const { id, pos, _caoyun } = official
  return !!_caoyun || /翰林院(?:修撰|编修|侍读|侍讲|学士)/.test(pos ?? '') || Object.values(S.jingPosts ?? {}).includes(id)
}

/** Sits in the cabinet, whatever has become of him. */
export const neigeHas = (id: string): boolean => S.neigeId === id || S.neigeYuan.includes(id)

/** Governs provinces, serves in the inner court or ships the grain. */
export const dufuBusy = (id: string): boolean => Object.values(S.govGen).includes(id) || Object.values(S.neiting).includes(id) || S.caoyun?.gov === id

const AT_COURT = /翰林|主事|学习|编修|给事中|御史|郎中|员外|卿|丞|博士|观政/

/** Beside his posts on a card: bound to one duty, free to take another, or neither. */
export function _dutyTag(official: OfficialRecord | undefined, sitting?: Sitting): '' | '「专任」' | '「可兼」' {
  if (!official || !isFree(official) || _posIdle(official.pos) || official.pos?.includes('贡士')) return ''
  if (_dutyExclusive(official, sitting)) return '「专任」'
  return postOf(official, sitting) || AT_COURT.test(official.pos ?? '') ? '「可兼」' : ''
}
export const DUTY_HINT = {
  '': '',
  '「专任」': '专任之职——身在此任，不可再兼他差；欲别用，先解任或召还',
  '「可兼」': '京职未任专差——可径行外放、入部，不必先解任',
} as const

const COMMANDS = ['总兵', '都指挥使', '副将', '督师', '经略', '总督']

/** Stands where he can fall in battle. */
export function _inArms(official: OfficialRecord | undefined): boolean {
  if (!official) return false
  const { id, pos = '', postRole, jingShuai, ledArmy, genProv, campaign, shoubeiFu } = official
  if (jingShuai || ledArmy || genProv || campaign || shoubeiFu || frontierBusy(id) || COMMANDS.includes(postRole ?? '')) return true
  if (/候任|候用|候补|观政|闲住|致仕|在籍|翰林|编修|主事/.test(pos)) return false
  return /总兵|督师|镇守|挂印|经略|副将|参将|游击|提督京营/.test(`${pos} ${postRole ?? ''}`)
}
