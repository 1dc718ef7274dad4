import { tip } from '../shell/notice'
import { UNCONFIRMED } from './hosted'
import { MISSING, MZCZ_ADS } from './request'

// Why there is no reward, told once.

const RECEIPT_LATE = '（若确已看毕而赏未至，系平台回执稍迟——可再点一回，不另扣次数。）'
const NOTHING_TO_PLAY = /无子代码位|广告位配置为空|200001|内部错误|no.?fill|无广告|暂无广告|无填充/i

export function _adFailTip(reason: string, unwatched: string): void {
  if (reason === 'cancel') tip('片花调取已作罢——赏格未动，想看时再点。')
  else if (reason === 'busy') tip('片花调取中，请稍候。')
  else if (reason === 'closed') tip(`${unwatched || '片花未观毕，赏赐作废。'}${RECEIPT_LATE}`)
  else if (reason === 'fail') tellFailure(MZCZ_ADS._lastErr)
  else tip(unwatched)
}
function tellFailure(error: unknown): void {
  if (error === MISSING) return _adUnavailable()
  if (error === UNCONFIRMED) return tip('片花未能确认看完——赏格未发，可再点一次。', 3000)
  const words = errorText(error)
  if (NOTHING_TO_PLAY.test(words)) tip('片花源此刻无货——稍候片刻再点，赏格不失。', 3600)
  else if (words) tip(`片花调取未成（${words.replace(/\s+/g, ' ').slice(0, 36)}）`, 5200)
  else tip('片花没播成——再点一次即可，赏格不失。', 5200)
}
export const _adUnavailable = (): void => tip('片花之机未备——广告组件未载入。请刷新页面或重启游戏再试，赏格不失。', 4200)

const TOLD = ['errMsg', 'message', 'msg', 'errCode', 'code', 'adnCode', 'errString', 'desc'] as const

/** All that a host may say about an error, in one text. */
function errorText(error: unknown): string {
  if (!error || typeof error !== 'object') return String(error ?? '')
  const said = (record: object): unknown[] => TOLD.map((key) => (record as Record<string, unknown>)[key]).filter(Boolean)
  const { data } = error as { data?: unknown }
  try {
    return [...said(error), ...(data && typeof data === 'object' ? said(data) : []), JSON.stringify(error)].join(' ')
  } catch {
    return String(error)
  }
}
