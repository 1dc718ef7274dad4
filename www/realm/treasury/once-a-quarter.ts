import { type QuarterStamp, stampNow } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { mark, register } from '../../core/saves/shapes'
import { S } from '../../core/state'

// What the emperor has granted in this quarter. A new quarter makes every mark stale.

export const _tcQ = (): QuarterStamp => stampNow()
export const _tcDone = (deed: string): boolean => S.flags._tcQ === stampNow() && !!S.flags._tcDone?.[deed]
export function _tcMark(deed: string): void {
  if (S.flags._tcQ !== stampNow()) S.flags._tcDone = {}
  S.flags._tcQ = stampNow()
  S.flags._tcDone = { ...S.flags._tcDone, [deed]: 1 }
}

flagsHold({ _tcDone: register(mark) })
declare module '../../core/state' {
  interface Flags {
    _tcQ: QuarterStamp
    _tcDone: Record<string, 1>
  }
}
