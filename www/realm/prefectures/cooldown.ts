import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { holds } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { own, S } from '../../core/state'

// What has been ordered in a prefecture rests there for a while.

/** 劝农, 赈灾, 缮城 */
export type Rests = 'qn' | 'zai' | 'zx'
/** in quarters */
const LENGTH: Readonly<Record<Rests, number>> = { qn: 2, zai: 1, zx: 2 }

declare module '../../core/state' {
  interface GameState {
    /** when it was last ordered, by `prefecture|deed` */
    fuCd?: Record<string, QuarterStamp>
  }
}
holds({ fuCd: register(number) })

/** Quarters until it can be ordered there again. */
export function _cdLeft(prefecture: string, deed: Rests): number {
  const last = own(S.fuCd ?? {}, `${prefecture}|${deed}`)
  return last ? Math.max(0, LENGTH[deed] - (_q4Now() - _q4(last))) : 0
}
export function rest(prefecture: string, deed: Rests): void {
  S.fuCd ??= {}
  S.fuCd[`${prefecture}|${deed}`] = stampNow()
}
