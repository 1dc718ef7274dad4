import { tip } from '../../core/shell/notice'
import { place } from '../../core/shell/places'
import { forgetWith } from '../../core/state'

// Notices that follow one another: each waits until the one before it has been read.
type Notice = readonly [words: string, ms: number]
let waiting: Notice[] = []
let timer = 0
forgetWith(() => {
  clearTimeout(timer)
  waiting = []
})

export function tellInTurn(...notices: readonly Notice[]): void {
  waiting.push(...notices)
  next()
}
function next(): void {
  clearTimeout(timer)
  if (!waiting.length) return
  if (!place('notice').hasChildNodes()) tip(...waiting.shift()!)
  timer = window.setTimeout(next, 300)
}
