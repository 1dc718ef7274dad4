import { ops } from '../../core/ops'
import { southernScenario } from '../../core/reign/south'
import { DIFFICULTY } from '../../core/reign/talents'
import { S } from '../../core/state'
import { _isWuOfficial, isBornNoble, isTrueEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict, isFree } from '../register/out-of-office'
import { isChild } from '../register/readiness'
import { SEATS } from '../register/seats'
import { stationOf } from '../register/stations'

// The few numbers that sum up the register, the secret police and the difficulty for everyone else.

/** over everyone who is alive and free, in office or not */
function mean(of: (official: OfficialRecord) => number, ofNobody: number): number {
  const free = S.officials.filter(isFree)
  return free.length ? free.reduce((sum, official) => sum + of(official), 0) / free.length : ofNobody
}
export const avgGraft = (): number => mean((o) => o.graft ?? 25, 30)
export const avgLoyalty = (): number => mean((o) => o.loyalty ?? 50, 50)

/** Those who edit books in the 翰林院: from three on they bring reforms forward. */
export const academicians = (): number => S.officials.filter((official) => isFree(official) && official.pos?.includes('翰林')).length

/** How fast graft grows and pays in this reign. */
export const graftK = (): number => (S.diff === 'nm' ? 1 : (DIFFICULTY[S.diff]?.graftK ?? 1))

/** What the secret police can find out: 1 little, 2 rough numbers, 3 whatever is worth knowing. */
export function intelTier(): 1 | 2 | 3 {
  if (S.intel >= 70) return 3
  return S.intel >= 30 ? 2 : 1
}

/** How much of an edict the prefectures carry out, when the throne is weak or blind. */
export function _yangfengK(): number {
  const weak = S.authority < 35
  const blind = S.intel < 30
  if (weak && blind) return 0.6
  return weak || blind ? 0.85 : 1
}

/** A chieftain rules his own people. */
const WITHOUT_DUTY = /观政|归隐|候用|候任|候缺|待补|在野|在籍|土司|土守备|武进士/
/** He serves: he holds a post, leads soldiers, or has a position that is no waiting, no retirement and no sentence. */
export function _inOffice(official: OfficialRecord): boolean {
  const { post, campaign, ledArmy, shoubeiFu, pos } = official
  if (!isFree(official)) return false
  return !!(post || campaign || ledArmy || shoubeiFu) || (!!pos && !WITHOUT_DUTY.test(pos) && !_posIdle(pos) && !awaitsVerdict(official))
}
/** Those who serve, or all where nobody does. */
export function servingFirst(officials: readonly OfficialRecord[]): readonly OfficialRecord[] {
  const serving = officials.filter(_inOffice)
  return serving.length ? serving : officials
}

const ELSEWHERE =
  /候勘|听勘|原任|在籍|督师|经略|总督|总兵|参将|副将|游击|守备|镇守|兵备|九边监军|提举|巡抚|巡按|布政|按察|知府|知县|在野|土司|(?:千总|参政|副使|推官)(?!（候任）)|^[原前]/
/** At court: whoever may speak there, be asked for his view, or be handed a task. */
export const _ccOfficers = (): OfficialRecord[] => S.officials.filter(atCourt)
export const atCourt = (official: OfficialRecord): boolean => {
  const { pos = '', nanjing, post, campaign, ledArmy, genProv, genDom, xianDom, shoubeiFu, jingShuai, _illRest } = official
  const away = _illRest || nanjing || post || campaign || ledArmy || genProv || genDom || xianDom || shoubeiFu || jingShuai
  const isHere = !pos.includes('致仕') && !ELSEWHERE.test(pos) && !isLeftBehind(official) && !isSentOut(official)
  return isFree(official) && !away && !isChild(official) && !_posIdle(pos) && isHere
}
/** For a court in exile he holds a place elsewhere, by his title alone: 赣州守臣, 留守桂林. */
function isLeftBehind(official: OfficialRecord): boolean {
  const station = southernScenario() && !official.pos?.includes('候') && stationOf(official)
  return !!station && station !== ops.seatProvince()
}
/** The head of a noble house may be somewhere else in its name; others watch an army, or feed it. */
const isSentOut = ({ id }: OfficialRecord): boolean => SENT_OUT.some(({ taken }) => taken!(id).some(([, holder]) => holder === id))
const SENT_OUT = SEATS.filter(({ name }) => ['nobles', 'armyMonitors', 'liang'].includes(name))
/** A civil official who serves there: no soldier, noble or eunuch, and nobody who waits for a post. */
export const sitsAtCourt = (official: OfficialRecord): boolean =>
  _inOffice(official) && atCourt(official) && !_isWuOfficial(official) && !isBornNoble(official) && !isTrueEunuch(official)
