import { draw } from '../draw'
import { html, lettersOf, NOTHING, on, rich } from '../markup'
import { offer } from '../ops'
import { asHere } from '../reign/in-exile'
import { layNotice } from './free-room'
import { place } from './places'

// Passing words: one notice at a time, above everything. A short one lets taps through to what lies beneath.
const LONG = 180
let timer = 0
/** the player has pressed something since: what opens now need not lie beneath it */
let passed = false
/** counts what has been told: who presses again at once has not read it */
let told = 0
export const noticesGiven = (): number => told

export function tip(words: string, ms = 2600): void {
  const text = asHere(words)
  const length = lettersOf(text).length
  putNoticeAway()
  passed = false
  told++
  if (length > LONG) {
    draw(
      place('notice'),
      html`<button class="notice long" title="点一下收起" ${on('putNoticeAway')}>${rich(text)}<small>—— 点此收起 ——</small></button>`,
    )
    timer = window.setTimeout(putNoticeAway, 12000)
  } else {
    draw(place('notice'), html`<p class="notice">${rich(text)}</p>`)
    timer = window.setTimeout(putNoticeAway, Math.max(ms, 2600 + 22 * length))
  }
  findRoom()
}
/** After a window has come or gone too. Once everything that this press changes has been drawn, and before it is seen. */
export function findRoom(): void {
  requestAnimationFrame(layNotice)
}
document.fonts?.addEventListener?.('loadingdone', findRoom) // letters that arrive late move what stands beside the words

function putNoticeAway(): void {
  clearTimeout(timer)
  draw(place('notice'), NOTHING)
}

export function passNotice(): void {
  passed = true
}
export function clearPassedNotice(): void {
  if (passed) putNoticeAway()
  findRoom()
}

const operations = { tip, putNoticeAway }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
