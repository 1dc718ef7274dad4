import { recordErrors } from './errors'
import { listenToPlayer } from './input'
import { followNames } from './mentions'
import { followOrdering } from './ordering'
import { followScreen } from './orientation'
import { followRuntime } from './runtime'
import { followMusic } from './sound'

/** Everything that the shell does for as long as the page lives. `loadGame` brings what a press may still lack. */
export function openShell(loadGame: () => Promise<unknown>): void {
  recordErrors()
  listenToPlayer(loadGame)
  followNames()
  followOrdering()
  followScreen()
  followMusic()
  followRuntime()
}
