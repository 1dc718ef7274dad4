import { log, messageOf } from '../guard'

// The page brings its own splash, which also says why a start fails (assets/startup.js): it must speak when no script
// of the game has arrived. The first page that stands takes it away, however late it comes and whatever it said.
const splash = document.getElementById('mzcz-boot-splash')
let failed = false

export function splashOff(): void {
  if (!failed) splash?.remove()
}
/** The title stands, but nothing can be played. A browser does not ask twice for a script that failed: only a new start helps. */
export function cannotGoOn(error: unknown): void {
  log('start', error)
  if (!splash) return
  failed = true
  splash.dataset.failed = 'script'
  splash.querySelector('small')!.textContent = messageOf(error).slice(0, 80)
  document.body.append(splash)
}
