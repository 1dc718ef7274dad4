import type { Call } from '../core/ops'
import { holds } from '../core/saves/check'
import { list, oneOf, record } from '../core/saves/shapes'
import { whenFree } from '../core/shell/questions'
import { type GameState, S } from '../core/state'

// A quarter that begins again begins at the desk: whoever knows what killed him can do something about it. What the quarter had
// in store comes once he has held court, and no quarter ends before that.

interface HeldBack {
  asked: Call[]
  waiting: Call[]
  /** where the flow of the quarter stood */
  phase: Phase
}
type Phase = GameState['flow']['phase']

export function holdBack(state: Partial<GameState>): void {
  const { asked = [], waiting = [], flow = { phase: 'rest' } } = state
  state.heldBack = { asked: asked.filter(({ op }) => op !== 'showReport'), waiting, phase: flow.phase }
  Object.assign(state, { asked: [], waiting: [], flow: { ...flow, phase: 'rest' } })
}

whenFree(() => {
  const { heldBack, courtDone, dead } = S
  if (!heldBack || !courtDone || dead) return
  delete S.heldBack
  S.asked.push(...heldBack.asked)
  S.waiting.push(...heldBack.waiting)
  S.flow.phase = heldBack.phase
})

const calls = list(record<Call>({ op: '', args: [] }))
holds({
  heldBack: record<HeldBack>(
    { asked: [], waiting: [], phase: 'battle' },
    { asked: calls, waiting: calls, phase: oneOf('battle', 'war', 'event', 'story', 'rest') },
  ),
})
declare module '../core/state' {
  interface GameState {
    /** since the quarter was begun again: what comes up in it */
    heldBack?: HeldBack
  }
}
