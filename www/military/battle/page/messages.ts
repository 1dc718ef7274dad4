import { TWICE } from '../../../core/aim'
import type { BattleState } from '../rules/battle'
import { resData } from '../rules/verdict'

// What the page tells the game that has opened it. The game counts the first result alone; how the battle stands is told all
// along, so that whoever closes the page brings home what has been fought.

type BattleResultMessage =
  { type: 'mzczBattleReady' } | { type: 'mzczBattleFail'; msg: string } | ({ type: 'mzczBattle' | 'mzczBattleStand' } & ReturnType<typeof resData>)

export function post(message: BattleResultMessage): void {
  try {
    // pages read from files, or shut off in a foreign frame, have no origin that could be named
    const named = window.location.protocol.startsWith('http') && window.origin !== 'null'
    window.parent.postMessage(message, named ? window.location.origin : '*')
  } catch {}
}
export const postStanding = (battle: BattleState): void => post({ type: 'mzczBattleStand', ...resData(battle) })
/** The page goes with it. Until then the second half of a double tap falls here, and presses nothing in the game beneath. */
export const postResult = (battle: BattleState): void => void setTimeout(() => post({ type: 'mzczBattle', ...resData(battle) }), TWICE.ms)
