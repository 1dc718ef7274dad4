import { guard } from '../guard'
import { clamp } from '../keepers'
import { ops } from '../ops'
import { showDesk } from '../shell/places'
import { BGM } from '../shell/sound'
import { reigning, S } from '../state'
import { syncHud } from './accounts'
import { drawAlarms } from './alarms'
import { drawSilks } from './drawers'
import { buildFrame } from './frame'
import { drawViews } from './map-frame'
import { drawSide } from './side'
import { drawQuarter, drawTodo } from './todo'

/** The main screen. Nearly every action ends with it; an open window stays open above. */
export function showMain(): void {
  if (!reigning()) return
  buildFrame()
  if (document.body.dataset.screen !== 'desk') showDesk()
  guard('fuOwnInit', ownPrefectures)
  guard('ntTip', () => ops._eunuchShortTip?.())
  clamp()
  ops.save?.()

  syncHud()
  drawAlarms()
  drawTodo()
  drawSilks()
  drawSide()
  drawViews()
  drawQuarter()
  guard('map', () => ops.drawMap?.())
  guard('panel', () => ops.drawPanel?.())
  BGM.tick()
}

/** Who holds each prefecture was not written down in older saves. */
function ownPrefectures(): void {
  if (S._fuInitV === 2 || !ops.fuOwnInit) return
  S._fuInitV = 2 // first: a sync that fails would fail at every redraw
  ops.fuOwnInit()
}

declare module '../state' {
  interface GameState {
    _fuInitV?: number
  }
}
