// What the first screen needs; the rest of the game follows after its first frame.
import { _fmHydrate } from './core/saves'
import { openShell } from './core/shell'
import { letLettersCome } from './core/shell/letters'
import { letMusicCome } from './core/shell/sound'
import { cannotGoOn } from './core/shell/startup'
import { redrawTitle, showTitle } from './core/title'
import { MAP_IMG } from './realm/map/geometry/map-space'

/** All rules and texts. Until they are here every button counts as offered, and a press waits for them. */
let loading: Promise<unknown> | null = null
export function loadGame(): Promise<unknown> {
  loading ??= import('./game').then(() => {
    redrawTitle()
    void mapCame().then(letMusicCome).then(letLettersCome)
  })
  return loading
}
/** The game has just asked for the map; who asks again waits for the same file. */
async function mapCame(): Promise<void> {
  const painting = new Image()
  painting.src = MAP_IMG
  await painting.decode?.().catch(() => {})
}

openShell(loadGame)
showTitle()
_fmHydrate(redrawTitle)
requestAnimationFrame(() => setTimeout(() => loadGame().catch(cannotGoOn)))
