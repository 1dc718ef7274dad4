import { type Change, fxText } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { toHouses } from './roster'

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
