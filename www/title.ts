// What the first screen needs; the rest of the game follows after its first frame.
import { _fmHydrate } from './core/saves'
import { openShell } from './core/shell'
import { cannotGoOn } from './core/shell/startup'
import { redrawTitle, showTitle } from './core/title'

/** All rules and texts. Until they are here every button counts as offered, and a press waits for them. */
let loading: Promise<unknown> | null = null
export function loadGame(): Promise<unknown> {
  loading ??= import('./game').then(redrawTitle)
  return loading
}

openShell(loadGame)
showTitle()
_fmHydrate(redrawTitle)
requestAnimationFrame(() => setTimeout(() => loadGame().catch(cannotGoOn)))
