import { call, ops } from '../core/ops'
import { ask } from '../core/shell/questions'
import { closeModal, windowShown } from '../core/shell/windows'
import { S } from '../core/state'

// The reign is over. It is sealed with its cause and its ending, and its last page is a question like any other: what
// opens above it gives it back.

export function showGameOver(why: string, eid = ''): void {
  const ended = !S.dead // one that was loaded is only shown again
  if (ended) Object.assign(S, { dead: true, deadWhy: why, deadEid: eid })
  ask(call('showEnding'))
  if (!ended) return
  ops.save?.(true, true)
  ops.useUpTreasures?.(S)
}
export const showAbdicateEnd = (why: string, eid = ''): void => showGameOver(why, eid || 'chanwei')

/** the southern scenario's own */
export const nmGameOver = showGameOver

/** The reign goes on after all, and takes up what waited. */
export function unsealReign(): void {
  delete S.dead
  delete S.deadWhy
  delete S.deadEid
  if (windowShown()?.kind === 'ending') closeModal()
}
