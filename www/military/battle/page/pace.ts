import { readRecord } from '../../../core/store'
import type { Step } from '../rules/happening'

// A bout is reckoned at once and shown within a second. A tap meanwhile only ends the show, so no second order slips through.

const STEP = 220
let rest: (() => void) | null = null
let timer = 0

const quick = (): boolean => !!readRecord('mzcz_prefs')?.fastAnim || window.matchMedia('(prefers-reduced-motion: reduce)').matches

/** Shows the steps one after the other; `done` comes once, after the last or as soon as the player has seen enough. */
export function show(steps: readonly Step[], each: (step: Step) => void, done: () => void): void {
  endShow()
  rest = done
  if (!steps.length || quick()) {
    endShow()
    return
  }
  const next = (i: number): void => {
    const step = steps[i]
    if (!step) {
      endShow()
      return
    }
    each(step)
    timer = window.setTimeout(() => next(i + 1), STEP)
  }
  next(0)
}
/** Whether there was one. */
export function endShow(): boolean {
  clearTimeout(timer)
  const done = rest
  rest = null
  done?.()
  return !!done
}
