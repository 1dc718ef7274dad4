import { type QuarterStamp, stampNow } from '../calendar'
import { ops } from '../ops'
import { forgetWith, S } from '../state'
import { tip } from './notice'
import { place } from './places'
import { somethingOpen } from './windows'

// Notices that wait until the one before them has been read.

interface Waiting {
  words: string
  ms: number
  /** it is news of this quarter, and old when the next one has begun or the reign is over */
  quarter?: QuarterStamp
  /** it speaks of the desk, and no window may lie on it */
  forDesk?: boolean
}
const LOOK_AGAIN = 300
let waiting: Waiting[] = []
let timer = 0
forgetWith(() => {
  clearTimeout(timer)
  waiting = []
})

export function tellInTurn(words: string, ms: number): void {
  waiting.push({ words, ms, quarter: stampNow() })
  next(true)
}
/** News of what this very press has done. The notice of the deed itself comes first, although it is still to be written. */
export function tellAfterwards(words: string, ms: number): void {
  waiting.push({ words, ms, quarter: stampNow() })
  clearTimeout(timer)
  timer = window.setTimeout(next, LOOK_AGAIN)
}
/** Advice on what is being done. The notice of the deed itself comes first, although it is still to be written. */
export function adviseInTurn(words: string, ms: number, forDesk = !somethingOpen()): void {
  waiting.push({ words, ms, forDesk })
  clearTimeout(timer)
  timer = window.setTimeout(next, LOOK_AGAIN)
}
/** Amid a press nobody knows yet whether the desk stays free. */
function next(amid = false): void {
  clearTimeout(timer)
  waiting = waiting.filter(({ quarter }) => !quarter || (quarter === stampNow() && !S.dead))
  if (!waiting.length) return
  const ready = waiting.findIndex(({ forDesk }) => !forDesk || !(amid || somethingOpen()))
  if (ready >= 0 && !place('notice').hasChildNodes() && !ops.MZCZ_ADS?._busy) {
    const [{ words, ms }] = waiting.splice(ready, 1) as [Waiting]
    tip(words, ms)
  }
  timer = window.setTimeout(next, LOOK_AGAIN)
}
