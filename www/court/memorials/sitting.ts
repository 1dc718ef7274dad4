import { log } from '../../core/guard'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import { isDecided, putOff } from './arcs'
import { passOver } from './deciding'
import { isRelieved } from './inserts/impeachment'
import { isHelped } from './inserts/province-alarm'
import { isHome } from './inserts/war'
import { nextMemorial, showReceipt, showRedOptions } from './screens'
import { court, courtOpen, current, leaveCourt } from './session'

/** He can step out of the court, and settle elsewhere what still lies there. */
const OVERTAKEN = [isDecided, isHome, isHelped, isRelieved]

/** Asked whenever nothing is open: lays the next page before him while he sits. */
export function advance(): void {
  if (court.receipt) return showReceipt()
  if (!court.sits) return
  if (!courtOpen()) return leaveCourt()
  const memorial = current()
  if (memorial && OVERTAKEN.some((isOver) => isOver(memorial))) {
    putOff([memorial])
    passOver('此事已另有处分，原疏不必再议。')
    return advance()
  }
  try {
    if (court.page === 'brush') showRedOptions()
    else nextMemorial()
  } catch (error) {
    log('nextMemorial', error)
    passOver()
    advance()
  }
}

/** An answer may have promised him a screen for when the court is over. */
export function goWhereHePromised(): void {
  const screen = S.flags._gotoPanel
  if (!screen || !S.courtDone) return
  delete S.flags._gotoPanel
  if (screen === 'war') ops.showWar()
  if (screen === 'trade') ops.showTrade?.()
}

declare module '../../core/state' {
  interface Flags {
    _gotoPanel: 'war' | 'trade'
  }
}
