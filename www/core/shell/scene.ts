import { type Change, change } from '../effects'
import type { Markup } from '../markup'
import { type Call, call, later, ops } from '../ops'
import { S } from '../state'
import { countTurn, inItsTurn } from '../wordings'
import { type Backdrop, type Filled, memorial, type Speaker, whyOverdrawn } from './decision'
import { tip } from './notice'

// An event that asks for a decision. What it says and what can be paid is judged whenever its window is drawn; the state
// keeps only its name and whom or what it is about.

export interface Scene {
  tag: string
  title: string
  body: string | Markup
  /** the picture across the top, where the words of the tag choose a wrong one */
  picture?: string
  /** the picture behind the text, by day or by night, instead of that strip */
  behind?: Backdrop
  /** who stands beside it, where tag and title name nobody */
  speaker?: Speaker
  urgent?: boolean
  /** it stays until it is answered; a text says so in its own words */
  must?: true | string
  answers: readonly Answer[]
  /** what closing the window means, when that is none of the answers */
  closed?: Call
}
export interface Answer {
  t: string
  hint?: string
  /** what it changes, in a line of its own */
  fx?: string
  /** why it cannot be given now */
  why?: string | false
  /** the reward point whose video pays for it */
  ad?: string
  /** closing the window gives this answer */
  closing?: true
  change?: Change
  also?: () => void
  log?: string
  said?: string
  ms?: number
}
type About = string | number
/** With nothing to ask, the question lapses: a man whom it is about is gone. */
type Maker = (...about: never[]) => Scene | undefined

const makers = new Map<string, Maker>()
export function scenes(made: Readonly<Record<string, Maker>>): void {
  for (const name in made) {
    if (makers.has(name)) throw new Error(`two scenes are called ${name}`)
    makers.set(name, made[name]!)
  }
}
const matterOf = (name: string, about: About[]): string => [name, ...about].join(' ')
const sceneOf = (name: string, about: About[]): Scene | undefined => inItsTurn(matterOf(name, about), () => makers.get(name)?.(...(about as never[])))

/** True when it has something to ask. */
export function raise(name: string, ...about: About[]): boolean {
  countTurn(name, matterOf(name, about))
  const scene = sceneOf(name, about)
  if (!scene) return false
  memorial({ tag: scene.tag, title: scene.title, fill: call('eventScene', name, ...about) })
  return true
}

function eventScene(name: string, ...about: About[]): Filled | undefined {
  const scene = sceneOf(name, about)
  if (!scene) return
  const { body, picture, behind, speaker, urgent, must, answers, closed } = scene
  const choices = answers.map(({ t, hint, fx, why, ad, change }, i) => ({
    t,
    hint,
    fx,
    ad,
    dis: why || whyOverdrawn({ neichu: change?.neichu ?? 0 }),
    act: call('answerScene', i, name, ...about),
  }))
  return { body, scene: picture, behind, speaker, urgent, must, choices, closed: choices[answers.findIndex(({ closing }) => closing)]?.act ?? closed }
}
function answerScene(i: number, name: string, ...about: About[]): void {
  const answer = sceneOf(name, about)?.answers[i]
  if (!answer) return
  change(answer.change, 'debt')
  answer.also?.()
  if (answer.log) {
    S.log.push(answer.log)
    ops._sjLog?.(answer.log)
  }
  if (answer.said) tip(answer.said, answer.ms)
}

const operations = { eventScene, answerScene }
later(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
