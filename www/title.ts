// What the first screen needs; the rest of the game follows after its first frame.
import './core/title'
import { listenToPlayer } from './core/shell/input'
import { showTitle } from './core/title'

/** All rules and texts. Until they are here every button counts as offered, and a press waits for them. */
let loading: Promise<unknown> | null = null
export function loadGame(): Promise<unknown> {
  loading ??= import('./game').then(showTitle)
  return loading
}

listenToPlayer(loadGame)
showTitle()
requestAnimationFrame(() => setTimeout(() => void loadGame()))
