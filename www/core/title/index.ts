import { guard } from '../guard'
import { offer, ops } from '../ops'
import { takePlaceAgain } from '../saves/claim'
import { _platformGift, cloudMetaCheck } from '../saves/record'
import { BGM } from '../shell/sound'
import { closeModal } from '../shell/windows'
import { leaveReign, reigning } from '../state'
import { _privacyGate, _privacyNo, _privacyOk } from './privacy'
import { drawTitle } from './screen'

/** Before and between reigns. On the title none is in memory: it goes on from what was stored. */
export function showTitle(): void {
  closeModal()
  if (reigning()) leaveReign()
  takePlaceAgain(true) // the way into the southern campaign passes by whatever has ended
  drawTitle()
  guard('privacy', _privacyGate)
  BGM.set('zhuti')
  askHosts()
  for (const probe of probes) clearTimeout(probe)
  probes = [5000, 15_000].map((ms) => window.setTimeout(askHosts, ms))
}
/** Shows what has changed since, if the title itself is still there: a new reign's first pages stay undisturbed. */
export function redrawTitle(): void {
  changed = pressed
  if (!pressed && document.body.dataset.screen === 'title') drawTitle()
}

// A browser forgets a press when the button under it is replaced before it is let go, so the change waits that long.
let pressed = false
let changed = false
document.addEventListener(
  'pointerdown',
  () => {
    pressed = true
  },
  true,
)
for (const end of ['pointerup', 'pointercancel', 'click']) document.addEventListener(end, letGo, true)
function letGo(): void {
  pressed = false
  if (changed) setTimeout(redrawTitle) // the press itself comes first
}

/** The services of a host may wake up after the game. */
let probes: number[] = []
function askHosts(): void {
  guard('cloud', () => ops.cloudCheck?.())
  guard('cloud record', cloudMetaCheck)
  guard('gift', _platformGift)
}

const operations = { showTitle, redrawTitle, _privacyOk, _privacyNo }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
