import { guard, log } from '../guard'
import { type Call, mayRun, ops, run } from '../ops'
import { defaults, forgetWith, reigning, S } from '../state'
import { stageOpen } from './stage'
import { standSomewhere } from './standing'
import { closeModal, openFor, somethingOpen, windowShown } from './windows'

// What the player must answer stands in the state, so that a restart asks again; the rest may be lost.
// Whenever something has been dealt with and nothing is open, the next window comes from here:
// the last open question, then what waits, then the chains (the court, the quarter).
declare module '../state' {
  interface GameState {
    /** raised while something else was going on; asked in their order */
    waiting: Call[]
  }
}
defaults(() => ({ waiting: [] }))

let settlingNow = false
/** the questions as they stood after the last press; unknown after a load, which alone saves nothing */
let known: string | null = null
const chains: (() => void)[] = []
forgetWith(() => {
  settlingNow = false
  known = null
})

const same = (a: Call, b: Call): boolean => JSON.stringify(a) === JSON.stringify(b)

/** Opens a window that must be answered: now, and again after a load. The same call asked again stands once. */
export function ask(question: Call): void {
  S.asked = [...S.asked.filter((earlier) => !same(earlier, question)), question]
  if (!settlingNow && !stageOpen()) openLast()
}
/** It has been answered elsewhere. */
export function withdraw(question: Call): void {
  S.asked = S.asked.filter((other) => !same(other, question))
}
/** Asks when its turn comes: not in the middle of the quarter's settlement, nor over another question. What follows from an answer,
 * or from what he orders in a dossier or a list that he opened from a question, is asked at once, and then that question again. */
export function askInTurn(question: Call): void {
  if (settlingNow || (S.asked.length && isAsked())) S.waiting.push(question)
  else ask(question)
}
const isAsked = (): boolean => !!stageOpen() || !!windowShown()?.question
/** The quarter's settlement runs in this: what is raised inside waits until it is over. */
export function settling<T>(settle: () => T): T {
  settlingNow = true
  try {
    return settle()
  } finally {
    settlingNow = false
  }
}
export const isSettling = (): boolean => settlingNow

/** A chain is asked whenever nothing is open; it opens at most one window, and none at rest. */
export function whenFree(chain: () => void): void {
  chains.push(chain)
}

const lastAsked = (): Call => S.asked[S.asked.length - 1]!

function openLast(): void {
  const question = lastAsked()
  try {
    if (!mayRun(question)) throw new Error(`unknown question ${question.op}`)
    openFor(question, () => run(question))
  } catch (error) {
    log('question', error)
  }
  // one that opens nothing has lapsed; one that closed itself is gone already
  if (windowShown()?.question !== question && lastAsked() === question) S.asked.pop()
}

/** Called after every press, key, load, video and battle. */
export function goOn(): void {
  ops.callOffVideo?.()
  openNext()
  standSomewhere()
  if (!reigning()) return
  const now = JSON.stringify([S.asked, S.waiting])
  if (known !== null && known !== now) ops.save?.()
  known = now
}
const videoPlays = (): boolean => !!ops.MZCZ_ADS?._busy

function openNext(): void {
  for (let tries = 0; tries < 50 && reigning() && !somethingOpen() && !videoPlays(); tries++) {
    if (S.asked.length) openLast()
    else if (S.dead) return
    else if (S.waiting.length) ask(S.waiting.shift()!)
    else {
      for (const chain of chains) {
        guard('chain', chain)
        if (somethingOpen() || S.asked.length || S.waiting.length) break
      }
      if (!S.asked.length && !S.waiting.length) return
    }
  }
}
/** A button inside an asked window has acted: the window shows what has changed, or goes when nothing is left to ask. */
export function refreshQuestion(): void {
  const before = windowShown()
  const question = before?.question
  if (!question) return
  const asked = guard('question', () => {
    openFor(question, () => run(question))
    return true
  })
  if (asked && windowShown() === before) closeModal()
}
