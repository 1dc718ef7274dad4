import { OFFICIALS } from '../../core/reign/roster'
import { S } from '../../core/state'
import type { OfficialRecord } from './official'

// What kind of man he is: judged once here, so that he is the same on every screen.

const MILITARY_TITLE = /总兵|参将|副将|守备|游击|都督|指挥|千总|世职/

/** A soldier. Who commands armies under a civil title, a 督师 or 经略, is none. */
export const _isWuOfficial = ({ faction, postRole, pos }: OfficialRecord): boolean =>
  !!faction?.includes('军') || postRole === '总兵' || MILITARY_TITLE.test(pos ?? '')

/** By his party; whoever asks who he is by birth asks `isTrueEunuch`. */
export const isEunuch = ({ faction }: OfficialRecord): boolean => !!faction?.includes('宦')
export const isTrueEunuch = (official: OfficialRecord | undefined): boolean =>
  !!official && !official.dead && official.persona === 'eunuch' && !!official.faction?.startsWith('宦')

/** A scholar from the West: he computes the calendar and knows guns, and governs nobody. */
export const isForeigner = ({ id }: Pick<OfficialRecord, 'id'>): boolean => id === 'tangr'

/** May hold civil and military posts alike. */
export const _canCrossWenWu = (official: OfficialRecord | undefined): boolean =>
  !!official && (!!official._chujiang || !!official.trait?.includes('出将入相') || /出将入相|文武兼资/.test(official.bio ?? ''))

const COMMANDERS = /卢象[升昇]|孙传庭|洪承畴|孙承宗|史可法|何腾蛟|瞿式耜|杨嗣昌|熊文灿|袁崇焕|张煌言|堵胤锡/

/** May be given an army. */
export function _canLeadArmy(official: OfficialRecord | undefined): boolean {
  if (!official) return false
  if (_isWuOfficial(official) || /督师|经略|总督/.test(official.pos ?? '') || (official.merit ?? 0) >= 40) return true
  return ((official.ability ?? 0) >= 75 && !official.faction?.includes('宦')) || COMMANDERS.test(official.name)
}

const TITLE = /[公侯伯](应袭)?$/
const TITLES = new Map(OFFICIALS.filter(({ pos }) => TITLE.test(pos)).map(({ id, pos }) => [id, pos]))
/** The title that he was born to, or has inherited since, whatever he does just now; nothing once it was taken from him. */
export function titleByBirth({ id, _fromNoble }: OfficialRecord): string | undefined {
  if (_fromNoble) return
  const title = TITLES.get(id)
  return S.nobles?.some(({ oid, dead }) => oid === id && !dead) ? title?.replace('应袭', '') : title
}
/** A duke, a marquis or an earl by birth, or the heir of one. */
export const isBornNoble = (official: OfficialRecord): boolean => !!titleByBirth(official) || TITLE.test((official.pos ?? '').replace(/（.*$/, ''))

/** Nobody mourns him. */
export const _isVillain = ({ faction, graft, crime }: OfficialRecord): boolean =>
  faction === '阉余' || (graft ?? 0) >= 55 || /蠹国|贪墨|通敌|逆案/.test(crime ?? '')

const DUTIES_OF_EUNUCHS = /司礼监秉笔|提督东厂|九边监军|随营监军|内地镇守/

/** A eunuch who serves: in the inner court, with an army, at the frontier. */
export const _eunuchInPost = ({ id, pos }: OfficialRecord): boolean =>
  Object.values(S.neiting).includes(id) || DUTIES_OF_EUNUCHS.test(pos ?? '') || Object.values(S.garrisons).some(({ nc }) => nc === id)

/** How high his ability can grow. Who stands above the common measure already is never brought back to it. */
export const _abCap = (official: OfficialRecord | undefined): number =>
  official && (official._kejuTop || (official.ability ?? 0) >= 88 || (official.baseAb ?? 0) >= 88) ? 95 : 88
