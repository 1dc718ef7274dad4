import { type Change, fxText } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import type { Deed } from '../../realm/treasury/acts/deed'
import { toHouses } from './roster'

/** Orders what its button shows, or says why not; `back` draws the screen that the button stands on. */
export function carryOut(deed: Deed, back: () => void): void {
  if (deed.whyNot) return tip(deed.whyNot)
  const { said, log, ms = 3800 } = deed.act()
  S.log.push(log)
  tip(said, ms)
  done(back)
}
/** What has been ordered is saved, and the screen that it was ordered on stands there again. */
export function done(back: () => void = toHouses): void {
  clamp()
  ops.save?.()
  back()
}

/** What has really moved, as a notice ends: （其忠+4、勋贵+3）. */
export function told(moved: Change, ...others: (string | false)[]): string {
  const parts = [...others, ...fxText(moved).split(' · ')].filter(Boolean)
  return parts.length ? `（${parts.join('、')}）` : ''
}
